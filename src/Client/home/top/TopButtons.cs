/*
 * Show lists the possible ways, drops those with nothing behind them and has TopButtonsLayout
 * build a row from the rest in place of the old one. TopScene calls it at each opening and after
 * the mission board, so the row is rebuilt only when something in it has changed.
 */
using Zel.Engine;

namespace Zel.Home;

/// <summary>The small ways from the top page to what is not in the menu. Some are there only while something lies behind them.</summary>
public sealed class TopButtons : Component
{
    private (Way[] Ways, bool HasNightCup) shown = ([], false);

    internal sealed record Way(string Sign, string Text, Action Click, bool IsThere = true);

    public void Show(TopScene scene)
    {
        Way[] all =
        [
            new("list-check", "C_MENUBAR_LABEL_TUTORIAL2", scene.OnButtonClickTutorial2, MissionBoard.IsRunning),
            new("news", "C_TOP_BUTTON_NEWS", scene.OnClickNews),
            new("chart-bar", "C_TOP_BUTTON_RANKINGS", scene.OnClickRanking),
            new("bell", "C_TOP_BUTTON_NOTICES", scene.OnClickNotice),
            new("calendar", "C_TOP_BUTTON_BONUS", scene.OnClickConfirm),
            new("target-arrow", "C_TOP_BUTTON_MISSIONS", scene.OnClickEventMission, EventMissionDataManager.GetActiveMission().Any()),
            new("user-plus", "C_TOP_BUTTON_INVITE", scene.OnButtonClickSocial),
            new("shield", "C_TOP_BUTTON_CLUB", scene.OnClickTeamInfo),
            new("world", "C_TOP_BUTTON_WEB_PAGE", scene.OnClickWebPage, TopScene.WebPage != null),
        ];
        // The night cup's object must be switched on or off before this is read, as TopScene.Open
        // does.
        var (ways, hasNightCup) = (Array.FindAll(all, way => way.IsThere), scene.NightCup.Object.ActiveSelf);
        // Records compare by value, and delegates by target and method, so a newly made but equal
        // list leaves the row alone.
        if (ways.SequenceEqual(shown.Ways) && hasNightCup == shown.HasNightCup) return;
        shown = (ways, hasNightCup);
        foreach (var old in Object.Children) old.Destroy();
        World.Add(TopButtonsLayout.CreateRow(ways, hasNightCup), Object);
    }
}

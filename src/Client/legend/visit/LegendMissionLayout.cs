/*
 * Puts the legend visit page together: it creates the scene with its views, wires the buttons to
 * the scene's handlers, and places the views on top of each other in one page. Which of them is
 * seen is decided later by the scene's ShowView.
 */
using Zel.Competitions;
using Zel.Engine;
using Zel.Match;

namespace Zel.Legend;

internal static class LegendMissionLayout
{
    [Level("LegendMissionScene")]
    private static IEnumerable<SceneObject> Build()
    {
        // The scene is created before GameResultScreen.Before is called, as its fields read the
        // match result on construction.
        var scene = new LegendMissionScene { pLegendTop = new(), pLegendProgress = new(), pLegendMatch = new(), Bar = new() };
        (scene.Bar.NextButton.Clicked, scene.pLegendProgress.Turned) = (scene.OnClickNextButton, scene.OnClickMissionArrow);
        var help = new LabelButton { Icon = "help", Size = new(Theme.HitMinimum), Clicked = scene.OnClickHelpButton };
        var refill = new HealItemButton(scene.Guard, CostProcess.CostType.Legend) { IsIgnored = () => scene.isPushButton }.Button;
        var lineUp = LabelButton.InDialog("C_LEGEND_BUTTON_LINE_UP", 140, scene.OnClickTeamSignUpButton);
        var tabs = HelperKind.Legend.CreateTabs(() => !scene.isPushButton);
        var page = new PageFrame
        {
            Title = "C_MENUBAR_LABEL_LEGEND",
            HasMenu = false,
            Back = scene.OnClickBackButton,
            Tabs = tabs,
            Primary = scene.Bar.NextButton,
            Secondary = [refill, lineUp],
        };
        page.Foot.Put(Edge.Left, Theme.HitMinimum / 2, 0, new SceneObject("Help") { Components = { help } });
        // These give way before a match; the help button has to, since the cost line takes the
        // same left end of the foot.
        scene.Bar.Others.AddRange([tabs, help, refill, lineUp]);
        scene.pLegendTop.PutInto(page.Body);
        scene.pLegendProgress.PutInto(page.Body);
        scene.pLegendMatch.PutInto(page);
        return [InterfaceCamera.Create(), .. GameResultScreen.Before(page.Create(scene))];
    }
}

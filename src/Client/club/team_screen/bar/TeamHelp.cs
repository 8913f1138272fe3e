using SkiaSharp;
using Zel.Engine;
using Zel.Home;

namespace Zel.Club;

/// <summary>What the buttons of the rail explain.</summary>
internal static class TeamHelp
{
    private const int FirstCondition = 41;

    /// <summary>So much white lets red and blue words be read on a dark window.</summary>
    private const float Legible = .35f;

    /// <summary>How the screen works; in a cup, what its marks mean.</summary>
    public static void ShowHelp(TeamManager screen)
    {
        if (!screen.isCupUI)
        {
            TutorialManager.TutorialProc_FirstTeam(fromButton: true);
            return;
        }
        var groups = Mark.CupGroups.Select((mark, group) =>
            $"<color=#{(uint)(SKColor)Colour.Mix(mark.Colour, Colour.White, Legible) & 0xFFFFFF:X6}FF>" +
            $"{TextDataManager.Change(NameOfGroup(group))}</color>\n");
        PopupManager.Instance.ShowMessage(
            MessagePopup.POPUP_TYPE.OK, TextDataManager.Change("C_TITLE_CUP_CONDITION"),
            TextDataManager.Change("C_MESSAGE_CUP_CONDITION") + "\n" + string.Concat(groups));
    }

    /// <summary>Each bonus of the cup with a tick or a cross.</summary>
    public static void ShowCupBonuses(TeamManager screen)
    {
        var lines = CupConditionBonusDataManager.GetAll(screen.cupNumber).GroupBy(tier => tier.group_id).Select(group =>
            screen.playerTeam.cupConditionBonus.Find(tier => tier?.group_id == group.Key) is { } earned
                ? "✔ " + earned.group_label
                : "✖ " + group.First().group_label);
        DialogManager.Instance.CallDefaulSuccesseDialog(
            string.Join('\n', lines.Prepend(TextDataManager.Change("C_CUP_CONDITION_BONUS_HINT_INTRO"))));
    }

    /// <summary>The key of the name of a group of a cup's conditions, from 0.</summary>
    public static string NameOfGroup(int group) => $"C_DESC_CUP_CONDITION_{FirstCondition + group}";
}

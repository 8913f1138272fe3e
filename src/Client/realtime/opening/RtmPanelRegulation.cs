using Zel.Engine;
using Zel.Network;
using static Zel.Live.RealtimeMatchScene;

namespace Zel.Live;

/// <summary>The first page of a new room: its name, size, rules, and who can find it.</summary>
public sealed class RtmPanelRegulation : RtmPanel
{
    private const int AnyLevel = 999, MostStars = 7;

    /// <summary>The rules that a host can choose from.</summary>
    public static RealtimeMatchRegulationData[] Offered => RealtimeMatchRegulationDataManager.MakeList(LiveRules.QuickRegulation);

    public required TextField inputFieldTournamentName { get; init; }

    public required TabBar Clubs { get; init; }
    public required TabBar Access { get; init; }
    public required TabBar Regulations { get; init; }

    public required Label RulesName { get; init; }
    public required Label Limits { get; init; }

    public override void SetUpPanel()
    {
        if (!RtmSwitches.HasBrowser) Info.isPrivate = true;
        // A quick match that came to nothing has left rules behind that no host can choose.
        if (Info.IsQuickMatch) Info.Initialize();
        GameStateManager.ClearTournamentRegulation();
        ShowChoices();
        var field = inputFieldTournamentName;
        (field.Text, field.controlIsEnabled) = ("", false);
        Hold(() => (field.Text, field.controlIsEnabled) = (Info.roomName = RoomEntrance.DefaultName, RtmSwitches.MayNameRoom));
    }

    public void OnClickClubs(int tab) => Choose(Info.teamCount != 2 << tab, () => Info.teamCount = 2 << tab);

    public void OnClickAccess(bool isPrivate) => Choose(Info.isPrivate != isPrivate, () => Info.isPrivate = isPrivate);

    public void OnRtmRegulationClicked(int tab) => Choose(Info.regulationType != Offered[tab].id, () =>
    {
        Info.SetRegulationType(Offered[tab].id);
        Info.betItemCount = 0;
    });

    /// <summary>On to the stake; where there are none, the room opens from here.</summary>
    public void OnClickNext() => Push(() =>
    {
        if (!ValidationTournamentName()) return;
        Info.betItemCount = 0;
        if (RtmSwitches.HasStakes) Scene.BringIn(PanelId.Panel_BetItem);
        else new RoomEntrance(Scene, Guard).AskAndCreateRoom();
    });

    public override void OnClickBack() => Push(() => Scene.BringIn(PanelId.Panel_Top));

    private static IEnumerable<string> Describe(RealtimeMatchRegulationData rules)
    {
        var most = rules.max_level == 0 ? AnyLevel : rules.max_level;
        yield return rules.min_level <= 1 && most >= AnyLevel
            ? TextDataManager.Change("C_LIVE_RULE_ANY_LEVEL")
            : TextDataManager.Format("C_LIVE_RULE_LEVELS", rules.min_level, most);
        if (rules.max_rarities is > 0 and < MostStars) yield return TextDataManager.Format("C_LIVE_RULE_STARS", rules.max_rarities);
        if (rules.deck_cost > 0) yield return TextDataManager.Format("C_LIVE_RULE_STARS_IN_ALL", rules.deck_cost);
        if (rules.min_barcode > 0) yield return TextDataManager.Format("C_LIVE_RULE_BARCODES", rules.min_barcode);
        yield return rules.max_legend switch
        {
            0 => TextDataManager.Change("C_LIVE_RULE_NO_LEGENDS"),
            < LiveRules.WholeEleven => TextDataManager.Format("C_LIVE_RULE_LEGENDS", rules.max_legend),
            _ => TextDataManager.Change("C_LIVE_RULE_ANY_LEGENDS"),
        };
    }

    /// <summary>Every change begins with the stored limits of an open room. A tab that was pressed in vain glides back.</summary>
    private void Choose(bool isOther, Action change)
    {
        if (isOther)
        {
            Push(() =>
            {
                GameStateManager.ClearTournamentRegulation();
                change();
            });
        }
        ShowChoices();
    }

    private void ShowChoices()
    {
        (Clubs.Selected, Access.Selected) = ((int)BracketPlan.TypeOf(Info.teamCount) - 1, Info.isPrivate ? 1 : 0);
        Regulations.Selected = Math.Max(0, Array.FindIndex(Offered, rules => rules.id == Info.regulationType));
        var rules = Offered[Regulations.Selected];
        (RulesName.Text, Limits.Text) = (rules.name, string.Join('\n', Describe(rules)));
    }

    private bool ValidationTournamentName()
    {
        var name = Info.roomName = inputFieldTournamentName.Text.Trim();
        var refusal = name.Length == 0
            ? TextDataManager.Change("C_REALTIME_MATCH_REGULATION_WARNING_MESSAGE_1")
            : ClubNameRules.Refuse(name, LiveRules.LongestRoomName);
        if (refusal != null) inputFieldTournamentName.Refuse(refusal);
        return refusal == null;
    }
}

using Kind = Zel.Match.TheGame.MatchType;

namespace Zel.Club;

/// <summary>Which limits hold on the team screen.</summary>
internal static class TeamLimits
{
    /// <summary>Those of the match, else those of the deck.</summary>
    public static DeckLimit Of(TeamManager screen) => screen.game is not { } game ? screen.Mode.Limit() : game.matchType switch
    {
        Kind.RepresentationGame => DeckLimit.OfCup(CupScheduleDataManager.Get(game.cup_schedule_id)),
        Kind.NightRepresentationGame => DeckLimit.OfNightCup(NightCupScheduleDataManager.Get(game.cup_schedule_id)),
        Kind.LegendMission => DeckLimit.OfLegendMission(GameStateManager.LegendInfo.Value!),
        Kind.RealtimeMatch => DeckLimit.OfRealtimeMatch(GameStateManager.RealtimeMatchTournamentRegulation),
        _ => DeckLimit.OfMatch(),
    };

    /// <summary>
    /// The cost to show as the most, 0 for none. A legend deck may pass that of the next mission, but its player should know.
    /// </summary>
    public static int OfCost(TeamManager screen) =>
        (screen.Mode == TeamMode.Legend && GameStateManager.LegendInfo.Value is { } legend ? DeckLimit.OfLegendMission(legend) : Of(screen))
        .deck_cost;

    /// <summary>Tells the player about the first rule that his side breaks; true when it breaks none.</summary>
    public static bool IsLimitCheck(TeamManager screen)
    {
        // In a live room a line-up is for its matches: what kick-off would refuse is never ready there.
        var isForMatch = screen.game != null || (screen.Mode == TeamMode.Live && GameStateManager.IsRealtimeMatchTeamEdit);
        if (DeckRules.FindBroken(Of(screen), screen.playerTeam.ToDeck(), isForMatch) is not { } warning) return true;
        if (warning.IsLegend) LegendDialog.Tell(warning.Text);
        else DialogManager.Instance.CallDefaultFailureDialog(warning.Text);
        return false;
    }
}

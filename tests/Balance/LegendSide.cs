using Zel.Match;

namespace Zel.Balance;

/// <summary>A visiting legend club, as strong as the game makes it for a squad. Each thread has one at a time.</summary>
internal static class LegendSide
{
    static LegendSide() => ClientState.Current = new Visited();

    public static Team LineUp(
        LegendScheduleData visit, (int Circle, int Stage) at, IEnumerable<OwnedFootballerData> men, Random random)
    {
        var club = new LegendClubData();
        var info = Reach(visit, at);
        visit.SetUpLegendClubData(club);
        LegendPower.Fit(info, club, visit.formation_id, men, random);
        Visited.Info = info;
        return Zel.Match.LineUp.LoadOpposingTeam(
            new Team
            {
                legendSource = club,
                userOrNPC = OpponentType.LegendTeam,
                SelectedFormationID = visit.formation_id,
                captainPlayerID = visit.captain_id,
                starPlayerID = visit.captain_id,
                CoachSystem = new(TheGame.MatchType.LegendMission),
            },
            leagueLevel: 1);
    }

    /// <summary>The record of a club that has come as far as a stage.</summary>
    public static LegendInfo Reach(LegendScheduleData visit, (int Circle, int Stage) at)
    {
        var info = new LegendInfo { legend_schedule_id = visit.id, circle_now = at.Circle, stage_now = at.Stage };
        for (var circle = 1; circle <= at.Circle; circle++)
            info.legend_circle_result[circle] = new() { legend_circle_id = LegendCirclesDataManager.GetData(visit.id, circle)!.id };
        return info;
    }

    private sealed class Visited : ClientState
    {
        [ThreadStatic]
        public static LegendInfo? Info;

        public override LegendInfo? Legend => Info;
    }
}

using Zel.Match;

namespace Zel.Legend;

/// <summary>The legend club of the next match, and the way to the pitch.</summary>
internal sealed class LegendOpponent
{
    private readonly LegendClubData pLegendTeamData = new();

    public List<LegendHelper> helperList { get; set; } = [];

    /// <summary>The stamina that the next match of a circle takes.</summary>
    public static int CostOf(LegendVisit visit) => MatchKind.CostOf(TheGame.MatchType.LegendMission, visit.Circle.legend_point_cost);

    public void Fit(LegendInfo info, LegendScheduleData schedule, Random dice)
    {
        schedule.SetUpLegendClubData(pLegendTeamData);
        LegendPower.Fit(info, pLegendTeamData, schedule.formation_id, GameStateManager.OwnedFootballerData.Value?.Values, dice);
    }

    /// <summary>False when the club is short of stamina; its player is offered a refill then.</summary>
    public bool StartMatch(LegendInfo info, LegendVisit visit)
    {
        var circle = visit.Circle;
        if (!CostProcess.StartProcess(CostProcess.CostType.Legend, CostOf(visit), test: true, null)) return false;
        TheGame.Instantiate(new()
        {
            matchType = TheGame.MatchType.LegendMission,
            gameCost = CostOf(visit),
            isHomeGame = true,
            stadiumID = ClubLevelDataManager.Get(GameStateManager.UserData.Value!.level).stadium_id,
            legend_helpers = helperList,
            award_win_exp = circle.award_win_exp,
            award_draw_exp = circle.award_draw_exp,
            award_lose_exp = circle.award_lose_exp,
        });
        OpposingTeamManager.InstantiateLegendTeam(pLegendTeamData, visit.Schedule.formation_id);
        GameResult.opponentEmblemID = pLegendTeamData.emblem_id;
        (info.stage_old, info.previous_mission) = (info.stage_now, visit.GetCard(info.stage_now));
        GameStateManager.LoadLevelAndEffect(GameScene.Blank.GetLabel());
        return true;
    }
}

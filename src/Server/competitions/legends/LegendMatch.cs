/*
 * Takes a club through a match against a legend club in three client calls, all handed to one
 * shared instance. Admit finds the stage to play for and its cost, Charge takes the points, and
 * Settle checks the client's report against the club's progress, squad and formations before it
 * rewards anything. The stage id that Admit returns is what Settle looks up again. Progress is
 * loaded afresh by both and saved only at the end of Settle.
 */
using Zel.Network;

namespace Zel.Server;

/// <summary>A match against a visiting legend club, played for the stage that the club has reached.</summary>
internal sealed class LegendMatch() : MatchKind(TransactionKind.LegendMatch)
{
    private const int Starters = 11, MostStars = 7;

    private static readonly LegendMatch Kind = new();

    [Answers(Command.BeginLegendMatchTransaction)]
    public static void Begin(Call call) => Kind.Open(call);

    [Answers(Command.StartLegendMatch)]
    public static void Start(Call call) => Kind.KickOff(call);

    [Answers(Command.SaveLegendMatch)]
    public static void Save(Call call) => Kind.Book(call);

    protected override (int About, int Cost) Admit(Call call, Club club)
    {
        var progress = LegendProgress.OfRunning(call, call.Body.Get<int>(Key.legend_schedule_id));
        if (!progress.IsEntered) throw new Refusal(StatusCode.LEGEND_NOT_PARTICIPATION);
        // Once the last card is full and no further circle has opened, there is no stage left to
        // play for.
        var stage = progress.Stage ?? throw new Refusal(StatusCode.LEGEND_NOT_OPEN);
        return (stage.id, LegendCirclesDataManager.Get(stage.legend_circle_id).legend_point_cost);
    }

    protected override void Charge(Work work, Club club, int points)
    {
        if (!club.SpendLegend(points, work.Time)) throw new Refusal(StatusCode.NOT_ENOUGH_MATCH_POINT);
    }

    protected override void Settle(Call call, Club club, int about)
    {
        var stage = LegendMissionsDataManager.Find(about) ?? throw new Refusal(StatusCode.LEGEND_NOT_OPEN);
        var (circle, match) = (LegendCirclesDataManager.Get(stage.legend_circle_id), call.Body.As<SaveLegendMatchParameter>());
        var progress = LegendProgress.OfRunning(call, circle.legend_schedule_id);
        var replay = Replay(match, stage);
        // The stage must still be the current one, so a result for a card filled in the meantime
        // is refused. The level must equal the one kept from the circle's earlier matches; a new
        // circle holds 0, and then one step off the squad's present level will do: 11 to 13 for
        // 12.
        var isPossible = match.legend_schedule_id == circle.legend_schedule_id && progress.Stage?.id == stage.id
            && match.legend_mission_result == replay.GetMissionResultHash()
            && Teams.Formations(call, club.id).Contains(match.formation_id)
            && CanHave(match.rarity_sum, Footballers.Meet(call, club.id).Values)
            && match.finish_pattern_ids.Length <= match.user_score
            && IsRightLevel(call, match.legend_level, progress.Circles[^1].legend_level!.Value);
        if (!isPossible) throw new Refusal(StatusCode.INCONSISTENT);

        var margin = match.user_score - match.opponent_score;
        var prize = Prize.For(
            margin, circle.award_game_point,
            win: (circle.award_win_supporter_cnt, circle.award_win_exp),
            draw: (circle.award_draw_supporter_cnt, circle.award_draw_exp),
            defeat: (circle.award_lose_supporter_cnt, circle.award_lose_exp));
        Reward(call, club, match, prize, extra: default, lesson: 0);
        // Counting comes before stamping, because a stamp can open the next stage or circle, and
        // the match would then be entered in the wrong record.
        progress.Count(margin, match.legend_level);
        if (replay.f_stamp && stage.Admits(match.formation_id, match.rarity_sum)) progress.Stamp(club);
        progress.Save();
    }

    /// <summary>Whether an eleven of the squad can have so many stars. Nobody tells of its helpers, who may have any.</summary>
    private static bool CanHave(int stars, IEnumerable<OwnedFootballerData> squad)
    {
        // The lowest sum takes the squad's weakest men and one star for each helper, the highest
        // its strongest men and seven for each. A sum outside these two cannot come from this
        // squad.
        const int Helpers = IHelperSetting.Places, Own = Starters - Helpers;
        var squadStars = squad.Select(man => man.GetRarity()).Order().ToList();
        return stars >= squadStars.Take(Own).Sum() + Helpers && stars <= squadStars.TakeLast(Own).Sum() + (Helpers * MostStars);
    }

    /// <summary>The squad may have changed a little since the client measured it.</summary>
    private static bool IsRightLevel(Call call, int level, int kept) => kept != 0
        ? level == kept
        : LegendLevelsDataManager.GetLegendPower(level) > 0
            && Math.Abs(level - LegendPower.GetLevel(Footballers.Meet(call, call.UserId).Values)) <= 1;

    /// <summary>The record from which the client must have made its digest.</summary>
    internal static LegendInfo Replay(SaveLegendMatchParameter match, LegendMissionsData stage) => new()
    {
        legend_schedule_id = match.legend_schedule_id,
        legend_circle_result = { [1] = new() { legend_circle_id = stage.legend_circle_id } },
        stage_now = stage.mission_number,
        formation_id = match.formation_id,
        rarity_sum = match.rarity_sum,
        finish_pattern_ids = [.. match.finish_pattern_ids],
        skill_ids = [.. match.skill_ids],
        user_score = match.user_score,
        opponent_score = match.opponent_score,
    };
}

/*
 * Reads a club's standing in one round out of the result of a whole cup. For a day cup, Of takes
 * the slot of the round's phase from each array; a night cup has single values. A result of
 * another cup gives an empty standing, whose group 0 counts as not entered. Place folds the
 * standing into one number, which Tell puts into words.
 */
namespace Zel.Competitions;

/// <summary>How a club stands in one round.</summary>
public sealed record CupStanding(int Group = 0, int Rank = 0, int Won = 0, int Drawn = 0, int Lost = 0, int GoalDifference = 0)
{
    /// <summary>What stands for a place where there is none.</summary>
    public const int RANK_NOT_ENTERED = -2, RANK_WIN_BY_DEFAULT = CupAwardBase.Walkover, RANK_OUT = 0;

    public enum MATCH_STATE
    {
        NONE,
        INFINITY,
        NORMAL,
        NEXT_OVER,
        MATCH_OVER,
    }

    /// <summary>
    /// Goes before group and rank in Place.
    /// </summary>
    public bool IsWalkover { get; init; }
    public bool IsViewed { get; init; }

    public bool IsEntered => Group != 0;

    public int Played => Won + Drawn + Lost;

    public int Points => 3 * Won + Drawn;

    /// <summary>The rank, or why there is none.</summary>
    public int Place => IsWalkover ? RANK_WIN_BY_DEFAULT : IsEntered ? Rank : RANK_NOT_ENTERED;

    /// <summary>A result of another cup says nothing about the round.</summary>
    public static CupStanding Of(CupResultBase? result, CupRound round) => (result, round.Phase - 1) switch
    {
        _ when result?.cup_number != round.Cup => new(),
        (CupResultInfo day, var i) =>
            new(day.group_number[i], day.ranking[i], day.win_cnt[i], day.draw_cnt[i], day.lose_cnt[i], day.score_diff[i])
            {
                IsWalkover = day.passed[i] == CupResultBase.PASSED.WIN_BY_DEFAULT, IsViewed = day.result_viewed[i],
            },
        (NightCupResultInfo night, _) =>
            new(night.group_number, night.ranking, night.win_cnt, night.draw_cnt, night.lose_cnt, night.score_diff)
            {
                IsWalkover = night.passed == CupResultBase.PASSED.WIN_BY_DEFAULT, IsViewed = night.result_viewed,
            },
        _ => new(),
    };

    /// <summary>
    /// Expects a Place, not a bare Rank: the rank 0 of a club that never entered would read as out
    /// of the ranking.
    /// </summary>
    public static string Tell(int place) => place switch
    {
        RANK_NOT_ENTERED => TextDataManager.Change("C_CUP_VALUE_NOT_ENTRY"),
        RANK_WIN_BY_DEFAULT => TextDataManager.Change("C_CUP_WIN_BY_DEFAULT"),
        RANK_OUT => TextDataManager.Change("C_CUP_VALUE_RANK_OUT"),
        _ => TextDataManager.Format("C_CUP_VALUE_RANK", place),
    };

    /// <summary>
    /// A limit of 0 means no limit. With a limit of 5, four games played give NEXT_OVER, and five
    /// or more give MATCH_OVER.
    /// </summary>
    public MATCH_STATE MatchStateIn(CupRound round) => round.Row.max_games == 0 ? MATCH_STATE.INFINITY
        : (round.Row.max_games - Played) switch { <= 0 => MATCH_STATE.MATCH_OVER, 1 => MATCH_STATE.NEXT_OVER, _ => MATCH_STATE.NORMAL };
}

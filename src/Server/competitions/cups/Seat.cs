using static Zel.CupResultBase;

namespace Zel.Server;

/// <summary>A club's place in a group of a round, and how it does there.</summary>
internal sealed class Seat
{
    public int user_id, kind, cup, phase, round, group_id;
    public bool is_computer;

    /// <summary>The club as it was when it sat down.</summary>
    public int level, hometown_id;

    /// <summary>Whom it plays next; 0 until that is drawn.</summary>
    public int opponent_id;
    public int win, lose, draw, goal_diff;

    /// <summary>The moment of its last match.</summary>
    public long played_at;

    /// <summary>0 while it has played too little.</summary>
    public int ranking;

    /// <summary>Before the round closes only a walkover is known.</summary>
    public PASSED? passed;
    public bool is_closed, result_viewed;

    public int Games => win + lose + draw;

    public int Points => (League.PointsPerWin * win) + draw;

    public bool IsWalkover => passed == PASSED.WIN_BY_DEFAULT;

    public bool IsThrough => is_closed && passed != PASSED.LOSE;

    /// <summary>Whether there is a result to tell of.</summary>
    public bool HasPlayed => Games > 0 || IsWalkover;

    public void Note(int margin, long time)
    {
        if (margin > 0) win++;
        else if (margin < 0) lose++;
        else draw++;
        (goal_diff, played_at) = (goal_diff + margin, Math.Max(played_at, time));
    }

    /// <summary>Writes itself into a cup's result.</summary>
    /// <param name="prefix">stands before the name of every value</param>
    public void Tell(JsonObject result, string prefix, string groupKey)
    {
        (string Name, object? Value)[] values =
        [
            (groupKey, group_id), ("point", Points), (nameof(level), level), (nameof(ranking), ranking), (nameof(passed), (int?)passed),
            (nameof(win), win), (nameof(lose), lose), (nameof(draw), draw), (nameof(goal_diff), goal_diff),
            (nameof(result_viewed), result_viewed),
        ];
        foreach (var (name, value) in values) result[prefix + name] = value;
    }
}

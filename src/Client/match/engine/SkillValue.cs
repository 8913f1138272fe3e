namespace Zel.Match;

public static partial class FinishPatternUtil
{
    /// <summary>A skill that could be used, how strong it is for who has it, and the row of the tables that it came from.</summary>
    public readonly record struct SkillValue(int logicSkillId, int skillValue, object? skillData);

    /// <summary>Scores the skills of some rows, and leaves out those that come to nothing. Without a function all stay, at 0.</summary>
    public static List<SkillValue> PoolSkillValues<T>(
        IEnumerable<T> skillData, Func<Player.SkillID, int>? function, Func<T, int> logicSkillIdGetter)
    {
        var pool = new List<SkillValue>();
        foreach (var row in skillData)
        {
            var skill = logicSkillIdGetter(row);
            var value = function?.Invoke((Player.SkillID)skill) ?? 0;
            if (value > 0 || function == null) pool.Add(new SkillValue(skill, value, row));
        }
        return pool;
    }
}

using static Zel.Match.Team;

namespace Zel.Match;

/// <summary>How much more often a side plays a pattern for those who have the skill for it, by their levels.</summary>
internal sealed class SkillPriority(string name)
{
    private readonly Constant[] bonuses = [.. Enumerable.Range(1, 4).Select(level => Constant.Match($"{name}_BONUS_{level}"))];
    private readonly Constant most = Constant.Match(name + "_THRESHOLD");

    public int Get(Team team, Roles role, Player.SkillID skill)
    {
        var sum = 0;
        foreach (var place in team.roleIndex[(int)role])
        {
            // Levels beyond the table count as its last one.
            var level = Math.Min(FinishPatternUtil.GetHigherSkillLevels(team.fieldPlayers[place], skill).Value, bonuses.Length);
            if (level > 0) sum += bonuses[level - 1].Int;
        }
        return Math.Min(sum, most.Int);
    }
}

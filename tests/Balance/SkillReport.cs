/*
 * Measures each skill of one level by what it adds to the points of a side. Print first plays a
 * baseline in which neither side has a skill, then once more for each skill, and shows the points
 * above that baseline. Play draws both sides from the same league and lets the tested side take
 * turns at home and away, so that neither league nor ground favours it.
 */
using Zel.Match;
using static Zel.Match.FinishPattern;
using static Zel.Match.Player;

namespace Zel.Balance;

/// <summary>Gives a whole side one skill and lets it play against a side without any.</summary>
internal static class SkillReport
{
    private const int Level = 3;

    /// <summary>
    /// They are compared by category, so a skill that shares one with any of these counts as a
    /// header too.
    /// </summary>
    private static readonly SkillID[] headers = [SkillID.SuperHeader, SkillID.TovanHead, SkillID.Sp_TovanHead2];

    public static void Print(int count)
    {
        var without = Play(count, null);
        Console.WriteLine($"Points a match without skills: {without.Points:F2}. With one skill of level {Level} for everybody:\n");
        Console.WriteLine("skill                        uses a match   points");
        foreach (var skill in SkillDataManager.AllData.Where(skill => skill.level == Level))
        {
            var (points, uses) = Play(count, skill);
            Console.WriteLine($"{skill.logic_skill_id,5} {skill.name,-24}{uses,11:F2}{points - without.Points,+9:+0.00;-0.00}");
        }
    }

    private static (double Points, double Uses) Play(int count, SkillData? skill)
    {
        var matches = Match.PlayAll(count, (number, random) =>
        {
            // The leagues go round with the number of the match: 0 plays in league 1, 1 in league
            // 2, and after the last it starts again.
            var league = 1 + number % Match.Leagues;
            var (side, other) = (Squads.GetStrangers(league, random), Squads.GetStrangers(league, random));
            // Starters of both sides have their skill overwritten, so nothing they were loaded
            // with gets into the comparison. A man whom the skill doesn't fit plays without one.
            foreach (var player in side.Starters) player.ownedSkill = skill != null && IsFit(player, skill) ? new(skill.id) : new();
            foreach (var player in other.Starters) player.ownedSkill = new();
            return IsHome(number) ? Match.Play(side, other, random) : Match.Play(other, side, random);
        });
        // The difference is turned round for away matches, to count the points of the tested side.
        // Uses are summed over the chances of both sides, but only the tested one has skills; the
        // cast keeps the division from dropping the fraction.
        return (
            matches.Select((match, number) => Figures.ToPoints(IsHome(number) ? match.Difference : -match.Difference)).Average(),
            matches.SelectMany(match => match.Chances).Sum(chance => GetSkills(chance).Count(used => used.IsUsed)) / (double)count);
    }

    /// <summary>
    /// Changes after each full round of the leagues: if there were 10, matches 0 to 9 would be at
    /// home and 10 to 19 away. So a league gets both.
    /// </summary>
    private static bool IsHome(int number) => number / Match.Leagues % 2 == 0;

    /// <summary>Men with a header's skill head the ball, whether they are good at it or not.</summary>
    private static bool IsFit(Player player, SkillData skill) => player is not FieldPlayer man || man.Header >= man.ShotPower ||
        !headers.Any(header => FinishPatternUtil.IsEqualSkillCategory(header, (SkillID)skill.logic_skill_id));

    /// <summary>
    /// Skills of attackers, defenders and keeper alike. Play counts just those listed here, and
    /// leaves out the places where none was used.
    /// </summary>
    private static UsedSkill[] GetSkills(FinishPattern chance) =>
    [
        chance.initiaterUsedSkill, chance.initiaterOpponentSkill,
        chance.lastPasserUsedSkill, chance.lastPasserSecondSkill, chance.lastPasserOponentSkill,
        chance.shooterUsedSkill, chance.shooterSecondSkill, chance.shooterThirdSkill, chance.shooterOpponentSkill, chance.keeperSkill,
        chance.sideBackSkillInCutInShotScene, chance.sideBackSecondSprint, chance.otherAttackerAUsedSkill, chance.otherDefenderAUsedSkill,
        .. chance.exInitiatorUsedSkills, .. chance.exLastPasserUsedSkills,
    ];
}

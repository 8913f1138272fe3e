/*
 * Turns the outcome of a duel into the end of a chance. CanShoot hands the marker to ShotAttempt,
 * and IsGoal hands the keeper to KeeperDuel; both work on the same chance and leave skills and
 * bonuses in it. vsKeeper then sets LevelOfSuccess and books a goal at once, so a caller must not
 * book it again.
 */
using static Zel.Match.FinishPattern;

namespace Zel.Match;

/// <summary>How chances end.</summary>
internal static class Goals
{
    private static readonly Constant ratingBonus = Constant.Match("GOAL_RATING_BONUS");

    /// <summary>Whether the shooter gets past his marker; if not, the chance is over.</summary>
    public static bool CanShoot(
        this FinishPattern chance, ShotType shot, Player.SkillID passerSkill, Player.SkillID shooterSkill, Player.SkillID markerSkill,
        StepStrength? strength = null, AdvanceRate? advance = null) =>
        new ShotAttempt(chance, strength, advance).Succeeds(shot, passerSkill, shooterSkill, markerSkill);

    /// <summary>Shoots at the keeper, which ends the chance.</summary>
    public static void vsKeeper(
        this FinishPattern chance, ShotType shot, Player.SkillID shooterSkill, Player.SkillID keeperSkill, StepStrength? strength = null)
    {
        if (chance.IsGoal(shot, shooterSkill, keeperSkill, strength)) chance.Goal();
        else chance.LevelOfSuccess = Result.ShotSaved;
    }

    /// <summary>The same from afar: such a shot can hurt the keeper who saves it.</summary>
    public static void ShootFromDistance(this FinishPattern chance, ShotType shot, Player.SkillID shooterSkill, Player.SkillID keeperSkill)
    {
        chance.vsKeeper(shot, shooterSkill, keeperSkill);
        // Must follow vsKeeper, because the duel sets keeperToughness and keeperBreakingPower,
        // which BreakTheKeeper compares.
        if (chance.LevelOfSuccess == Result.ShotSaved) chance.BreakTheKeeper();
    }

    /// <summary>
    /// Leaves LevelOfSuccess and the score alone, so that a penalty can keep its own result.
    /// </summary>
    public static bool IsGoal(
        this FinishPattern chance, ShotType shot, Player.SkillID shooterSkill, Player.SkillID keeperSkill, StepStrength? strength = null) =>
        new KeeperDuel(chance).IsGoal(shot, shooterSkill, keeperSkill, strength);

    public static void Goal(this FinishPattern chance)
    {
        chance.LevelOfSuccess = Result.Goaled;
        chance.BookGoal();
    }

    /// <summary>Whose goal it is, if it is one.</summary>
    public static Player GetScorer(this FinishPattern chance) =>
        (chance.isCutInShot ? chance.lastPasser : chance.secondKickersShot ? chance.secondFreeKicker : chance.shooter)!;

    public static void BookGoal(this FinishPattern chance)
    {
        // A cut-in shot counts for the last passer, and a free kick by the second man for him, not
        // for chance.shooter.
        var scorer = chance.GetScorer();
        scorer.score++;
        (chance.IsUserAttacking ? chance.Score.PlayerTeam : chance.Score.OpposingTeam).Goals.Add(new Goal(scorer, chance.whenItHappend));
        if (chance.IsUserAttacking) scorer.ratingOnThePlay += ratingBonus.Float;
    }

    private static void BreakTheKeeper(this FinishPattern chance)
    {
        // Draws from 0 up to and including the old power, so 30 can become anything from 0 to 30.
        // The keeper loses energy only if the drawn value exceeds his toughness.
        if (chance.keeperBreakingPower > 0) chance.keeperBreakingPower = chance.Random.Next(0, chance.keeperBreakingPower + 1);
        if (chance.keeperToughness < chance.keeperBreakingPower) chance.TheGoalKeeper!.LoseEnergy(chance.keeperBreakingPower);
    }
}

/*
 * Lets one man run at the defence and shoot, either through the middle or as the sequel to a
 * cross. Each entry draws the shooter by weight, turns his abilities into a random lastPassBonus
 * and goes on to CanShoot and the keeper. The run through the middle can first be ended by a
 * defender's Intercept. The one from the wing relies on the last passer's opponent whom the cross
 * has already chosen.
 */
using static Zel.Match.FieldPlayer.parameterIDs;
using static Zel.Match.FinishPattern;
using static Zel.Match.FinishPatternUtil;
using static Zel.Match.Player.SkillID;
using static Zel.Match.Team.Roles;

namespace Zel.Match;

/// <summary>One man takes the ball, runs at the defence and shoots himself.</summary>
internal static class Dribbles
{
    /// <summary>
    /// Cuts the weight of plain Dribbling in GetCutInValue: a ratio of 50 counts as 30.
    /// </summary>
    private const float PlainDribblingFactor = .6f;

    private static readonly AbilitySum dribbler = new(
        ("DRIBBLER_SELECT_AGILITY_FACTOR", Agility), ("DRIBBLER_SELECT_SPEED_FACTOR", Speed), ("DRIBBLER_SELECT_CONTROL_FACTOR", Control));

    private static readonly AbilitySum power = new(
        ("DRIBBLLE_AGILITY_FACTOR", Agility), ("DRIBBLLE_SPEED_FACTOR", Speed), ("DRIBBLLE_CONTROL_FACTOR", Control));

    public static void CtoC_Dribble(this FinishPattern chance)
    {
        chance.Draw(ref chance.shooter, chance.team, All, player => dribbler.Of(player) + GetHigherSkillRatios(player, Dribbling).Value);
        chance.SelectInitiatorOpponent(DeffensiveMF, Defense, Intercept);
        chance.SelectLastPasserOpponent(LastLine, Defense);
        chance.SelectShooterOpponent(LastLine, Defense);
        chance.SelectLastPasser(All, Agility);
        // Written before the interception is tested, so the figure stays even when the ball is
        // lost.
        chance.Degree(AttackingProcess.LastPass) = chance.lastPassBonus = chance.GetDribblePower();
        if (!chance.DribbleSucceeded())
        {
            // Draws 50 to 99 give the right and 0 to 49 the left, an even chance.
            chance.Intercepted(chance.Random.Next(100) > 49 ? Side.Right : Side.Left);
            return;
        }
        if (chance.CanShoot(ShotType.ControlShot, NULL, Dribbling, Chasing)) chance.vsKeeper(ShotType.OneOnOne, NULL, OneOnOne);
    }

    /// <summary>What a man on the wing makes of a cross.</summary>
    public static void SidetoC_CutInDribble(this FinishPattern chance, Side side)
    {
        chance.FinishPatternID = Formation.FinishPattern.LtoC_CutInDribble.On(side);
        chance.ForgetRun();
        chance.Draw(ref chance.shooter, chance.team, LeftSide.On(side), GetCutInValue);
        // Shooter and last passer become one man, so the marker picked for the cross now faces the
        // dribbler.
        chance.lastPasser = chance.shooter;
        var marker = chance.lastPasserOpponent!;
        chance.SelectInitiatorOpponent(DeffensiveMF, Defense, Intercept, busy: marker);
        chance.SelectShooterOpponent(LastLine, Defense);
        // Replaces the bonus instead of adding to it; the Degree is recorded only after the
        // marker's Chasing has had its turn.
        chance.lastPassBonus = chance.GetDribblePower();
        if (GetHigherSkillRatios(marker, Chasing).IsExist)
            chance.skillEmit(marker, chance.shooter, Chasing, SkillEffectType.Chasing, ref chance.lastPasserOponentSkill);
        chance.Degree(AttackingProcess.LastPass) = chance.lastPassBonus;
        if (chance.CanShoot(ShotType.ControlShot, NULL, GetCutInDribbleSkill(chance.shooter!), NULL))
            chance.vsKeeper(ShotType.ControlShot, NULL, SuperSaving);
    }

    private static bool DribbleSucceeded(this FinishPattern chance)
    {
        var defender = chance.initiatorOpponent!;
        var known = GetHigherSkillRatios(defender, Intercept);
        // The skill is drawn even when the goal is sure; the draw just has no effect then.
        if (!chance.SkillEmitDecide(known.Value) || chance.IsSureGoal) return true;
        chance.initiaterOpponentSkill = known.Use(Intercept);
        // Has to be set before the caller turns the ball over, as the interceptor may start the
        // next attack.
        chance.interceptor = defender;
        return false;
    }

    private static int GetDribblePower(this FinishPattern chance) => chance.Random.Next(0, power.Of(chance.shooter!));

    private static int GetCutInValue(Player player)
    {
        var plain = player.GetSkillUseRatioByLogicID(Dribbling);
        // Swaps the full ratio for the reduced one: a group total of 80 with 50 for Dribbling
        // counts as 60.
        return dribbler.Of(player) + GetTotalRatioInGroup(player, SkillGroupCategory.Dribble) - plain + (int)(PlainDribblingFactor * plain);
    }

    private static Player.SkillID GetCutInDribbleSkill(Player player) =>
        GetHigherSkillRatiosInGroup(player, SkillGroupCategory.Dribble) is { IsExist: true } dribbles
            ? dribbles.Id
            : GetHigherSkillRatios(player, AggressiveSMF).Id;
}

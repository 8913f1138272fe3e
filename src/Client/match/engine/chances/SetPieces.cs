/*
 * Plays out a foul as a long free kick, a short one or a penalty. Each first clears the skills of
 * the attack, then draws its kicker from abilities plus the rate of a fitting skill, and ends in
 * the duel with the keeper. Free kicks also choose new men for the other parts and take the normal
 * way through ShootFromDistance. A penalty asks only whether it is a goal and keeps that apart
 * from the result of the chance.
 */
using static Zel.Match.FieldPlayer.parameterIDs;
using static Zel.Match.FinishPattern;
using static Zel.Match.FinishPatternUtil;
using static Zel.Match.Player.SkillID;
using static Zel.Match.Team;

namespace Zel.Match;

/// <summary>What comes of a foul.</summary>
internal static class SetPieces
{
    private static readonly AbilitySum freeKicker = new(
        ("FK_SELECT_CONTROL_FACTOR", Control), ("FK_SELECT_KICK_FACTOR", ShotPower), ("FK_SELECT_TOUGHNESS_FACTOR", Toughness));

    private static readonly AbilitySum shortKicker = new(
        ("SHORTRANGE_FK_SELECT_CONTROL_FACTOR", Control), ("SHORTRANGE_FK_SELECT_KICK_FACTOR", ShotPower),
        ("SHORTRANGE_FK_SELECT_TOUGHNESS_FACTOR", Toughness));

    private static readonly AbilitySum penaltyKicker = new(
        ("PK_SELECT_CONTROL_FACTOR", Control), ("PK_SELECT_AGILITY_FACTOR", Agility), ("PK_SELECT_TOUGHNESS_FACTOR", Toughness));

    private static readonly Constant keeperToughness = Constant.Match("FK_SELECT_GK_TOUGHNESS_FACTOR");
    private static readonly Constant shortShare = Constant.Match("SHORTRANGE_FK_SELECT_RATIO");
    private static readonly Constant shortShareBesideKeeper = Constant.Match("SHORTRANGE_FK_SELECT_GK_RATIO");

    public static void L_FreeKick(this FinishPattern chance)
    {
        chance.FinishPatternID = Formation.FinishPattern.L_FreeKick;
        // Must come before the draws, which overwrite the men whom the foul scene needs.
        chance.BeginFreeKick();
        chance.SelectFreeKicker(ref chance.shooter);
        chance.SelectActors(Speed);
        chance.ShootFromDistance(ShotType.FreeKick, SpinlessShot, SuperSaving);
    }

    /// <summary>Near the box two men stand at the ball.</summary>
    public static void ShortRange_FreeKick(this FinishPattern chance)
    {
        chance.FinishPatternID = Formation.FinishPattern.ShortRangeFK;
        chance.BeginFreeKick();
        chance.Draw(
            ref chance.shooter, chance.team, Roles.All,
            player => shortKicker.Of(player) + GetHigherSkillRatios(player, TechnicalKick).Value);
        // The first kicker is excluded, so that two different men stand at the ball.
        chance.SelectFreeKicker(ref chance.secondFreeKicker, chance.shooter);
        chance.SelectActors(Toughness);
        // Read only now, because choosing the second kicker may have set isKeeperFk.
        var share = (int)((chance.isKeeperFk ? shortShareBesideKeeper : shortShare).Float * 100);
        // With a share of 0.5 the first man shoots on 0 to 50 and the second on 51 to 99. The flag
        // must be set before the shot, since both the duel and the booking of the goal find their
        // man by it.
        chance.secondKickersShot = chance.Random.Next(100) > share;
        chance.whichTypeOfShot = chance.secondKickersShot ? ShotType.FreeKick : ShotType.ShortRangeFK;
        if (chance.secondKickersShot) chance.ShootFromDistance(ShotType.FreeKick, SpinlessShot, SuperSaving);
        else chance.ShootFromDistance(ShotType.ShortRangeFK, TechnicalKick, PunchingSave);
    }

    /// <summary>The pattern stays what it was, and the penalty has a result of its own.</summary>
    public static void PenaltyKick(this FinishPattern chance)
    {
        chance.LevelOfSuccess = Result.Fauled;
        chance.ClearSkill();
        // Saved before the draw puts the penalty taker in his place.
        chance.previousShooter = chance.shooter;
        chance.Draw(
            ref chance.shooter, chance.team, Roles.All,
            player => penaltyKicker.Of(player) + GetHigherSkillRatios(player, Sp_PenaltyKick, Sp_PenaltyKick).Value);
        chance.shooter_PK = chance.shooter;
        // Not vsKeeper, which would replace Fauled with the outcome of the shot. That is why the
        // goal is booked by hand below.
        var isGoal = chance.IsGoal(ShotType.PK, Sp_PenaltyKick, StopPK);
        chance.result_PK = isGoal ? Result.Goaled : Result.ShotSaved;
        if (isGoal) chance.BookGoal();
    }

    /// <summary>Keeps those who were there at the foul, for the cut scene.</summary>
    private static void BeginFreeKick(this FinishPattern chance)
    {
        chance.ClearSkill();
        (chance.initiatorInFoulScene, chance.initiatorOpponentInFoulScene) = (chance.initiator, chance.initiatorOpponent);
        (chance.lastPasserInFoulScene, chance.lastPasserOpponentInFoulScene) = (chance.lastPasser, chance.lastPasserOpponent);
        (chance.shooterInFoulScene, chance.shooterOpponentInFoulScene) = (chance.shooter, chance.shooterOpponent);
        chance.reverseFlag = false;
    }

    /// <summary>The best kicker; a keeper who has the skill may step up himself.</summary>
    private static void SelectFreeKicker(this FinishPattern chance, ref Player? kicker, params ReadOnlySpan<Player?> excluded)
    {
        var best = chance.Draw(
            ref kicker, chance.team, Roles.All, player => freeKicker.Of(player) + GetHigherSkillRatios(player, SpinlessShot).Value,
            excluded, allDraw: true);
        var keeper = chance.team.goalKeeper;
        var known = GetHigherSkillRatios(keeper, SpinlessShot);
        // A keeper without the skill never steps up, however tough he is.
        if (!known.IsExist) return;
        // The keeper gets a draw of his own from toughness and skill rate, and replaces the field
        // player only if he is strictly better. On a tie the field player keeps the ball.
        if (best >= chance.DrawAlone((int)(keeperToughness.Float * keeper.GKParam(keeper.Toughness)) + known.Value)) return;
        kicker = keeper;
        chance.isKeeperFk = true;
    }

    /// <summary>
    /// Fills the other parts for the scene. The given ability decides for all but the initiator's
    /// opponent, who is chosen by heading.
    /// </summary>
    private static void SelectActors(this FinishPattern chance, FieldPlayer.parameterIDs ability)
    {
        chance.SelectItitiator(Roles.All, ability);
        chance.SelectInitiatorOpponent(Roles.All, Header);
        chance.SelectLastPasser(Roles.All, ability);
        chance.SelectLastPasserOpponent(Roles.All, ability);
        chance.SelectShooterOpponent(Roles.All, ability);
    }
}

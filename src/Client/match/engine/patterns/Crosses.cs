/*
 * Plays an attack in which a man on the wing crosses, dribbles inside or passes back. Both entry
 * methods first put the men and their opponents on the shared FinishPattern, because SelectCutIn
 * weighs the skills of those very men. Its answer may hand the chance to a dribble or a pass back,
 * which play it to the end themselves. Otherwise the last pass comes first, then CanShoot, and
 * vsKeeper follows only when that succeeds.
 */
using static Zel.Match.FieldPlayer.parameterIDs;
using static Zel.Match.FinishPattern;
using static Zel.Match.FinishPatternUtil;
using static Zel.Match.Player.SkillID;
using static Zel.Match.Team.Roles;

namespace Zel.Match;

/// <summary>A wide man brings the ball into the middle: high, early, or back to somebody who shoots from afar.</summary>
internal static class Crosses
{
    private static readonly AdvanceRate lastPass = new("LASTPASS_CROSS"), shot = new("CANSHOOT_CROSS");
    private static readonly AdvanceRate earlyLastPass = new("LASTPASS_EARLY_CROSS"), earlyShot = new("CANSHOOT_EARLY_CROSS");

    /// <summary>
    /// Base rates in percent, to which SelectCutIn adds the skills of the men; maxCutInRate caps
    /// the dribble but not the retreat.
    /// </summary>
    private static readonly Constant cutInRate = Constant.Match("SELECT_CUTIN_DRIBBLE_BASE_RATE_IN_CROSS");
    private static readonly Constant earlyCutInRate = Constant.Match("SELECT_CUTIN_DRIBBLE_BASE_RATE_IN_EARLY_CROSS");
    private static readonly Constant maxCutInRate = Constant.Match("SELECT_CUTIN_DRIBBLE_RATE_MAX");
    private static readonly Constant retreatRate = Constant.Match("SELECT_RETREAT_BASE_RATE");

    private enum CutInOrRetreat
    {
        No,
        CutInDribble,
        Retreat,
    }

    /// <summary>Also the answer of a side that intercepted the ball.</summary>
    public static void SideToC_Cross(this FinishPattern chance, Side side)
    {
        chance.reverseFlag = side == Side.Right;
        chance.SelectItitiator(CenterMF, Control);
        // Has to follow the choice of the initiator, whom the interceptor replaces.
        if (chance.isIntercepted) chance.BeginWithInterceptor();
        chance.SelectInitiatorOpponent(DeffensiveMF, Defense, Intercept);
        chance.SelectLastPasser(LeftSide.On(side), Speed);
        chance.SelectLastPasserOpponent(RightDF.On(side), Speed);
        chance.SelectShooter(FW, Agility, overlap: true, tovanHead: true);
        chance.SelectShooterOpponent(CenterBack, Defense);

        // An intercepted ball skips SelectCutIn with its random draws and goes straight on to the
        // cross.
        switch (chance.isIntercepted ? CutInOrRetreat.No : chance.SelectCutIn(side))
        {
            case CutInOrRetreat.CutInDribble:
                chance.SidetoC_CutInDribble(side);
                return;
            case CutInOrRetreat.Retreat:
                chance.SideToC_Cross_backpass(side);
                return;
        }
        // On false the chance is already settled by Intercepted or L_FreeKick, so nothing may
        // follow.
        if (!chance.BringBallForward(side, lastPass)) return;
        // The result is kept for later because the second striker is chosen from whichTypeOfShot
        // whether or not the shot comes off.
        var canShoot = chance.CanShoot(ShotType.KickOrHead, PinpointCross, LineBreak, SuperClear, advance: shot);
        // After a cross from the left, a direct shot brings a second man from the right and a
        // header one from the left; other shots leave anotherSideStriker as it was.
        if (chance.whichTypeOfShot is ShotType.DirectShot) chance.anotherSideStriker = chance.SelectAnotherSideForward(side.Other());
        else if (chance.whichTypeOfShot is ShotType.Head) chance.anotherSideStriker = chance.SelectAnotherSideForward(side);
        if (canShoot) chance.vsKeeper(chance.whichTypeOfShot, LineBreak, PunchingSave);
    }

    public static void SideToC_EarlyCross(this FinishPattern chance, Side side)
    {
        chance.reverseFlag = side == Side.Right;
        chance.SelectLastPasser(LeftSide.On(side), Assist);
        chance.SelectLastPasserOpponent(RightSide.On(side), Defense);
        chance.SelectShooter(Top, Agility, tovanHead: true);
        chance.SelectShooterOpponent(CenterBack, Speed);
        // Retreat needs no branch, since SelectCutIn does not give it when Kind is EarlyCross.
        if (chance.SelectCutIn(side) == CutInOrRetreat.CutInDribble)
        {
            chance.SidetoC_CutInDribble(side);
            return;
        }
        chance.LastPass(ShotPower, Defense, NULL, NULL, isChasing: false, advance: earlyLastPass);
        if (chance.CanShoot(ShotType.DiveToCross, PinpointCross, LineBreak, SuperClear, advance: earlyShot))
            chance.vsKeeper(chance.whichTypeOfShot, LineBreak, SuperSaving);
    }

    /// <summary>
    /// Draws a new shooter from the midfield but keeps the last passer and the opponents chosen for
    /// the cross.
    /// </summary>
    private static void SideToC_Cross_backpass(this FinishPattern chance, Side side)
    {
        chance.FinishPatternID = Formation.FinishPattern.LtoC_Cross_backpass.On(side);
        chance.SelectShooter(CenterMF, ShotPower, overlap: true);
        if (chance.BringBallForward(side) && chance.CanShoot(ShotType.Kick, KillerPass, Fantasista, SuperClear))
            chance.vsKeeper(ShotType.Kick, ControlShot, SuperSaving);
    }

    /// <summary>The way down the wing; false when the ball is lost or a foul ends the run.</summary>
    private static bool BringBallForward(this FinishPattern chance, Side side, AdvanceRate? advance = null)
    {
        if (!chance.InitiateAttack(Control, Regista, Intercept))
        {
            // The side is turned round for the opponents: a ball lost on the left counts as their
            // right.
            chance.Intercepted(side.Other());
            return false;
        }
        chance.LastPass(Speed, Speed, Overlap, Sprint, isChasing: true, advance: advance);
        // Tested after the last pass, so its effect on the bonus stands even when the foul turns
        // the run into a free kick.
        if (!chance.isFauled(chance.lastPasser!, chance.lastPasserOpponent!, Speed)) return true;
        chance.L_FreeKick();
        return false;
    }

    /// <summary>
    /// Needs chance.interceptor to be set. The opponent's skill is cleared because DribbleSucceeded
    /// may have left an Intercept there.
    /// </summary>
    private static void BeginWithInterceptor(this FinishPattern chance)
    {
        chance.initiator = chance.interceptor;
        chance.initiaterUsedSkill = GetHigherSkillRatios(chance.interceptor!, Intercept).Use(Intercept);
        chance.initiaterOpponentSkill = default;
    }

    /// <summary>What the man on the wing does with the ball: he weighs his own skills against those in the middle.</summary>
    private static CutInOrRetreat SelectCutIn(this FinishPattern chance, Side side)
    {
        var (holder, receiver) = (chance.lastPasser!, chance.shooter!);
        var pass = GetTotalRatio(holder, KillerPass);
        var cross = GetTotalRatio(holder, PinpointCross) + GetTotalRatio(receiver, DirectShot) + GetTotalRatio(receiver, SuperHeader);
        // Between them the two draws give a swing either way: Defense 60 and Agility 50 yield -49
        // to 59, as the upper bounds are exclusive.
        var crowd = chance.Random.Next(0, chance.shooterOpponent!.GetParameter(Defense));
        crowd -= chance.Random.Next(0, receiver.GetParameter(Agility));
        var draw = chance.Random.Next(100);
        // Sums the dribbling of each man in that wing role, not of the holder alone, so a crowded
        // wing cuts in more often.
        var dribble = chance.team.roleIndex[(int)LeftSide.On(side)]
            .Sum(place => GetTotalRatioInGroup(chance.team.fieldPlayers[place], SkillGroupCategory.Dribble));
        var isEarly = chance.Kind == AttackKind.EarlyCross;
        // With a base of 10, dribble 25, crowd 5 and cross 30 the rate is 10, so draws 0 to 9 cut
        // in unless the cap is lower. A rate of zero or less rules the dribble out.
        var rate = (isEarly ? earlyCutInRate : cutInRate).Int + dribble + crowd - cross;
        if (draw < Math.Min(rate, maxCutInRate.Int)) return CutInOrRetreat.CutInDribble;
        // Reached only when the dribble was not drawn; the holder's passing skill counts here and
        // nowhere else.
        return !isEarly && chance.SkillEmitDecide(retreatRate.Int + pass + crowd - cross) ? CutInOrRetreat.Retreat : CutInOrRetreat.No;
    }

    /// <summary>A second man who goes for the cross.</summary>
    private static Player? SelectAnotherSideForward(this FinishPattern chance, Side side)
    {
        Player? forward = null;
        // The men already in the move are ruled out, so that nobody appears in two parts.
        chance.Draw(
            ref forward, chance.team, LeftSide.On(side), player => player.GetParameter(Agility),
            [chance.initiator, chance.lastPasser, chance.shooter]);
        return forward;
    }
}

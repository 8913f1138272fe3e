using static Zel.Match.FieldPlayer.parameterIDs;
using static Zel.Match.FinishPattern;
using static Zel.Match.Player.SkillID;
using static Zel.Match.Team.Roles;

namespace Zel.Match;

/// <summary>A midfielder plays the ball wide and runs on to get it back.</summary>
internal static class OneTwos
{
    public static void CtoSide_OneTwo(this FinishPattern chance, Side side)
    {
        chance.reverseFlag = side == Side.Left;
        chance.SelectItitiator(CenterMF, Agility);
        chance.SelectInitiatorOpponent(CenterBack, Defense, Chasing);
        chance.SelectLastPasser(LeftSide.On(side), Assist);
        chance.SelectLastPasserOpponent(RightDF.On(side), Defense);
        (chance.shooter, chance.shooterOpponent) = (chance.initiator, chance.initiatorOpponent);

        chance.InitiateAttack(Control, Regista, Chasing);
        // Whoever stuck to him at first is still there when the ball comes back.
        if (chance.shooterOpponent!.CanUseSkill()) chance.shooterOpponentSkill = chance.initiaterOpponentSkill;
        chance.LastPass(Assist, Defense, Overlap, AggressiveDMF, isChasing: false);
        if (chance.isFauled(chance.lastPasser!, chance.lastPasserOpponent!, Control))
            chance.ShortRange_FreeKick();
        else if (chance.CanShoot(ShotType.ControlShot, KillerPass, Fantasista, DefenseCovering))
            chance.vsKeeper(ShotType.Kick, DirectShot, PunchingSave);
    }
}

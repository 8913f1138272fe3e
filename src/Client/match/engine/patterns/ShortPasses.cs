/*
 * Plays a combination down the wing that can end in three ways, tried in a fixed order. After the
 * opening and the last pass, the passer may score at once by his cut-in skill; failing that, a
 * foul on him gives a penalty; failing that, the shooter tries his luck. Each test is made only
 * when the one before it has failed.
 */
using static Zel.Match.FieldPlayer.parameterIDs;
using static Zel.Match.FinishPattern;
using static Zel.Match.FinishPatternUtil;
using static Zel.Match.Player.SkillID;
using static Zel.Match.Team.Roles;

namespace Zel.Match;

/// <summary>The triple attack: two men combine on the wing, and the second may finish it himself or earn a penalty.</summary>
internal static class ShortPasses
{
    private static readonly Constant attackFactor = Constant.Match("TRIPLE_ATTACK_LAST_PASS_FACTOR");
    /// <summary>
    /// Comes on top of the full defense: at 0.5 a defender with 60 counts as 90.
    /// </summary>
    private static readonly Constant defenseFactor = Constant.Match("LAST_PASS_BASE_DEFENSE_RATE");

    public static void SideToSide_ShortPass(this FinishPattern chance, Side side)
    {
        chance.reverseFlag = side == Side.Right;
        chance.SelectItitiator(LeftSide.On(side), Control);
        chance.SelectInitiatorOpponent(CenterBack, Defense);
        chance.SelectLastPasser(LeftSide.On(side), Control);
        chance.SelectLastPasserOpponent(RightDF.On(side), Toughness);
        chance.SelectShooter(FW, Agility, overlap: true);
        chance.SelectShooterOpponent(LastLine, Defense);

        chance.InitiateAttack(Control, Regista, NULL);
        chance.LastPass(Control, Defense, CutInDribble, NULL, isChasing: true);
        if (chance.LastPasserCutInShot(chance.lastPasser!, chance.lastPasserOpponent!))
            chance.Goal();
        else if (chance.isFauled(chance.lastPasser!, chance.lastPasserOpponent!, Control))
            chance.PenaltyKick();
        else if (chance.CanShoot(ShotType.ControlShot, KillerPass, Fantasista, SuperClear))
            chance.vsKeeper(ShotType.ControlShot, DirectShot, SuperSaving);
    }

    /// <summary>He cuts inside by skill and scores.</summary>
    private static bool LastPasserCutInShot(this FinishPattern chance, Player passer, Player marker)
    {
        var known = GetHigherSkillRatios(passer, CutInShot);
        // Leaves before anything is written, so the foul and the shot find the bonus as the last
        // pass left it.
        if (!chance.SkillEmitDecide(known.Value)) return false;
        var offense = passer.GetParameter(Assist) + chance.lastPassBonus + (int)(attackFactor.Float * passer.GetParameter(Control));
        var defense = marker.GetParameter(Defense) + (int)(defenseFactor.Float * marker.GetParameter(Defense));
        chance.Degree(AttackingProcess.Attacking) = offense;
        // The offense already holds the old bonus, hence no addition. The margin is for the
        // record: even a negative one does not stop the goal, which the skill alone decides.
        chance.lastPassBonus = chance.calcRandomAjustParameter(offense) - chance.calcRandomAjustParameter(defense);
        chance.GainEXP(passer);
        chance.lastPasserUsedSkill = known.Use(CutInShot);
        chance.Degree(AttackingProcess.LastPass) = chance.lastPassBonus;
        chance.Degree(AttackingProcess.Shot) = chance.lastPassBonus + chance.lastPasserUsedSkill.GetIntensity(passer);
        // Sets the flag and returns true in one step.
        return chance.isCutInShot = true;
    }
}

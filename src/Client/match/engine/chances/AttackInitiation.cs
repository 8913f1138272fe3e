/*
 * Plays the initiator's meeting with his opponent and carries the outcome on in lastPassBonus, the
 * running sum that the next step starts from. InitiateAttack lets the defender try his skill in
 * IsStopped, skips the duel if the ball was intercepted earlier, and otherwise runs the duel and
 * then UseInitiatorSkill; a short pass goes through HoldBall first. The initiator and his opponent
 * must be cast beforehand, and for a short pass the shooter too.
 */
using static Zel.Match.FieldPlayer.parameterIDs;
using static Zel.Match.FinishPattern;
using static Zel.Match.FinishPatternUtil;
using static Zel.Match.Player.SkillID;

namespace Zel.Match;

/// <summary>The first step of most attacks: the initiator has to get past the defender who meets him.</summary>
internal static class AttackInitiation
{
    private static readonly Constant baseFactor = Constant.Match("ATTACK_INITIATION_BASE_FACTOR");
    private static readonly Constant tripleAttackFactor = Constant.Match("TRIPLE_ATTACK_INITIATION_FACTOR");

    /// <summary>
    /// False only when the defender intercepts the ball, which is then the other side's. Who wins otherwise shows in the
    /// bonus that the next step gets.
    /// </summary>
    public static bool InitiateAttack(
        this FinishPattern chance, FieldPlayer.parameterIDs ability, Player.SkillID initiatorSkill, Player.SkillID opponentSkill,
        StepStrength? strength = null)
    {
        var (attacker, defender) = (chance.initiator!, chance.initiatorOpponent!);
        if (opponentSkill != NULL && chance.IsStopped(attacker, defender, opponentSkill)) return false;
        // A reference into degreesOfSuccess, so assigning to degree writes the Initiate stage
        // itself.
        ref var degree = ref chance.Degree(AttackingProcess.Initiate);
        if (chance.isIntercepted)
        {
            var interception = chance.initiaterUsedSkill.IsOf(Intercept) ? chance.initiaterUsedSkill.Id : Intercept;
            degree = chance.lastPassBonus += attacker.GetSkillIntensityByLogicID(Intercept, interception);
            return true;
        }
        var isTripleAttack = chance.Kind == AttackKind.ShortPass;
        if (isTripleAttack) chance.HoldBall(defender);
        var defense = defender.GetParameter(Defense);
        var offense = (int)((isTripleAttack ? tripleAttackFactor : baseFactor).Float * attacker.GetParameter(ability));
        strength?.Replace(attacker, defender, ref offense, ref defense);
        var (attack, margin) = chance.playerMatch(attacker, defender, offense, defense);
        // For a short pass HoldBall has already set Start, so the duel's attack stays out of it.
        if (!isTripleAttack) chance.Degree(AttackingProcess.Start) += attack;
        // A lost duel does not end the attack: 120 against 150 gives -30 and turns a bonus of 20
        // into -10.
        chance.lastPassBonus += margin;
        if (initiatorSkill != NULL) chance.UseInitiatorSkill(attacker, initiatorSkill);
        // Read only now, so that it includes the margin and the intensity of any skill used.
        degree = chance.lastPassBonus;
        return true;
    }

    private static bool IsStopped(this FinishPattern chance, Player attacker, Player defender, Player.SkillID skill)
    {
        var known = GetHigherSkillRatios(defender, skill);
        // Even a successful draw for Intercept counts for nothing once the ball has been
        // intercepted or while the goal is sure.
        if (!chance.SkillEmitDecide(known.Value) || (skill == Intercept && (chance.isIntercepted || chance.IsSureGoal))) return false;
        chance.initiaterOpponentSkill = known.Use(skill);
        if (skill == Intercept)
        {
            chance.interceptor = defender;
            return true;
        }
        chance.GainEXP(defender);
        // Skills other than Intercept only weaken the attack, here by their ratio, and play goes
        // on.
        chance.lastPassBonus -= known.Value;
        if (skill == Chasing) attacker.ChasedAndTired(known.Value);
        return false;
    }

    /// <summary>In a triple attack the shooter first keeps the ball from the defender.</summary>
    private static void HoldBall(this FinishPattern chance, Player defender)
    {
        var shooter = chance.shooter!;
        var toughness = shooter.GetParameter(Toughness);
        var lead = toughness - defender.GetParameter(Toughness);
        // The upper end is exclusive: toughness 80 against 100 gives a lead of -20 and a margin
        // from -20 to 59.
        var margin = chance.Random.Next(lead, lead + toughness);
        chance.GainEXP(margin < 1 ? defender : shooter);
        var (hold, pass) = (GetHigherSkillRatios(shooter, PostPlay), GetHigherSkillRatios(shooter, TechnicalPass));
        // On equal ratios PostPlay is taken.
        var (known, skill) = pass.Value > hold.Value ? (pass, TechnicalPass) : (hold, PostPlay);
        if (known.Value > 0 && chance.SkillEmitDecide(known.Value))
        {
            chance.GainEXP(shooter);
            chance.shooterThirdSkill = known.Use(skill);
            margin += chance.shooterThirdSkill.GetIntensity(shooter);
        }
        chance.Degree(AttackingProcess.Start) = margin;
        chance.lastPassBonus += margin;
    }

    private static void UseInitiatorSkill(this FinishPattern chance, Player attacker, Player.SkillID wanted)
    {
        var skill = new UsedSkill(wanted);
        if (!chance.SkillEmitDecide(attacker.GetSkillUseRatioByLogicID(wanted)))
        {
            // The wanted skill failed, so one substitute gets a draw at its own ratio; if that
            // fails too, the bonus stays as it was.
            skill = chance.AnotherInitiatorSkill(wanted, attacker);
            if (!skill.IsUsed || !chance.SkillEmitDecide(attacker.GetSkillUseRatioByLogicID(skill.Id))) return;
        }
        chance.initiaterUsedSkill = skill;
        chance.lastPassBonus += skill.GetIntensity(attacker);
        chance.GainEXP(attacker);
    }
}

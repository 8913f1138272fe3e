/*
 * Works out how good the last pass is and leaves the answer in lastPassBonus, which the shot
 * builds on. LastPass first sums the powers of passer and marker, then lets the marker try his
 * skill and the passer his. A passer's skill settles the bonus by itself; without one, a draw of
 * power against power does. The marker comes first so that a passer who runs away from him can
 * cancel what he did.
 */
using static Zel.Match.FieldPlayer.parameterIDs;
using static Zel.Match.FinishPattern;
using static Zel.Match.FinishPatternUtil;
using static Zel.Match.Player.SkillID;

namespace Zel.Match;

/// <summary>The last pass: it always arrives, but how well depends on the passer and his marker.</summary>
internal static class LastPassing
{
    /// <summary>
    /// Has to stand above the table, which reads it while it is being built; static fields are set
    /// in the order they are written.
    /// </summary>
    private static readonly (Constant Attack, Constant Defense) baseRates = Rates("LAST_PASS_BASE");

    /// <summary>How much the second ability of passer and marker counts.</summary>
    private static readonly Dictionary<AttackKind, (Constant Attack, Constant Defense)> rates = new()
    {
        [AttackKind.EarlyCross] = Rates("EARLY_CROSS"),
        [AttackKind.OneTwo] = Rates("ONE_TWO"),
        [AttackKind.Through] = Rates("THROUGH_PASS"),
        [AttackKind.ShortPass] = (Constant.Match("TRIPLE_ATTACK_LAST_PASS_FACTOR"), baseRates.Defense),
        [AttackKind.Cross] = Rates("CROSS"),
        [AttackKind.CrossBackpass] = Rates("CROSS_BACKPASS"),
    };

    /// <param name="skill">What the passer may use.</param>
    /// <param name="markerSkill">What his marker may use.</param>
    /// <param name="isChasing">The marker may also stick to him.</param>
    public static void LastPass(
        this FinishPattern chance, FieldPlayer.parameterIDs ability, FieldPlayer.parameterIDs markerAbility, Player.SkillID skill,
        Player.SkillID markerSkill, bool isChasing, StepStrength? strength = null, AdvanceRate? advance = null)
    {
        var (passer, marker) = (chance.lastPasser!, chance.lastPasserOpponent!);
        // Kinds of attack that are missing from the table use the base rates.
        var (attackRate, defenseRate) = rates.GetValueOrDefault(chance.Kind, baseRates);
        var defense = marker.GetParameter(Defense) + (int)(defenseRate.Float * marker.GetParameter(markerAbility));
        var attack = passer.GetParameter(Assist) + (int)(attackRate.Float * passer.GetParameter(ability));
        strength?.Replace(passer, marker, ref attack, ref defense);
        if (advance != null) (attack, defense) = (advance.OfAttack(attack), advance.OfDefense(defense));
        // Added after strength and advance, so that neither replaces or scales what was gained
        // earlier.
        attack += chance.lastPassBonus;
        chance.Degree(AttackingProcess.Attacking) = attack;

        var isChased = chance.UseMarkerSkill(marker, markerSkill, isChasing);
        if (skill != NULL) chance.UsePasserSkill(passer, marker, skill, attack);
        ref var used = ref chance.lastPasserUsedSkill;
        if (used.IsOf(Overlap) || used.IsOf(Sprint) || used.IsOf(CounterAttack) || used.IsOf(AggressiveSMF))
        {
            // Nobody keeps up with him.
            chance.lastPasserOponentSkill = default;
            isChased = false;
        }
        if (isChased) chance.Chase(passer, marker);
        // UsePasserSkill has already set the bonus. Going on would overwrite it with the margin of
        // a draw.
        if (used.IsUsed) return;

        var (_, margin) = chance.Meet(passer, marker, attack, defense);
        // The margin replaces the old bonus, which is already part of attack. It may be negative:
        // the pass still arrives, but the shooter starts with a handicap.
        chance.Degree(AttackingProcess.LastPass) = chance.lastPassBonus = margin;
    }

    private static (int, int) Meet(this FinishPattern chance, Player passer, Player marker, int attack, int defense)
    {
        // A marker's skill is taken off after the draw: a margin of 20 against an intensity of 35
        // leaves -15.
        var (drawn, margin) = chance.playerMatch(passer, marker, attack, defense);
        if (!chance.lastPasserOponentSkill.IsUsed) return (drawn, margin);
        chance.GainEXP(marker);
        passer.ReduceEnergy();
        return (drawn, margin - chance.lastPasserOponentSkill.GetIntensity(marker));
    }

    /// <summary>Whether the marker sticks to the passer.</summary>
    private static bool UseMarkerSkill(this FinishPattern chance, Player marker, Player.SkillID wanted, bool isChasing)
    {
        ref var used = ref chance.lastPasserOponentSkill;
        if (wanted != NULL)
        {
            var known = GetHigherSkillRatios(marker, wanted);
            var isChase = IsEqualSkillCategory(Chasing, known.Id);
            // If the wanted skill is itself a kind of chasing, it is not tried a second time
            // below.
            isChasing &= !isChase;
            if (chance.SkillEmitDecide(known.Value))
            {
                used = known.Use(wanted);
                return isChase;
            }
        }
        if (isChasing)
        {
            var known = GetHigherSkillRatios(marker, Chasing);
            if (chance.SkillEmitDecide(known.Value, chance.IsStagedForDefense))
            {
                used = known.Use(Chasing);
                return true;
            }
        }
        // Reached only when the skills above didn't fire. These skills can lower the margin, but
        // they are no chase, so the passer isn't tired by them.
        if (chance.Kind is AttackKind.FarSideVolley or AttackKind.Cross or AttackKind.CrossBackpass)
            chance.UseEngine(marker, AggressiveDMF);
        if (!used.IsUsed && chance.Kind is AttackKind.Cross or AttackKind.CrossBackpass or AttackKind.TwoTopCounter)
            chance.UseEngine(marker, AggressiveSMF);
        return false;
    }

    private static void UseEngine(this FinishPattern chance, Player marker, Player.SkillID skill)
    {
        var known = GetHigherSkillRatios(marker, skill);
        if (known.IsExist && chance.SkillEmitDecide(known.Value)) chance.lastPasserOponentSkill = known.Use(skill);
    }

    private static void UsePasserSkill(this FinishPattern chance, Player passer, Player marker, Player.SkillID wanted, int attack)
    {
        var skill = new UsedSkill(wanted);
        var ratio = passer.GetSkillUseRatioByLogicID(wanted);
        // If the remembered pass was a technical one and this passer knows the skill too, its rate
        // is set to 100 instead of his own.
        if (chance.Kind == AttackKind.TikiTaka && chance.exLastPasserUsedSkills[1].IsOf(TechnicalPass) &&
            GetHigherSkillRatios(passer, TechnicalPass) is { IsExist: true } passes)
        {
            // Once the ball runs, it runs.
            (skill, ratio) = (passes.Use(TechnicalPass), 100);
        }
        // The substitute is for a passer whose rate is 0. One who has the skill and merely fails
        // the draw gets no second try.
        if (ratio == 0 && chance.AnotherLastPasserSkill(wanted, passer) is { IsUsed: true } other)
            (skill, ratio) = (other, passer.GetSkillUseRatioByLogicID(other.Id));
        if (!chance.SkillEmitDecide(ratio, chance.IsStagedForAttack)) return;
        chance.lastPasserUsedSkill = skill;
        chance.GainEXP(passer);
        marker.ReduceEnergy();
        // The attack already contains the old bonus, so Math.Max keeps a negative one from being
        // taken off twice. With a bonus of -10, an attack of 60 and an intensity of 50, the new
        // bonus is 110.
        chance.lastPassBonus = skill.GetIntensity(passer) + attack + Math.Max(chance.lastPassBonus, 0);
        chance.Degree(AttackingProcess.LastPass) = chance.lastPassBonus;
    }

    private static void Chase(this FinishPattern chance, Player passer, Player marker)
    {
        ref var chase = ref chance.lastPasserOponentSkill;
        // Rebuilt with Chasing as its base, so that the intensity below is measured as a chase,
        // whichever skill led to it. The skill stays in the chance, and Meet subtracts it again if
        // the passer used none.
        chase = new(chase.Id, Chasing, GetIntensityRatio(Chasing, chase.Id));
        chance.GainEXP(marker);
        marker.ReduceEnergy();
        passer.ChasedAndTired(chase.GetIntensity(marker));
    }

    private static (Constant, Constant) Rates(string pass) =>
        (Constant.Match(pass + "_ATTACK_RATE"), Constant.Match(pass + "_DEFENSE_RATE"));
}

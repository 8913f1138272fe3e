/*
 * Chooses a replacement skill for an initiator, last passer, shooter or keeper from the main skill
 * of the step and, often, the kind of chance. The four public methods gather candidates by level
 * with GetHigherSkillLevels or its group variant. They then take the first that will do, or let
 * Strongest compare several, and turn the winner into a UsedSkill. A default result says that
 * there is no alternative. Nothing is kept between calls.
 */
using static Zel.Match.FinishPattern;
using static Zel.Match.FinishPatternUtil;
using static Zel.Match.Player;
using static Zel.Match.Player.SkillID;

namespace Zel.Match;

/// <summary>
/// What else footballers can do who lack the skill that a step asks for, or failed with it. The result is not used when
/// there is nothing.
/// </summary>
internal static class AlternativeSkills
{
    public static UsedSkill AnotherInitiatorSkill(this FinishPattern chance, SkillID mainInitiatorSkill, Player player)
    {
        // The main skill is excepted, so only others of its category can be found, and their level
        // isn't compared with his.
        if (mainInitiatorSkill == TechnicalPass) return Own(GetHigherSkillLevels(player, TechnicalPass, TechnicalPass), TechnicalPass);
        if (mainInitiatorSkill != Regista) return default;
        var best = new Strongest();
        best.Try(GetHigherSkillLevels(player, Regista, Regista), Regista);
        if (chance.Kind == AttackKind.ShortPass) best.Try(GetHigherSkillLevels(player, Dribbling), Dribbling);
        if (chance.Kind is AttackKind.ShortPass or AttackKind.OneTwo) best.Try(GetHigherSkillLevels(player, TechnicalPass), TechnicalPass);
        // The winner must reach his level in Regista: with Regista at 5, a candidate at 4 gives
        // nothing and one at 5 is used.
        return best.IfAtLeast(player.GetSkillLevelByLogicID(Regista));
    }

    /// <summary>
    /// The main skill isn't excepted here, so he may get that very skill, and no level is demanded
    /// of him.
    /// </summary>
    public static UsedSkill AnotherLastPasserSkill(this FinishPattern chance, SkillID mainSkill, Player player) => mainSkill switch
    {
        Overlap => chance.GetRunOfLastPasser(player),
        KillerPass => StrongerOf(player, KillerPass, chance.Kind == AttackKind.ShortPass ? TechnicalPass : NULL),
        PinpointCross => StrongerOf(player, PinpointCross, chance.Kind == AttackKind.CornerKick ? TechnicalKick : NULL),
        CutInDribble or PostPlay or CounterAttack or TechnicalPass or LineBreak => Own(GetHigherSkillLevels(player, mainSkill), mainSkill),
        _ => default,
    };

    /// <param name="failed">The skill that failed him, which he doesn't try again.</param>
    /// <param name="isVsKeeper">He shoots at the keeper; before that he has to get past his marker.</param>
    public static UsedSkill AnotherShooterSkill(
        this FinishPattern chance, SkillID mainShooterSkill, UsedSkill failed, Player player, bool isVsKeeper)
    {
        // When this is 0 any skill found is good enough, since the search leaves out skills
        // without a level.
        var level = player.GetSkillLevelByLogicID(mainShooterSkill);
        // Flair shows in many ways, and the same one may come again.
        var excepted = mainShooterSkill == Fantasista ? Fantasista : failed.Id;
        // The order decides, not the strength. For DirectShot in a OneTwo at level 4, a
        // DynamicVolley at 4 is taken even if his ControlShot is at 7.
        foreach (var skill in chance.GetRelatedSkills(mainShooterSkill, isVsKeeper))
        {
            var known = GetHigherSkillLevels(player, skill, excepted);
            if (known.IsExist && known.Value >= level) return known.Use(skill);
        }
        // Reached only when no related skill was good enough; CutInDribble has none listed and
        // comes straight here.
        return mainShooterSkill switch
        {
            Dribbling or CutInDribble => GetDribble(mainShooterSkill, failed, player, level),
            Fantasista when chance.Kind == AttackKind.Counter => GetCounterRun(player, level),
            _ => default,
        };
    }

    public static UsedSkill AnotherKeeperSkill(this FinishPattern chance, SkillID mainKeeperSkill, SkillID exceptedSkill, GoalKeeper keeper)
    {
        var level = keeper.GetSkillLevelByLogicID(mainKeeperSkill);
        var best = new Strongest();
        if (mainKeeperSkill == PunchingSave)
        {
            // Only this search leaves out exceptedSkill. SuperSaving is tried after it and so wins
            // when the levels are equal.
            best.Try(GetHigherSkillLevels(keeper, PunchingSave, exceptedSkill), PunchingSave);
            best.Try(GetHigherSkillLevels(keeper, SuperSaving), SuperSaving);
        }
        else if (mainKeeperSkill == OneOnOne && chance.Kind is AttackKind.GrounderCross or AttackKind.Decoy)
        {
            // The skill comes from the SuperSaving category, with its ratio there, but the result
            // names PunchingSave as its base skill.
            best.Try(GetHigherSkillLevels(keeper, SuperSaving), PunchingSave);
        }
        return best.IfAtLeast(level);
    }

    /// <summary>What a shooter tries instead, in this order.</summary>
    private static ReadOnlySpan<SkillID> GetRelatedSkills(this FinishPattern chance, SkillID wanted, bool isVsKeeper) =>
        (wanted, chance.Kind) switch
        {
            (ControlShot, _) => [ControlShot],
            (SuperHeader, AttackKind.CornerKick) => [DynamicVolley],
            (Dribbling, _) => [Dribbling],
            (Fantasista, AttackKind.Volley) => [Fantasista, PostPlay],
            (Fantasista, AttackKind.SidePostPlay) => [Fantasista, AggressiveDMF],
            (Fantasista, _) => [Fantasista],
            (DirectShot, AttackKind.OneTwo or AttackKind.ShortPass) => [DirectShot, DynamicVolley, ControlShot],
            (DirectShot, AttackKind.TwoTopCounter) => [DirectShot],
            (DirectShot, _) => [DirectShot, ControlShot],
            (CutInShot, _) => [CutInShot],
            (CounterAttack, _) => [CounterAttack],
            (LineBreak, AttackKind.EarlyCross) when !isVsKeeper => [CounterAttack],
            (LineBreak, AttackKind.PostPlay) when !isVsKeeper => [Fantasista, AggressiveDMF],
            (LineBreak, AttackKind.TwoTopCounter) when !isVsKeeper => [CounterAttack],
            (LineBreak, _) when !isVsKeeper => [],
            (LineBreak, AttackKind.EarlyCross) when chance.whichTypeOfShot == ShotType.DivingHead => [LineBreak, SuperHeader],
            (LineBreak, AttackKind.EarlyCross) => [LineBreak, DirectShot, DynamicVolley, ControlShot],
            (LineBreak, AttackKind.PostPlay) => [LineBreak, ControlShot],
            (LineBreak, AttackKind.TwoTopCounter) => [LineBreak, DirectShot],
            (LineBreak, AttackKind.Cross) when chance.whichTypeOfShot == ShotType.Head => [LineBreak, SuperHeader],
            (LineBreak, AttackKind.Cross) => [LineBreak, DirectShot, ControlShot],
            (LineBreak, _) => [LineBreak],
            (DynamicVolley, AttackKind.FarSideVolley or AttackKind.Volley) => [DirectShot],
            (DynamicVolley, AttackKind.GrounderCross or AttackKind.Decoy) => [ControlShot],
            _ => [],
        };

    private static UsedSkill GetDribble(SkillID mainSkill, UsedSkill failed, Player player, int level)
    {
        // The two plain dribbles are left out along with the failed skill, so that only special
        // ones remain.
        var dribbles = GetHigherSkillLevelsInGroup(player, SkillGroupCategory.Dribble, Dribbling, CutInDribble, failed.Id);
        // Only the first of the set is tested; if it is too weak or can't stand in for the main
        // skill, those behind it aren't tried.
        if (dribbles.Value >= level && IsEqualSkillCategory(mainSkill, dribbles.Id)) return UseDribble(dribbles.Id);
        // Only the Id is replaced; the rest of the failed skill, such as its ratio, is carried
        // over.
        return player.GetSkillLevelByLogicID(DribbleMaster) > 0 ? failed with { Id = DribbleMaster } : default;
    }

    private static UsedSkill GetCounterRun(Player player, int level)
    {
        var (counter, sprint) = (GetHigherSkillLevels(player, CounterAttack), GetHigherSkillLevels(player, Sprint));
        // Equal values go to CounterAttack. If he has neither, Own turns the empty set into
        // default, even at level 0.
        var best = sprint.Value > counter.Value ? sprint : counter;
        return best.Value >= level ? Own(best, best == sprint ? Sprint : CounterAttack) : default;
    }

    private static UsedSkill GetRunOfLastPasser(this FinishPattern chance, Player player)
    {
        // On crosses the first kind that he has is taken, whatever its level: Sprint, then a
        // dribble for CrossBackpass only, then AggressiveSMF. Overlap is left for when none fits,
        // and for other kinds of chance.
        if (chance.Kind is AttackKind.Cross or AttackKind.CrossBackpass)
        {
            if (GetHigherSkillLevels(player, Sprint) is { IsExist: true } sprint) return sprint.Use(Sprint);
            var dribble = GetHigherSkillLevelsInGroup(player, SkillGroupCategory.Dribble);
            if (chance.Kind == AttackKind.CrossBackpass && dribble.IsExist) return UseDribble(dribble.Id);
            if (GetHigherSkillLevels(player, AggressiveSMF) is { IsExist: true } engine) return engine.Use(AggressiveSMF);
        }
        return Own(GetHigherSkillLevels(player, Overlap), Overlap);
    }

    /// <summary>
    /// The dribble is named as its own base skill; the base from the group serves only to look up
    /// the ratio, which is 100 when no entry matches.
    /// </summary>
    private static UsedSkill UseDribble(SkillID dribble) =>
        new(dribble, dribble, GetIntensityRatio(GetBaseLogicSkillIdInGroup(SkillGroupCategory.Dribble, dribble), dribble));

    /// <summary>
    /// NULL for the other skill means that there is no second candidate; with two of equal level
    /// the other one wins.
    /// </summary>
    private static UsedSkill StrongerOf(Player player, SkillID skill, SkillID other)
    {
        var best = new Strongest();
        best.Try(GetHigherSkillLevels(player, skill), skill);
        if (other != NULL) best.Try(GetHigherSkillLevels(player, other), other);
        return best.IfAtLeast(0);
    }

    /// <summary>
    /// Use on an empty set would give the base skill itself, so the check is what makes a lacking
    /// skill come out as default.
    /// </summary>
    private static UsedSkill Own(SKillSet known, SkillID baseSkill) => known.IsExist ? known.Use(baseSkill) : default;

    /// <summary>The best of several kinds of skills; of equal ones the last.</summary>
    private struct Strongest
    {
        private UsedSkill skill;
        private int level;

        public void Try(SKillSet known, SkillID baseSkill)
        {
            // Value belongs to the first skill of the set, which is sorted by priority before
            // level, so it needn't be his highest. After a 3, another 3 replaces it and a 2
            // doesn't.
            if (known.IsExist && known.Value >= level) (skill, level) = (known.Use(baseSkill), known.Value);
        }

        /// <summary>
        /// With 0 wanted this passes whatever was found, and default if nothing was.
        /// </summary>
        public readonly UsedSkill IfAtLeast(int wanted) => level >= wanted ? skill : default;
    }
}

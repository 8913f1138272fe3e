/*
 * Resolves four attacks that share one frame. Each public method selects its men, lets Begin play
 * the first duel, adds its own duels, skills or last pass, and hands the answer of CanShoot to
 * End. Margins gather in chance.lastPassBonus, and Degree keeps the value reached at each stage.
 * End shoots if allowed, then bonusValidation brings the final degree into line with
 * LevelOfSuccess, and a goal is booked last.
 */
using static Zel.Match.FieldPlayer.parameterIDs;
using static Zel.Match.FinishPattern;
using static Zel.Match.Player.SkillID;
using static Zel.Match.Team.Roles;

namespace Zel.Match;

/// <summary>Four attacks over several stations that end in a volley. The tables alone say which abilities count where.</summary>
internal static class Volleys
{
    /// <summary>The steps of each attack; the last one is the shot at the keeper.</summary>
    private static readonly StepStrength[] farSide = Steps("FAR_SIDE_VOLLEY", 5), grounder = Steps("GROUNDER_CROSS", 5);
    /// <summary>
    /// Index and step number differ by one: volley[3] is step 4. The volley needs four steps
    /// because it has no second duel before the last pass.
    /// </summary>
    private static readonly StepStrength[] volley = Steps("VOLLEY", 4), decoy = Steps("DECOY", 5);

    /// <summary>The ball changes sides, and somebody arrives at the far post.</summary>
    public static void LtoR_FarSideVolley(this FinishPattern chance, Side side)
    {
        chance.reverseFlag = side == Side.Right;
        chance.SelectItitiator(LeftDF.On(side), Assist);
        chance.SelectLastPasser(LeftFW.On(side), Assist);
        chance.SelectShooter(RightFW.On(side), Speed);
        chance.SelectInitiatorOpponent(CenterFW, Toughness);
        chance.SelectLastPasserOpponent(RightDF.On(side), Toughness);
        chance.SelectShooterOpponent(LastLine, Speed);
        // The extra attacker and defender are kept in the chance as well as in locals, so that
        // later readers find them beside the skills they used.
        var attacker = chance.otherAttackerA = chance.selectOtherPlayer(LeftControl.On(side), Assist, isOpponent: false);
        var defenders = side == Side.Left ? RightSide : LeftControl;
        var defender = chance.otherDefenderA = chance.selectOtherPlayer(defenders, Toughness, isOpponent: true);

        chance.Begin(chance.initiator!, chance.initiatorOpponent!, farSide[0], ref chance.initiaterUsedSkill, Sprint);
        // Adds to what Begin left: 12 from the first duel and -5 from this one make 7 before
        // skills.
        chance.lastPassBonus += chance.playerMatch(attacker, defender, farSide[1]).Margin;
        chance.skillEmit(attacker, defender, TechnicalPass, SkillEffectType.AttackUp, ref chance.otherAttackerAUsedSkill);
        chance.skillEmit(defender, attacker, AggressiveSMF, SkillEffectType.DefenseUp, ref chance.otherDefenderAUsedSkill);
        // Stored after both skills, so that whatever they change in lastPassBonus is part of the
        // value.
        chance.Degree(AttackingProcess.Attacking) = chance.lastPassBonus;
        chance.LastPass(Assist, Defense, NULL, Sprint, isChasing: true, farSide[2]);
        // CanShoot is an argument and therefore finishes before End begins.
        chance.End(chance.CanShoot(ShotType.Kick, PinpointCross, Fantasista, SuperClear, farSide[3]), PunchingSave, farSide[4]);
    }

    /// <summary>A low cross after a run past two defenders.</summary>
    public static void LtoC_GrounderCross(this FinishPattern chance, Side side)
    {
        chance.reverseFlag = side == Side.Right;
        chance.SelectShooter(CenterFW, Toughness);
        chance.SelectLastPasser(LeftFW.On(side), Speed);
        chance.SelectInitiatorOpponent(RightSide.On(side), Speed);
        chance.SelectLastPasserOpponent(RightDF.On(side), Toughness);
        chance.SelectShooterOpponent(CenterBack, Toughness);
        var defender = chance.otherDefenderA = chance.selectOtherPlayer(DeffensiveMF, Speed, isOpponent: true);

        // The last passer also runs the first duel here. This array keeps the skill of that run
        // apart from lastPasserUsedSkill, and Begin writes it into the chance through the
        // reference.
        var skills = chance.exLastPasserUsedSkills = new UsedSkill[2];
        chance.Begin(chance.lastPasser!, chance.initiatorOpponent!, grounder[0], ref skills[0], Dribbling, Sprint, AggressiveSMF);
        // The same runner now meets a second defender, and the margin comes on top of the first.
        chance.lastPassBonus += chance.playerMatch(chance.lastPasser!, defender, grounder[1]).Margin;
        chance.Degree(AttackingProcess.Attacking) = chance.lastPassBonus;
        chance.LastPass(Assist, Defense, NULL, Chasing, isChasing: false, grounder[2]);
        chance.End(chance.CanShoot(ShotType.Kick, KillerPass, LineBreak, SuperClear, grounder[3]), OneOnOne, grounder[4]);
    }

    /// <summary>From one forward over the second to the third.</summary>
    public static void LtoC_Volley(this FinishPattern chance, Side side)
    {
        chance.reverseFlag = side == Side.Right;
        chance.SelectShooter(RightFW.On(side), Toughness);
        chance.SelectLastPasser(CenterFW, Assist);
        chance.SelectItitiator(LeftFW.On(side), Toughness);
        chance.SelectInitiatorOpponent(CenterBack, Toughness);
        chance.SelectLastPasserOpponent(DeffensiveMF, Toughness);
        chance.SelectShooterOpponent(CenterBack, Toughness);

        var (attacker, defender) = (chance.initiator!, chance.initiatorOpponent!);
        chance.Begin(attacker, defender, volley[0], ref chance.initiaterUsedSkill, TechnicalPass);
        chance.skillEmit(defender, attacker, Chasing, SkillEffectType.Chasing, ref chance.initiaterOpponentSkill);
        // Begin has already stored this degree, but the defender's Chasing came after it. Storing
        // it again takes in any change to the bonus.
        chance.Degree(AttackingProcess.Initiate) = chance.lastPassBonus;
        chance.LastPass(Assist, Defense, NULL, Chasing, isChasing: false, volley[1]);
        chance.End(chance.CanShoot(ShotType.Kick, KillerPass, Fantasista, SuperClear, volley[2]), PunchingSave, volley[3]);
    }

    /// <summary>One forward runs the defenders away, and the other shoots.</summary>
    public static void LtoC_Decoy(this FinishPattern chance, Side side)
    {
        chance.reverseFlag = side == Side.Right;
        chance.SelectShooter(LeftFW.On(side), Toughness);
        chance.SelectLastPasser(RightFW.On(side), Speed);
        chance.SelectItitiator(LeftSide.On(side), Assist);
        chance.SelectInitiatorOpponent(RightSide.On(side), Toughness);
        chance.SelectLastPasserOpponent(CenterBack, Toughness);
        chance.SelectShooterOpponent(CenterBack, Speed);

        chance.Begin(
            chance.initiator!, chance.initiatorOpponent!, decoy[0], ref chance.initiaterUsedSkill, Regista, AggressiveDMF, AggressiveSMF);
        // The shooter duels with the last passer's marker, not with his own, who is still to come
        // in CanShoot.
        chance.lastPassBonus += chance.playerMatch(chance.shooter!, chance.lastPasserOpponent!, decoy[1]).Margin;
        chance.skillEmit(chance.shooter!, chance.lastPasserOpponent, Fantasista, SkillEffectType.AttackUp, ref chance.shooterThirdSkill);
        chance.Degree(AttackingProcess.Attacking) = chance.lastPassBonus;
        // Comes after the degree is stored, so this skill has no part in the Attacking value.
        // There is no opponent to name, and no LastPass follows: the attack goes straight to
        // CanShoot.
        chance.skillEmit(chance.lastPasser!, null, AggressiveSMF, SkillEffectType.AttackUp, ref chance.lastPasserUsedSkill);
        chance.End(chance.CanShoot(ShotType.Kick, NULL, Dribbling, DefenseCovering, decoy[3]), OneOnOne, decoy[4]);
    }

    /// <summary>The first duel, and what the attacker can add to it.</summary>
    private static void Begin(
        this FinishPattern chance, Player attacker, Player defender, StepStrength strength, ref UsedSkill used,
        params ReadOnlySpan<Player.SkillID> skills)
    {
        // Gives the attacker's strength and his margin over the defender. The strength becomes the
        // Start degree, while the margin joins the sum.
        var (attack, margin) = chance.playerMatch(attacker, defender, strength);
        chance.lastPassBonus += margin;
        chance.skillEmits(attacker, defender, ref used, skills);
        chance.Degree(AttackingProcess.Start) = attack;
        // Must follow skillEmits to include what the skills add. From a bonus of 0, a margin of 12
        // and no skill give 12.
        chance.Degree(AttackingProcess.Initiate) = chance.lastPassBonus;
    }

    private static void End(this FinishPattern chance, bool canShoot, Player.SkillID keeperSkill, StepStrength strength)
    {
        // Without a shot LevelOfSuccess stays as the earlier steps left it, and bonusValidation
        // works from that.
        if (canShoot) chance.Shoot(keeperSkill, strength);
        chance.bonusValidation();
        if (chance.LevelOfSuccess == Result.Goaled) chance.BookGoal();
    }

    private static void Shoot(this FinishPattern chance, Player.SkillID keeperSkill, StepStrength strength)
    {
        // Taken before IsGoal runs, so it is the skill from the steps before the shot.
        var skill = chance.shooterUsedSkill;
        chance.LevelOfSuccess = chance.IsGoal(ShotType.Kick, DynamicVolley, keeperSkill, strength) ? Result.Goaled : Result.ShotSaved;
        var isExclusive = chance.FindInGroup(SkillGroupCategory.ExclusiveShoot, skill.Id).Any();
        // The skill moves to the second slot only if it was used, that slot is still free after
        // the shot, and it is not one of the exclusive shots. Otherwise both slots stay as they
        // are.
        if (!skill.IsUsed || chance.shooterSecondSkill.IsUsed || isExclusive) return;
        // It got him past his marker and had no part in the shot.
        (chance.shooterUsedSkill, chance.shooterSecondSkill) = (default, skill);
    }

    /// <summary>The values shown must not contradict the outcome that skills brought about.</summary>
    private static void bonusValidation(this FinishPattern chance)
    {
        // Picks the degree that belongs to the outcome and the sign it must have. Whatever is
        // neither failed nor saved falls to the last arm, a goal among them.
        var (stage, sign) = chance.LevelOfSuccess switch
        {
            Result.ShotFailed => (AttackingProcess.Receiving, -1),
            Result.ShotSaved => (AttackingProcess.Failed, -1),
            _ => (AttackingProcess.Shot, 1),
        };
        ref var degree = ref chance.Degree(stage);
        // Replaces a value of the wrong sign with 1 to 10 in the right one. A goal at -4 with a
        // roll of 3 becomes 4, and a save at 7 becomes -4. Zero counts as wrong for a goal but is
        // kept for a miss or a save.
        if (sign > 0 ? degree <= 0 : degree > 0) degree = sign * (chance.Random.Next(0, 10) + 1);
    }

    /// <summary>
    /// Steps("DECOY", 5) runs from DECOY_ATTACK1_ and DECOY_DEFENSE1_ to number 5. No abilities are
    /// named, only prefixes.
    /// </summary>
    private static StepStrength[] Steps(string scene, int count) =>
        [.. Enumerable.Range(1, count).Select(step => new StepStrength(new($"{scene}_ATTACK{step}_"), new($"{scene}_DEFENSE{step}_")))];
}

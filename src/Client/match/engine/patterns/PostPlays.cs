/*
 * Lets a centre forward hold the ball under pressure and then set up a shooter. Through the middle
 * he fights one marker for a high ball; towards a wing an initiator starts the attack and he
 * stands between two defenders. Either way his strength less theirs goes into lastPassBonus, which
 * has to be settled before CanShoot is asked.
 */
using static Zel.Match.FieldPlayer.parameterIDs;
using static Zel.Match.FinishPattern;
using static Zel.Match.Player.SkillID;
using static Zel.Match.Team.Roles;

namespace Zel.Match;

/// <summary>A strong forward holds the ball with his back to the goal until somebody comes.</summary>
internal static class PostPlays
{
    /// <summary>
    /// Makes toughness count for more than agility in the air: 80 weighs as much as 100.
    /// </summary>
    private const float HighBallToughness = 1.25f;

    private static readonly AdvanceRate highBall = new("LASTPASS_POSTPLAY");
    private static readonly AdvanceRate shot = new("CANSHOOT_POSTPLAY"), sideShot = new("CANSHOOT_LR_POSTPLAY");

    private static readonly AbilitySum forward = new(("POST_PLAY_LR_FORWARD_TOUGHNESS_FACTOR", Toughness));
    private static readonly AbilitySum forwardPass = new(("POST_PLAY_LR_FORWARD_ASSIST_FACTOR", Assist));
    private static readonly AbilitySum firstDefender = new(("POST_PLAY_LR_DEFENDER_TOUGHNESS_FACTOR_1", Toughness));

    private static readonly AbilitySum secondDefender = new(
        ("POST_PLAY_LR_DEFENDER_TOUGHNESS_FACTOR_2", Toughness), ("POST_PLAY_LR_DEFENDER_DEFENSE_FACTOR", Defense));

    public static void CtoC_PostPlay(this FinishPattern chance)
    {
        chance.SelectLastPasser(CenterFW, Toughness);
        chance.SelectLastPasserOpponent(LastLine, Toughness);
        chance.SelectShooter(FW, Speed);
        chance.SelectShooterOpponent(LastLine, Speed);
        chance.PostPlayForHighBall(chance.lastPasser!, chance.lastPasserOpponent!);
        if (chance.CanShoot(ShotType.Counter, PostPlay, LineBreak, SuperClear, advance: shot))
            chance.vsKeeper(ShotType.Kick, LineBreak, SuperSaving);
    }

    public static void CtoSide_PostPlay(this FinishPattern chance, Side side)
    {
        chance.reverseFlag = side == Side.Left;
        chance.SelectInitiatorOpponent(CenterMF, Defense, Chasing);
        // Drawn by toughness before the shooter and the initiator are chosen.
        chance.Draw(ref chance.lastPasser, chance.team, CenterFW, player => player.GetParameter(Toughness));
        // The first two places supply both opponents. A move to the left makes place 0 the marker
        // and place 1 the other man; a move to the right swaps them.
        var defenders = chance.DefendingTeam.fieldPlayers;
        (chance.lastPasserOpponent, chance.anotherPostPlayerOpponent) =
            side == Side.Left ? (defenders[0], defenders[1]) : (defenders[1], defenders[0]);
        chance.SelectShooter(LeftSide.On(side), Agility);
        chance.SelectShooterOpponent(RightDF.On(side), Defense);
        chance.SelectItitiator(All, Control);

        chance.InitiateAttack(Assist, Regista, Chasing);
        chance.HoldBall(chance.lastPasser!, chance.lastPasserOpponent!, chance.anotherPostPlayerOpponent);
        if (chance.CanShoot(ShotType.Head, NULL, Fantasista, DefenseCovering, advance: sideShot))
            chance.vsKeeper(ShotType.OneOnOne, DirectShot, PunchingSave);
    }

    private static void PostPlayForHighBall(this FinishPattern chance, Player post, Player marker)
    {
        // The earlier bonus is part of the offense, so the margin of the match can replace it
        // below without losing it.
        var offense = chance.lastPassBonus +
            highBall.OfAttack(post.GetParameter(Agility) + (int)(HighBallToughness * post.GetParameter(Toughness)));
        chance.Degree(AttackingProcess.Attacking) = offense;
        var defense = highBall.OfDefense(marker.GetParameter(Toughness) + marker.GetParameter(Defense));
        chance.Degree(AttackingProcess.LastPass) = chance.lastPassBonus = chance.playerMatch(post, marker, offense, defense).Margin;
    }

    /// <summary>The forward between two defenders.</summary>
    private static void HoldBall(this FinishPattern chance, Player post, Player marker, Player other)
    {
        // The first clash is with the other defender, toughness against toughness: a bonus of 5
        // with 60 against 50 becomes 15. The marker comes second and also brings his defense.
        chance.lastPassBonus += forward.Of(post) - firstDefender.Of(other);
        chance.Degree(AttackingProcess.Attacking) = chance.lastPassBonus;
        chance.lastPassBonus += forwardPass.Of(post) - secondDefender.Of(marker);
        // The marker's skill is tried before the forward's own, and each has its own slot and its
        // own staging flag.
        chance.skillEmit(marker, post, Chasing, SkillEffectType.Chasing, ref chance.lastPasserOponentSkill, chance.IsStagedForDefense);
        chance.skillEmit(post, null, PostPlay, SkillEffectType.AttackUp, ref chance.lastPasserUsedSkill, chance.IsStagedForAttack);
        // A bonus from zero to one below his toughness, so holding the ball cannot cost him
        // anything here.
        chance.lastPassBonus += chance.Random.Next(0, post.GetParameter(Toughness));
        // Recorded last, to take in both clashes, the skills and the draw.
        chance.Degree(AttackingProcess.LastPass) = chance.lastPassBonus;
    }
}

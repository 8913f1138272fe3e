/*
 * Plays one tiki-taka attack down either side. SidetoC_TikiTaka picks three attackers and their
 * three markers, PassAround adds up the four short passes, and LastPass, CanShoot and vsKeeper
 * finish the move. The running sum lives in chance.lastPassBonus, which PassAround starts afresh,
 * so nothing added to it earlier survives. All six men have to be set before PassAround is called.
 */
using static Zel.Match.FieldPlayer.parameterIDs;
using static Zel.Match.FinishPattern;
using static Zel.Match.Player.SkillID;
using static Zel.Match.Team.Roles;

namespace Zel.Match;

/// <summary>Four short passes between three men, and the ball never rests.</summary>
internal static class TikiTakas
{
    private static readonly StepStrength first = Pass(1), second = Pass(2, "DEFENSE"), third = Pass(3), fourth = Pass(4, "DEFENSE");
    private static readonly StepStrength lastPass = Pass(5, "DEFENSE"), receiving = Step(6, ["CONTROL", "FINISH"], ["DEFENSE"]);
    private static readonly StepStrength shot = new(new("TIKI_TAKA_SHOT_", ["FINISH"]), new("TIKI_TAKA_KEEPER_", ["SAVING"]));
    private static readonly Constant choosesFinisherFirst = Constant.Game("ENABLE_VK_TIKITAKA_SELECT_FLOW", 0);

    /// <summary>Who of a back line of two, three or four meets initiator, last passer and shooter on the left.</summary>
    private static readonly int[][] opponentsOfLeft = [[1, 2, 0], [2, 1, 0], [1, 0, 2]];
    private static readonly int[][] opponentsOfRight = [[0, 2, 1], [0, 1, 2], [0, 1, 3]];

    public static void SidetoC_TikiTaka(this FinishPattern chance, Side side)
    {
        chance.reverseFlag = side == Side.Right;
        // Any value but 0 takes the first branch. The branches differ in the roles and abilities
        // they look for as well as in the order of selection.
        if (choosesFinisherFirst.Int != 0)
        {
            chance.SelectShooter(FW, Agility);
            chance.SelectItitiator(CenterMF, Assist);
            chance.SelectLastPasser(LeftFW.On(side), Assist);
        }
        else
        {
            chance.SelectItitiator(LeftSide.On(side), Assist);
            chance.SelectLastPasser(SecondTop, Assist);
            chance.SelectShooter(FW, Control);
        }
        var opponents = side == Side.Left ? opponentsOfLeft : opponentsOfRight;
        // The last argument is the column of the table: 0 for the initiator's marker, 1 for the
        // last passer's, 2 for the shooter's. With the row [2, 1, 0] the initiator meets entry 2
        // and the shooter entry 0.
        chance.initiatorOpponent = chance.SelectByLastLine(opponents, 0);
        chance.lastPasserOpponent = chance.SelectByLastLine(opponents, 1);
        chance.shooterOpponent = chance.SelectByLastLine(opponents, 2);
        chance.PassAround(chance.initiator!, chance.lastPasser!, chance.shooter!);
        chance.LastPass(Assist, Defense, TechnicalPass, NULL, isChasing: false, lastPass);
        if (chance.CanShoot(ShotType.Kick, NULL, Fantasista, DefenseCovering, receiving))
            chance.vsKeeper(ShotType.DirectShot, ControlShot, OneOnOne, shot);
    }

    private static void PassAround(this FinishPattern chance, Player initiator, Player passer, Player shooter)
    {
        // A reference, not a copy: each addition below lands in the chance at once, and nothing
        // has to be written back at the end.
        ref var bonus = ref chance.lastPassBonus;
        // The local and the chance share this array, so the skills written through ref passes[0]
        // and ref passes[1] are seen by whoever reads the chance later.
        var passes = chance.exLastPasserUsedSkills = new UsedSkill[2];
        // Assigned rather than added, which begins the sum anew. This pass and the third have no
        // opponent, so they take OfAttack alone instead of the margin of a duel.
        bonus = (int)first.OfAttack(passer);
        bonus += chance.TestAndEmitSkill(passer, null, TechnicalPass, ref passes[0]);
        chance.Degree(AttackingProcess.Start) = bonus;

        var opponent = chance.initiatorOpponent!;
        bonus += chance.playerMatch(initiator, opponent, second).Margin;
        bonus += chance.TestAndEmitSkill(initiator, opponent, TechnicalPass, ref chance.initiaterUsedSkill);
        chance.Degree(AttackingProcess.Initiate) = bonus;

        bonus += (int)third.OfAttack(passer);
        // A TechnicalPass on the first pass forces it on this one too, so passes[0] must be filled
        // before.
        bonus += chance.TestAndEmitSkill(passer, null, TechnicalPass, ref passes[1], forceEmit: passes[0].IsOf(TechnicalPass));

        // The shooter plays the fourth pass against the last passer's marker; his own is left for
        // later. His skill goes to the third slot, which leaves shooterUsedSkill untouched.
        opponent = chance.lastPasserOpponent!;
        bonus += chance.playerMatch(shooter, opponent, fourth).Margin;
        bonus += chance.TestAndEmitSkill(shooter, opponent, TechnicalPass, ref chance.shooterThirdSkill);
    }

    /// <summary>
    /// Pass(2, "DEFENSE") reads TIKI_TAKA_ATTACK_2_ with ASSIST and CONTROL against
    /// TIKI_TAKA_DEFENSE_2_ with DEFENSE. Without names, as in Pass(1), the defending list is
    /// empty.
    /// </summary>
    private static StepStrength Pass(int number, params string[] defense) => Step(number, ["ASSIST", "CONTROL"], defense);

    private static StepStrength Step(int number, string[] attack, string[] defense) =>
        new(new($"TIKI_TAKA_ATTACK_{number}_", attack), new($"TIKI_TAKA_DEFENSE_{number}_", defense));
}

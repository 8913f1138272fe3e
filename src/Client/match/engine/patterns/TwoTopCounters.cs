/*
 * Plays a counter of two forwards in a fixed order: selection, InitiateAttack, LastPass, CanShoot
 * and, if that succeeds, the duel with the keeper. Everything the steps find out is kept in the
 * FinishPattern. Each step brings its own StepStrength, and the last pass and the reception an
 * AdvanceRate as well.
 */
using static Zel.Match.FieldPlayer.parameterIDs;
using static Zel.Match.FinishPattern;
using static Zel.Match.Player.SkillID;
using static Zel.Match.Team.Roles;

namespace Zel.Match;

/// <summary>A midfielder releases one forward, who squares the ball for the other.</summary>
internal static class TwoTopCounters
{
    private static readonly StepStrength initiation = Step(1, ["CONTROL", "ASSIST"], ["DEFENSE"]);
    private static readonly StepStrength lastPass = Step(2, ["SPEED", "ASSIST"], ["DEFENSE", "SPEED"]);
    private static readonly StepStrength receiving = Step(3, ["SPEED", "FINISH"], ["DEFENSE", "SPEED"]);
    private static readonly StepStrength shot =
        new(new("TWOTOP_COUNTER_SHOT_", ["FINISH"]), new("TWOTOP_COUNTER_KEEPER_", ["JUMP", "SAVING"]));
    private static readonly AdvanceRate lastPassRate = new("LASTPASS_TWOTOP_COUNTER"), receivingRate = new("CANSHOOT_TWOTOP_COUNTER");

    public static void CtoSide_TwoTopCounter(this FinishPattern chance, Side side)
    {
        chance.reverseFlag = side == Side.Right;
        chance.SelectItitiator(CenterMF, Assist);
        chance.SelectInitiatorOpponent(DeffensiveMF, Defense);
        // Passer and shooter come from opposite wings, and On(side) turns both roles, so they swap
        // wings when the attack comes from the right.
        chance.SelectLastPasser(LeftFW.On(side), Speed);
        chance.SelectLastPasserOpponent(RightDF.On(side), Speed);
        chance.SelectShooter(RightFW.On(side), Speed);
        chance.SelectShooterOpponent(CenterBack, Speed);

        chance.InitiateAttack(Assist, TechnicalPass, NULL, initiation);
        // Has to run before the marker's skill is chosen, since that choice looks at what the last
        // passer used.
        chance.LastPass(Speed, Speed, CounterAttack, Sprint, isChasing: true, lastPass, lastPassRate);
        // Nobody is left to clear the ball once the counter runs.
        var markerSkill = chance.lastPasserUsedSkill.IsOf(CounterAttack) ? NULL : SuperClear;
        if (chance.CanShoot(ShotType.Counter, KillerPass, LineBreak, markerSkill, receiving, receivingRate))
            chance.vsKeeper(ShotType.DirectShot, LineBreak, SuperSaving, shot);
    }

    /// <summary>
    /// The number joins both prefixes: step 2 reads TWOTOP_COUNTER_ATTACK_2_ and
    /// TWOTOP_COUNTER_DEFENSE_2_. The shot has prefixes of its own and is built without this
    /// method.
    /// </summary>
    private static StepStrength Step(int number, string[] attack, string[] defense) =>
        new(new($"TWOTOP_COUNTER_ATTACK_{number}_", attack), new($"TWOTOP_COUNTER_DEFENSE_{number}_", defense));
}

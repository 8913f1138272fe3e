using static Zel.Match.FieldPlayer.parameterIDs;
using static Zel.Match.FinishPattern;
using static Zel.Match.Player.SkillID;
using static Zel.Match.Team.Roles;

namespace Zel.Match;

/// <summary>A midfielder releases one forward, who squares the ball for the other.</summary>
internal static class TwoTopCounters
{
    private static readonly StepStrength initiation = new("TWOTOP_COUNTER_ATTACK_1_", "TWOTOP_COUNTER_DEFENSE_1_");
    private static readonly StepStrength lastPass = new("TWOTOP_COUNTER_ATTACK_2_", "TWOTOP_COUNTER_DEFENSE_2_");
    private static readonly StepStrength receiving = new("TWOTOP_COUNTER_ATTACK_3_", "TWOTOP_COUNTER_DEFENSE_3_");
    private static readonly StepStrength shot = new("TWOTOP_COUNTER_SHOT_", "TWOTOP_COUNTER_KEEPER_");
    private static readonly AdvanceRate lastPassRate = new("LASTPASS_TWOTOP_COUNTER"), receivingRate = new("CANSHOOT_TWOTOP_COUNTER");

    public static void CtoSide_TwoTopCounter(this FinishPattern chance, Side side)
    {
        chance.reverseFlag = side == Side.Right;
        chance.SelectItitiator(CenterMF, Assist);
        chance.SelectInitiatorOpponent(DeffensiveMF, Defense);
        chance.SelectLastPasser(LeftFW.On(side), Speed);
        chance.SelectLastPasserOpponent(RightDF.On(side), Speed);
        chance.SelectShooter(RightFW.On(side), Speed);
        chance.SelectShooterOpponent(CenterBack, Speed);

        chance.InitiateAttack(Assist, TechnicalPass, NULL, initiation);
        chance.LastPass(Speed, Speed, CounterAttack, Sprint, isChasing: true, lastPass, lastPassRate);
        // Nobody is left to clear the ball once the counter runs.
        var markerSkill = chance.lastPasserUsedSkill.IsOf(CounterAttack) ? NULL : SuperClear;
        if (chance.CanShoot(ShotType.Counter, KillerPass, LineBreak, markerSkill, receiving, receivingRate))
            chance.vsKeeper(ShotType.DirectShot, LineBreak, SuperSaving, shot);
    }
}

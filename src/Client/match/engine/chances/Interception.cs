namespace Zel.Match;

/// <summary>Who loses the ball to a defender sees the other side answer with a cross at once.</summary>
internal static class Interception
{
    public static void Intercepted(this FinishPattern chance, FinishPattern.Side side)
    {
        chance.initiatorOpponent = chance.initiator = chance.lastPasserOpponent = chance.lastPasser = null;
        chance.shooterOpponent = chance.shooter = null;
        chance.ForgetRun();
        chance.isIntercepted = true;
        (chance.team, chance.TheGoalKeeper) = (chance.DefendingTeam, chance.team.goalKeeper);
        chance.FinishPatternID = Formation.FinishPattern.LtoC_Cross.On(side);
        chance.SideToC_Cross(side);
    }
}

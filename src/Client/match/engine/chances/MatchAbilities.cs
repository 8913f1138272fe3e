using static Zel.Match.FieldPlayer;

namespace Zel.Match;

/// <summary>What footballers bring to a duel: their abilities with all bonuses, as far as their energy goes.</summary>
public static class MatchAbilities
{
    /// <summary>0 for a keeper, who has abilities of his own.</summary>
    public static int GetParameter(this Player player, parameterIDs paramID)
    {
        var id = (int)paramID;
        if (paramID is < parameterIDs.ShotPower or > parameterIDs.Tactics) throw new InvalidOperationException("wrong paramID=" + id);
        return player is FieldPlayer man ? (int)(man.GetRunningSpeed() * (man.Parameters[id] + man.Bonuses[id])) : 0;
    }

    /// <param name="param">One of the keeper's abilities.</param>
    public static int GKParam(this GoalKeeper keeper, int param) => (int)(keeper.GetRunningSpeed() * (param + keeper.gkCoachSysBonus));
}

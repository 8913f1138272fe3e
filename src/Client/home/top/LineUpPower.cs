/*
 * Sums the totals of the goalkeeper and the field players, and adds the bonuses that SavedTeam
 * works out only when formation data is present. Without owned footballers or a line-up the result
 * is 0.
 */
using Zel.Match;

namespace Zel.Home;

/// <summary>What the club's line-up is worth, with all that its footballers gain in it.</summary>
public static class LineUpPower
{
    public static int GetTeamTotal()
    {
        if (GameStateManager.OwnedFootballerData.Value is not { Count: > 0 } footballers) return 0;
        if (GameStateManager.TeamData.Value is not { } lineUp) return 0;
        var team = new SavedTeam(lineUp, footballers);
        var hasBonus = GameStateManager.FomationData.Value is { Count: > 0 };
        var total = Power(lineUp.goalKeeper) + (hasBonus ? team.GetGKBonusTotalPoint() : 0);
        for (var slot = 0; slot < lineUp.fieldPlayers.Length; slot++)
        {
            // An id that is not among the owned footballers adds nothing, but its slot still
            // counts, because the bonus is asked for by slot.
            if (!footballers.TryGetValue(lineUp.fieldPlayers[slot], out var footballer)) continue;
            total += footballer.GetTotal() + (hasBonus ? team.GetBonusTotalPoint(footballer, slot) : 0);
        }
        return total;

        int Power(long id) => footballers.GetValueOrDefault(id)?.GetTotal() ?? 0;
    }
}

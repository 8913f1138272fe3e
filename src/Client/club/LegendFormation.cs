using Zel.Network;

namespace Zel.Club;

/// <summary>
/// Before a legend mission kicks off in another formation than the legend deck's: asks whether the deck shall keep it.
/// </summary>
/// <param name="saved">Takes the deck as the server keeps it now.</param>
/// <param name="start">Starts the match in the formation on the screen, all the same.</param>
public sealed class LegendFormation(Action<TeamData> saved, Action start)
{
    private int settledFormation;

    /// <summary>True when there is nothing to ask. After a yes the match waits for the next press of its button.</summary>
    public bool SaveLegendFormationId(TeamData deck, int formation_id)
    {
        if (formation_id == deck.formation_id || formation_id == settledFormation) return true;
        LegendDialog.Ask(LegendTextDataManager.Change("C_LEGEND_CHANGE_FORMATION"), yes: () => Save(deck, formation_id), no: start);
        return false;
    }

    private void Save(TeamData deck, int formation_id)
    {
        // The deck on the screen stays as it is until the server has agreed.
        var changed = deck.Clone();
        changed.formation_id = formation_id;
        new MessageSaveLegendUserTeam(answer =>
        {
            if (!answer.IsSuccess && ((MessageSaveLegendUserTeam)answer).status_Code != StatusCode.LEGEND_NOT_PARTICIPATION) return false;
            settledFormation = formation_id;
            if (answer.IsSuccess) saved(changed);
            LegendDialog.Tell(LegendTextDataManager.Change(
                answer.IsSuccess ? "C_LEGEND_CHANGE_FORMATION_OK" : "C_LEGEND_CHANGE_FORMATION_ERROR"));
            return true;
        }, changed).Send();
    }
}

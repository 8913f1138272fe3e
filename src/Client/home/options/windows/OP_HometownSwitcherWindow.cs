/*
 * Moves the club by letting the player pick an area and then a town in it. A new area goes to the
 * town generator, and the town button is then refreshed to match. The submit click sends the
 * chosen town's id.
 */
using Zel.Network;

namespace Zel.Home;

/// <summary>Moves the club to another town.</summary>
public sealed class OP_HometownSwitcherWindow : GameWindow
{
    public required Choice areaChoice { get; init; }
    public required Choice townChoice { get; init; }
    public required CreateClubTownListGenerator Towns { get; init; }

    private int areaId => areaChoice.list!.SelectedItem?.Data as int? ?? 0;
    /// <summary>
    /// Without a selection this gives 0, which the submit handler reads as no town chosen, so
    /// nothing is sent.
    /// </summary>
    private int hometownId => townChoice.list!.SelectedItem?.Data as int? ?? 0;

    public void OnChoicePanelNameArea()
    {
        Towns.SetArea(areaId);
        townChoice.UpdateButton();
    }

    public void OnClickSubmitButton() => Push(() =>
    {
        if (hometownId == 0)
            DialogManager.Instance.CallDefaulSuccesseDialog(TextDataManager.Change("VK_REQUEST_SWITCH_HOMETOWN_NOT_SELECTED"));
        else Guard.Send(
            done => new MessageRequestSwitchHometown(done, hometownId),
            reply =>
            {
                // Taken over before the window closes, so the next screen finds the new town.
                GameStateManager.AdoptUser(reply.MyData);
                // It holds the rank among the neighbours.
                GameStateManager.CupInfo.GetServer(null, force: true);
                CloseWith(TextDataManager.Change("VK_REQUEST_SWITCH_HOMETOWN_SUCCESS"));
            });
    });
}

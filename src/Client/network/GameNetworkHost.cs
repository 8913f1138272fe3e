/*
 * Carries out what the network asks of the game by passing it to DialogManager and
 * GameStateManager. Errors take a detour through a coroutine that NetworkManager runs, so they can
 * wait for an open system dialog to close; warnings go out directly.
 */
using System.Collections;
using System.Runtime.InteropServices;
using Zel.Engine;

namespace Zel.Network;

/// <summary>The game itself.</summary>
public sealed class GameNetworkHost : INetworkHost
{
    public string DeviceModel => $"PC {RuntimeInformation.OSArchitecture} ({RuntimeInformation.OSDescription})";

    public void AddNetworkAccess() => DialogManager.Instance.AddNetworkAccess();

    public void SubNetworkAccess()
    {
        // At the end of the program the dialogs may be gone before the last request.
        if (DialogManager.IsExistInstance) DialogManager.Instance.SubNetworkAccess();
    }

    public void ForceDisableNetworkAccess() => DialogManager.Instance.ForceDisableNetworkAccess();

    /// <summary>
    /// Returns without waiting for the player; the answer arrives later through one of the two
    /// actions.
    /// </summary>
    public void ShowError(string text, Action closed, Action? declined = null) =>
        NetworkManager.Instance.Run(ShowWhenFree(text, closed, declined));

    public void ShowWarning(string text) =>
        DialogManager.Instance.CallAppliDialog(text, SystemDialog.AppearanceType.Warning, SystemDialog.ButtonType.Ok, null);

    public void GotoLogin() => GameStateManager.GotoLogin();

    /// <summary>Requests that fail together have their say one after the other.</summary>
    private static IEnumerator ShowWhenFree(string text, Action closed, Action? declined)
    {
        var dialogs = DialogManager.Instance;
        yield return Wait.Until(() => !dialogs.IsExistSystemDialog);
        // Any answer but No leads to closed. No can only be given once the buttons are YesNo,
        // which happens below only when declined exists, so declined isn't null there.
        var dialog = dialogs.CallSystemDialog(
            text, SystemDialog.AppearanceType.Error, SystemDialog.ButtonType.Ok,
            (_, answer) => (answer == (int)SystemDialog.Result.No ? declined! : closed)());
        if (declined != null) dialog.SetButtonType(SystemDialog.ButtonType.YesNo);
    }
}

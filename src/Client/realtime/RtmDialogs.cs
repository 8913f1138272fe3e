using Zel.Engine;
using Zel.Network;

namespace Zel.Live;

/// <summary>The dialogs of the live panels, by the keys of their texts.</summary>
internal static class RtmDialogs
{
    public static void Warn(string key, Action? closed = null) =>
        DialogManager.Instance.CallDefaultFailureDialog(TextDataManager.Change(key), (_, _) => closed?.Invoke());

    public static SystemDialog Tell(string key, Action? closed = null, params object[] values) =>
        DialogManager.Instance.CallDefaulSuccesseDialog(TextDataManager.Format(key, values), (_, _) => closed?.Invoke());

    public static SystemDialog Ask(string key, Action<bool> answered, params object[] values) =>
        DialogManager.Instance.CallDefaultYesNoDialog(
            TextDataManager.Format(key, values), (_, result) => answered(result == (int)SystemDialog.Result.Yes));

    /// <summary>Opens the community app; before the first time the player is asked.</summary>
    public static void StartLobi()
    {
        if (GameStateManager.isLinkedLobi) LobiCommunityBridge.officialCommunityHandler();
        else Ask("C_OPTION_MESSAGE_CONFIRM_LINK_LOBI_ANDROID", isYes =>
        {
            if (GameStateManager.isLinkedLobi = isYes) StartLobi();
        });
    }
}

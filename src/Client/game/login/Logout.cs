using Zel.Network;

namespace Zel;

/// <summary>Makes this a device without a club, after two questions.</summary>
internal static class Logout
{
    public static void Ask() => DialogManager.Instance.CallAppliDialog(
        TextDataManager.Change("VK_LOGOUT_WARNING"),
        SystemDialog.AppearanceType.Warning,
        SystemDialog.ButtonType.OkRed,
        (_, _) => Confirm());

    private static void Confirm() =>
        DialogManager.Instance.CallDefaultYesNoDialog(TextDataManager.Change("VK_CONFIRM_LOGOUT"), OnAnswer);

    private static void OnAnswer(Dialog dialog, int result)
    {
        if (result != (int)SystemDialog.Result.Yes) return;
        UiidUtility.Reset();
        NetworkManager.Instance.UpdateUiid();
        DialogManager.Instance.CallDefaulSuccesseDialog(TextDataManager.Change("VK_LOGOUT_RESULT"));
    }
}

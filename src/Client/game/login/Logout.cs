using Zel.Network;

namespace Zel;

/// <summary>Makes this a device without a club, after two questions.</summary>
internal static class Logout
{
    /// <summary>A device that nobody has played on has nothing to sign out of.</summary>
    public static bool IsPossible => SaveDataManager.Data.makeUserData;

    public static void Ask()
    {
        var warning = DialogManager.Instance.CallAppliDialog(
            TextDataManager.Change("VK_LOGOUT_WARNING"), SystemDialog.AppearanceType.Warning, SystemDialog.ButtonType.OkRed, OnWarned);
        warning.SetDangerous();
        warning.SetButtonLabel(SystemDialog.Result.No, TextDataManager.Change("C_LOGIN_BUTTON_CANCEL"));
        warning.SetButtonLabel(SystemDialog.Result.Ok, TextDataManager.Change("C_LOGIN_BUTTON_CONTINUE"));
    }

    public static void ForgetDevice()
    {
        UiidUtility.Reset();
        NetworkManager.Instance.UpdateUiid();
        SaveDataManager.Data.makeUserData = false;
        SaveDataManager.Save();
    }

    private static void OnWarned(Dialog dialog, int result)
    {
        if (result != (int)SystemDialog.Result.Ok) return;
        DialogManager.Instance.CallDefaultYesNoDialog(TextDataManager.Change("VK_CONFIRM_LOGOUT"), OnAnswer).SetDangerous();
    }

    private static void OnAnswer(Dialog dialog, int result)
    {
        if (result != (int)SystemDialog.Result.Yes) return;
        ForgetDevice();
        DialogManager.Instance.CallDefaulSuccesseDialog(TextDataManager.Change("VK_LOGOUT_RESULT"));
    }
}

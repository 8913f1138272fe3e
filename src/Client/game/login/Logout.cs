using System.Text.Json;
using Zel.Network;

namespace Zel;

/// <summary>Makes this a device without a club, after two questions.</summary>
internal static class Logout
{
    /// <summary>So long the first question waits for what the server knows. Without a server one can sign out all the same.</summary>
    private static readonly TimeSpan patience = TimeSpan.FromSeconds(5);

    /// <summary>A device that nobody has played on has nothing to sign out of.</summary>
    public static bool IsPossible => SaveDataManager.Data.makeUserData;

    /// <summary>Asks the server first whether a transfer password could bring the club back, and warns accordingly.</summary>
    public static void Ask() => NetManager.getInstance().connect(new()
    {
        strApiName = "has_user_password",
        pList = [new("uuid", NetworkManager.Instance.Uiid)],
        timeOut = patience,
        callback = (_, reply) => Warn(IsForGood(reply) ? "VK_LOGOUT_WARNING_NO_PASSWORD" : "VK_LOGOUT_WARNING"),
    });

    public static void ForgetDevice()
    {
        UiidUtility.Reset();
        NetworkManager.Instance.UpdateUiid();
        SaveDataManager.Data.makeUserData = false;
        SaveDataManager.Save();
    }

    /// <summary>Whether the server says that no password is valid. An older one doesn't know.</summary>
    private static bool IsForGood(string reply)
    {
        try
        {
            return reply.Length > 0 && new Payload(JsonReader.Read(reply) as JsonObject).Find(Network.Key.exist, 1) == 0;
        }
        catch (JsonException)
        {
            return false;
        }
    }

    private static void Warn(string text)
    {
        var warning = DialogManager.Instance.CallAppliDialog(
            TextDataManager.Change(text), SystemDialog.AppearanceType.Warning, SystemDialog.ButtonType.OkRed, OnWarned);
        warning.SetDangerous();
        warning.SetButtonLabel(SystemDialog.Result.No, TextDataManager.Change("C_LOGIN_BUTTON_CANCEL"));
        warning.SetButtonLabel(SystemDialog.Result.Ok, TextDataManager.Change("C_LOGIN_BUTTON_CONTINUE"));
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

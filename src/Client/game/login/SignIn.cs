/*
 * Runs the sign-in as a chain in which each step starts the next. StartGame asks for the status,
 * then for the table versions; tables are fetched and built only if some are out of date. After
 * that come the asset bundles, the scene's sounds and the device login. A device without a user or
 * owner goes through the terms of use to a sign-up with a ready-made club. The reply handlers
 * return whether they dealt with the reply, and a refusal passes through Answer, which ends a
 * running session.
 */
using System.Collections;
using System.Globalization;
using Zel.Network;

namespace Zel;

/// <summary>
/// The road from the tap on start to a session: is the client new enough, are tables and bundles up to date, who plays on this device.
/// Wherever it breaks off, the next tap begins it anew.
/// </summary>
internal sealed class SignIn(LoginScene scene)
{
    /// <summary>
    /// FirstKits must exist among the uniform sets, since the outfits of both field players and
    /// keeper are read from it.
    /// </summary>
    private const int FirstEmblem = 1, FirstHometown = 38, FirstKits = 1;
    private const string FirstName = "ZEL";

    private static DialogManager Dialogs => DialogManager.Instance;

    /// <summary>Only asks whether the client is new enough.</summary>
    public void Check() => new MessageGetApplicationStatus(message => Answer(TakeStatus(message, scene.OnServerIsThere))).Send();

    public void StartGame() => new MessageGetApplicationStatus(message => Answer(TakeStatus(message, FetchVersions))).Send();

    /// <summary>A reply makes the buttons answer again. One that is declined has no session left to go on with.</summary>
    private static bool Answer(bool isHandled)
    {
        if (!isHandled && NetworkManager.Instance.IsSession) NetworkManager.Instance.EndSession();
        return isHandled;
    }

    /// <summary>
    /// Closes the scene's window whatever the reply says, then goes on with next only on success.
    /// An outdated client counts as handled, because the player gets the update dialog; other
    /// failures are declined.
    /// </summary>
    private bool TakeStatus(Message message, Action next)
    {
        scene.CallbackCloseWindow(0);
        var status = (MessageGetApplicationStatus)message;
        if (status.IsSuccess) next();
        else if (status.ResultCode == ServerCheckMessage.Result.ErrorVersion) ShowUpdate(status.UpdateLocation);
        else return false;
        return true;
    }

    /// <summary>
    /// The address may be null. WebPage.Open then does nothing, as with one that isn't http or
    /// https, and the dialog just closes.
    /// </summary>
    private static void ShowUpdate(string? address)
    {
        var dialog = Dialogs.CallSystemDialog(
            TextDataManager.Change("C_NETWORK_MESSGE_ERROR_VERSION"), SystemDialog.AppearanceType.Error, SystemDialog.ButtonType.Ok,
            (_, _) => WebPage.Open(address));
        dialog.SetButtonLabel(SystemDialog.Result.Ok, TextDataManager.Change("C_NETWORK_BUTTON_UPDATE_VERSION"));
    }

    private void FetchVersions() => new MessageGetMasterVersions(message =>
    {
        if (!message.IsSuccess) return Answer(false);
        // If the tables are up to date, fetching and building are skipped and the bundles come at
        // once.
        if (GameTotalDataManager.Instance.CheckUpdateAll(((MessageGetMasterVersions)message).Versions)) FetchMasters();
        else CheckBundles();
        return true;
    }).Send();

    private void FetchMasters() => new MessageGetMasters(message =>
    {
        if (!message.IsSuccess) return Answer(false);
        var masters = (MessageGetMasters)message;
        // The reply counts as handled before the tables are built. A failure in building is
        // therefore reported by BuildTables itself and doesn't pass through Answer.
        scene.Run(BuildTables(masters.Versions, masters.Datas));
        return true;
    }).Send();

    private IEnumerator BuildTables(Dictionary<string, int> versions, Dictionary<string, string> datas)
    {
        Dialogs.AddNetworkAccess();
        try
        {
            yield return GameTotalDataManager.Instance.SetupAll(versions, datas);
        }
        finally
        {
            // In a finally, so that the access added above is taken back even if the routine is
            // disposed while it waits.
            Dialogs.SubNetworkAccess();
        }
        if (GameTotalDataManager.Instance.IsSetupFailed) ShowError(ErrorDialogs.Describe((int)StatusCode.WrongJson));
        else CheckBundles();
    }

    private void CheckBundles()
    {
        NetworkDefine.SetupTimeOutValue();
        // The access added here and the sleep switched off are undone elsewhere: in
        // CallbackAssetBundle after a failure, in SetupData after a success. A new way out of
        // these steps has to undo both as well.
        Dialogs.AddNetworkAccess();
        MemoryUtility.SetDeviceSleep(false);
        AssetBundleLoader.Instance.CheckAssetBundles(CallbackAssetBundle);
    }

    private void CallbackAssetBundle(int result, string error)
    {
        // Here 0 is the failure, and any other result is success.
        if (result != 0)
        {
            scene.Run(SetupData());
            return;
        }
        Dialogs.SubNetworkAccess();
        MemoryUtility.SetDeviceSleep(true);
        var code = AssetBundleLoader.Instance.statusCode;
        // For a full disk the loader's own text is shown as it comes; the other codes get a text
        // from the tables, with a general one handed to Describe.
        ShowError((StatusCode)code switch
        {
            StatusCode.DISK_FULL => error,
            StatusCode.AssetBundleDownLoadTimeOutError => TextDataManager.Change("C_ASSETBUNDLE_MESSGE_ERROR_CONNECT"),
            _ => ErrorDialogs.Describe(code, "C_ASSETBUNDLE__MESSGE_ERROR_ETC"),
        });
    }

    private IEnumerator SetupData()
    {
        try
        {
            // The login waits for the sounds, so the session doesn't start before they are
            // through.
            yield return scene.Sounds;
        }
        finally
        {
            Dialogs.SubNetworkAccess();
            MemoryUtility.SetDeviceSleep(true);
        }
        new MessageDeviceLogin(message => Answer(TakeLogin((MessageDeviceLogin)message))).Send();
    }

    private bool TakeLogin(MessageDeviceLogin login)
    {
        if (login.IsSuccess)
        {
            FirebaseStatic.Instance.SetUserId(login.UserId.ToString(CultureInfo.InvariantCulture));
            GameStateManager.StartGame(
                login.SessionId, login.DomainId, login.UserId, login.ServerTime, login.BonusData, login.BlackListType);
            (GameStateManager.BrokenMatches, GameStateManager.BookedTransactions) = (login.BrokenMatches, login.BookedTransactions);
            // An empty room id becomes null, so null alone stands for no room.
            GameStateManager.RealtimeMatchRoomSessionId = login.RoomSessionID is { Length: > 0 } room ? room : null;
            return true;
        }
        // The terms window closes only with agreement, so the club is created only after that.
        if (login.IsUserNotFound || login.IsOwnerNotFound) scene.loginUserPolicyWindow.OpendWindow(_ => TemporaryClubCreate());
        else if (login.IsUserLoginNg) Dialogs.CallDefaultFailureDialog(TextDataManager.Change("C_BLACK_LIST_LOGIN_NG_USER"));
        else return false;
        return true;
    }

    /// <summary>Gives a new device a club to begin with. The player founds his own after the first steps.</summary>
    private void TemporaryClubCreate()
    {
        // Relies on the uniform tables, which are ready because the login comes after the table
        // steps.
        var kits = UniformSetDataManager.Get(FirstKits);
        var club = new UserData
        {
            emblem_id = FirstEmblem,
            hometown_id = FirstHometown,
            club_name = FirstName,
            field_uniform_items = kits.field_uniform_items,
            keeper_uniform_items = kits.keeper_uniform_items,
        };
        new MessageSignUpDummy(message => Answer(TakeSignUp((MessageSignUpDummy)message)), club).Send();
    }

    private static bool TakeSignUp(MessageSignUpDummy signUp)
    {
        if (signUp.IsSuccess)
        {
            // There is no bonus and no black list type to pass on for a new club, hence null and
            // 0.
            GameStateManager.StartGame(signUp.SessionId, signUp.DomainId, signUp.UserId, signUp.ServerTime, null, 0);
            return true;
        }
        var text = signUp.IsUsedOutDeviceToken ? "C_DEVICE_TOKEN_ERROR_SIGNUP"
            : signUp.IsTooMuchForToday ? "C_NETWORK_ERROR_SIGNUP"
            : signUp.IsNotSupportedCharacter ? "C_NAME_ERROR_SIGNUP"
            : null;
        // Any other failure is declined, so that Answer ends a session that may be running.
        if (text == null) return false;
        // After one of the known refusals, closing the dialog leads back to the login page.
        Dialogs.CallDefaultFailureDialog(TextDataManager.Change(text), GameStateManager.GotoLoginPage);
        return true;
    }

    private static void ShowError(string text) =>
        Dialogs.CallSystemDialog(text, SystemDialog.AppearanceType.Error, SystemDialog.ButtonType.Ok, null);
}

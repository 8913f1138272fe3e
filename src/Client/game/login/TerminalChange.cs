/*
 * Makes the request that moves a club to this device and turns the reply into a text for the
 * player. Login_DeviceChangeView calls MakeRequest with its callback, and the callback hands the
 * outcome to Describe. Describe looks up the text for the result code and, where a waiting time
 * applies, adds the moment from which another try is possible. The password itself isn't sent,
 * only the hex SHA-256 of password and salt from Prove.
 */
using System.Globalization;
using System.Text;
using System.Text.Json;
using Zel.Network;
using static Zel.Network.StatusCode;

namespace Zel;

/// <summary>The request that moves a club to this device, and what its outcome means for the player.</summary>
internal static class TerminalChange
{
    private const string ConnectError = "C_NETWORK_MESSGE_ERROR_CONNECT_FOR_LOGIN";

    /// <summary>
    /// A code that isn't listed here gets the text of the connection error, so a new result code
    /// needs an entry to be told apart.
    /// </summary>
    private static readonly Dictionary<StatusCode, string> texts = new()
    {
        [Success] = "C_DIALOG_MESSAGE_DEVICE_CHANGE_SUCCESS_FOR_LOGIN",
        [DISK_FULL] = "C_NETWORK_MESSGE_ERROR_DISK_FULL",
        [USER_NOT_FOUND] = "C_DEVICE_CHANGE_INVITE_ERROR_FOR_LOGIN",
        [TERMINAL_CHANGE_DISABLED] = "C_DIALOG_MESSAGE_DEVICE_CHANGE_DISABLE_FOR_LOGIN",
        [TERMINAL_CHANGE_UUID_ALREADY_EXIST] = "C_DIALOG_MESSAGE_DEVICE_CHANGE_DOUBLE_ACCOUNT_FOR_LOGIN",
        [TERMINAL_CHANGE_USER_PASSWORD_NOT_SET] = "C_DIALOG_MESSAGE_PASSWORD_NO_REGIST_FOR_LOGIN",
        [TERMINAL_CHANGE_USER_BANNED] = "C_DIALOG_MESSAGE_DEVICE_CHANGE_ERROR_INTERVAL_FOR_LOGIN",
        [TERMINAL_CHANGE_USER_PASSWORD_BANNED] = "C_DIALOG_MESSAGE_DEVICE_CHANGE_ERROR_FOR_LOGIN",
        [TERMINAL_CHANGE_USER_PASSWORD_IS_NOT_CORRECT] = "C_DIALOG_MESSAGE_PASSWORD_ERROR_FOR_LOGIN",
        [API_CALL_TOO_MUCH] = "C_DEVICE_CHANGE_NETWORK_ERROR_FOR_LOGIN",
        [TERMINAL_CHANGE_BLACK_LIST_USER] = "C_DEVICE_CHANGE_LOGIN_BLACK_LIST_ERROR_FOR_LOGIN",
    };

    /// <summary>
    /// The uuid is that of this device, the one that takes the club over; the club is found by the
    /// invitation id.
    /// </summary>
    public static NetManager.WWWParam MakeRequest(string invitationId, string password, NetManager.NetCallback callback) => new()
    {
        strApiName = "change_user_terminal",
        pList =
        [
            new("uuid", NetworkManager.Instance.Uiid),
            new("invitation_id", invitationId),
            new("password", Prove(password)),
        ],
        callback = callback,
    };

    /// <summary>What goes over the wire in place of the password.</summary>
    public static string Prove(string password) =>
        Utility.BytesToHexString(Utility.CalcSha256(Encoding.UTF8.GetBytes(password + InstallationSettings.Current.PasswordSalt)));

    /// <summary>The text for an outcome, and whether it is a good one.</summary>
    /// <param name="error">One of <see cref="NetErrorID"/>.</param>
    public static (bool IsSuccess, string Text) Describe(int error, string reply)
    {
        try
        {
            // Without a successful call the reply isn't read at all.
            if (error != NetErrorID.SUCCESS) return (false, TextDataManager.Change(ConnectError));
            var data = new Payload(JsonReader.Read(reply) as JsonObject);
            var status = (StatusCode)data.Get<int>("result_code");
            var text = TextDataManager.Change(texts.GetValueOrDefault(status, ConnectError));
            // Success and a ban on moving count from the moment in the reply and add
            // TERMINAL_CHANGE_BAN_SEC. A ban for wrong passwords comes as Unix seconds and is cut
            // to midnight before PASSWORD_BAN_SEC is added: 90000 is 01:00 on 2 January 1970 and
            // counts as 00:00 that day. Both bans also add TimeDifference.Stored, success doesn't.
            // Other codes give null and no second line.
            if (FindNextChance(status, data) is { } next)
                text += "\n" + TextDataManager.FormatMoment("C_DEVICE_CHANGE_WARNING_MESSAGE_FOR_LOGIN", next);
            return (status == Success, text);
        }
        catch (Exception e) when (e is JsonException or FormatException)
        {
            // Broken JSON, or a number or moment that can't be parsed, ends up as a connection
            // error instead of an exception in the callback.
            return (false, TextDataManager.Change(ConnectError));
        }
    }

    /// <summary>When the club may move again, null if nothing keeps it.</summary>
    private static DateTime? FindNextChance(StatusCode status, Payload reply) => status switch
    {
        Success => Read(reply, "terminal_changed_at") + Pause("TERMINAL_CHANGE_BAN_SEC"),
        TERMINAL_CHANGE_USER_BANNED => Read(reply, "message") + TimeDifference.Stored + Pause("TERMINAL_CHANGE_BAN_SEC"),
        TERMINAL_CHANGE_USER_PASSWORD_BANNED =>
            DateTime.UnixEpoch.AddSeconds(long.Parse(reply.Get<string>("message"), CultureInfo.InvariantCulture)).Date
            + TimeDifference.Stored + Pause("PASSWORD_BAN_SEC"),
        _ => null,
    };

    /// <summary>
    /// Accepts exactly the server's format; anything else throws a FormatException, which Describe
    /// catches.
    /// </summary>
    private static DateTime Read(Payload reply, string key) =>
        DateTime.ParseExact(reply.Get<string>(key), ServerTime.Format, CultureInfo.InvariantCulture);

    /// <summary>
    /// The constant is in seconds: 86400 would be a pause of one day.
    /// </summary>
    private static TimeSpan Pause(string constant) => TimeSpan.FromSeconds(GameConstantDataManager.Get(constant).intValue);
}

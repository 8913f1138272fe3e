using System.Text.Json;
using Zel.Network;

namespace Zel.Home;

/// <summary>What a transfer password must be like, the request that sets it, and what its outcome means for the player.</summary>
internal static class TransferPassword
{
    private const int Shortest = 8, Longest = 16;

    /// <summary>The key of the first thing that is wrong with a password, null for a good one.</summary>
    public static string? FindFault(string text) =>
        text.Length == 0 ? "C_DIALOG_MESSAGE_PASSWORD_NO_INPUT"
        : text.Length is < Shortest or > Longest ? "C_DIALOG_MESSAGE_PASSWORD_LENGTH"
        : !isEnablePassword(text) ? "C_DIALOG_MESSAGE_PASSWORD_SHORTAGE"
        : isInvalidWord(text) ? "C_DIALOG_MESSAGE_PASSWORD_INVALID"
        : null;

    public static NetManager.WWWParam MakeRequest(string password, NetManager.NetCallback callback) =>
        new() { strApiName = "save_user_password", pList = [new("password", password)], callback = callback };

    /// <param name="error">One of <see cref="NetErrorID"/>.</param>
    public static (bool IsSet, string Text) Describe(int error, string reply, DateTime now)
    {
        var unanswered = (false, TextDataManager.Change("C_NETWORK_MESSGE_ERROR_CONNECT"));
        if (error != NetErrorID.SUCCESS) return unanswered;
        try
        {
            var data = new Payload(JsonReader.Read(reply) as JsonObject);
            return (StatusCode)data.Get<int>("result_code") switch
            {
                StatusCode.Success or StatusCode.USER_PASSWORD_IS_EQUAL =>
                    (true, Tell("C_DIALOG_MESSAGE_PASSWORD_REGIST", now, "PASSWORD_VALID_SEC")),
                StatusCode.USER_PASSWORD_NEW_CLUB_REGIST_ERROR => (false, Tell(
                    "C_DEVICE_CHANGE_NEW_USER_ERROR_MESSAGE", ServerTime.ToDevice(data.Get<string>("message")),
                    "PASSWORD_CHANGE_BAN_SEC")),
                StatusCode.DISK_FULL => (false, TextDataManager.Change("C_NETWORK_MESSGE_ERROR_DISK_FULL")),
                StatusCode.TERMINAL_CHANGE_BLACK_LIST_USER => (false, TextDataManager.Change("C_DEVICE_CHANGE_OPTION_BLACK_LIST_ERROR")),
                _ => unanswered,
            };
        }
        catch (Exception e) when (e is JsonException or FormatException)
        {
            return unanswered;
        }
    }

    private static bool isEnablePassword(string text) =>
        text.Any(char.IsAsciiLetterLower) && text.Any(char.IsAsciiLetterUpper) && text.Any(char.IsAsciiDigit);

    private static bool isInvalidWord(string text) => !text.All(char.IsAsciiLetterOrDigit);

    /// <summary>Names the moment that lies a constant's seconds after another.</summary>
    private static string Tell(string text, DateTime from, string seconds) =>
        TextDataManager.FormatMoment(text, from.AddSeconds(GameConstantDataManager.GetConstantData(seconds)?.intValue ?? 0));
}

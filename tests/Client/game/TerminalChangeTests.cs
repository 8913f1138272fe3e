/*
 * Checks the message shown after moving a club to another device, for each kind of server reply.
 * The constructor sets waiting times of one and two hours and a stored time difference of five,
 * and Dispose puts both back because they are static.
 */
using Zel.Network;

namespace Zel.Tests;

public sealed class TerminalChangeTests : IDisposable
{
    public TerminalChangeTests()
    {
        GameContent.Load();
        GameConstantDataManager.Instance.Setup("9,id,name,value\n1,1,TERMINAL_CHANGE_BAN_SEC,3600\n1,2,PASSWORD_BAN_SEC,7200\n", 0);
        TimeDifference.Store(TimeSpan.FromHours(5));
    }

    /// <summary>
    /// A success at 23:30 plus one hour gives 00:30 on the next day. For code 314, 10:00 plus that
    /// hour and the five hours' difference gives 16:00. Without its message, 314 falls back to the
    /// connection error, as does a reply that is not JSON.
    /// </summary>
    public static TheoryData<string, string, string> Replies => new()
    {
        // reply, the text for it, and when the club may move next
        { """{"result_code":0,"terminal_changed_at":"2025-03-31 23:30:00"}""",
            "C_DIALOG_MESSAGE_DEVICE_CHANGE_SUCCESS_FOR_LOGIN", "1 Apr 00:30" },
        { """{"result_code":6}""", "C_DEVICE_CHANGE_INVITE_ERROR_FOR_LOGIN", "" },
        { """{"result_code":312}""", "C_DIALOG_MESSAGE_DEVICE_CHANGE_DOUBLE_ACCOUNT_FOR_LOGIN", "" },
        { """{"result_code":314,"message":"2025-03-31 10:00:00"}""",
            "C_DIALOG_MESSAGE_DEVICE_CHANGE_ERROR_INTERVAL_FOR_LOGIN", "31 Mar 16:00" },
        { """{"result_code":315,"message":"1743454800"}""", "C_DIALOG_MESSAGE_DEVICE_CHANGE_ERROR_FOR_LOGIN", "31 Mar 07:00" },
        { """{"result_code":316}""", "C_DIALOG_MESSAGE_PASSWORD_ERROR_FOR_LOGIN", "" },
        { """{"result_code":300090}""", "C_DEVICE_CHANGE_NETWORK_ERROR_FOR_LOGIN", "" },
        { """{"result_code":1}""", "C_NETWORK_MESSGE_ERROR_CONNECT_FOR_LOGIN", "" },
        { """{"result_code":314}""", "C_NETWORK_MESSGE_ERROR_CONNECT_FOR_LOGIN", "" },
        { "<html>", "C_NETWORK_MESSGE_ERROR_CONNECT_FOR_LOGIN", "" },
    };

    /// <summary>
    /// The network result is a success in each case, so the reply alone decides the text.
    /// </summary>
    [Theory]
    [MemberData(nameof(Replies))]
    public void Every_outcome_has_its_words(string reply, string text, string next)
    {
        var (isSuccess, said) = TerminalChange.Describe(NetErrorID.SUCCESS, reply);
        var notice = next.Length == 0 ? "" : "\nNext transfer possible from " + next + ".";
        Assert.Equal(TextDataManager.Change(text) + notice, said);
        Assert.Equal(text.Contains("SUCCESS"), isSuccess);
    }

    public void Dispose()
    {
        GameConstantDataManager.Instance.LocalSetup();
        TimeDifference.Store(default);
    }
}

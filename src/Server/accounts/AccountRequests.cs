using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using Zel.Network;

namespace Zel.Server;

/// <summary>The terms of use, and the move of a club to another device.</summary>
internal static class AccountRequests
{
    private const int TriesAllowed = 5;

    [Answers("save_use_agreement")]
    [Answers(Command.SaveUseAgreement2)]
    public static void Agree(Call call) => call.Sql.Run($"update clubs set use_agreement = 1 where id = {call.UserId}");

    /// <summary>Sets the password that opens the club to another device.</summary>
    [Answers("save_user_password")]
    public static void SetPassword(Call call)
    {
        var account = Accounts.Get(call, call.UserId);
        var password = call.Body.Get<string>("password");
        if (account.blacklist_type != 0) throw new Refusal(StatusCode.TERMINAL_CHANGE_BLACK_LIST_USER);
        if (!IsSound(password)) throw new Refusal(StatusCode.USER_PASSWORD_FORMAT_ERROR);
        if (call.Time < account.created_at + Work.Constant("PASSWORD_CHANGE_BAN_SEC"))
        {
            call.Code = StatusCode.USER_PASSWORD_NEW_CLUB_REGIST_ERROR;
            call.Answer("message", call.ToText(account.created_at));
            return;
        }

        var proof = Prove(password, call.Installation.PasswordSalt);
        if (IsRight(account, proof)) call.Code = StatusCode.USER_PASSWORD_IS_EQUAL;
        account.password_salt = Secret.MakeSalt();
        account.password = Secret.SlowDigest(proof, account.password_salt);
        (account.password_at, account.password_tries, account.password_barred_at) = (call.Time, 0, 0);
        Accounts.Save(call, account);
    }

    /// <summary>
    /// Moves a club to the device that asks. Only who knows the password learns more than whether there is such a club; a wrong one is
    /// counted, and too many bar the club from moving for a while.
    /// </summary>
    [Answers("change_user_terminal", IsOpen = true)]
    public static void Move(Call call)
    {
        if (Work.Constant("TERMINAL_CHANGE_ENABLE") == 0) throw new Refusal(StatusCode.TERMINAL_CHANGE_DISABLED);
        var code = call.Body.Get<string>(Key.invitation_id).Trim().ToUpperInvariant();
        var account = call.Sql.Find<Account>(
                $"select accounts.* from accounts join clubs on id = user_id where invitation_id = {code}")
            ?? throw new Refusal(StatusCode.USER_NOT_FOUND);
        if (call.Time < account.password_barred_at + Work.Constant("PASSWORD_BAN_SEC"))
        {
            call.Code = StatusCode.TERMINAL_CHANGE_USER_PASSWORD_BANNED;
            // Clients read the day from it, as if this server's clock were universal time.
            var offset = (long)(call.Now - DateTime.UnixEpoch).TotalSeconds - call.Time;
            call.Answer("message", (account.password_barred_at + offset).ToString(CultureInfo.InvariantCulture));
            return;
        }
        if (account.password == null || call.Time > account.password_at + Work.Constant("PASSWORD_VALID_SEC"))
            throw new Refusal(StatusCode.TERMINAL_CHANGE_USER_PASSWORD_NOT_SET);
        if (!IsRight(account, call.Body.Get<string>("password")))
        {
            call.Code = StatusCode.TERMINAL_CHANGE_USER_PASSWORD_IS_NOT_CORRECT;
            // Players are told a day, so the pause begins with one.
            if (++account.password_tries >= TriesAllowed)
                (account.password_tries, account.password_barred_at) = (0, call.Time - (long)call.Now.TimeOfDay.TotalSeconds);
            Accounts.Save(call, account);
            return;
        }
        if (account.blacklist_type != 0) throw new Refusal(StatusCode.TERMINAL_CHANGE_BLACK_LIST_USER);
        if (call.Time < account.moved_at + Work.Constant("TERMINAL_CHANGE_BAN_SEC"))
        {
            call.Code = StatusCode.TERMINAL_CHANGE_USER_BANNED;
            call.Answer("message", call.ToText(account.moved_at));
            return;
        }

        var uuid = call.Body.Get<string>(Key.uuid);
        if (Accounts.FindByDevice(call, uuid) != null) throw new Refusal(StatusCode.TERMINAL_CHANGE_UUID_ALREADY_EXIST);
        account.device = Secret.Digest(uuid) ?? throw new Refusal(StatusCode.INVALID_REQUEST_PARAMETER);
        (account.session, account.password, account.password_salt, account.moved_at) = (null, null, null, call.Time);
        Accounts.Save(call, account);
        call.Answer("terminal_changed_at", call.ToText(call.Time));
    }

    private static bool IsRight(Account account, string proof) => account.password != null
        && CryptographicOperations.FixedTimeEquals(account.password, Secret.SlowDigest(proof, account.password_salt!));

    /// <summary>What the new device sends in place of the password.</summary>
    private static string Prove(string password, string salt) =>
        Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(password + salt)));

    private static bool IsSound(string password) => password.Length is >= 8 and <= 16 && password.All(char.IsAsciiLetterOrDigit)
        && password.Any(char.IsAsciiLetterLower) && password.Any(char.IsAsciiLetterUpper) && password.Any(char.IsAsciiDigit);
}

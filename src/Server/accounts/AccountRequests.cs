using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using Zel.Network;

namespace Zel.Server;

/// <summary>The terms of use, and the move of a club to another device.</summary>
internal static class AccountRequests
{
    private const string Password = "password";

    [Answers("save_use_agreement")]
    [Answers(Command.SaveUseAgreement2)]
    public static void Agree(Call call) => call.Sql.Run($"update clubs set use_agreement = 1 where id = {call.UserId}");

    /// <summary>Sets the password that opens the club to another device.</summary>
    [Answers("save_user_password")]
    public static Action<Call> SetPassword(Call call)
    {
        var (account, password) = (Accounts.Get(call, call.UserId), call.Body.Get<string>(Password));
        if (account.blacklist_type != 0) throw new Refusal(StatusCode.TERMINAL_CHANGE_BLACK_LIST_USER);
        if (!IsSound(password)) throw new Refusal(StatusCode.USER_PASSWORD_FORMAT_ERROR);
        var (proof, salt) = (Prove(password, call.Installation.PasswordSalt), Secret.MakeSalt());
        var (digest, isSame) = (Secret.SlowDigest(proof, salt), IsRight(account, Digest(account, proof)));
        return turn => KeepPassword(turn, digest, salt, isSame);
    }

    /// <summary>Whether a password could bring the device's club back: without one, signing out there loses it for good.</summary>
    [Answers("has_user_password", IsOpen = true, Reads = true)]
    public static void TellPassword(Call call)
    {
        var account = Accounts.FindByDevice(call, call.Body.Get<string>(Key.uuid)) ?? throw new Refusal(StatusCode.USER_NOT_FOUND);
        call.Answer(Key.exist, HasPassword(call, account) ? 1 : 0);
    }

    /// <summary>
    /// Moves a club to the device that asks. Only who knows the password learns more than whether there is such a club; wrong ones are
    /// counted.
    /// </summary>
    [Answers("change_user_terminal", IsOpen = true, Ration = Ration.Guesses)]
    public static Action<Call> Move(Call call)
    {
        if (Work.Constant("TERMINAL_CHANGE_ENABLE") == 0) throw new Refusal(StatusCode.TERMINAL_CHANGE_DISABLED);
        var code = call.Body.Get<string>(Key.invitation_id).Trim().ToUpperInvariant();
        var account = call.Sql.Find<Account>($"select accounts.* from accounts join clubs on id = user_id where invitation_id = {code}")
            ?? throw new Refusal(StatusCode.USER_NOT_FOUND);
        var device = Secret.Digest(call.Body.Get<string>(Key.uuid)) ?? throw new Refusal(StatusCode.INVALID_REQUEST_PARAMETER);
        var guess = Digest(account, call.Body.Get<string>(Password));
        return turn =>
        {
            account = Accounts.Get(turn, account.user_id);
            // It has moved here before, but the answer may have got lost. By now there is no password to ask for.
            if (account.moved_at > 0 && account.device.SequenceEqual(device)) TellMove(turn, account);
            else if (Admits(turn, account, device, guess)) HandOver(turn, account, device);
        };
    }

    private static void KeepPassword(Call call, byte[] digest, byte[] salt, bool isSame)
    {
        var account = Accounts.Get(call, call.UserId);
        if (call.Time < account.created_at + Work.Constant("PASSWORD_CHANGE_BAN_SEC"))
        {
            Tell(call, StatusCode.USER_PASSWORD_NEW_CLUB_REGIST_ERROR, call.ToText(account.created_at));
            return;
        }
        if (isSame) call.Code = StatusCode.USER_PASSWORD_IS_EQUAL;
        (account.password, account.password_salt, account.password_at) = (digest, salt, call.Time);
        Guesses.Forget(call, account);
        Accounts.Save(call, account);
    }

    /// <summary>Whether the club may move now; if not, the answer says why.</summary>
    private static bool Admits(Call call, Account account, byte[] device, byte[]? guess)
    {
        if (Guesses.FindPause(call, account, device) is { } pause)
        {
            // Clients read the day from it, as if this server's clock were universal time.
            var shown = (long)(call.At(pause).Now - DateTime.UnixEpoch).TotalSeconds;
            Tell(call, StatusCode.TERMINAL_CHANGE_USER_PASSWORD_BANNED, shown.ToString(CultureInfo.InvariantCulture));
        }
        else if (!HasPassword(call, account))
            throw new Refusal(StatusCode.TERMINAL_CHANGE_USER_PASSWORD_NOT_SET);
        else if (!IsRight(account, guess))
        {
            call.Code = StatusCode.TERMINAL_CHANGE_USER_PASSWORD_IS_NOT_CORRECT;
            Guesses.Count(call, account, device);
        }
        else if (account.blacklist_type != 0) throw new Refusal(StatusCode.TERMINAL_CHANGE_BLACK_LIST_USER);
        else if (call.Time < account.moved_at + Work.Constant("TERMINAL_CHANGE_BAN_SEC"))
            Tell(call, StatusCode.TERMINAL_CHANGE_USER_BANNED, call.ToText(account.moved_at));
        return call.Code == StatusCode.Success;
    }

    private static void HandOver(Call call, Account account, byte[] device)
    {
        if (Accounts.FindByDevice(call, call.Body.Get<string>(Key.uuid)) != null)
            throw new Refusal(StatusCode.TERMINAL_CHANGE_UUID_ALREADY_EXIST);
        (account.device, account.session, account.moved_at) = (device, null, call.Time);
        (account.password, account.password_salt) = (null, null);
        Guesses.Forget(call, account);
        Accounts.Save(call, account);
        TellMove(call, account);
    }

    private static void TellMove(Call call, Account account) => call.Answer("terminal_changed_at", call.ToText(account.moved_at));

    private static void Tell(Call call, StatusCode code, string message)
    {
        call.Code = code;
        call.Answer(nameof(message), message);
    }

    /// <summary>Whether there is one that still holds.</summary>
    private static bool HasPassword(Call call, Account account) =>
        account.password != null && call.Time <= account.password_at + Work.Constant("PASSWORD_VALID_SEC");

    /// <summary>The slow part of checking a password; null while the club has none.</summary>
    private static byte[]? Digest(Account account, string proof) =>
        account.password_salt is { } salt ? Secret.SlowDigest(proof, salt) : null;

    private static bool IsRight(Account account, byte[]? digest) =>
        account.password != null && CryptographicOperations.FixedTimeEquals(account.password, digest);

    /// <summary>What the new device sends in place of the password.</summary>
    private static string Prove(string password, string salt) =>
        Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(password + salt)));

    private static bool IsSound(string password) => password.Length is >= 8 and <= 16 && password.All(char.IsAsciiLetterOrDigit)
        && password.Any(char.IsAsciiLetterLower) && password.Any(char.IsAsciiLetterUpper) && password.Any(char.IsAsciiDigit);
}

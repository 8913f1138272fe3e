/*
 * Looks up and stores rows of the accounts table, by user id or by the digest of the device's
 * identifier. OpenSession changes the account in memory only, so its caller has to call Save
 * afterwards, or the client holds a name whose digest was never stored.
 */
using Zel.Network;

namespace Zel.Server;

/// <summary>Finds and keeps accounts.</summary>
internal static class Accounts
{
    public static Account Get(Work work, int userId) => work.Sql.Find<Account>($"select * from accounts where user_id = {userId}")!;

    public static Account? FindByDevice(Work work, string uuid) =>
        Secret.Digest(uuid) is { } device ? work.Sql.Find<Account>($"select * from accounts where device = {device}") : null;

    public static void Save(Work work, Account account) => work.Sql.Save("accounts", account);

    /// <summary>
    /// Brings times that lie ahead of the clock back to now; the where clause leaves rows without
    /// such a time alone.
    /// </summary>
    [SetsRight]
    public static void PullBack(Work work) => work.Sql.Run(
        $"""
        update accounts
        set created_at = min(created_at, {work.Time}), password_at = min(password_at, {work.Time}), moved_at = min(moved_at, {work.Time}),
            password_barred_at = min(password_barred_at, {work.Time}), session_at = min(session_at, {work.Time})
        where max(created_at, password_at, moved_at, password_barred_at, session_at) > {work.Time}
        """);

    /// <summary>Opens a session, which ends the one before and whatever was played in it.</summary>
    /// <returns>what the client names it by</returns>
    public static string OpenSession(Call call, Account account)
    {
        // The plain name goes back to the caller, while the account gets its digest.
        var session = Secret.Make();
        (account.session, account.session_at) = (Secret.Digest(session), call.Time);
        call.Answer(Key.booked_transactions, Transactions.Booked(call, account.user_id));
        call.Answer(Key.broken_matches, Transactions.EndSession(call, account.user_id));
        return session;
    }
}

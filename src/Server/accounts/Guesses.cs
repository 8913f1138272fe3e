namespace Zel.Server;

/// <summary>
/// Counts wrong passwords. A device that tries a few is barred for a while, and the club's owner is not. Since devices name themselves,
/// there is a limit for all together as well, which one address can't reach within its ration.
/// </summary>
internal static class Guesses
{
    private const int ForOneDevice = 5, ForAllDevices = 500;

    /// <summary>When the pause began that keeps a device from the club; null when there is none.</summary>
    public static long? FindPause(Work work, Account account, byte[] device)
    {
        var began = Math.Max(
            account.password_barred_at,
            work.Sql.Find<long>($"select barred_at from guesses where user_id = {account.user_id} and device = {device}"));
        return work.Time < began + Work.Constant("PASSWORD_BAN_SEC") ? began : null;
    }

    public static void Count(Work work, Account account, byte[] device)
    {
        // Players are told a day, so the pause begins with one.
        var midnight = work.ToTime(work.Now.Date);
        work.Sql.Run(
            $"""
            insert into guesses (user_id, device, tries, barred_at) values ({account.user_id}, {device}, 1, 0)
            on conflict do update set tries = (tries + 1) % {ForOneDevice},
                barred_at = iif(tries + 1 = {ForOneDevice}, {midnight}, barred_at)
            """);
        if (++account.password_tries >= ForAllDevices) (account.password_tries, account.password_barred_at) = (0, midnight);
        Accounts.Save(work, account);
    }

    /// <summary>They were made at a password that holds no more.</summary>
    public static void Forget(Work work, Account account)
    {
        work.Sql.Run($"delete from guesses where user_id = {account.user_id}");
        (account.password_tries, account.password_barred_at) = (0, 0);
    }

    [SetsRight]
    public static void PullBack(Work work) =>
        work.Sql.Run($"update guesses set barred_at = {work.ToTime(work.Now.Date)} where barred_at > {work.Time}");
}

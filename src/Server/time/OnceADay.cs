namespace Zel.Server;

/// <summary>What a club may have once on each day, whatever is done to the clock.</summary>
internal static class OnceADay
{
    /// <summary>So many days are remembered for each purpose.</summary>
    private const int Remembered = 60;

    /// <summary>True the first time on a day. A day that the clock went back to counts as used; the one after it is free again.</summary>
    public static bool Claim(Work work, int userId, string purpose)
    {
        var days = work.Sql.All<int>($"select day from used_days where user_id = {userId} and purpose = {purpose} order by id desc");
        var last = days.FirstOrDefault();
        if (last == work.Day) return false;
        work.Sql.Run($"insert or replace into used_days (user_id, purpose, day) values ({userId}, {purpose}, {work.Day})");
        foreach (var day in days.Skip(Remembered).Where(day => day != work.Day))
            work.Sql.Run($"delete from used_days where user_id = {userId} and purpose = {purpose} and day = {day}");
        return last < work.Day && !days.Contains(work.Day);
    }
}

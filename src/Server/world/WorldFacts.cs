namespace Zel.Server;

/// <summary>What holds for a world as a whole, each under a name.</summary>
internal static class WorldFacts
{
    private const string Beginning = "first day";

    public static string? Find(Sql sql, string name) => sql.Find<string>($"select value from world where name = {name}");

    /// <summary>The fact as the world knows it; a world that does not know it yet keeps the given one from now on.</summary>
    public static string Keep(Sql sql, string name, object value)
    {
        sql.Run($"insert or ignore into world (name, value) values ({name}, {value})");
        return Find(sql, name)!;
    }

    /// <summary>The Monday on which this world's seasons began.</summary>
    public static DateTime FirstDay(Work work) => ServerTime.ToDevice(Find(work.Sql, Beginning)!);

    /// <summary>A new world begins this week, and so does one that was made by a clock far ahead.</summary>
    /// <param name="age">days by which it is to have begun earlier, whole weeks</param>
    public static DateTime SettleFirstDay(Work work, int age = 0)
    {
        var monday = work.Now.Date.AddDays(-(((int)work.Now.DayOfWeek + 6) % 7));
        work.Sql.Run($"delete from world where name = {Beginning} and value >= {monday.AddDays(7)}");
        return ServerTime.ToDevice(Keep(work.Sql, Beginning, monday.AddDays(-age)));
    }
}

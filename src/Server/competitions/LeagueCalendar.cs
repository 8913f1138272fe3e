using System.Globalization;

namespace Zel.Server;

/// <summary>Lets the days of the leagues pass, also those on which nobody was there.</summary>
/// <param name="firstDay">when the world's periods began</param>
internal sealed class LeagueCalendar(Database database, MasterTables tables, DateTime firstDay)
{
    private const string Name = "league day";

    /// <summary>The first season is half over when the world begins.</summary>
    private const int Head = LeagueTable.SeasonDays / 2;

    private int day;

    public async Task KeepUpToDate(DateTimeOffset moment)
    {
        var today = DateOnly.FromDateTime(moment.DateTime).DayNumber;
        if (today > Volatile.Read(ref day)) day = await database.Write(sql => Pass(new Work(sql, moment), today)).ConfigureAwait(false);
    }

    private int Pass(Work work, int today)
    {
        using var use = tables.Use();
        var last = work.Sql.Find<string>($"select value from world where name = {Name}") is { } known
            ? int.Parse(known, CultureInfo.InvariantCulture)
            : today;
        if (last < today)
        {
            var table = new LeagueTable(work, new Random());
            while (last < today) table.Pass((++last - DateOnly.FromDateTime(firstDay).DayNumber + Head) % LeagueTable.SeasonDays);
            table.Save();
        }
        work.Sql.Run($"insert or replace into world (name, value) values ({Name}, {last.ToString(CultureInfo.InvariantCulture)})");
        return last;
    }
}

using System.Globalization;

namespace Zel.Server;

/// <summary>At every midnight a day of the leagues passes, also when nobody is there.</summary>
[Deed("league day")]
internal sealed record LeagueDay : IDeed
{
    /// <summary>The first season is half over when the world begins.</summary>
    private const int Head = LeagueTable.SeasonDays / 2;

    /// <summary>Older worlds kept the last day that had passed under this name.</summary>
    private const string LastDay = "league day";

    /// <summary>After a long absence all days up to the next deed pass at one go: a year of them would keep the player waiting.</summary>
    public void Do(Work work)
    {
        var (table, date) = (new LeagueTable(work, work.Dice), work.Now.Date);
        var (firstDay, gap) = (WorldFacts.FirstDay(work), Agenda.FindGap(work));
        do
        {
            var day = ((date - firstDay).Days + Head) % LeagueTable.SeasonDays;
            table.Pass(day < 0 ? day + LeagueTable.SeasonDays : day);
            date = date.AddDays(1);
        }
        while (work.ToTime(date) < gap);
        table.Save();
        Agenda.At(work, date, this);
    }

    /// <summary>A clock that went back over one midnight only does not bring that day again.</summary>
    [SetsRight]
    public static void Book(Work work)
    {
        var (deed, today) = (new LeagueDay(), work.Now.Date);
        if (Agenda.Find(work, deed) == null) Agenda.At(work, FindLastDay(work).AddDays(1), deed);
        if (Agenda.Find(work, deed) > work.ToTime(today.AddDays(2))) Agenda.At(work, today.AddDays(1), deed);
    }

    private static DateTime FindLastDay(Work work) => WorldFacts.Find(work.Sql, LastDay) is { } number
        ? DateOnly.FromDayNumber(int.Parse(number, CultureInfo.InvariantCulture)).ToDateTime(TimeOnly.MinValue)
        : work.Now.Date;
}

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

    public void Do(Work work)
    {
        var table = new LeagueTable(work, work.Dice);
        var day = ((work.Now.Date - WorldFacts.FirstDay(work)).Days + Head) % LeagueTable.SeasonDays;
        table.Pass(day < 0 ? day + LeagueTable.SeasonDays : day);
        table.Save();
        Agenda.At(work, work.Now.Date.AddDays(1), this);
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

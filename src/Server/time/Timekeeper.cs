using Microsoft.Extensions.Logging;

namespace Zel.Server;

/// <summary>The door to the world as it is now: whoever comes through it finds the day's tables loaded and all due deeds done.</summary>
internal sealed class Timekeeper(Database database, MasterTables tables, WorldClock clock, ILogger<Timekeeper> log)
{
    /// <summary>Seconds by which clocks are corrected in everyday life.</summary>
    private const int Jitter = 5;

    private static readonly Action<Work>[] Corrections =
        [.. Marked.Methods<SetsRightAttribute>().Select(found => found.Method.CreateDelegate<Action<Work>>())];

    private readonly Deeds deeds = new(typeof(Timekeeper).Assembly, log);

    /// <summary>When the world was last changed. What the clock did while the server was off, nobody knows.</summary>
    private long latest = long.MaxValue;

    public Moment Now => clock.Now;

    /// <summary>Looks at the world, side by side with others. Nothing is written unless something is due.</summary>
    public async Task<T> Read<T>(Func<Sql, Moment, T> look)
    {
        await CatchUp().ConfigureAwait(false);
        return database.Read(sql =>
        {
            using var use = tables.Use();
            return look(sql, Now);
        });
    }

    /// <summary>Changes the world. The moment is taken when it is the change's turn, so that changes and deeds keep their order.</summary>
    public async Task<T> Write<T>(Func<Sql, Moment, T> change)
    {
        await CatchUp().ConfigureAwait(false);
        return await database.Write(sql =>
        {
            using var use = tables.Use();
            var now = Now;
            deeds.DoDue(new Work(sql, now));
            Volatile.Write(ref latest, Math.Max(latest, now.Time));
            return change(sql, now);
        }).ConfigureAwait(false);
    }

    /// <summary>In a transaction of its own: a refusal of the request that comes next takes nothing of it back.</summary>
    private async Task CatchUp()
    {
        await tables.KeepUpToDate(Now.Local).ConfigureAwait(false);
        if (!HasGoneBack(Now) && database.Read(sql => Agenda.FindDue(sql, Now.Time)) == null) return;
        Volatile.Write(ref latest, await database.Write(Settle).ConfigureAwait(false));
    }

    private long Settle(Sql sql)
    {
        using var use = tables.Use();
        var work = new Work(sql, Now);
        if (HasGoneBack(work.Moment)) foreach (var correct in Corrections) correct(work);
        deeds.DoDue(work);
        return work.Time;
    }

    private bool HasGoneBack(Moment now) => now.Time + Jitter < Volatile.Read(ref latest);
}

using System.Reflection;
using System.Text.Json;

namespace Zel.Server;

/// <summary>What is to happen later. Equal deeds stand in it once: booking one again moves it.</summary>
internal static class Agenda
{
    /// <summary>Books a deed for the end of a wait. It never takes longer than that, even if the clock is put back.</summary>
    public static void After(Work work, long seconds, IDeed deed) => Book(work, deed, work.Time + seconds, seconds);

    /// <summary>Books a deed for a moment of the calendar.</summary>
    public static void At(Work work, DateTime moment, IDeed deed) => Book(work, deed, work.ToTime(moment), wait: null);

    public static void Drop(Work work, IDeed deed) =>
        work.Sql.Run($"delete from agenda where kind = {KindOf(deed.GetType())} and about = {Write(deed)}");

    /// <summary>When a deed is due; null when it is not booked.</summary>
    public static long? Find(Work work, IDeed deed) =>
        work.Sql.Find<long?>($"select due_at from agenda where kind = {KindOf(deed.GetType())} and about = {Write(deed)}");

    /// <summary>The first of those that are due; of two at the same moment the one that was booked first.</summary>
    public static Appointment? FindDue(Sql sql, long time) =>
        sql.Find<Appointment>($"select * from agenda where due_at <= {time} order by due_at, id limit 1");

    /// <summary>For a deed that is done late: until when no other one is due.</summary>
    public static long FindGap(Work work) => FindDue(work.Sql, work.Present)?.due_at ?? work.Present;

    public static string KindOf(Type deed) => deed.GetCustomAttribute<DeedAttribute>()!.Name;

    [SetsRight]
    public static void PullBack(Work work) =>
        work.Sql.Run($"update agenda set due_at = {work.Time} + wait where due_at > {work.Time} + wait");

    private static void Book(Work work, IDeed deed, long time, long? wait) => work.Sql.Run(
        $"insert or replace into agenda (kind, about, due_at, wait) values ({KindOf(deed.GetType())}, {Write(deed)}, {time}, {wait})");

    private static string Write(IDeed deed) => JsonSerializer.Serialize(deed, deed.GetType());
}

using System.Reflection;
using System.Text.Json;
using Microsoft.Extensions.Logging;

namespace Zel.Server;

/// <summary>Does what stands in the <see cref="Agenda"/>.</summary>
/// <param name="home">where the kinds of deeds are written</param>
internal sealed class Deeds(Assembly home, ILogger log)
{
    /// <summary>Seconds after which a deed that failed is tried again.</summary>
    private const int Respite = 600;

    private readonly Dictionary<string, Type> kinds =
        home.GetTypes().Where(type => type.IsDefined(typeof(DeedAttribute))).ToDictionary(Agenda.KindOf);

    /// <summary>
    /// Does all that is due, in order of time, also what these deeds book in turn. A deed leaves the agenda in the transaction that does
    /// it, so it is done once wherever the server ends.
    /// </summary>
    public void DoDue(Work now)
    {
        while (Agenda.FindDue(now.Sql, now.Time) is { } due)
        {
            try
            {
                now.Sql.Attempt(() => Do(due, now.At(due.due_at)));
            }
            catch (Exception error) when (now.Sql.IsInTransaction && !StorageTrouble.IsFull(error))
            {
                // One faulty deed must not stop the world, and must not be lost either.
                log.LogError(error, "The deed \"{Kind}\" failed for {About}", due.kind, due.about);
                now.Sql.Run($"update agenda set due_at = {now.Time + Respite}, wait = {Respite} where id = {due.id}");
            }
        }
    }

    private void Do(Appointment due, Work work)
    {
        work.Sql.Run($"delete from agenda where id = {due.id}");
        ((IDeed)JsonSerializer.Deserialize(due.about, kinds[due.kind])!).Do(work);
    }
}

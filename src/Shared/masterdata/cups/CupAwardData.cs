/*
 * Ties an award and its range of ranks to one cup schedule.
 */
namespace Zel;

public class CupAwardData : CupAwardBase
{
    /// <summary>
    /// Rises by 36 a round, as the ids of the schedules do, so an award stays with its own round's
    /// cup.
    /// </summary>
    public int cup_schedule_id;
}

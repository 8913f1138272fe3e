/*
 * Ties an award row to one night cup; everything else is inherited.
 */
namespace Zel;

public class NightCupAwardData : CupAwardBase
{
    public int night_cup_schedule_id;
}

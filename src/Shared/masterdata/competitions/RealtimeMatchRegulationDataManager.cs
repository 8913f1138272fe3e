/*
 * Lists the live-match regulations without the one that the caller names; an id that matches no
 * row leaves the list whole.
 */
namespace Zel;

public class RealtimeMatchRegulationDataManager()
    : ManagerBase<RealtimeMatchRegulationDataManager, RealtimeMatchRegulationData>("master_realtime_match_regulations")
{
    /// <summary>All regulations but one.</summary>
    public static RealtimeMatchRegulationData[] MakeList(int exceptId) => [.. AllData.Where(regulation => regulation.id != exceptId)];
}

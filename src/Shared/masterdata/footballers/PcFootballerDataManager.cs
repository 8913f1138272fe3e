namespace Zel;

public class PcFootballerDataManager() : ManagerBase<PcFootballerDataManager, PcFootballerData>("pc_footballers")
{
    /// <summary>The footballer of that id, or null.</summary>
    public static PcFootballerData? GetPcFootBaller(int footballer_id) => Find(footballer_id);
}

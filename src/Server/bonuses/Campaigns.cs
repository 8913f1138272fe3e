namespace Zel.Server;

/// <summary>What the campaigns of the day make more of.</summary>
internal static class Campaigns
{
    /// <param name="kind">the name of the constant that tells this kind of campaign</param>
    public static int Factor(Work work, string kind) =>
        Math.Max(1, CampaginSchedulesDataManager.GetSchduleData(work.Now, Work.Constant(kind))?.target_id ?? 1);
}

namespace Zel;

/// <summary>Keeps together what belongs together: the line-up, its footballers, and who they are if they came from barcodes.</summary>
internal static class LineUpKeeper
{
    /// <summary>The line-up may hold somebody who is gone.</summary>
    public static void OwnedFootballerDataSetup(Dictionary<long, OwnedFootballerData>? footballerData) =>
        GameStateManager.TeamData.Value?.AfterSetup();

    /// <summary>A fetch adds records to those known before.</summary>
    public static void PitchwrightDataSetup(Dictionary<int, PitchwrightData>? footballerData)
    {
        if (footballerData == null) return;
        foreach (var (id, record) in GameStateManager.PitchwrightData.PrevValue ?? []) footballerData.TryAdd(id, record);
        foreach (var footballer in (GameStateManager.OwnedFootballerData.Value ?? []).Values) footballer.AfterSetup();
    }
}

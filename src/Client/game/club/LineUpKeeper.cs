namespace Zel;

/// <summary>Keeps together what belongs together: the line-up, its footballers, and who they are if they came from barcodes.</summary>
internal static class LineUpKeeper
{
    /// <summary>A substitute who was sold leaves the bench, even if the line-up itself was not fetched.</summary>
    public static void OwnedFootballerDataSetup(Dictionary<long, OwnedFootballerData>? footballerData)
    {
        if (GameStateManager.TeamData.Value is not { } lineUp) return;
        lineUp.AfterSetup();
        foreach (var id in lineUp.subPlayers.Where(id => id != 0 && footballerData?.ContainsKey(id) == false)) lineUp.LeaveBench(id);
    }

    /// <summary>A fetch adds records to those known before.</summary>
    public static void PitchwrightDataSetup(Dictionary<int, PitchwrightData>? footballerData)
    {
        if (footballerData == null) return;
        foreach (var (id, record) in GameStateManager.PitchwrightData.PrevValue ?? []) footballerData.TryAdd(id, record);
        foreach (var footballer in (GameStateManager.OwnedFootballerData.Value ?? []).Values) footballer.AfterSetup();
    }
}

namespace Zel.Match;

/// <summary>Some footballers are picked up for a time: their side has more of the match, and they use their skills more often.</summary>
public static class PickUp
{
    private static readonly Constant rule = Constant.Game("ENABLE_PICKUP", 1);

    private static readonly TableIndex<Dictionary<int, int>> marks = new(
        () => VekPcFootballerBonusDataManager.AllData,
        () => VekPcFootballerBonusDataManager.AllData.DistinctBy(row => row.footballer_id)
            .ToDictionary(row => row.footballer_id, row => row.is_pickup));

    /// <summary>The rule counts above 0.</summary>
    public static int Rule => rule.Int;

    public static int GetMark(Player player) =>
        player.footballer_type == OwnedFootballerType.Barcode ? 0 : marks.Value.GetValueOrDefault(player.FootballerID);

    public static int GetMarks(Team team) => team.Starters.Sum(GetMark);
}

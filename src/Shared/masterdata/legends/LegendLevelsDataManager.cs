namespace Zel;

public class LegendLevelsDataManager() : ManagerBase<LegendLevelsDataManager, LegendLevelsData>("legend_levels")
{
    public static LegendLevelsData? GetAdequateData(int pow) => AllData.FirstOrDefault(row => row.GetAdequate(pow));

    public static LegendLevelsData? GetData(int _id) => AllData.FirstOrDefault(row => row.id == _id);

    /// <summary>The legend level of a power, 1 below every range.</summary>
    public static int GetLegendLevel(int pow) => GetAdequateData(pow)?.level ?? 1;

    public static int GetLegendPower(int level) => AllData.FirstOrDefault(row => row.level == level)?.legend_player_power ?? 0;

    /// <summary>How far a power is from the legend's at that level.</summary>
    public static int GetCorrectionValue(int _level, int _pow) => Math.Abs(_pow - GetLegendPower(_level));
}

namespace Zel;

public class LegendCirclesDataManager() : ManagerBase<LegendCirclesDataManager, LegendCirclesData>("legend_circles")
{
    public static LegendCirclesData? GetData(int _id) => AllData.FirstOrDefault(circle => circle.id == _id);

    /// <summary>The circle of a visit by its number, or null.</summary>
    public static LegendCirclesData? GetData(int schedule, int number) =>
        AllData.FirstOrDefault(circle => circle.legend_schedule_id == schedule && circle.circle_number == number);

    /// <summary>The first circle of a schedule, 0 for none.</summary>
    public static int GetCircleId(int _id) => AllData.FirstOrDefault(circle => circle.legend_schedule_id == _id)?.id ?? 0;
}

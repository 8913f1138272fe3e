/*
 * Keeps the highest club level, worked out in AfterSetup; an empty table gives 0.
 */
namespace Zel;

public class ClubLevelDataManager() : ManagerBase<ClubLevelDataManager, ClubLevelData>("club_levels")
{
    public static int LevelMax { get; private set; }

    public override void AfterSetup() => LevelMax = AllData.Select(row => row.level).DefaultIfEmpty().Max();
}

/*
 * Draws a random rarity with generate_rate as its weight; callers must allow for null.
 */
namespace Zel;

public class RarityDataManager() : ManagerBase<RarityDataManager, RarityData>("rarities")
{
    public static RarityData? GetRandom(Random random) => AllData.Draw(row => row.generate_rate, random);
}

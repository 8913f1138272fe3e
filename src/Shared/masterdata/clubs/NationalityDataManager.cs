/*
 * Draws a random nationality, with the possibility of each row as its weight.
 */
namespace Zel;

public class NationalityDataManager() : ManagerBase<NationalityDataManager, NationalityData>("nationalities")
{
    public static NationalityData? GetRandom(Random random) => AllData.Draw(row => row.possibility, random);
}

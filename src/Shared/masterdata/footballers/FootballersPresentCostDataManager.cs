/*
 * Finds the first cost row that matches both kind and rarity; a missing pair throws
 * KeyNotFoundException, so callers get no null to test.
 */
namespace Zel;

public class FootballersPresentCostDataManager()
    : ManagerBase<FootballersPresentCostDataManager, FootballersPresentCostData>("footballers_present_cost")
{
    public static FootballersPresentCostData Get(OwnedFootballerType footballer_type, int rarity_id) =>
        AllData.FirstOrDefault(row => row.footballer_type == footballer_type && row.rarity_id == rarity_id)
        ?? throw new KeyNotFoundException($"not found data. type={(int)footballer_type} rarity_id={rarity_id}");
}

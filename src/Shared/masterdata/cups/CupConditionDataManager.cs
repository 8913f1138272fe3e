/*
 * Tells which cup conditions a footballer fulfils. A footballer may have several rows, one for
 * each condition, so both public lookups filter the table through Of.
 */
namespace Zel;

public class CupConditionDataManager() : ManagerBase<CupConditionDataManager, CupConditionData>("cup_conditions")
{
    /// <summary>The conditions that a footballer fulfils.</summary>
    public static List<int> GetCupConditionID(OwnedFootballerType type, int footballer_id) =>
        [.. Of(type, footballer_id).Select(row => row.condition_id).Distinct()];

    /// <summary>
    /// Stops at the first matching row; a footballer without rows gives false.
    /// </summary>
    public static bool isInCupBonusWithConditionID(OwnedFootballerType type, int footballer_id, int condition_id) =>
        Of(type, footballer_id).Any(row => row.condition_id == condition_id);

    /// <summary>
    /// Type and id must match together, since the id alone could also hit a row of another type.
    /// </summary>
    private static IEnumerable<CupConditionData> Of(OwnedFootballerType type, int footballer_id) =>
        AllData.Where(row => row.footballer_type == type && row.footballer_id == footballer_id);
}

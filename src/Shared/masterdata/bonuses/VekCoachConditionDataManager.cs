/*
 * Decides which footballers a coach takes, from a lookup that AfterSetup builds out of the rows;
 * until then it accepts everybody.
 */
namespace Zel;

public class VekCoachConditionDataManager() : ManagerBase<VekCoachConditionDataManager, VekCoachConditionData>("vek_coach_condition", null)
{
    private static ILookup<int, int> footballersOfCoach = Array.Empty<int>().ToLookup(id => id);

    /// <summary>Whether a coach may train a footballer; a coach without rows takes everybody.</summary>
    public static bool IsValid(int item_id, OwnedFootballerType footballer_type, int footballer_id) =>
        !footballersOfCoach.Contains(item_id) ||
        (footballer_type == OwnedFootballerType.Pc && footballersOfCoach[item_id].Contains(footballer_id));

    /// <summary>
    /// Rows (5, 10) and (5, 11) limit coach 5 to Pc footballers 10 and 11.
    /// </summary>
    public override void AfterSetup() => footballersOfCoach = AllData.ToLookup(row => row.item_id, row => row.footballer_id);
}

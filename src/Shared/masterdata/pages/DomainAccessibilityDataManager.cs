/*
 * Answers whether a feature works between clubs of two domains. Each public check fetches the
 * pair's row through Find and tests one permission column of it, so a pair without a row gets
 * false from every check. The order of the arguments matters: a row for domains 1 and 2 says
 * nothing about 2 and 1.
 */
namespace Zel;

public class DomainAccessibilityDataManager()
    : ManagerBase<DomainAccessibilityDataManager, DomainAccessibilityData>("master_domain_accessibilities")
{
    public static bool IsCupHelper(int my_domain_id, int target_domain_id) =>
        Find(my_domain_id, target_domain_id) is { cup_friend_helper_permission: not 0 };

    public static bool IsLegendHelper(int my_domain_id, int target_domain_id) =>
        Find(my_domain_id, target_domain_id) is { legend_friend_helper_permission: not 0 };

    public static bool IsFriend(int my_domain_id, int target_domain_id) =>
        Find(my_domain_id, target_domain_id) is { friend_permission: not 0 };

    public static bool IsPresent(int my_domain_id, int target_domain_id) =>
        Find(my_domain_id, target_domain_id) is { friend_present_permission: not 0 };

    public static bool IsTrade(int my_domain_id, int target_domain_id) =>
        Find(my_domain_id, target_domain_id) is { trade_permission: not 0 };

    public static bool IsNightCup(int my_domain_id, int target_domain_id) =>
        Find(my_domain_id, target_domain_id) is { night_cup_permission: not 0 };

    /// <summary>
    /// Takes the first match, so a second row for the same pair has no effect.
    /// </summary>
    private static DomainAccessibilityData? Find(int own, int target) =>
        AllData.FirstOrDefault(pair => pair.domain_id == own && pair.target_domain_id == target);
}

namespace Zel;

/// <summary>Which features work between clubs of two domains: not 0 means allowed.</summary>
public class DomainAccessibilityData : DataBasis
{
    public int id;

    /// <summary>The user's own domain.</summary>
    public int domain_id;
    public int target_domain_id;
    public int zel_news_permission;
    public int top_permission;
    public int league_permission;
    public int cup_permission;
    public int cup_friend_helper_permission;
    public int legend_friend_helper_permission;
    public int friend_permission;
    public int friend_present_permission;
    public int trade_permission;
    public int night_cup_permission;
    public int friend_match_list_permission;
    public int friend_match_search_permission;
}

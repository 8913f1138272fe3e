namespace Zel;

/// <summary>What a club gets for coming back.</summary>
public class LoginBonus
{
    public bool isBonus;
    public int friendPoint;

    /// <summary>The items, and how many of each.</summary>
    public List<int> item_id = [], item_amount = [];
}

namespace Zel;

/// <summary>A footballer of the catalogue, whom any club may own.</summary>
public class PcFootballerData : TableFootballerData
{
    public const int USE_DEFAULT_BODY = -1;
    public const int NO_PARENT_FOOTBALLER = -1;
    public const int DEFAULT_MAX_PARAM = 99;

    public FOOTBALLER_CATEGORY category_id;

    /// <summary>Level of a new copy.</summary>
    public int initial_level;
    public int can_sell;
    public int sell_price;

    /// <summary>Items that a sale can bring in place of the money.</summary>
    public int sell_item_id, sell_item_count;
    public int sell_item_1_id, sell_item_1_count;
    public int sell_item_2_id, sell_item_2_count;
    public int can_gift;

    /// <summary>Not 0 for a legend, of whom line-ups may hold only some.</summary>
    public int legend;
    public int is_limit_broken;

    /// <summary>Upper bound of each ability.</summary>
    public int max_param = DEFAULT_MAX_PARAM;

    /// <summary>How a footballer comes to a club.</summary>
    public enum FOOTBALLER_CATEGORY
    {
        DEFAULT = 0,
        GACHA = 1,
        AWARD = 2,
        LIMIT_BREAK = 101,
    }

    /// <summary>The value of a field by its name.</summary>
    public object this[string prop] => GetType().GetField(prop)?.GetValue(this) ?? throw new ArgumentException("no field " + prop);

    /// <summary>What a sale brings for the reward 1 to 3; null when he has no such reward.</summary>
    public (ItemData Item, int Count)? GetSaleItem(int reward)
    {
        var (itemId, count) = reward switch
        {
            1 => (sell_item_id, sell_item_count),
            2 => (sell_item_1_id, sell_item_1_count),
            3 => (sell_item_2_id, sell_item_2_count),
            _ => (0, 0),
        };
        return itemId > 0 && count > 0 && ItemDataManager.Find(itemId) is { } item ? (item, count) : null;
    }

    /// <summary>His name, with his year when he has one.</summary>
    public string getDisplayName() => playing_year.Length == 0 ? name : $"{name} ({playing_year})";
}

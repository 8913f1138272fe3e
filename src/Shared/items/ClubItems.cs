namespace Zel;

/// <summary>The rules of items that act on the club as a whole, and of sales.</summary>
public static class ClubItems
{
    /// <summary>Numbers are black until the club chooses a colour, except on shirts where nobody could read that.</summary>
    private const string BlackNumbers = "#141A10";

    private static readonly Dictionary<int, int> Places = new()
    {
        [101] = 1, [102] = 5, [103] = 10,
        [111] = 1, [112] = 5, [113] = 10,
        [121] = 1, [122] = 5, [123] = 10,
    };

    public static int MostSquadPlaces => GameConstantDataManager.Get("MAX_USER_FOOTBALLER_EXTRA_SLOT_COUNT").intValue;
    public static int MostCenterPlaces => GameConstantDataManager.Get("MAX_CENTER_EXTRA_HEADCOUNT").intValue;

    /// <summary>The places that an item adds to the squad or the centre; 0 for any other.</summary>
    public static int PlacesOf(ItemData item) => Places.GetValueOrDefault(item.id);

    /// <summary>The places that lie unused in items of the same kind.</summary>
    /// <param name="held">How many of an item the club holds.</param>
    public static long UnusedPlaces(ItemData item, Func<int, long> held) =>
        ItemDataManager.AllData.Where(other => other.category_id == item.category_id).Sum(other => held(other.id) * PlacesOf(other));

    /// <summary>Whether so many more of an item would bring places that the club can't use any more.</summary>
    /// <inheritdoc cref="UnusedPlaces"/>
    public static bool ExceedsPlaces(ItemData item, long count, UserData club, Func<int, long> held) =>
        PlacesOf(item) is > 0 and var places && places * count + UnusedPlaces(item, held) > RoomFor(item, club);

    /// <summary>Whether the tables let items of a category be used up even to no effect.</summary>
    public static bool IsSwitchedOn(ItemCategoryId category) => IsOne($"VALID_ITEM_CAT_{(int)category}");

    /// <summary>Whether the item would do anything for the club. Places count only if there is room for all of them.</summary>
    public static bool HasEffect(ItemData item, UserData club) => item.category_id switch
    {
        ItemCategoryId.FOR_TRAINING => club.training_point < club.max_training_point,
        ItemCategoryId.FOR_MATCH => club.match_point < club.max_match_point,
        ItemCategoryId.FOR_LEGEND => club.legend_point < club.max_legend_point,
        ItemCategoryId.FOR_EXTEND_FOOTBALLER_SLOT or ItemCategoryId.FOR_EXTEND_FOOTBALLER_CENTER =>
            PlacesOf(item) is > 0 and var places && places <= RoomFor(item, club),
        ItemCategoryId.ITEM_NUMBER_COLOR => item.texture_name != (club.num_color.Length > 0 ? club.num_color : BlackNumbers),
        ItemCategoryId.ITEM_CHANGE_NAME => true,
        _ => false,
    };

    public static bool CanUse(ItemData item, UserData club) => HasEffect(item, club) || IsSwitchedOn(item.category_id);

    /// <summary>Whether anybody buys it.</summary>
    public static bool HasPrice(ItemData item) =>
        item.can_sell > 0 && (item.category_id is ItemCategoryId.AVATAR or ItemCategoryId.EMBLEM || IsOne("ENABLE_SELL_ITEM_IN_STACK"));

    /// <summary>Whether it is a part of the club's kits, or its emblem.</summary>
    public static bool IsWorn(ItemData item, UserData club) =>
        club.CheckUniformUseItem(item.id) || EmblemDataManager.Find(club.emblem_id)?.item_id == item.id;

    /// <summary>A club keeps one copy of what it wears.</summary>
    public static bool CanSell(ItemData item, UserData club, long held) => HasPrice(item) && held > (IsWorn(item, club) ? 1 : 0);

    /// <summary>How many places the squad can still grow by, or the centre if the item is for that.</summary>
    private static int RoomFor(ItemData item, UserData club) => item.category_id == ItemCategoryId.FOR_EXTEND_FOOTBALLER_CENTER
        ? MostCenterPlaces - club.extra_center_headcount
        : MostSquadPlaces - club.extra_slot_count;

    private static bool IsOne(string constant) => GameConstantDataManager.GetConstantData(constant)?.intValue == 1;
}

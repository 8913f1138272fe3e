/*
 * Sorts the club's held items onto three tabs and opens the right one. OnStart collects the lists,
 * works out which tab and item the previous scene asked for, and shows them; later choices of a
 * tab go through Show. TabOf decides where an item belongs, both for the lists and for the jump.
 */
using Zel.DataBase;
using Zel.Engine;
using static Zel.ItemCategoryId;

namespace Zel.Acquisition;

/// <summary>What the club holds: items, parts of kits and emblems, each on a tab.</summary>
public sealed class ItemScene : Component
{
    public const int ItemTab = 0, AvatarTab = 1, EmblemTab = 2;

    /// <summary>
    /// Indexed by the tab constants, and filled in OnStart before Show first reads it.
    /// </summary>
    private Dictionary<DataBasis, int>[] lists = [];

    public required ItemTabs Tabs { get; init; }

    /// <summary>The held items of each tab with their counts, in the order in which they are shown.</summary>
    public static Dictionary<DataBasis, int>[] collectItems(IEnumerable<ItemStack> itemStacks)
    {
        // Stacks of unknown items drop out before their category is read. Parts of kits are
        // ordered by kind of player and then by id, other items by id alone.
        var held = itemStacks.Select(stack => (Item: ItemDataManager.Find(stack.item_id)!, stack.cnt)).Where(stack => stack.Item != null)
            .OrderBy(stack => stack.Item.category_id == AVATAR ? stack.Item.avatar_player_type : 0).ThenBy(stack => stack.Item.id)
            .ToLookup(stack => TabOf(stack.Item));
        // Items without a tab fall away, as only keys 0 to 2 are read. An empty tab gets an empty
        // dictionary; an item that came twice would throw.
        return [.. Enumerable.Range(0, EmblemTab + 1).Select(tab => held[tab].ToDictionary(DataBasis (one) => one.Item, one => one.cnt))];
    }

    protected override void OnStart()
    {
        lists = collectItems((GameStateManager.ItemStack.Value ?? []).Values);
        Tabs.Chosen = Show;
        // GameScene.Kind means that no jump is noted, and then the previous scene is the origin.
        // This is read before the jump is reset below.
        var origin = GameStateManager.SceneJumpToShop == GameScene.Kind ? GameStateManager.PrevScene : GameStateManager.SceneJumpToShop;
        var item = GameStateManager.SceneDeliveryData is int id ? ItemDataManager.Find(id) : null;
        // The item's own tab wins. Without an item, or for one that has no tab, the emblem flag
        // decides.
        var tab = (item is null ? null : TabOf(item)) ?? (GameStateManager.IsJumpItemEmblem ? EmblemTab : ItemTab);
        (GameStateManager.SceneJumpToShop, GameStateManager.IsJumpItemEmblem) = (GameScene.Kind, false);

        Show(tab);
        // An item that is not held is not opened; the player just sees the tab.
        if (item is not null && lists[tab].ContainsKey(item)) Tabs[tab].forceSelectItem(item, origin);
    }

    /// <summary>None for what is counted or spent on other screens.</summary>
    private static int? TabOf(ItemData item) => item.category_id switch
    {
        FRIEND_POINT or RT_COIN or SPECIAL_REWARD_TICKET or (>= GACHA_LOW and <= CLUB_MONEY) => null,
        AVATAR => item.avatar_player_type is PlayerAvatarType.FieldPlayer or PlayerAvatarType.GoalKeeper ? AvatarTab : null,
        EMBLEM => EmblemTab,
        _ => ItemTab,
    };

    private void Show(int tab) => Tabs.activatePanel(Tabs[tab], lists[tab]);
}

using Zel.DataBase;
using Zel.Engine;

namespace Zel.Acquisition;

/// <summary>A tab that lists things with their counts, and hands the chosen one to the panels of its activator.</summary>
public abstract class ItemTabPanel(ItemTabPanelChildActivator activator) : ItemPanel
{
    public ItemTabPanelChildActivator mItemTabPanelChildActivator => activator;

    /// <summary>Stands there while the tab has nothing to show.</summary>
    public EmptyState mNothing { get; } = new("backpack", "C_ITEM_LABEL_NOTHING");

    /// <summary>The entries and their counts. The list is the screen's; the tab changes it in place.</summary>
    public Dictionary<DataBasis, int> mItemList { get; private set; } = [];

    /// <summary>The item that the screen was opened for, 0 for none. With one, the way out of its panels leaves the screen.</summary>
    public int mSpecifiedItemId { get; private set; }

    /// <summary>Where the player needed that item.</summary>
    public GameScene mPrevSecne { get; private set; } = GameScene.Kind;

    public static bool queryActiveItemTabPanelChild(PanelManager panelManager) =>
        panelManager.CurrentPanel?.Get<ItemTabPanelChild>() is not null;

    public virtual void activate(Dictionary<DataBasis, int> itemList)
    {
        mItemList = itemList;
        BringIn();
    }

    /// <summary>Opens a listed item as if the player had chosen it.</summary>
    public void forceSelectItem(ItemData item, GameScene prevScene)
    {
        (mSpecifiedItemId, mPrevSecne) = (item.id, prevScene);
        Open(item);
    }

    /// <summary>Ends a chain of panels.</summary>
    /// <param name="itemId">An item whose use begins again at once, if any is left; else 0.</param>
    public void backFromChild(int itemId)
    {
        if (ItemDataManager.Find(itemId) is { } item && mItemList.ContainsKey(item)) Open(item, skip: true);
        else BringIn();
    }

    /// <summary>Lowers the count of an entry, which goes with its last unit.</summary>
    public void deleteItem(DataBasis itemData, int deleteCount)
    {
        if (!mItemList.TryGetValue(itemData, out var held) || (mItemList[itemData] = held - deleteCount) > 0) return;
        mItemList.Remove(itemData);
        OnRemoved(itemData);
    }

    /// <summary>Takes the counts of the listed items from the club's stacks.</summary>
    public void Recount()
    {
        foreach (var item in mItemList.Keys.OfType<ItemData>().ToArray())
            deleteItem(item, mItemList[item] - GameStateManager.HaveItemStack(item.id));
    }

    protected void Open(DataBasis entry, bool skip = false) => activator.activate(this, entry, mItemList[entry], skip);

    protected abstract void OnRemoved(DataBasis entry);
}

/*
 * Shows a tab's items on a shelf and keeps the words below in step with the middle one. Activation
 * fills the shelf from the list; after that OnFrame fills it again when an entry has gone, or only
 * rewrites the words when the item or its count has changed.
 */
using Zel.DataBase;

namespace Zel.Acquisition;

/// <summary>A tab whose items stand side by side; the one in the middle is the chosen one.</summary>
public class ItemTabPanelItem : ItemTabPanel
{
    /// <summary>
    /// What the words were last written for, compared in OnFrame to avoid needless rewriting.
    /// </summary>
    private (DataBasis? Item, int Count) shown;
    private bool mustRebuild;

    public ItemTabPanelItem(ItemTabPanelChildActivator activator) : base(activator) => Shelf = new(Area, mNothing, onSelectedItem);

    internal ItemShelf Shelf { get; }

    /// <summary>Those that stand on the shelf now.</summary>
    protected virtual IEnumerable<ItemData> Entries => mItemList.Keys.Cast<ItemData>();

    public override void activate(Dictionary<DataBasis, int> itemList)
    {
        base.activate(itemList);
        createCoverFlow(0);
    }

    public void onSelectedItem()
    {
        if (Shelf.Selected is { } item && mItemList.ContainsKey(item)) Open(item);
    }

    protected void createCoverFlow(int selectIndex)
    {
        mustRebuild = false;
        Shelf.Fill([.. Entries], selectIndex);
        Describe();
    }

    protected override void OnRemoved(DataBasis entry) => mustRebuild = true;

    protected override void OnFrame()
    {
        // The choice moves one to the left, from 3 to 2, and stays at 0 if it was there. Several
        // removals before this frame cost one rebuild.
        if (mustRebuild) createCoverFlow(Math.Max(Shelf.Flow.SelectIndex - 1, 0));
        else if (shown != Chosen) Describe();
    }

    private (DataBasis? Item, int Count) Chosen => Shelf.Selected is { } item ? (item, mItemList.GetValueOrDefault(item)) : default;

    private void Describe()
    {
        shown = Chosen;
        Shelf.Describe(Shelf.Selected, shown.Count);
    }
}

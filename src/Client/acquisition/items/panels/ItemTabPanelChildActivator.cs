using Zel.DataBase;

namespace Zel.Acquisition;

/// <summary>Owns the panels that a tab leads to, and opens the first of them for the chosen entry.</summary>
public class ItemTabPanelChildActivator
{
    public ItemTabPanelChildActivator(params ItemTabPanelChild[] children)
    {
        Children = children;
        foreach (var child in children) child.mOnClickListener = this;
    }

    public IReadOnlyList<ItemTabPanelChild> Children { get; }

    public ItemTabPanel mParent { get; private set; } = null!;
    public DataBasis mCurrentItemData { get; private set; } = null!;
    public int mCurrentCount { get; private set; }

    /// <param name="skip">The entry's use begins at once.</param>
    public virtual void activate(ItemTabPanel parent, DataBasis itemData, int count, bool skip)
    {
        (mParent, mCurrentItemData, mCurrentCount) = (parent, itemData, count);
        Children[0].activate(parent, itemData, count, skip);
    }
}

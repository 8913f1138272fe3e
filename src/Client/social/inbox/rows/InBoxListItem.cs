using Zel.Engine;
using Zel.Network;

namespace Zel.Social;

/// <summary>Marks the row of an entry that waits, and knows its buttons; those that it does not offer are null.</summary>
internal sealed class InBoxListItem(InBoxItemData itemData) : Component
{
    public InBoxItemData mItemData => itemData;

    /// <summary>Collects.</summary>
    public LabelButton mButton { get; set; } = null!;
    public LabelButton? mSaleButton { get; set; }
    public LabelButton? mPresentButton { get; set; }
}

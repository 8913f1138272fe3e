/*
 * Narrows the shelf of its base class to one kind of kit part, chosen on a bar at the foot of the
 * tab. The bar's selection is the only state added here: a new choice refills the shelf from its
 * first item, and the refill reads Entries, which filters by that selection.
 */
using Zel.DataBase;
using static Zel.ItemAvatarPartType;

namespace Zel.Acquisition;

/// <summary>The tab of the parts of kits, one kind of part at a time.</summary>
public sealed class ItemTabPanelAvatar : ItemTabPanelItem
{
    private const float PartWidth = 104;

    private static readonly ItemAvatarPartType[] parts = [SHIRT, TROUSERS, SOCKS, SHOES, GLOVE];

    private readonly TabBar mPartButtons;

    public ItemTabPanelAvatar(ItemTabPanelChildActivator activator) : base(activator)
    {
        mPartButtons = new()
        {
            Texts = [.. parts.Select(part => TextDataManager.Change($"C_ITEM_PART_{part}"))],
            TabSize = new(PartWidth, Theme.TabHeight),
            Chosen = _ => createCoverFlow(0),
        };
        Area.Put(Edge.BottomLeft, mPartButtons.Size.X / 2, ItemSheet.FootLine, mPartButtons);
    }

    public ItemAvatarPartType mCurrentPartId => parts[mPartButtons.Selected];

    /// <summary>
    /// The distance from SHIRT serves as index into parts, so parts must follow the order of the
    /// enum. Types outside the range are clamped to the first or last kind, so no item is left
    /// without a tab.
    /// </summary>
    protected override IEnumerable<ItemData> Entries =>
        base.Entries.Where(item => parts[Math.Clamp(item.avatar_part_type - SHIRT, 0, parts.Length - 1)] == mCurrentPartId);

    public override void activate(Dictionary<DataBasis, int> itemList)
    {
        // Set before the base fills the shelf, because Entries depends on it.
        mPartButtons.Selected = 0;
        base.activate(itemList);
    }
}

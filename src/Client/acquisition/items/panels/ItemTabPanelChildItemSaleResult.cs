namespace Zel.Acquisition;

/// <summary>What is left after a sale, and the money as it comes in.</summary>
public sealed class ItemTabPanelChildItemSaleResult : ItemTabPanelChild
{
    protected override void setup(ItemSheet sheet)
    {
        sheet.Show(Item).Line(ItemConstants.ITEM_LABEL_OWNED_COUNT, mNewCount)
            .Money("C_ITEM_LABEL_CLUB_MONEY", getClubMoney(0), from: getClubMoney(-Item.sell_price));
        Sound.PlaySe(ItemConstants.SE_ITEM_SOLD);
    }
}

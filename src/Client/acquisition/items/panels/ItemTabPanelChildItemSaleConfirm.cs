/*
 * Asks before one item is sold, with the price and the club's money as it would be afterwards.
 * Consent sends the sale, and the end of the success dialog opens the sale result; cancelling
 * reopens the detail.
 */
using Zel.Network;
using static Zel.Acquisition.ItemConstants;

namespace Zel.Acquisition;

/// <summary>Asks whether one of an item, a part or an emblem shall be sold, and says what that brings.</summary>
public sealed class ItemTabPanelChildItemSaleConfirm : ItemTabPanelChild
{
    public void onCLickSaleOK() => Send(done => new MessageSellItem(done, ItemType.ITEM, Item.id), reply =>
    {
        // Booked before the dialog, because Chain works out the old count as the held count plus
        // one.
        Book(reply.MyData);
        DialogManager.Instance.CallDefaulSuccesseDialog(
            TextDataManager.Format(ITEM_MESSAGE_SOLD_OK, Item.name), (_, _) => Chain.onCLickSaleOK());
    });

    protected override void setup(ItemSheet sheet) => sheet.Show(Item).Line(ITEM_LABEL_CHANGED_COUNT, mCurrentCount, mNewCount)
        .Money("C_ITEM_LABEL_SALE_PRICE", Item.sell_price).Money("C_ITEM_LABEL_SALE_CLUB_MONEY", getClubMoney(Item.sell_price));

    protected override IEnumerable<LabelButton> OwnButtons() =>
    [
        ItemSheet.Button("C_COMMON_BUTTON_CANCEL", Chain.Reopen),
        ItemSheet.Button("C_ITEM_BUTTON_SELL_ONE", onCLickSaleOK, ButtonKind.Danger),
    ];
}

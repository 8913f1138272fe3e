/*
 * Sells one in-box entry, by one of two ways that both end in sendSellUserBoxItem. Start asks a
 * plain question for an item, while a footballer gets a dialog in which the player chooses the
 * reward. InBoxReceipt also calls OpenDialog directly, with its own question, when a footballer
 * can't be received. After a sale, Tell hands the entry to the scene, which drops it and shows the
 * result.
 */
using Zel.Footballers;
using Zel.Network;

namespace Zel.Social;

/// <summary>The sale of one entry.</summary>
internal sealed class InBoxSale(InBoxScene scene, InBoxItemData itemData)
{
    private readonly PlayerSaleDialog dialog = new();
    /// <summary>
    /// Worked out once, so that the question and the closing message name the same sum.
    /// </summary>
    private readonly long price = itemData.SalePrice();

    public void Start()
    {
        // An item whose can_sell is 0 gets neither a question nor a request.
        if (itemData.Item() is not { } item) OpenDialog(TextDataManager.Format("C_INBOX__MESSAGE_CONFIRM_SELL", price, itemData.name));
        else if (item.can_sell != 0)
            TextDialogs.Ask(() => SellItems(item), "C_MESSAGE_CONFIRM_SELL_WITH_NAME", item.name, itemData.cnt, price);
    }

    /// <summary>Lets the player choose what a footballer is sold for.</summary>
    public void OpenDialog(string saleMessage)
    {
        dialog.InitSelectSalesPanel(saleMessage, (int)price, itemData.target_type, itemData.target_id);
        dialog.SetSaleConfirmCallBack(SellFootballer);
        // The window can't be closed while the sale is under way; EndFootballer closes it when the
        // answer has come.
        dialog.SetCallBack(() =>
        {
            if (!scene.Guard.IsBusy) dialog.CloseWindow();
        });
        dialog.OpendWindow();
    }

    /// <summary>
    /// Reward 0 is money, the only one offered for items. A null sale means failure, of which the
    /// player has already been told.
    /// </summary>
    private void SellItems(ItemData item) => scene.mInBoxMessenger.sendSellUserBoxItem(itemData, 0, sale =>
    {
        if (sale != null) Tell("C_INBOX_MESSAGE_SALE_INBOX_ITEM_COMPLETED", item.name, itemData.cnt, price);
    });

    private void SellFootballer(int reward)
    {
        // The pattern matches only if this reward yields an item, so other rewards skip the limit
        // check. After the warning the sale dialog isn't closed here, and another reward can be
        // chosen.
        if (itemData.Person()?.GetSaleItem(reward) is var (item, count) && ItemDataManager.IsOverMax(item, count))
            TextDialogs.Warn("C_INBOX_MESSAGE_ITEM_LIMIT", item.name);
        else scene.mInBoxMessenger.sendSellUserBoxItem(itemData, reward, EndFootballer);
    }

    /// <summary>
    /// Closes the window before looking at the result, because it also runs with null after a
    /// failure, just before the scene's Recover.
    /// </summary>
    private void EndFootballer(MessageSellUserBoxItem? sale)
    {
        dialog.CloseWindow();
        if (sale == null) return;
        if (ItemDataManager.Find(sale.InBoxItemID) is { } item)
            Tell("C_INBOX_MESSAGE_SALE_ITEM_COMPLETED", item.name, sale.InBoxItemCount, itemData.name);
        else Tell("C_INBOX_MESSAGE_SALE_CONPLETED", itemData.name);
    }

    private void Tell(string key, params object?[] values) => scene.showReceivedDialog(itemData, TextDataManager.Format(key, values));
}

namespace Zel.Acquisition;

/// <summary>Leads from the detail of an item, a part or an emblem to the result of its use, or through its sale.</summary>
public sealed class ItemTabPanelChildItem(ItemTabPanelChild detail) : ItemTabPanelChildActivator(
    detail, new ItemTabPanelChildItemResult(), new ItemTabPanelChildItemSaleConfirm(), new ItemTabPanelChildItemSaleResult())
{
    private int Held => mParent.mItemList.GetValueOrDefault(mCurrentItemData);

    public void onCLickOk(int usedCount) => Open<ItemTabPanelChildItemResult>(usedCount);

    public void onCLickSale() => Open<ItemTabPanelChildItemSaleConfirm>();

    public void onCLickSaleOK() => Open<ItemTabPanelChildItemSaleResult>(spent: 1);

    /// <summary>Shows the detail again, with the count as it is now; the tab when none is left.</summary>
    public void Reopen()
    {
        if (Held > 0) activate(mParent, mCurrentItemData, Held, skip: false);
        else mParent.backFromChild(0);
    }

    private void Open<T>(int spent = 0) where T : ItemTabPanelChild =>
        Children.OfType<T>().Single().activate(mParent, mCurrentItemData, Held + spent, skip: false, newCount: spent > 0 ? Held : null);
}

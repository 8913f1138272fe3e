namespace Zel.Acquisition;

/// <summary>One footballer of a tab of footballers. What can be done with him is for its screen to offer.</summary>
public sealed class ItemTabPanelChildPlayerDetail : ItemTabPanelChild
{
    protected override void setup(ItemSheet sheet) => sheet.Show(
        (CommonFootballerData)mCurrentItemData,
        isFromBarcode: mCurrentItemData is not PcFootballerData row || Utility.IsBarcodeAwards(row.id));
}

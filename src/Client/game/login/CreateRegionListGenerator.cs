/*
 * Lists the entries of the settings except the default one; counting also takes the snapshot that
 * the items are filled from, so the count has to come first.
 */
using Zel.Engine;

namespace Zel;

/// <summary>The regions of the settings file.</summary>
public sealed class CreateRegionListGenerator : ListGenerator
{
    private LOCALE_SETTING[] regionList = [];

    protected override int GetListCount()
    {
        regionList = [.. Settings.Instance.All.Where(region => region.Key != SettingsFile.DefaultName).Select(region => region.Value)];
        return regionList.Length;
    }

    protected override void SetListItem(ListItem item)
    {
        var region = regionList[item.Index];
        ((LabelListItem)item).Text = region.LOCALE_NAME;
        item.Data = region;
    }
}

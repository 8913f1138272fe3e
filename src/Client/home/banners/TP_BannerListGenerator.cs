/*
 * Turns a list of banners into rows: SetBannerList stores list and width, then SetupList has the
 * rows made and filled from them.
 */
using System.Numerics;
using Zel.Engine;

namespace Zel.Home;

/// <summary>Fills the carousel with banners.</summary>
public sealed class TP_BannerListGenerator : ListGenerator
{
    private IReadOnlyList<BannerData> dataList = [];
    private float width = TP_BannerPanel.Width;

    /// <summary>
    /// The template reads the width when a row is made, not here, so the field must be set before
    /// SetupList.
    /// </summary>
    public TP_BannerListGenerator() => RowTemplate = () =>
    {
        var size = new Vector2(width, TP_BannerPanel.Height);
        return new("Banner") { Components = { new ListItem { Size = size }, new TP_BannerPanel { Size = size } } };
    };

    /// <summary>Shows banners; the same ones again stay as they are.</summary>
    public void SetBannerList(IReadOnlyList<BannerData> dataList, float width)
    {
        // Banners are compared by reference, so a list parsed anew is rebuilt even if its text
        // says the same.
        if (this.width == width && this.dataList.SequenceEqual(dataList)) return;
        (this.dataList, this.width) = (dataList, width);
        SetupList();
    }

    protected override int GetListCount() => dataList.Count;

    protected override void SetListItem(ListItem item)
    {
        var banner = dataList[item.Index];
        item.Object.Get<TP_BannerPanel>()!.SetData(banner);
        item.Clicked = banner.Follow;
    }
}

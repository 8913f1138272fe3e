using System.Collections;
using Zel.Engine;

namespace Zel.Home;

/// <summary>The banners of the top page: from the device while they are fresh, else from the server.</summary>
public sealed class BannerCarousel : Component
{
    private string? m_bannerJson;
    private List<BannerData> all = [];

    public required TP_BannerListGenerator m_bannerListGenerator { get; init; }
    public required TP_BannerListController m_bannerListController { get; init; }

    /// <summary>The room for a banner.</summary>
    public float Width
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            if (all.Count > 0) SetBannerList();
        }
    } = TP_BannerPanel.Width;

    /// <summary>Brings the banners up to date. A list that has expired goes, whether or not a new one comes.</summary>
    public void Prepare()
    {
        if (BannerCache.Load(World.LocalNow) is { } json && Take(json)) return;
        (m_bannerJson, all) = (null, []);
        SetBannerList();
        if (Settings.Instance.Current.INGAME_BANNER is { Length: > 0 } address) Run(DownloadBannerJson(address));
    }

    /// <summary>Takes over a list that can be read.</summary>
    private bool Take(string json)
    {
        if (json != m_bannerJson)
        {
            if (BannerData.ParseList(json) is not { } list) return false;
            (m_bannerJson, all) = (json, list);
        }
        SetBannerList();
        return true;
    }

    private void SetBannerList()
    {
        m_bannerListGenerator.SetBannerList([.. all.Where(banner => Utility.CheckInPeriod(banner.start_at, banner.end_at))], Width);
        m_bannerListController.StartScrolling();
    }

    private IEnumerator DownloadBannerJson(string address)
    {
        var json = PageRequester.Http.GetStringAsync(new Uri(address));
        yield return json;
        if (!json.IsCompletedSuccessfully) Debug.LogWarning($"{address} brought no banners e={json.Exception?.InnerException?.Message}");
        else if (Take(json.Result)) BannerCache.Save(json.Result, World.LocalNow);
    }
}

using Zel.Engine;

namespace Zel.Home;

/// <summary>Turns the carousel to the next banner now and then.</summary>
public sealed class TP_BannerListController : Component
{
    public const string BANNER_INTERVAL_IN_SECOND = "BANNER_INTERVAL_IN_SECOND";

    private const float DefaultInterval = 5, TurnTime = .5f;

    private readonly CursolController cursor = new();
    private float timer;

    public required ScrollList scrollList { get; init; }

    /// <summary>Shows which banner it is.</summary>
    public required NavigationCreateController Marks { get; init; }

    /// <summary>The banner turned to last.</summary>
    public int index => cursor.Index;

    /// <summary>The keyboard would press the banner on show: turned away, it would take the mark along.</summary>
    private bool HasMark =>
        World.Focus is { IsShown: true, Current: TouchButton banner } && banner.Object.GetInParents<ItemList>() == scrollList;

    /// <summary>Begins anew to count the seconds.</summary>
    public void StartScrolling()
    {
        timer = 0;
        cursor.setData(0, scrollList.Count, loop: true, Math.Min(index, scrollList.Count - 1));
        Marks.setCreateNavigationIcon(scrollList.Count);
        // A list that was built anew, as for another window size, stands at its beginning.
        if (scrollList.Count > 0) scrollList.ScrollToItem(scrollList.GetItem(index));
    }

    public void Scroll()
    {
        cursor.advanceCursol();
        scrollList.ScrollToItem(scrollList.GetItem(index), TurnTime);
    }

    protected override void OnStart() => scrollList.ItemSnapped = item => (cursor.Index, timer) = (item.Index, 0);

    protected override void OnFrame()
    {
        Marks.changeNavigationIconActive(index);
        if (scrollList.Count < 2 || scrollList.IsDragged || HasMark) return;
        timer += World.Delta;
        if (timer < (GameConstantDataManager.GetConstantData(BANNER_INTERVAL_IN_SECOND)?.intValue ?? DefaultInterval)) return;
        timer = 0;
        Scroll();
    }
}

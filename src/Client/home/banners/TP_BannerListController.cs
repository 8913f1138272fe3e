using System.Numerics;
using Zel.Engine;

namespace Zel.Home;

/// <summary>Turns the carousel to the next banner now and then.</summary>
public sealed class TP_BannerListController : Component
{
    public const string BANNER_INTERVAL_IN_SECOND = "BANNER_INTERVAL_IN_SECOND";

    private const float DefaultInterval = 5, TurnTime = .5f;

    /// <summary>A pointer that has lain still for so many seconds was left there, by a finger for one.</summary>
    private const float LongestAim = 30;

    private readonly CursolController cursor = new();
    private Vector2 pointer;
    private float timer, stillness;

    public required ScrollList scrollList { get; init; }

    /// <summary>Shows which banner it is.</summary>
    public required NavigationCreateController Marks { get; init; }

    /// <summary>The banner turned to last.</summary>
    public int index => cursor.Index;

    /// <summary>
    /// The player may be about to press the banner on show: turned away, it would take the keyboard's mark along, or leave another one
    /// under the pointer.
    /// </summary>
    private bool IsAimedAt =>
        (World.Focus.IsShown && IsBanner(World.Focus.Current)) || (stillness < LongestAim && IsBanner(World.Touches.Hovered));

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
        stillness = pointer == World.Input.Pointer ? stillness + World.Delta : 0;
        pointer = World.Input.Pointer;
        if (scrollList.Count < 2 || scrollList.IsDragged || IsAimedAt) return;
        timer += World.Delta;
        if (timer < (GameConstantDataManager.GetConstantData(BANNER_INTERVAL_IN_SECOND)?.intValue ?? DefaultInterval)) return;
        timer = 0;
        Scroll();
    }

    private bool IsBanner(ITouchable? piece) => (piece as Component)?.Object.GetInParents<ItemList>() == scrollList;
}

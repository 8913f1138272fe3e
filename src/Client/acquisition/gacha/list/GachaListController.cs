/*
 * Counts down in OnFrame and moves the ScrollList on the same object to its next item, from the
 * last back to the first. StartScrolling sets the countdown if there is more than one item, and
 * StopScrolling clears it.
 */
using Zel.Engine;

namespace Zel.Acquisition;

/// <summary>Moves the list on its object on by itself, row by row and round again, once it was started.</summary>
public sealed class GachaListController : Component
{
    private float timerIntervalInSecond = 5;
    private float? left;

    public int index { get; private set; }

    private ScrollList scrollList => Get<ScrollList>()!;

    public void StartScrolling()
    {
        index = Math.Clamp(index, 0, Math.Max(scrollList.Count - 1, 0));
        left = scrollList.Count > 1 ? timerIntervalInSecond : null;
    }

    public void StopScrolling() => left = null;

    public void UpdateToNextIndex() => index = index + 1 < scrollList.Count ? index + 1 : 0;

    public void Scroll()
    {
        UpdateToNextIndex();
        if (scrollList.Count > 0) scrollList.ScrollToItem(scrollList.GetItem(index), scrollList.GetScrollTime());
    }

    protected override void OnCreate() =>
        timerIntervalInSecond = GameConstantDataManager.GetConstantData("BANNER_INTERVAL_IN_SECOND")?.intValue ?? timerIntervalInSecond;

    protected override void OnFrame()
    {
        // While stopped, left is null and stays null, which also returns here.
        if ((left -= World.Delta) is not <= 0) return;
        // Added, not set, so an overshoot carries over: -0.02 becomes 4.98 at an interval of 5.
        left += timerIntervalInSecond;
        Scroll();
    }
}

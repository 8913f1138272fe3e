using Zel.Engine;

namespace Zel;

/// <summary>The list of every screen: it sounds when a row is picked and shows by bar and arrows whether there is more.</summary>
public class ScrollList : RowList
{
    public const string DEFAULT_SE_SELECTED = LabelButton.DEFAULT_SE_CLICK;
    public const string DEFAULT_SE_SNAPPED = "26_suuti";

    /// <summary>The gap between the window's edge and an arrow.</summary>
    public const float BUTTON_SPACE = 5;

    private ListArrow? back, forward;

    /// <summary>Templates of the signs at both ends; an end has a template or a placed object, never both.</summary>
    public Func<SceneObject>? TemplateDec { get; init; }
    public Func<SceneObject>? TemplateInc { get; init; }
    public SceneObject? objectDec { get; init; }
    public SceneObject? objectInc { get; init; }

    public bool HasScrollBar { get; init; } = true;

    /// <summary>From the window's right edge to the middle of the bar; less than 0 lays it over the rows.</summary>
    public float ScrollBarDistance { get; init; } = 12;

    /// <summary>Whether a pick is heard.</summary>
    public bool isPlaySeSelect { get; set; } = true;

    /// <summary>The pick's sound; empty for the usual one.</summary>
    public string seNameSelect { get; set; } = "";

    public ScrollList() => RowSpacing = Theme.RowGap;

    public void OnClickDec() => SetListIncDec(-1);

    public void OnClickInc() => SetListIncDec(1);

    /// <summary>Brings the selected row into view, in a moment or at once.</summary>
    public void SetPositionToSelectedItem(bool smooth)
    {
        if (SelectedItem is not null) ScrollToItem(SelectedItem, smooth ? Scroller.MinimumSnapTime : 0);
    }

    /// <summary>Sends every row out of view to sleep now; the list does so by itself at the end of each frame.</summary>
    public void ClipItems() => Arrange();

    /// <summary>How long a scroll that runs on now takes to stop.</summary>
    public float GetScrollTime() => Scroller.TimeToRest;

    protected override void OnCreate()
    {
        base.OnCreate();
        back = ListArrow.Create(this, TemplateDec, objectDec, isBack: true);
        forward = ListArrow.Create(this, TemplateInc, objectInc, isBack: false);
        back?.Bind(nameof(OnClickDec));
        forward?.Bind(nameof(OnClickInc));
        if (HasScrollBar && !IsHorizontal) Object.Children.Add(ScrollBar.Create(this, ScrollBarDistance));
    }

    protected override void OnSelect()
    {
        if (isPlaySeSelect) Sound.PlaySe(seNameSelect.Length > 0 ? seNameSelect : DEFAULT_SE_SELECTED);
        base.OnSelect();
    }

    protected override void Arrange()
    {
        base.Arrange();
        if (back is not null) back.Object.ActiveSelf = Step > 0 && ScrollPosition > 0;
        if (forward is not null) forward.Object.ActiveSelf = Step > 0 && ScrollPosition < 1;
    }

    /// <summary>The share of the way through the list that one row takes, 0 when all rows fit.</summary>
    private float Step => ShownShare < 1 ? Pitch / Scroller.Max : 0;

    private void SetListIncDec(int rows)
    {
        if (Step == 0) return;
        ScrollPosition = Math.Clamp(ScrollPosition + rows * Step, 0, 1);
        if (Snaps) ItemSnapped?.Invoke(RowInTheMiddle());
    }
}

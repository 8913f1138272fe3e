using System.Numerics;

namespace Zel.Engine;

/// <summary>
/// Rows one after another, that are dragged, wheeled or sent along their axis. Only rows in or next to the window are awake,
/// so a long list costs no more than a short one.
/// </summary>
public class RowList : ItemList
{
    private const float WheelStep = 90, WheelTime = .18f;
    private const float GapTime = .2f;

    /// <summary>A page turned by key keeps a little of the last one in view.</summary>
    private const float PageShare = .85f;

    /// <summary>Where each row begins, and behind the last one the end of all.</summary>
    private readonly List<float> starts = [0];
    private bool mustMeasure = true, mustCheckRows, mustSnap;
    private float arrangedOffset = -1;
    private (int Begin, int End) awake;
    private (int Index, float Size) gap;

    public Scroller Scroller { get; } = new();

    public float RowSpacing { get; set; }

    /// <summary>Room before the first and behind the last row.</summary>
    public float EndSpacing { get; set; }

    /// <summary>The row spacing is also kept at both ends.</summary>
    public bool SpacingAtEnds { get; set; }

    public float ViewLength => IsHorizontal ? ViewSize.X : ViewSize.Y;

    /// <summary>From 0 at the first row to 1 at the last.</summary>
    public float ScrollPosition
    {
        get
        {
            Measure();
            return Scroller.Max > 0 ? Scroller.Offset / Scroller.Max : 0;
        }
        set => ScrollListTo(value);
    }

    /// <summary>The share of the rows that the window shows at once, 1 when all fit.</summary>
    public float ShownShare
    {
        get
        {
            Measure();
            return ViewLength / (ViewLength + Scroller.Max);
        }
    }

    public void ScrollListTo(float position, float seconds = 0)
    {
        Measure();
        Scroller.GlideTo(position * Scroller.Max, seconds);
    }

    /// <summary>Scrolls as little as it takes to show a row, with a part of its neighbour.</summary>
    public override void ScrollToItem(ListItem row, float seconds = 0) => ScrollTo(row, neighbour: .5f, seconds);

    public override void OnPress(Vector3 point)
    {
        base.OnPress(point);
        Scroller.Stop();
    }

    public override bool OnWheel(float notches)
    {
        Measure();
        if (!touchScroll || Scroller.Max == 0) return false;
        var way = Snaps ? CountNotches(notches) * Pitch : notches * WheelStep;
        if (way == 0) return true;
        Scroller.GlideTo(Scroller.Destination - way, WheelTime);
        mustSnap = Snaps;
        return true;
    }

    internal override int PageRows => Math.Max((int)(ViewLength / Pitch), 1);

    internal override void Complete(ListItem row)
    {
        if (touchScroll && !Snaps && LengthOf(row) <= ViewLength) ScrollTo(row, neighbour: 0, seconds: 0);
    }

    internal override void ScrollBy(Key key)
    {
        Measure();
        var goal = Math.Clamp(Scroller.Destination + WayOf(key), 0, Scroller.Max);
        if (!touchScroll || goal == Scroller.Destination) return;
        Scroller.GlideTo(Snaps ? MathF.Round(goal / Pitch) * Pitch : goal, WheelTime);
        mustSnap = Snaps;
    }

    internal override void OnRowWoke(ListItem row) => mustCheckRows |= row.Index < awake.Begin || row.Index >= awake.End;

    protected float Padding => EndSpacing + (SpacingAtEnds ? RowSpacing : 0);

    /// <summary>The length of a row and the spacing behind it, on average.</summary>
    protected float Pitch
    {
        get
        {
            Measure();
            return Count == 0 ? 0 : (starts[^1] + RowSpacing) / Count;
        }
    }

    protected override bool IsRunning => MathF.Abs(Scroller.Speed) > Scroller.StopThreshold * 10;

    protected override void OnDragged(float way) => Scroller.Drag(way, World.Delta);

    protected override void OnLetGo()
    {
        if (!Snaps || Count == 0) return;
        Scroller.GlideTo(MathF.Round(Scroller.Destination / Pitch) * Pitch, Scroller.TimeToRest);
        mustSnap = true;
    }

    protected override void OnRowsChanged(int firstMoved, float newGap)
    {
        mustMeasure = mustCheckRows = true;
        gap = (firstMoved, newGap);
        if (Count == 0) Scroller.JumpTo(0);
    }

    protected override void OnViewChanged() => mustMeasure = mustCheckRows = true;

    /// <summary>The row nearest the middle of the window where the list stands.</summary>
    protected ListItem RowInTheMiddle()
    {
        var first = (int)MathF.Round(Scroller.Offset / Pitch);
        var half = (int)(ViewLength / Pitch) / 2;
        return GetItem(Math.Clamp(first + half - (int)(Padding / Pitch), 0, Count - 1));
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (gap.Size != 0) CloseGap();
        if (World.Focus.LeftOver.Count > 0) ScrollByKeys();
        if (!Scroller.IsMoving || IsDragged) return;
        Scroller.Step(World.Delta);
        if (Scroller.IsMoving || !mustSnap) return;
        mustSnap = false;
        if (Count > 0) ItemSnapped?.Invoke(RowInTheMiddle());
    }

    protected override void Arrange()
    {
        if (!mustMeasure && !mustCheckRows && arrangedOffset == Scroller.Offset) return;
        Measure();
        arrangedOffset = Scroller.Offset;
        Content.LocalPosition = IsHorizontal ? new(-arrangedOffset, 0, 0) : new(0, arrangedOffset, 0);
        // One more on each side: it has started before anybody sees it.
        var begin = Math.Max(RowAt(arrangedOffset - Padding) - 1, 0);
        var end = Math.Min(RowAt(arrangedOffset - Padding + ViewLength) + 2, Count);
        if (mustCheckRows) Wake(0, Count, begin, end);
        else if ((begin, end) != awake)
        {
            Wake(awake.Begin, awake.End, begin, end);
            Wake(begin, end, begin, end);
        }
        awake = (begin, end);
        mustCheckRows = false;
    }

    private void ScrollTo(ListItem row, float neighbour, float seconds)
    {
        Measure();
        var (begin, length) = (Padding + starts[row.Index], LengthOf(row));
        var margin = MathF.Min(length * neighbour, MathF.Max((ViewLength - length) / 2, 0));
        var offset = Math.Clamp(Scroller.Offset, MathF.Min(begin + length + margin - ViewLength, begin - margin), begin - margin);
        if (offset != Scroller.Offset) Scroller.GlideTo(offset, seconds);
    }

    private void ScrollByKeys()
    {
        Measure();
        if (IsHorizontal || !touchScroll || Scroller.Max == 0 || !World.Touches.CanReachInto(Object)) return;
        foreach (var key in World.Focus.LeftOver.Where(key => WayOf(key) != 0).ToArray())
            if (World.Focus.Take(key))
                ScrollBy(key);
    }

    private float WayOf(Key key) => key switch
    {
        Key.Up => -WheelStep,
        Key.Down => WheelStep,
        Key.PageUp => -ViewLength * PageShare,
        Key.PageDown => ViewLength * PageShare,
        Key.Home => -Scroller.Max,
        Key.End => Scroller.Max,
        _ => 0,
    };

    private void Wake(int first, int last, int begin, int end)
    {
        for (var i = first; i < last; i++) GetItem(i).Object.ActiveSelf = i >= begin && i < end;
    }

    private void Measure()
    {
        if (!mustMeasure) return;
        mustMeasure = false;
        starts.Clear();
        var end = 0f;
        for (var i = 0; i < Count; i++)
        {
            if (i == gap.Index) end += gap.Size;
            starts.Add(end);
            var row = GetItem(i);
            var middle = Padding + end + LengthOf(row) / 2 - ViewLength / 2;
            var place = row.Object.LocalPosition;
            row.Object.LocalPosition = IsHorizontal ? place with { X = middle } : place with { Y = -middle };
            end += LengthOf(row) + RowSpacing;
        }
        starts.Add(MathF.Max(end - RowSpacing, 0));
        Scroller.Max = starts[^1] + 2 * Padding - ViewLength;
    }

    private void CloseGap()
    {
        var next = gap.Size * MathF.Pow(.02f, World.Delta / GapTime);
        gap.Size = MathF.Abs(next) < .5f ? 0 : next;
        mustMeasure = true;
    }

    /// <summary>The row that lies at a place, the first one before them all.</summary>
    private int RowAt(float place)
    {
        var found = starts.BinarySearch(0, Count, place, null);
        return Math.Max(found >= 0 ? found : ~found - 1, 0);
    }
}

using System.Numerics;

namespace Zel.Engine;

/// <summary>Where the rows stand, and how the player moves them.</summary>
public partial class RowList
{
    private const float DragThreshold = 8;
    private const float WheelStep = 90, WheelTime = .18f;
    private const float GapTime = .2f;

    /// <summary>Where each row begins, and behind the last one the end of all.</summary>
    private readonly List<float> starts = [0];
    private bool mustArrange = true, mustCheckRows;
    private float arrangedOffset = -1;
    private (int Begin, int End) awake;
    private (int Index, float Size) gap;
    private Vector3 lastPoint;
    private bool isDragged, mustSnap;

    public Scroller Scroller { get; } = new();

    /// <summary>Whether the player can scroll.</summary>
    public bool touchScroll { get; set; } = true;

    /// <summary>Comes to rest only with a row in its place.</summary>
    public bool Snaps { get; set; }

    /// <summary>Called with the row in the middle when a snapping list has come to rest.</summary>
    public Action<ListItem>? ItemSnapped { get; set; }

    /// <summary>The length of all rows with the spacing between them.</summary>
    public float ContentLength
    {
        get
        {
            Measure();
            return starts[^1];
        }
    }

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

    protected float Padding => EndSpacing + (SpacingAtEnds ? RowSpacing : 0);

    public void ScrollListTo(float position, float seconds = 0)
    {
        Measure();
        Scroller.GlideTo(position * Scroller.Max, seconds);
    }

    /// <summary>Scrolls as little as it takes to show a row, with a part of its neighbour.</summary>
    public void ScrollToItem(ListItem row, float seconds = 0)
    {
        Measure();
        const float Neighbour = .5f;
        var (begin, end) = (Padding + starts[row.Index], Padding + starts[row.Index] + LengthOf(row));
        var margin = MathF.Min(LengthOf(row) * Neighbour, MathF.Max((ViewLength - LengthOf(row)) / 2, 0));
        var offset = Math.Clamp(Scroller.Offset, MathF.Min(end + margin - ViewLength, begin - margin), begin - margin);
        if (offset != Scroller.Offset) Scroller.GlideTo(offset, seconds);
    }

    public virtual void OnPress(Vector3 point)
    {
        Scroller.Stop();
        lastPoint = point;
        isDragged = touchScroll;
    }

    public virtual void OnDrag(Vector3 point)
    {
        if (!isDragged) return;
        var way = Along(point) - Along(lastPoint);
        lastPoint = point;
        OnDragged(way);
    }

    public virtual void OnRelease(Vector3 point, bool isOver)
    {
        if (!isDragged) return;
        isDragged = false;
        OnLetGo();
    }

    public void OnTouchLost() => isDragged = false;

    public void OnHover(bool isOver) { }

    public bool OnWheel(float notches)
    {
        Measure();
        if (!touchScroll || Scroller.Max == 0) return false;
        var step = Snaps ? Pitch : WheelStep;
        Scroller.GlideTo(Scroller.Destination - notches * step, WheelTime);
        mustSnap = Snaps;
        return true;
    }

    /// <summary>Brings the keyboard to a row and the row into view.</summary>
    internal bool FocusRow(int index)
    {
        if (index < 0 || index >= rows.Count) return true;
        ScrollToItem(rows[index]);
        Arrange();
        World.Focus.Set(rows[index]);
        return true;
    }

    /// <summary>Something switched a row on: perhaps one that is out of view.</summary>
    internal void RowWoke(ListItem row) => mustCheckRows |= row.Index < awake.Begin || row.Index >= awake.End;

    /// <summary>The length of a row and the spacing behind it, on average.</summary>
    protected float Pitch => rows.Count == 0 ? 0 : (ContentLength + RowSpacing) / rows.Count;

    /// <summary>The player has pulled the rows along by some units.</summary>
    protected virtual void OnDragged(float way) => Scroller.Drag(way, World.Delta);

    protected virtual void OnLetGo()
    {
        if (!Snaps || rows.Count == 0) return;
        Scroller.GlideTo(MathF.Round(Scroller.Destination / Pitch) * Pitch, Scroller.TimeToRest);
        mustSnap = true;
    }

    /// <summary>The row nearest the middle of the window when the list rests at a place.</summary>
    protected ListItem RowInTheMiddle()
    {
        var first = (int)MathF.Round(Scroller.Offset / Pitch);
        var half = (int)(ViewLength / Pitch) / 2;
        var padding = (int)(Padding / Pitch);
        return rows[Math.Clamp(first + half - padding, 0, rows.Count - 1)];
    }

    protected override void OnFrame()
    {
        TakeOver();
        if (gap.Size != 0) CloseGap();
        if (!Scroller.IsMoving || isDragged) return;
        Scroller.Step(World.Delta);
        if (Scroller.IsMoving || !mustSnap) return;
        mustSnap = false;
        ItemSnapped?.Invoke(RowInTheMiddle());
    }

    protected override void OnLateFrame() => Arrange();

    protected override void OnDisable() => isDragged = false;

    /// <summary>Puts the rows in their places and wakes those that can be seen.</summary>
    protected virtual void Arrange()
    {
        if (!mustArrange && !mustCheckRows && arrangedOffset == Scroller.Offset) return;
        Measure();
        arrangedOffset = Scroller.Offset;
        Content.LocalPosition = IsHorizontal ? new(-arrangedOffset, 0, 0) : new(0, arrangedOffset, 0);
        var (begin, end) = (FirstEndingBehind(arrangedOffset - Padding), FirstEndingBehind(arrangedOffset - Padding + ViewLength) + 1);
        // One more on each side: it has started before anybody sees it.
        (begin, end) = (Math.Max(begin - 1, 0), Math.Min(end + 1, rows.Count));
        if (mustCheckRows)
            for (var i = 0; i < rows.Count; i++)
                rows[i].Object.ActiveSelf = i >= begin && i < end;
        else if ((begin, end) != awake)
        {
            for (var i = awake.Begin; i < Math.Min(awake.End, rows.Count); i++)
                if (i < begin || i >= end)
                    rows[i].Object.ActiveSelf = false;
            for (var i = begin; i < end; i++) rows[i].Object.ActiveSelf = true;
        }
        awake = (begin, end);
        mustCheckRows = false;
    }

    private void RowsChanged(int firstMoved, float newGap)
    {
        mustArrange = mustCheckRows = true;
        gap = (firstMoved, newGap);
    }

    private void Measure()
    {
        if (!mustArrange) return;
        mustArrange = false;
        starts.Clear();
        var end = 0f;
        for (var i = 0; i < rows.Count; i++)
        {
            if (i == gap.Index) end += gap.Size;
            starts.Add(end);
            var length = LengthOf(rows[i]);
            var middle = Padding + end + length / 2 - ViewLength / 2;
            var place = rows[i].Object.LocalPosition;
            rows[i].Object.LocalPosition = IsHorizontal ? place with { X = middle } : place with { Y = -middle };
            end += length + RowSpacing;
        }
        starts.Add(MathF.Max(end - RowSpacing, 0));
        Scroller.Max = starts[^1] + 2 * Padding - ViewLength;
    }

    private void CloseGap()
    {
        var next = gap.Size * MathF.Pow(.02f, World.Delta / GapTime);
        gap.Size = MathF.Abs(next) < .5f ? 0 : next;
        mustArrange = true;
    }

    /// <summary>A press on something in a row becomes a scroll when the pointer moves along the list.</summary>
    private void TakeOver()
    {
        if (!touchScroll || World.Touches.Held is not Component held || held is RowList { isDragged: true } || !Holds(held.Object)) return;
        var point = World.Touches.PointAt(Object);
        if (World.Input.IsPressed) lastPoint = point;
        var isCaught = World.Input.IsPressed && MathF.Abs(Scroller.Speed) > Scroller.StopThreshold * 10;
        if (!isCaught && MathF.Abs(Along(point) - Along(lastPoint)) < DragThreshold) return;
        World.Touches.Grab(this);
        OnPress(point);
    }

    private bool Holds(SceneObject? piece)
    {
        while (piece is not null && piece != content) piece = piece.Parent;
        return piece is not null;
    }

    private float Along(Vector3 point)
    {
        var local = Object.ToLocal(point);
        return IsHorizontal ? -local.X : local.Y;
    }

    private float LengthOf(ListItem row) => IsHorizontal ? row.Size.X : row.Size.Y;

    private int FirstEndingBehind(float place)
    {
        // The beginnings are in order, so the row before the first one that begins behind the place reaches it.
        var found = starts.BinarySearch(0, rows.Count, place, null);
        return Math.Max(found >= 0 ? found : ~found - 1, 0);
    }
}

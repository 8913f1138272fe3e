using System.Numerics;

namespace Zel.Engine;

/// <summary>Rows behind a window, one of which may be selected. Derived lists say how they lie and move.</summary>
public abstract class ItemList : Component, ITouchable, IWheelTaker
{
    internal const float DragThreshold = 8;
    private const int ShelfSize = 32;

    // Rows stand on shelves: when the content moves, a shelf on which all sleep need not be looked through.
    private readonly List<SceneObject> shelves = [];
    private readonly List<ListItem> rows = [];
    private readonly NotchCounter notchCounter = new();
    private SceneObject? content;
    private BoxCollider? touchArea;
    private Vector3 lastPoint;

    /// <summary>The window's size.</summary>
    public Vector2 ViewSize
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            content?.Parent!.Get<ClipArea>()!.Size = value;
            touchArea?.Size = new(value, 0);
            OnViewChanged();
        }
    }

    /// <summary>Rows lie from left to right in place of top to bottom.</summary>
    public bool IsHorizontal { get; set; }

    /// <summary>Whether the player can scroll.</summary>
    public bool touchScroll { get; set; } = true;

    /// <summary>Comes to rest only with a row in its place.</summary>
    public bool Snaps { get; set; }

    /// <summary>Called with the row in the middle when a snapping list has come to rest.</summary>
    public Action<ListItem>? ItemSnapped { get; set; }

    /// <summary>The object that holds the rows and moves behind the window.</summary>
    public SceneObject Content => content ??= MakeContent();

    public int Count => rows.Count;

    /// <summary>The current choice, null for none. Setting it calls nobody.</summary>
    public ListItem? SelectedItem
    {
        get;
        set
        {
            if (field == value) return;
            if (field is not null) field.IsSelected = false;
            field = value;
            if (field is not null) field.IsSelected = true;
        }
    }

    /// <summary>The button, in a row or the row itself, that was clicked last.</summary>
    public TouchButton? LastClickedControl { get; internal set; }

    /// <summary>Hears of every pick by the player, also of the row that was selected already.</summary>
    public Action? ValueChanged { get; set; }

    /// <summary>The component whose method is called by name after a pick.</summary>
    public Component? scriptWithMethodToInvoke { get; set; }

    public string methodToInvokeOnSelect { get; set; } = "";

    /// <summary>The player is pulling the rows.</summary>
    public bool IsDragged { get; private set; }

    public ListItem GetItem(int index) => rows[index];

    /// <summary>Adds a copy of a template at an index, or at the end.</summary>
    public ListItem CreateItem(Func<SceneObject> template, int index = -1) => InsertItem(template(), index);

    /// <summary>
    /// Adds a row. Its length is the size of its list item, or of its first drawing when it has none. With easing the rows
    /// behind it make room in a moment.
    /// </summary>
    public ListItem InsertItem(SceneObject row, int index = -1, bool animate = false)
    {
        if (index < 0) index = rows.Count;
        var item = row.Get<ListItem>()
            ?? row.Add(new ListItem { IsTouchable = false, Size = row.GetInChildren<FlatRenderer>()?.Size ?? default });
        item.List = this;
        rows.Insert(index, item);
        Renumber(index);
        // What the template puts on no layer of its own goes with the list.
        foreach (var part in row.Tree())
            if (part.Layer == 0)
                part.Layer = Object.Layer;
        row.SetParent(FreeShelf());
        row.ActiveSelf = true;
        OnRowsChanged(index + 1, animate ? -LengthOf(item) : 0);
        return item;
    }

    /// <summary>Takes a row out; with easing the rows behind it close the gap in a moment.</summary>
    public void RemoveItem(int index, bool destroy = true, bool animate = false)
    {
        var item = rows[index];
        rows.RemoveAt(index);
        Renumber(index);
        Release(item, destroy);
        OnRowsChanged(index, animate ? LengthOf(item) : 0);
    }

    public void ClearList(bool destroy = true)
    {
        foreach (var item in rows) Release(item, destroy);
        rows.Clear();
        foreach (var shelf in shelves) shelf.Destroy();
        shelves.Clear();
        OnRowsChanged(0, 0);
    }

    public void SetSelectedItem(int index) => SelectedItem = index >= 0 && index < rows.Count ? rows[index] : null;

    /// <summary>Selects the first row whose data equals a value, or none.</summary>
    public void SetSelectedItemWithData(object? data) => SelectedItem = rows.Find(r => r.Data is not null && r.Data.Equals(data));

    /// <summary>Moves the rows so that one of them can be seen.</summary>
    public abstract void ScrollToItem(ListItem row, float seconds = 0);

    /// <summary>Shows all of a row that is cut off at the edge, but nothing of the next, or Tab would never leave the list.</summary>
    internal virtual void Complete(ListItem row) { }

    /// <summary>Moves the rows as a key asks, and leaves the keyboard where it is.</summary>
    internal virtual void ScrollBy(Key key) { }

    /// <summary>Brings the keyboard to a row and the row into view.</summary>
    public void FocusRow(int index, bool isMarked = true)
    {
        if (index < 0 || index >= rows.Count) return;
        ScrollToItem(rows[index]);
        Arrange();
        if (isMarked) World.Focus.Show(rows[index]);
        else World.Focus.Set(rows[index]);
    }

    /// <summary>The first row from a number on, or back, that has anything to press. Headings have not.</summary>
    internal int FindStop(int index, int way)
    {
        while (index >= 0 && index < rows.Count && !rows[index].Object.GetAllInChildren<TouchButton>().Any(button => button.IsTouchable))
            index += way;
        return index;
    }

    /// <summary>Brings the keyboard to the button of a row that stands most nearly where another row has this one.</summary>
    internal void FocusRow(int index, TouchButton beside)
    {
        if (index < 0 || index >= rows.Count) return;
        var place = Across(beside.Object);
        ScrollToItem(rows[index]);
        Arrange();
        World.Focus.Show(FindNear(index, place) ?? rows[index]);
    }

    /// <summary>The button of a row, or of the last one when there are fewer, that stands most nearly at a place.</summary>
    internal TouchButton? FindNear(int index, float place) => rows.ElementAtOrDefault(Math.Min(index, rows.Count - 1))?.Object
        .GetAllInChildren<TouchButton>().Where(World.Touches.CanReach).MinBy(button => MathF.Abs(Across(button.Object) - place));

    /// <summary>Where a piece stands between the sides of its row.</summary>
    internal float Across(SceneObject piece) => IsHorizontal ? piece.Position.Y : piece.Position.X;

    public virtual void OnPress(Vector3 point)
    {
        lastPoint = point;
        IsDragged = touchScroll;
    }

    public void OnDrag(Vector3 point)
    {
        if (!IsDragged) return;
        var way = Along(point) - Along(lastPoint);
        lastPoint = point;
        OnDragged(way);
    }

    public void OnRelease(Vector3 point, bool isOver) => OnTouchLost();

    public void OnTouchLost()
    {
        if (!IsDragged) return;
        IsDragged = false;
        OnLetGo();
    }

    public void OnHover(bool isOver) { }

    public abstract bool OnWheel(float notches);

    /// <summary>The player has chosen a row.</summary>
    internal void Pick(ListItem row)
    {
        SelectedItem = row;
        OnSelect();
    }

    /// <summary>Something switched a row on: perhaps one that is out of view.</summary>
    internal virtual void OnRowWoke(ListItem row) { }

    /// <summary>Tells the screen that the player has picked the selected row; derived lists put their own work before it.</summary>
    protected virtual void OnSelect()
    {
        ValueChanged?.Invoke();
        scriptWithMethodToInvoke?.SendSoon(methodToInvokeOnSelect);
    }

    /// <summary>Rows came or went; those from a number on stand a gap away from their new places.</summary>
    protected virtual void OnRowsChanged(int firstMoved, float gap) { }

    /// <summary>The window has another size.</summary>
    protected virtual void OnViewChanged() { }

    /// <summary>The player has pulled the rows along by some units.</summary>
    protected abstract void OnDragged(float way);

    protected abstract void OnLetGo();

    /// <summary>The notches that begin with a turn of the wheel, for a list that snaps.</summary>
    protected int CountNotches(float notches) => notchCounter.Count(notches, World.Time);

    /// <summary>Puts the rows in their places and wakes those that can be seen.</summary>
    protected abstract void Arrange();

    protected float LengthOf(ListItem row) => IsHorizontal ? row.Size.X : row.Size.Y;

    protected override void OnCreate()
    {
        _ = Content;
        // Behind its rows, so that it gets only what falls between them.
        if (Object.Get<Collider>() is null) touchArea = Object.Add(new BoxCollider { Size = new(ViewSize, 0), Centre = new(0, 0, .01f) });
    }

    protected override void OnFrame() => TakeOver();

    protected override void OnLateFrame() => Arrange();

    protected override void OnDisable() => IsDragged = false;

    /// <summary>How many rows a page key passes.</summary>
    internal virtual int PageRows => 1;

    /// <summary>Whether a press now stops the rows and nothing else.</summary>
    protected virtual bool IsRunning => false;

    private SceneObject MakeContent()
    {
        var mover = new SceneObject("Mover") { Layer = Object.Layer };
        Object.Children.Add(new SceneObject("View")
        {
            Layer = Object.Layer,
            Components = { new ClipArea { Size = ViewSize } },
            Children = { mover },
        });
        return mover;
    }

    private SceneObject FreeShelf()
    {
        if (shelves.Count == 0 || shelves[^1].Children.Count >= ShelfSize)
        {
            shelves.Add(new("Shelf") { Layer = Object.Layer });
            Content.Children.Add(shelves[^1]);
        }
        return shelves[^1];
    }

    private void Renumber(int from)
    {
        for (var i = from; i < rows.Count; i++) rows[i].Index = i;
    }

    private void Release(ListItem item, bool destroy)
    {
        if (SelectedItem == item) SelectedItem = null;
        item.List = null;
        item.Index = -1;
        if (destroy)
        {
            item.Object.Destroy();
            return;
        }
        item.Object.ActiveSelf = false;
        item.Object.SetParent(null);
    }

    /// <summary>A press on something in a row becomes a scroll when the pointer moves along the list.</summary>
    private void TakeOver()
    {
        if (!touchScroll || World.Touches.Held is not Component held || held is ItemList { IsDragged: true } || !Holds(held.Object)) return;
        var point = World.Touches.PointAt(Object);
        if (World.Input.IsPressed) lastPoint = point;
        var isCaught = World.Input.IsPressed && IsRunning;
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
}

using System.Numerics;

namespace Zel.Engine;

/// <summary>
/// Rows behind a window, one after another, that are dragged, wheeled or sent along their axis. Only rows in or next to the
/// window are awake, so a long list costs no more than a short one.
/// </summary>
public partial class RowList : Component, ITouchable, IWheelTaker
{
    private readonly List<ListItem> rows = [];
    private SceneObject? content;

    /// <summary>The window's size.</summary>
    public Vector2 ViewSize { get; set; }

    /// <summary>Rows lie from left to right in place of top to bottom.</summary>
    public bool IsHorizontal { get; set; }

    public float RowSpacing { get; set; }

    /// <summary>Room before the first and behind the last row.</summary>
    public float EndSpacing { get; set; }

    /// <summary>The row spacing is also kept at both ends.</summary>
    public bool SpacingAtEnds { get; set; }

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
    public TouchButton? LastClickedControl { get; private set; }

    /// <summary>Hears of every pick by the player, also of the row that was selected already.</summary>
    public Action? ValueChanged { get; set; }

    /// <summary>The component whose method is called by name after a pick.</summary>
    public Component? scriptWithMethodToInvoke { get; set; }

    public string methodToInvokeOnSelect { get; set; } = "";

    public ListItem GetItem(int index) => rows[index];

    /// <summary>Adds a copy of a template at an index, or at the end.</summary>
    public ListItem CreateItem(Func<SceneObject> template, int index = -1) => InsertItem(template(), index);

    /// <summary>Adds a row. Its length is the size of its list item, or of its first drawing when it has none.</summary>
    public ListItem InsertItem(SceneObject row, int index = -1, bool animate = false)
    {
        if (index < 0) index = rows.Count;
        var item = row.Get<ListItem>() ?? row.Add(new ListItem { IsTouchable = false, Size = row.GetInChildren<FlatRenderer>()?.Size ?? default });
        item.List = this;
        rows.Insert(index, item);
        Number(index);
        // What the template puts on no layer of its own goes with the list.
        foreach (var part in row.Tree())
            if (part.Layer == 0)
                part.Layer = Object.Layer;
        row.SetParent(Content);
        row.ActiveSelf = true;
        RowsChanged(index + 1, animate ? -LengthOf(item) - RowSpacing : 0);
        return item;
    }

    /// <summary>Takes a row out; with easing the rows behind it close the gap in a moment.</summary>
    public void RemoveItem(int index, bool destroy = true, bool animate = false)
    {
        var item = rows[index];
        rows.RemoveAt(index);
        Number(index);
        Release(item, destroy);
        RowsChanged(index, animate ? LengthOf(item) + RowSpacing : 0);
    }

    public void ClearList(bool destroy = true)
    {
        foreach (var item in rows) Release(item, destroy);
        rows.Clear();
        RowsChanged(0, 0);
        ScrollListTo(0);
    }

    public void SetSelectedItem(int index) => SelectedItem = index >= 0 && index < rows.Count ? rows[index] : null;

    /// <summary>The player has chosen a row.</summary>
    internal void Pick(ListItem row)
    {
        SelectedItem = row;
        OnSelect();
    }

    internal void Touched(TouchButton control) => LastClickedControl = control;

    /// <summary>Tells the screen that the player has picked the selected row; derived lists put their own work before it.</summary>
    protected virtual void OnSelect()
    {
        ValueChanged?.Invoke();
        scriptWithMethodToInvoke?.SendSoon(methodToInvokeOnSelect);
    }

    protected override void OnCreate()
    {
        _ = Content;
        // Behind its rows, so that it gets only what falls between them.
        if (Object.Get<Collider>() is null) Object.Add(new BoxCollider { Size = new(ViewSize, 0), Centre = new(0, 0, .01f) });
    }

    private SceneObject MakeContent()
    {
        var mover = new SceneObject("Mover") { Layer = Object.Layer };
        Object.Children.Add(new SceneObject("View") { Layer = Object.Layer, Components = { new ClipArea { Size = ViewSize } }, Children = { mover } });
        return mover;
    }

    private void Number(int from)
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
}

using System.Numerics;

namespace Zel.Engine;

/// <summary>One row of a <see cref="ItemList"/>. A click selects it.</summary>
public class ListItem : TouchButton
{
    private Vector3 pressedAt;

    public ItemList? List { get; internal set; }

    /// <summary>Its place among the rows, -1 while it is in no list.</summary>
    public int Index { get; internal set; } = -1;

    /// <summary>Whatever the screen wants to remember with the row, such as the id of what it shows.</summary>
    public object? Data { get; set; }

    /// <summary>
    /// Gets the press when the player pulls the row out of an upright list, sideways, before the list makes a scroll of it.
    /// </summary>
    public Action<Vector3>? PulledOut { get; set; }

    public override void OnPress(Vector3 point)
    {
        base.OnPress(point);
        pressedAt = point;
    }

    public override void OnDrag(Vector3 point)
    {
        base.OnDrag(point);
        var way = Vector3.Abs(point - pressedAt);
        if (way.X >= ItemList.DragThreshold && way.X > way.Y) PulledOut?.Invoke(pressedAt);
    }

    public override bool OnKey(Key key, bool shift) => Step(this, key) || base.OnKey(key, shift);

    /// <summary>The keys of the list lead from row to row, and from a button in a row to the one below or above it.</summary>
    internal bool Step(TouchButton from, Key key)
    {
        // A click on a bar of items must not take the arrows from the screen that it opens.
        if (List is not { } list || (list.IsHorizontal && !World.Focus.IsShown)) return false;
        int? row = (key, list.IsHorizontal) switch
        {
            (Key.Up, false) or (Key.Left, true) => Index - 1,
            (Key.Down, false) or (Key.Right, true) => Index + 1,
            (Key.PageUp, false) => Math.Max(Index - list.PageRows, 0),
            (Key.PageDown, false) => Math.Min(Index + list.PageRows, list.Count - 1),
            (Key.Home, _) => 0,
            (Key.End, _) => list.Count - 1,
            _ => null,
        };
        if (row is null) return false;
        // A page ends at a row that has something to press, and not behind it.
        var next = list.FindStop(row.Value, key is Key.Up or Key.Left or Key.PageDown or Key.End ? -1 : 1);
        if (!list.IsHorizontal && (next == Index || next < 0 || next >= list.Count))
        {
            // There may still be something to read.
            list.ScrollBy(key);
            return true;
        }
        Go(next);
        // Whoever lights one row for the player, and covers the others, does not let him leave it either.
        if (World.Focus.Current is Component there && !World.Touches.CanReachInto(there.Object)) Go(Index);
        return true;

        void Go(int index)
        {
            if (from == this) list.FocusRow(index);
            else list.FocusRow(index, from);
        }
    }

    protected override void OnClick()
    {
        base.OnClick();
        List?.Pick(this);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        List?.OnRowWoke(this);
    }
}

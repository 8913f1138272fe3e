using System.Numerics;
using Zel.Engine;

namespace Zel;

/// <summary>A list around the middle of its object, and what stands in its place when it has no rows.</summary>
public sealed class ListPane : Composite
{
    private readonly SceneObject emptyPlace = new("Empty") { ActiveSelf = false, IsSwitchedAlone = true, LocalPosition = new(0, 0, -1) };

    // The list has its object from the start, so that it can be filled while its page is still hidden.
    public ListPane() => List = new SceneObject("List").Add(new ScrollList());

    public ScrollList List { get; }

    /// <summary>Seen once the list is known to be empty; before the first rows have come there is nothing.</summary>
    public EmptyState Empty { get; init; } = new();

    /// <summary>The scroll bar stands outside of it, at the right.</summary>
    public Vector2 Size
    {
        get => List.ViewSize;
        set => List.ViewSize = value;
    }

    /// <summary>Replaces all rows.</summary>
    /// <param name="keepPlace">For the same list after a change: it stays scrolled as it is.</param>
    public void Show<T>(IEnumerable<T> items, Func<T, SceneObject> makeRow, bool keepPlace = false)
    {
        var offset = keepPlace ? List.Scroller.Offset : 0;
        List.ClearList();
        foreach (var item in items) List.InsertItem(makeRow(item)).Data = item;
        if (offset > 0 && List.ShownShare < 1) List.Scroller.JumpTo(MathF.Min(offset, List.Scroller.Max));
        emptyPlace.ActiveSelf = List.Count == 0;
    }

    /// <summary>Back to before the first rows have come.</summary>
    public void Clear()
    {
        List.ClearList();
        emptyPlace.ActiveSelf = false;
    }

    /// <summary>No rows, and what <see cref="Empty"/> has to say.</summary>
    public void ShowNothing() => Show<SceneObject>([], row => row);

    protected override IEnumerable<SceneObject> Build()
    {
        emptyPlace.Add(Empty);
        return [List.Object, emptyPlace];
    }
}

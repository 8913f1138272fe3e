using Zel.Engine;

namespace Zel;

/// <summary>The keyboard's part in a drop-down: the open list has the keys, and its button gets them back.</summary>
internal static class ListKeys
{
    public static void Open(ItemList list, EscapeHandler.Callback close)
    {
        EscapeHandler.Instance.Push(close);
        list.FocusRow(list.SelectedItem?.Index ?? 0, isMarked: list.World.Focus.IsShown);
    }

    /// <summary>Enter before any row is marked leaves the choice as it is.</summary>
    public static bool IsLeft(ItemList list) => list.World.Focus.Take(Key.Enter);

    public static void Close(TouchButton? button, EscapeHandler.Callback close)
    {
        Singleton<EscapeHandler>.Instance?.RemoveIfContain(close);
        if (button is { IsWorking: true }) button.World.Focus.Set(button);
    }
}

using System.Numerics;
using Zel.Engine;

namespace Zel;

/// <summary>A sign at one end of a list's window that tells that there is more behind it.</summary>
internal sealed class ListArrow
{
    private readonly ItemList list;
    private readonly bool isMade;

    private ListArrow(ItemList list, SceneObject shown, bool isMade, bool isBack)
    {
        (this.list, Object, this.isMade) = (list, shown, isMade);
        if (isMade) Place(isBack ? 1 : -1);
    }

    public SceneObject Object { get; }

    /// <summary>Takes the object that the layout placed, or makes one from the template; null when there is neither.</summary>
    public static ListArrow? Create(ItemList list, Func<SceneObject>? template, SceneObject? placed, bool isBack)
    {
        if (template is not null && placed is not null) throw new InvalidOperationException("wrong both set");
        if ((placed ?? template?.Invoke()) is not { } shown) return null;
        if (template is not null) list.Object.Children.Add(shown);
        return new(list, shown, template is not null, isBack);
    }

    /// <summary>The arrow shows the state of the list and takes no taps, whatever it is made of.</summary>
    public void Bind(string method)
    {
        if (!isMade || Object.Get<TouchButton>() is not { } button) return;
        (button.scriptWithMethodToInvoke, button.methodToInvoke, button.Enabled) = (list, method, false);
    }

    private void Place(int side)
    {
        var size = Object.GetInChildren<FlatRenderer>()?.Size ?? Vector2.Zero;
        var distance = list.ViewSize / 2 + new Vector2(ScrollList.BUTTON_SPACE) + size / 2;
        Object.LocalPosition = side * (list.IsHorizontal ? new Vector3(distance.X, 0, 0) : new(0, distance.Y, 0));
    }
}

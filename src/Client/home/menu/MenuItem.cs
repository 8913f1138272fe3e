using Zel.Engine;

namespace Zel.Home;

/// <summary>One way of the menu bar: a sign above its name.</summary>
public sealed class MenuItem : ListItem
{
    public const float Width = 84;

    /// <summary>Where the sign and the name stand, from the bar's upper edge.</summary>
    public const float SignY = 29, NameY = 61;

    private static readonly TextStyle chosen = TextStyles.Menu with { Bold = true, Colour = Theme.Text };

    public MenuItem() => Size = new(Width, Theme.MenuBarHeight);

    public required GameScene Scene { get; init; }
    public required Icon Sign { get; init; }
    public required TextDrawing Caption { get; init; }
    public required FocusLine Ring { get; init; }

    /// <summary>Blinks over the sign; only some items have one.</summary>
    public Plate? Mask { get; init; }

    /// <summary>The name under which players know a scene.</summary>
    public static string NameOf(GameScene scene) => TextDataManager.Change($"C_MENUBAR_LABEL_{scene.ToString().ToUpperInvariant()}");

    /// <summary>Not before: the bar is older than the first texts.</summary>
    protected override void OnStart() => Caption.Text = NameOf(Scene);

    protected override void OnState()
    {
        base.OnState();
        Ring.State = State & FaceState.Focused;
        var isLit = IsSelected || (State & (FaceState.Hovered | FaceState.Focused)) != 0;
        Sign.Tint = IsSelected ? Theme.OnAccent : isLit ? Theme.Text : Theme.Muted;
        Caption.Style = IsSelected ? chosen : TextStyles.Menu;
        Caption.Tint = Colour.White;
    }
}

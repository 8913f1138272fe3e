using Zel.Engine;

namespace Zel.Home;

/// <summary>The items of the menu bar side by side, as far as the window is wide.</summary>
public sealed class MenuStrip : ScrollList
{
    /// <summary>Room at both ends, for the arrows.</summary>
    public const float Margin = 24;

    private int version;

    public MenuStrip()
    {
        (IsHorizontal, RowSpacing) = (true, 0);
        Fit(World.Current.Screen);
    }

    protected override void OnFrame()
    {
        if (version != World.Screen.Version) Fit(World.Screen);
        base.OnFrame();
    }

    private void Fit(Screen screen) => (version, ViewSize) = (screen.Version, new(Canvas.Size(screen).X - 2 * Margin, Theme.MenuBarHeight));
}

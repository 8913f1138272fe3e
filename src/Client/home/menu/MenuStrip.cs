using Zel.Engine;

namespace Zel.Home;

/// <summary>The items of the menu bar side by side: as many whole ones as the window has room for.</summary>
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

    /// <summary>Comes to rest between no two items.</summary>
    public override void ScrollToItem(ListItem row, float seconds = 0)
    {
        var from = Scroller.Offset;
        base.ScrollToItem(row, seconds);
        // Where other lists leave half a neighbour in sight, this one shows all of it.
        var nudge = Scroller.Destination < from ? -.25f : .25f;
        Scroller.GlideTo(MathF.Round(Scroller.Destination / Pitch + nudge) * Pitch, seconds);
    }

    protected override void OnFrame()
    {
        if (version != World.Screen.Version) Fit(World.Screen);
        base.OnFrame();
    }

    protected override void OnViewChanged()
    {
        base.OnViewChanged();
        ShareRoom();
    }

    protected override void OnRowsChanged(int firstMoved, float newGap)
    {
        base.OnRowsChanged(firstMoved, newGap);
        ShareRoom();
    }

    private void Fit(Screen screen) => (version, ViewSize) = (screen.Version, new(Canvas.Size(screen).X - 2 * Margin, Theme.MenuBarHeight));

    private void ShareRoom()
    {
        var width = ViewLength / MathF.Round(ViewLength / MenuItem.Width);
        for (var i = 0; i < Count; i++) GetItem(i).Size = new(width, Theme.MenuBarHeight);
    }
}

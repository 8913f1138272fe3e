using System.Numerics;
using Zel.Engine;

namespace Zel;

/// <summary>
/// The plan of a page: Back and title at the top, tabs, a column at the left, the body, and a foot with the one primary button. A
/// layout says which of these it has and puts its pieces into the areas, which follow the width of the window.
/// </summary>
public sealed class PageFrame
{
    /// <summary>The usual width of the side column.</summary>
    public const float Column = 268;

    private const float HeadHeight = 68, HeadHeightAlone = 60, FootHeight = 76, ColumnGap = 32, ColumnGapNarrow = 20;
    private const float TitleWidth = 420, TitleGap = 12, TabsGap = 28, ButtonGap = 16, TitleDrop = 4, TabsDrop = 8;

    // Just before the picture that all screens share.
    private const float GroundZ = 1400;

    private readonly Label title = TextLine.Left("", TextStyles.Title, TitleWidth);
    private float width = Canvas.LeastWidth;

    /// <summary>The key of the title.</summary>
    public string Title
    {
        get => title.textId;
        init => title.textId = value;
    }

    /// <summary>What the button at the upper left and Escape do; without it there is no such button.</summary>
    public Action? Back { get; init; }

    /// <summary>False for a page on which Escape has another meaning.</summary>
    public bool EscapeGoesBack { get; init; } = true;

    /// <summary>Whether the page stands between status bar and menu bar. Otherwise it has the whole window.</summary>
    public bool HasBars { get; init; } = true;

    /// <summary>False keeps the status bar, and gives the page the room of the menu bar.</summary>
    public bool HasMenu { get; init; } = true;

    /// <summary>Dark grass, on which rows stand out. Without it one sees the club's house, or the page's own scene.</summary>
    public bool HasGround { get; init; } = true;

    /// <summary>0 for a page without a side column.</summary>
    public float SideWidth { get; init; }

    /// <summary>They follow the title; upright ones stand at the top of the side column, as wide as it.</summary>
    public TabBar? Tabs { get; init; }

    /// <summary>The main action, at the right end of the foot. Enter presses it.</summary>
    public LabelButton? Primary { get; init; }

    /// <summary>The buttons left of it, from left to right.</summary>
    public IReadOnlyList<LabelButton> Secondary { get; init; } = [];

    /// <summary>For a foot without buttons.</summary>
    public bool HasFoot
    {
        get => field || Primary is not null || Secondary.Count > 0;
        init;
    }

    /// <summary>The line of the title, as wide as the body below it.</summary>
    public Area Head { get; } = new("Head");

    /// <summary>The column at the left, below its tabs.</summary>
    public Area Side { get; } = new("Side");

    public Area Body { get; } = new("Body");

    /// <summary>Below the body and as wide.</summary>
    public Area Foot { get; } = new("Foot");

    /// <summary>Puts a text in the title's place, such as the name of a league.</summary>
    public void SetTitle(string text)
    {
        title.Text = text;
        if (title.Object is not null) Arrange(width);
    }

    /// <summary>The same for a name that a player chose: it may be longer than the place.</summary>
    public void SetNameAsTitle(string name)
    {
        SetTitle(name);
        title.Object.GetOrAdd<Abridged>();
    }

    /// <summary>One of several panels that take turns in the whole body of the page.</summary>
    public Area AddPanel(string name, PanelManager panels)
    {
        var panel = new Area(name);
        Body.Fit(size => panel.Size = size).Put(Edge.Middle, 0, 0, panel.Root);
        panels.Panels.Add(panel.Root);
        return panel;
    }

    /// <summary>The whole page as one object, which also bears the screen's controller. It sets the game's bars as it needs them.</summary>
    public SceneObject Create(params Component[] controllers)
    {
        PutButtons();
        var page = new SceneObject("Page") { Children = { Piece.At(0, 0, title) } };
        if (Back is not null)
        {
            var button = new LabelButton { Icon = "arrow-left", Size = new(Theme.HitMinimum), Clicked = Back, IsWary = true };
            page.Children.Add(new SceneObject("Back") { Components = { button } });
            if (EscapeGoesBack) button.Object.Add(new EscapeKey());
        }
        if (Tabs is not null)
        {
            if (Tabs.IsUpright) Tabs.TabSize = new(SideWidth, Theme.TabHeight);
            page.Children.Add(Piece.At(0, 0, Tabs));
        }
        foreach (var area in (Area[])[Side, Head, Body, Foot]) page.Children.Add(area.Root);
        // Sized before anything in the areas is created, and again once the title knows its width.
        Arrange(Canvas.Size(World.Current.Screen).X);
        page.Children.Add(Piece.At(0, 0, new CanvasFit(Arrange)));
        if (HasGround) page.Children.Add(Piece.At(0, 0, GroundZ, new PageBackground { IsForLists = true }));
        page.Add(new AtStart(ShowBars));
        foreach (var controller in controllers) page.Add(controller);
        return page;
    }

    private void ShowBars()
    {
        if (!GameStateManager.IsExistInstance) return;
        if (HasMenu) GameStateManager.SetUseFullScreen(!HasBars);
        else GameStateManager.SetScreenForRepresentationGame(!HasBars);
    }

    private void PutButtons()
    {
        LabelButton[] buttons = Primary is null ? [.. Secondary] : [.. Secondary, Primary];
        var x = buttons.Sum(button => button.Size.X + ButtonGap) - ButtonGap + Slant.Overhang(Theme.ButtonHeightInDialog);
        foreach (var button in buttons)
        {
            // Main buttons follow each other at the same place.
            button.IsWary = true;
            Foot.Put(Edge.Right, x - button.Size.X / 2, 0, button == Primary ? [button, new EnterKey()] : [button]);
            x -= button.Size.X + ButtonGap;
        }
    }

    private void Arrange(float canvasWidth)
    {
        width = canvasWidth;
        var margin = Canvas.MarginOf(width);
        var (left, right) = (margin - width / 2, width / 2 - margin);
        var top = Canvas.Height / 2 - (HasBars ? Theme.StatusBarHeight : 0);
        var bottom = (HasBars && HasMenu ? Theme.MenuBarHeight : Theme.PanelGap) - Canvas.Height / 2;
        var headEnd = top - (HasBars ? HeadHeight : HeadHeightAlone);
        var footTop = bottom + (HasFoot ? FootHeight : 0);
        var bodyLeft = SideWidth == 0 ? left : left + SideWidth + (margin < Theme.Margin ? ColumnGapNarrow : ColumnGap);
        var line = (top + headEnd) / 2 - (HasBars ? TitleDrop : 0);

        Set(Head, bodyLeft, right, line + Theme.TabHeight / 2, line - Theme.TabHeight / 2);
        Set(Body, bodyLeft, right, headEnd, footTop);
        Set(Foot, bodyLeft, right, footTop, bottom);
        var tabsEnd = Tabs is { IsUpright: true } ? headEnd - TabsDrop - Tabs.Size.Y : headEnd;
        Set(Side, left, left + SideWidth, tabsEnd, bottom + Theme.PanelGap);

        var titleLeft = Back is null ? left : left + Theme.HitMinimum + TitleGap;
        title.textWidth = SideWidth == 0 ? TitleWidth : left + SideWidth - titleLeft;
        title.Object.LocalPosition = new(titleLeft, line, 0);
        title.Object.Parent!.Child("Back")?.LocalPosition = new(left + Theme.HitMinimum / 2, line, 0);
        Tabs?.Object.LocalPosition = Tabs.IsUpright
            ? new(left + SideWidth / 2, tabsEnd + Tabs.Size.Y / 2, 0)
            : new((SideWidth == 0 ? titleLeft + title.DrawnWidth + TabsGap : bodyLeft) + Tabs.Size.X / 2, line, 0);
    }

    private static void Set(Area area, float left, float right, float top, float bottom)
    {
        area.Root.LocalPosition = new Vector3(left + right, top + bottom, 0) / 2;
        area.Size = new(right - left, top - bottom);
    }
}

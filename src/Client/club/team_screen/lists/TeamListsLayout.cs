/*
 * Builds the column of lists at the right edge of the team screen. It creates the three list
 * pieces, hangs each one's pane into a panel of its own, and ties the tab bar to TeamLists, which
 * brings in the panel with the same number as the tab. The pieces themselves sit as components on
 * the root object, apart from the panes they fill.
 */
using System.Numerics;
using Zel.Engine;

namespace Zel.Club;

/// <summary>The column at the right: tabs, and under them one of three lists.</summary>
internal static class TeamListsLayout
{
    public const float Width = 340;

    /// <summary>
    /// Top and Foot are kept free above and below the panels, Heading and Controls above a list
    /// within its panel. Left and Right are a list's side margins: 340 - 8 - 20 leaves 312, whose
    /// middle lies 6 left of the column's, and the pager bar of the reserves is shifted to match.
    /// </summary>
    private const float TabsY = 30, Top = 56, Foot = 76, Heading = 34, Controls = 100, Left = 8, Right = 20, Z = 500;

    /// <summary>
    /// The index of a tab is cast to clipItemName, so this order must be that of the enum, and the
    /// panels below must follow it too.
    /// </summary>
    private static readonly string[] tabs = ["C_TEAM_TAB_STARTERS", "C_TEAM_TAB_FORMATION", "C_TEAM_TAB_RESERVES"];

    public static SceneObject Create(TeamManager screen)
    {
        var starters = new SelectStartingLinup(screen);
        var formations = new FormationList(screen) { Heading = Words("C_TEAM_LABEL_FORMATIONS") };
        var reserves = new SelectReserveMemberEX(screen)
        {
            list = new() { Empty = new("users-group", "C_TEAM_LABEL_NO_RESERVES") { Width = Width - 2 * Theme.Margin } },
            Controls = new() { Pager = screen.footballerFilterAndSort, Width = Width - Left - Right },
        };
        var lists = new TeamLists(screen) { panelManager = new() { ShowsEverything = false } };
        // Set after the construction of lists, because the handler of the tabs calls back into it.
        // Each tab is (340 - 16) / 3 = 108 wide.
        lists.Tabs = new()
        {
            Texts = Array.ConvertAll(tabs, TextDataManager.Change),
            TabSize = new((Width - 2 * Left) / tabs.Length, Theme.TabHeight),
            Chosen = tab => lists.BringIn((TeamLists.clipItemName)tab),
        };
        // The foot takes 76 and the top 56, so the middle of the space between them lies (76 - 56)
        // / 2 = 10 above the middle of the canvas.
        var panels = new SceneObject("Panels")
        {
            LocalPosition = new(0, (Foot - Top) / 2, -1),
            Components = { lists.panelManager },
            Children =
            {
                Panel("Starters", starters.list, Heading).Put(Edge.TopLeft, 2 * Left, Heading / 2, Words("C_TEAM_LABEL_STARTING_ELEVEN"))
                    .Put(Edge.TopRight, Right, Heading / 2, TextLine.Right("", TextStyles.Label, 150), lists.Owned).Root,
                Panel("Formations", formations.list, Heading)
                    .Put(Edge.TopLeft, 2 * Left, Heading / 2, formations.Heading).Root,
                Panel("Reserves", reserves.list, Controls).Put(Edge.Top, (Left - Right) / 2, Controls / 2, reserves.Controls).Root,
            },
        };
        // Anchored to the right edge and moved left by half the width, as the children are laid
        // out around the column's middle.
        return Piece.Corner(1, 0, new SceneObject("Lists")
        {
            LocalPosition = new(-Width / 2, 0, Z),
            Components = { lists, starters, formations, reserves },
            Children =
            {
                Piece.At(0, 0, 1, new Fill { Size = new(Width, Canvas.Height), Tint = Theme.Surface }),
                Piece.At(0, Canvas.Height / 2 - TabsY, lists.Tabs),
                panels,
            },
        });
    }

    /// <summary>
    /// The top value is the strip left free above the list, into which the caller puts a heading or
    /// controls.
    /// </summary>
    private static Area Panel(string name, ListPane list, float top) =>
        new Area(name) { Size = new Vector2(Width, Canvas.Height - Top - Foot) }.Fill(list, top, 0, Left, Right);

    private static Label Words(string key) => new() { textId = key, Pivot = new(0, .5f), textWidth = 160 };
}

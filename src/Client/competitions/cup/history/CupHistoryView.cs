/*
 * Holds three list panes over the same area, with one heading and a place for year tabs above
 * them. PutInto has to run first, because it hands the panes to the panel manager; after that
 * Slide brings a pane in with its title, and ShowYears rebuilds the tabs.
 */
using Zel.Engine;

namespace Zel.Competitions;

/// <summary>Three lists that slide into each other's place, under a title and the tabs of the years.</summary>
public sealed class CupHistoryView
{
    private const float HeadHeight = 52, BarRoom = 16, TabWidth = 88, TabsRight = BarRoom + Theme.HitMinimum + Theme.PanelGap;

    private readonly Label LabelListName = TextLine.Left("", TextStyles.Heading, 540);
    private readonly PanelManager lists = new() { InitialPanel = -1, ShowsEverything = false };
    private readonly SceneObject tabPlace = new("Years");

    public ListPane ListGame { get; } = new() { Empty = new("trophy", "C_CUP_MESSAGE_NO_DATA") };
    public ListPane ListGameStatus { get; } = new();
    public ListPane ListRank { get; } = new() { Empty = new("list-numbers", "C_CUP_MESSAGE_NO_PRIZEWINNER") };

    /// <summary>
    /// Null while the manager has no current panel, which is how it starts with an InitialPanel of
    /// -1.
    /// </summary>
    public ListPane? Shown => lists.CurrentPanel?.Get<ListPane>();

    public void PutInto(Area panel, CupHistory history)
    {
        const float Line = Theme.TabHeight / 2;
        var close = new LabelButton { Icon = "x", Size = new(Theme.HitMinimum), Clicked = history.OnClickRecordCloseButton };
        panel.Put(Edge.TopLeft, 0, Line, LabelListName).Put(Edge.TopRight, TabsRight, Line, tabPlace)
            .Put(Edge.TopRight, BarRoom + Theme.HitMinimum / 2, Line, new SceneObject("Close") { Components = { close } });
        foreach (var list in (ListPane[])[ListGame, ListGameStatus, ListRank])
        {
            panel.Fill(list, top: HeadHeight, right: BarRoom);
            lists.Panels.Add(list.Object);
        }
        panel.Root.Add(lists);
    }

    public void ShowYears(string[] years, Action<int> chosen)
    {
        // Walks a copy, so that destroying a child cannot disturb the loop. An empty array of
        // years then leaves the place bare.
        foreach (var old in tabPlace.Children.ToArray()) old.Destroy();
        if (years.Length == 0) return;
        var tabs = new TabBar { Texts = years, TabSize = new(TabWidth, Theme.TabHeight), Chosen = chosen };
        // Half the bar's width to the left, so that it ends at the place: a bar 264 wide goes to
        // -132.
        World.Current.Add(Piece.At(-tabs.Size.X / 2, 0, tabs), tabPlace);
    }

    public void Slide(ListPane list, string title)
    {
        lists.BringIn(list.Object);
        LabelListName.Text = title;
        // The years belong to the list of games, so the other two lists hide them.
        tabPlace.ActiveSelf = list == ListGame;
    }
}

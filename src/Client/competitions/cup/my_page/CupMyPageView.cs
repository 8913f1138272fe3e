/*
 * Lays out a column with the club's rank, record and match counter, and beside it two lists of
 * which one is shown. PutInto comes first, as it registers the lists and wires the button; Show
 * then fills the column, while the owner fills the lists. ShowsHelpers both tells and changes
 * which list is in, and keeps the button's words in step.
 */
using Zel.Engine;

namespace Zel.Competitions;

/// <summary>The club's place and record in a column, and beside it the ranking or the helpers.</summary>
public sealed class CupMyPageView
{
    private const float Inset = Theme.PanelPadding, Width = PageFrame.Column - 2 * Inset, BarRoom = 16;

    private readonly TextDrawing place = new() { Pivot = new(0, .5f) };
    private readonly Label record = TextLine.Left("", TextStyles.Body, Width), limit = TextLine.Right("", TextStyles.Label, 120);
    private readonly Label counter = TextLine.Left("", TextStyles.ValueLarge, Width);
    private readonly Label qualifying = CupTopView.Paragraph(TextStyles.Label, 60, VerticalAlign.Top);
    private readonly LabelButton buttonHelperList = new() { Size = new(Width, Theme.ButtonHeightInRow) };
    private readonly PanelManager lists = new() { InitialPanel = -1, ShowsEverything = false };

    public ListPane Ranking { get; } = new() { Empty = new("list-numbers", "C_CUP_MESSAGE_MESSAGE_UNDER_A_TOTAL_RANKING") };
    public ListPane Helpers { get; } = new() { Empty = new("users", "C_CUP_MESSAGE_NO_HELPER") };

    public bool ShowsHelpers
    {
        // Index 1 is Helpers, by the order in which PutInto adds the lists.
        get => lists.CurrentIndex == 1;
        set
        {
            // The ranking appears at once only when no list has been shown yet; every other change
            // slides.
            lists.BringIn(value ? 1 : 0, atOnce: !value && lists.CurrentIndex < 0);
            // The button names the list it leads to, not the one on show.
            buttonHelperList.textId = value ? "C_CUP_LABEL_BUTTON_RANKING_LIST" : "C_CUP_LABEL_BUTTON_HELPER_LIST";
        }
    }

    public void PutInto(Area panel, Action switchLists)
    {
        (qualifying.textWidth, buttonHelperList.Clicked) = (Width, switchLists);
        buttonHelperList.textId = "C_CUP_LABEL_BUTTON_HELPER_LIST";
        // The column has a fixed width and the full height of the panel; the button hangs from its
        // bottom edge, the rest from the top.
        panel.Inside("Own", size => (0, 0, PageFrame.Column, size.Y)).On(new Panel())
            .Put(Edge.TopLeft, Inset, 30, Caption("C_TOP_LABEL_CUP_RANK")).Put(Edge.TopLeft, Inset, 108, place)
            .Put(Edge.TopLeft, Inset, 190, record)
            .Put(Edge.TopLeft, Inset, 232, Caption("C_CUP_LABEL_MATCHES")).Put(Edge.TopRight, Inset, 232, limit)
            .Put(Edge.TopLeft, Inset, 262, counter).Put(Edge.TopLeft, Inset, 292, qualifying)
            .Put(Edge.Bottom, 0, Inset + 16, buttonHelperList);
        // Ranking has to stay first and Helpers second, since ShowsHelpers counts on the indexes 0
        // and 1.
        foreach (var list in (ListPane[])[Ranking, Helpers])
        {
            panel.Fill(list, left: PageFrame.Column + Theme.PanelGap, right: BarRoom);
            lists.Panels.Add(list.Object);
        }
        panel.Root.Add(lists);
    }

    public void Show(CupRound round, CupStanding standing)
    {
        // A walkover is shown by its Place, any other standing by its Rank.
        var (rank, most, state) = (standing.IsWalkover ? standing.Place : standing.Rank, round.Row.max_games, standing.MatchStateIn(round));
        // A rank above 0 gets the largest style; 0 and below are told in the smaller one.
        place.Style = (rank > 0 ? TextStyles.Hero : TextStyles.SubjectName) with { Colour = Theme.Accent };
        place.Text = CupStanding.Tell(rank);
        record.SetText("C_CUP_VALUE_RECORD4", standing.Won, standing.Lost, standing.Drawn, standing.Points, standing.GoalDifference);
        // A max_games of 0 means there is no count to show, so a text takes its place. Otherwise
        // both numbers are filled to three digits: 7 games of 30 read 007/030.
        counter.Text = most == 0 ? TextDataManager.Change("C_CUP_LABEL_MACHE_COUNTER_INFO") : $"{standing.Played:000}/{most:000}";
        // Red tells that no match is left in this round.
        counter.textColor = state == CupStanding.MATCH_STATE.MATCH_OVER ? Theme.DangerText : Theme.Text;
        limit.SetText("C_CUP_MAX_MATCH_COUNT", most);
        // Nothing without a border, a hint while there are no points yet, and after that the last
        // qualifying place with the games still needed: 4 played of at least 10 leaves 6.
        qualifying.Text = !round.HasBorder ? ""
            : standing.Points == 0 ? TextDataManager.Change("C_CUP_LABEL_GET_WIN_POINT")
            : TextDataManager.Format(
                "C_CUP_LABEL_BORDER", round.LastToQualify, standing.Played, round.LeastGames, round.LeastGames - standing.Played);
    }

    private static Label Caption(string key) => TextLine.Left(TextDataManager.Change(key), TextStyles.Label, 96);
}

/*
 * Lays out the tab that describes the club. CreateView makes the empty labels, the emblem and the
 * meter; Fill later puts those same objects from scene.Detail into the tab, so the view must exist
 * by then. PutClub fills the left column, PutFacts two columns of four facts, and PutRanking the
 * two wells at the bottom of the panel. The texts come from ClubDetailView.UpdateView, not from
 * here.
 */
using Zel.Engine;
using static Zel.Footballers.StatsPiece;

namespace Zel.Footballers;

/// <summary>Who the club is and its power at the left; at the right its data in two columns, over the rankings.</summary>
internal static class ClubDetailLayout
{
    /// <summary>
    /// The club takes 372 units, which leaves 28 before the data. Names start at 120, 16 beyond the
    /// emblem.
    /// </summary>
    private const float Width = 372, DataLeft = 400, Emblem = 104, NameLeft = Emblem + 16;
    private const float TitleY = 192, PowerY = 268, FactPitch = 72, WellHeight = 88, Rim = Theme.PanelGap;
    /// <summary>
    /// A short fact leaves room for a button beside it, a long one fills the column.
    /// </summary>
    private const float ShortFact = 100, LongFact = 208, FactButton = 104;

    public static ClubDetailView CreateView() => new()
    {
        imageLeagueRankingEmblem = new() { Size = Emblem, Sign = "shield" },
        clubNameView = TextLine.Name("", TextStyles.Title, Width - NameLeft),
        clubLevelView = Value(TextStyles.Body, Width),
        clubExpMeterProgress = new(),
        m_nickNameLabel = new()
        {
            // Room for two lines: the longest title has five words.
            Style = TextStyles.RowName with { Size = 16 }, textWidth = 220, textHeight = 42, VerticalAlign = VerticalAlign.Top,
            Pivot = new(0, .5f),
        },
        teamPowerValue = Value(TextStyles.Hero with { Colour = Theme.Accent }, Width),
        leagueValue = Value(TextStyles.RowName, LongFact),
        hometownValue = Value(TextStyles.RowName, LongFact),
        footballerValue = Value(TextStyles.Value, ShortFact),
        supporterValue = Value(TextStyles.Value, LongFact),
        friendValue = Value(TextStyles.Value, ShortFact),
        friendPointValue = Value(TextStyles.Value, LongFact),
        loginDayValue = Value(TextStyles.Value, ShortFact),
        pDispatchName = Value(TextStyles.RowName, LongFact),
        labelLeagueRankingArea = Value(TextStyles.Body, 116),
        labelLeagueRankingCountry = Value(TextStyles.Body, 116),
        valueLeagueRankingArea = TextLine.Right("", TextStyles.Value, 96),
        valueLeagueRankingCountry = TextLine.Right("", TextStyles.Value, 96),
    };

    public static void Fill(Area tab, StatsScene scene)
    {
        PutClub(tab, scene);
        // Left, top, width and height follow from the size of the tab, so the panel takes up
        // whatever width the left column leaves.
        var panel = tab.Inside("Data", size => (DataLeft, 0, size.X - DataLeft, size.Y - Theme.PanelGap)).On(new());
        PutFacts(panel, scene);
        // Measured from the lower end: the wells keep a rim below and at both sides, whatever the
        // height of the panel.
        var rankings = panel.Inside("Rankings", size => (Rim, size.Y - Rim - WellHeight, size.X - 2 * Rim, WellHeight));
        PutRanking(rankings, 0, scene.Detail.labelLeagueRankingArea, scene.Detail.valueLeagueRankingArea);
        PutRanking(rankings, 1, scene.Detail.labelLeagueRankingCountry, scene.Detail.valueLeagueRankingCountry);
    }

    private static void PutClub(Area tab, StatsScene scene)
    {
        var view = scene.Detail;
        // Without titles the team power moves up from 268 to 192, into the place where the title
        // would be.
        var hasTitles = GameConstantDataManager.Get("LEGEND_ONOFF").intValue == 1;
        // Emblem, buttons and meter are placed by their centre, hence the halves, but text by its
        // left end. The emblem's centre at 52 puts its edge at 0.
        tab.Put(Edge.TopLeft, Emblem / 2, Emblem / 2, view.imageLeagueRankingEmblem)
            .Put(Edge.TopLeft, NameLeft, 26, view.clubNameView)
            .Put(Edge.TopLeft, NameLeft + 84, 78, Button("C_STAT_BUTTON_EMBLEM", 160, StatsScene.OnButtonClickEmblemChange))
            .Put(Edge.TopLeft, 0, 132, view.clubLevelView)
            .Put(Edge.TopLeft, Width / 2, 156, new MeterFace { Size = new(Width, Theme.MeterHeightOfLevel) }, view.clubExpMeterProgress)
            .PutFact(0, hasTitles ? PowerY : TitleY, "C_TOP_LABEL_TEAM_POWER", view.teamPowerValue);
        // The title label then stays out of the tab, though UpdateView still writes to it.
        if (!hasTitles) return;
        // The button is 136 wide around x = 300, so it starts at 232, 12 after the 220 of the
        // title.
        tab.PutFact(0, TitleY, "C_STAT_LABEL_TITLE", view.m_nickNameLabel)
            .Put(Edge.TopLeft, Width - 72, TitleY + 14, Button("C_STAT_BUTTON_TITLE", 136, scene.OnClickLegendTitle));
    }

    private static void PutFacts(Area panel, StatsScene scene)
    {
        var view = scene.Detail;
        PutColumn(0,
            ("C_STAT_LABEL_LEAGUE", view.leagueValue, null),
            ("C_STAT_LABEL_FOOTBALLERS", view.footballerValue, Button("C_STAT_BUTTON_SLOTS", FactButton, scene.OnClickSlotDetail)),
            ("C_STAT_LABEL_FRIENDS", view.friendValue, Button("C_STAT_BUTTON_QR", FactButton, StatsScene.OnClickQRButton)),
            ("C_STAT_LABEL_LOGIN_DAYS", view.loginDayValue, Button("C_STAT_BUTTON_BONUS", FactButton, scene.OnClickLoginBonus)));
        PutColumn(1,
            ("C_STAT_LABEL_HOMETOWN", view.hometownValue, null),
            ("C_TOP_LABEL_SUPPORTERS", view.supporterValue, null),
            ("C_STAT_LABEL_FRIEND_POINTS", view.friendPointValue, null),
            ("C_STAT_LABEL_HELPER", view.pDispatchName, null));

        // Each side takes half the panel. Facts stand 72 apart, so the fourth is 216 below the
        // first; a null button leaves the space empty.
        void PutColumn(int side, params (string Caption, Label Value, LabelButton? Button)[] facts)
        {
            var column = panel.Inside("Column", size => (side * size.X / 2, 0, size.X / 2, size.Y));
            foreach (var (line, (caption, value, button)) in facts.Index())
            {
                var y = Theme.PanelPadding + 8 + line * FactPitch;
                column.PutFact(Theme.PanelPadding, y, caption, value);
                // The centre lies at the padding + 100 + 8 + 52, so the button starts 8 after a
                // short value.
                if (button is not null) column.Put(Edge.TopLeft, Theme.PanelPadding + ShortFact + 8 + FactButton / 2, y + 14, button);
            }
        }
    }

    /// <summary>
    /// Two wells with one PanelGap between them. With a width of 400 and a gap of 10, each is 195
    /// wide and the second starts at 205.
    /// </summary>
    private static void PutRanking(Area rankings, int side, Label where, Label rank) => rankings
        .Inside("Ranking", size => (side * (size.X + Theme.PanelGap) / 2, 0, (size.X - Theme.PanelGap) / 2, WellHeight))
        .On(new() { Fill = Theme.Well })
        .PutFact(Rim, 32, "C_STAT_LABEL_RANKING", where)
        .Put(Edge.Right, Rim, 0, rank);

    private static LabelButton Button(string text, float width, Action click) =>
        new() { textId = text, Size = new(width, Theme.ButtonHeightInRow), Clicked = click };
}

/*
 * Fills the news area of the cup panel in one of two shapes, chosen by series.IsDay. PutInto
 * places the labels and Show later changes only their words: the latest news for a day series, two
 * columns of dates for the night cups. Addresses of pages are looked up when a link is pressed,
 * not when it is built, so they fit the moment of the press.
 */
using Zel.Engine;

namespace Zel.Competitions;

/// <summary>The latest word about the cups; for the night cups, when this one and the one after it are played.</summary>
public sealed class CupNewsView(CupSeries series)
{
    private const float ColumnWidth = 220, LinkWidth = 100;

    private readonly Label date = TextLine.Left("", TextStyles.Label, 190);
    private readonly Label text = CupTopView.Paragraph(TextStyles.Body, 44, VerticalAlign.Top);
    /// <summary>
    /// Each column holds a heading, a start and an end, in the order that Write relies on.
    /// </summary>
    private readonly Label[][] dates = [Column(), Column()];

    /// <summary>The pages of the web that tell more.</summary>
    public (string Icon, string Text, Func<string?> Address)[] Pages => series.IsDay
        ?
        [
            ("calendar", "C_CUP_BUTTON_CALENDAR", () => AddressOf(CupNewsSchedulesDataManager.GetData(Now))),
            ("gift", "C_CUP_BUTTON_PRIZES", () => AddressOf(CupNewsAwardsDataManager.GetData(Now))),
        ]
        : [("calendar", "C_CUP_BUTTON_CALENDAR", () => AddressOf(NightCupNewsScheduleDataManager.GetData(Now)))];

    private static DateTime Now => ClientState.Current.Now;

    /// <summary>
    /// The callback gets null when there is no page for the moment, so it has to accept that.
    /// </summary>
    public void PutInto(Area area, Action<string?> open)
    {
        if (!series.IsDay)
        {
            foreach (var (x, column) in dates.Index())
                foreach (var (y, line) in column.Index())
                    area.Put(Edge.TopLeft, x * ColumnWidth, 20 + y * 25, line);
            return;
        }
        area.Put(Edge.TopLeft, 0, 22, date).Put(Edge.TopLeft, 0, 48, text).Fit(size => text.textWidth = size.X);
        PutLink(1, "C_CUP_BUTTON_UPDATES", () => Settings.Instance.Current.UPDATE_HISTORY_URL);
        PutLink(0, "C_CUP_BUTTON_NEWS", () => CupNewsDataManager.GetData(Now) is { } news ? AddressOf(news.url, news.sta_url) : null);

        // Places count from the right edge: the middle of place 0 is 50 from it and that of place
        // 1 is 158, which leaves 8 between the two links.
        void PutLink(int place, string words, Func<string?> address) => area.Put(
            Edge.TopRight, (place + .5f) * LinkWidth + place * 8, 22, new TabFace(),
            new LabelButton
            {
                textId = words, Style = TextStyles.ButtonInRow, Size = new(LinkWidth, Theme.HitMinimum), Clicked = () => open(address()),
            });
    }

    public void Show(CupSituation situation, DateTime now)
    {
        // Without news for the moment the day labels keep the words they had.
        if (!series.IsDay) ShowDates(situation);
        else if (CupNewsDataManager.GetData(now) is { } news)
            (date.Text, text.Text) = (TextDataManager.Format("C_TOP_LABEL_CUP_END_DAY", ServerTime.ToDevice(news.time)), news.text);
    }

    /// <summary>
    /// Twelve less than the step between columns, so that long lines do not touch.
    /// </summary>
    private static Label[] Column() =>
        [.. new[] { TextStyles.Button, TextStyles.Label, TextStyles.Label }.Select(style => TextLine.Left("", style, ColumnWidth - 12))];

    private static string? AddressOf(CupPageData? page) => page is null ? null : AddressOf(page.url, page.sta_url);

    private static string AddressOf(string release, string development) => Settings.Instance.ForRelease ? release : development;

    /// <summary>
    /// Start and end are objects because each is either a date or the words for a date not yet
    /// fixed.
    /// </summary>
    private static void Write(Label[] column, string heading, object start, object end)
    {
        column[0].Text = TextDataManager.Change(heading);
        column[1].SetText("C_NIGHT_CUP_SCHEDULE_START_AT", start);
        column[2].SetText("C_NIGHT_CUP_SCHEDULE_END_AT", end);
    }

    private void ShowDates(CupSituation situation)
    {
        // Between two cups the next one moves into the first column, under another heading. With
        // neither, both columns show the words for an open date.
        var shown = situation.Current ?? situation.Next;
        var following = shown is null ? null : series.After(shown);
        object open = TextDataManager.Change("C_NIGHT_CUP_NOT_FAILED_SCHEDULE");
        var heading = situation.Current is null ? "C_NIGHT_CUP_NEXT_SCHEDULE" : "C_NIGHT_CUP_NOW_SCHEDULE";
        Write(dates[0], heading, shown?.Start ?? open, shown?.End ?? open);
        Write(dates[1], "C_NIGHT_CUP_FOLLOWING_SCHEDULE", following?.Start ?? open, following?.End ?? open);
    }
}

/*
 * Tests the top page as a whole and the decisions it shows. The constructor opens it with the
 * invented club, and one test leaves and returns to see what is kept and what is renewed. The
 * others ask CupOutlook, LegendArrival or the cup panel about a given moment, after rewriting rows
 * of the static tables to fit it. Such tests call LocalSetup afterwards, so that their rows don't
 * reach the next test.
 */
using Zel.Engine;
using Zel.Home;

namespace Zel.Tests;

public sealed class TopPageTests : IDisposable
{
    /// <summary>
    /// A fixed moment, so the schedules written by the tests always lie at the same distance from
    /// it.
    /// </summary>
    private static readonly DateTime now = new(2026, 5, 10, 12, 0, 0);

    private readonly GameStage stage = new();

    public TopPageTests()
    {
        InventedClub.OpenTopPage(stage.World);
        stage.Wait(1);
    }

    public void Dispose() => GameStateManager.ExitGame(force: true);

    [Fact]
    public void Whoever_returns_finds_the_page_as_he_left_it_with_new_numbers()
    {
        var page = TopScene.Instance!;
        // Kept for comparison: finding the same figure after the return proves that the page was
        // only hidden and not built again.
        var figure = page.Best.Figure.avatar;
        Assert.NotNull(figure);
        var supporters = page.Summary.supporterValue.Get<TextDrawing>()!;
        Assert.Equal("18,240", supporters.Text);

        // The league gets a level with nothing but a camera, enough to leave the top page and come
        // back.
        stage.World.Catalogue.AddLevel(GameScene.League.GetLabel(), () => [InterfaceCamera.Create()]);
        GameStateManager.GotoScene(GameScene.League);
        stage.Wait();
        Assert.False(page.Object.IsActive);
        GameStateManager.UserData.Value!.supporter_cnt = 18300;
        GameStateManager.GotoScene(GameScene.Top);
        stage.Wait(1);
        Assert.Equal((page, figure, "18,300"), (TopScene.Instance, page.Best.Figure.avatar, supporters.Text));

        // Leaving the game, unlike changing the scene, must let go of the page.
        GameStateManager.ExitGame(force: true);
        Assert.Null(TopScene.Instance);
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void Each_visit_decides_anew_what_is_there_and_a_best_footballer_on_the_bench_is_seen_too()
    {
        var page = TopScene.Instance!;
        Assert.True(page.NightCup.Object.IsActive);
        // The recruits have the ids 1 to 11, so with 99 in every place none of them is in the
        // line-up and the best one has to be found outside it.
        GameStateManager.TeamData.Value!.goalKeeper = 99;
        GameStateManager.TeamData.Value.fieldPlayers = [.. Enumerable.Repeat(99L, 10)];
        GameConstantDataManager.Get("NIGHT_CUP_ENABLE").intValue = 0;
        // The top scene is already open, so it takes force to make the visit happen again.
        GameStateManager.GotoScene(GameScene.Top, force: true);
        stage.Wait(1);
        GameConstantDataManager.Instance.LocalSetup();
        Assert.False(page.NightCup.Object.IsActive);
        Assert.InRange(page.Best.Figure.Infomation.uniformNumber, 1, 11);
        Assert.NotNull(page.Best.Figure.avatar);
    }

    /// <summary>
    /// An end on the day of the start gives only its time; an end on a later day gives its date
    /// too.
    /// </summary>
    [Theory]
    [InlineData("2026-12-26 23:59:00", "26 Dec 18:00 – 23:59")]
    [InlineData("2026-12-27 23:59:00", "26 Dec 18:00 – 27 Dec 23:59")]
    public void A_cup_that_ends_on_another_day_names_it(string end, string period) => Assert.Equal(
        period, new CupOutlook(CupOutlook.Kind.Next, new CupScheduleData { start_at = "2026-12-26 18:00:00", end_at = end }).Period);

    /// <summary>
    /// Each cup lasts six hours, so -5 means that it began an hour ago and is running, while -90 is
    /// still to come. A previous cup counts as over at 23 hours but no longer at 25. When the given
    /// next cup has itself ended, one from the table is named instead.
    /// </summary>
    [Theory]
    // Hours since the current, the previous and the next cup of six hours ended, negative for what is to come; null for none.
    [InlineData(-1, null, -90, "Running current")]
    [InlineData(1, null, null, "Over current")]
    [InlineData(1, null, -90, "Next next")]
    [InlineData(null, 23, -90, "Next next")]
    [InlineData(null, 23, -5, "Running next")]
    [InlineData(null, 23, 1, "Next Legends' Night")]
    [InlineData(null, 23, null, "Over previous")]
    [InlineData(null, 25, null, "Undecided ")]
    public void The_page_knows_where_the_cups_stand(int? current, int? previous, int? next, string expected)
    {
        var rows = NightCupScheduleDataManager.AllDataToArray();
        var info = new NightCupInfo
        {
            current_night_cup_schedule_id = Row(0, current, "current"),
            previous_night_cup_schedule_id = Row(1, previous, "previous"),
            next_night_cup_schedule_id = Row(2, next, "next"),
        };
        var outlook = CupOutlook.Of(info, now);
        // Without a cup the name is empty, which leaves the space at the end of "Undecided ".
        Assert.Equal(expected, $"{outlook.What} {outlook.Cup?.name}");
        NightCupScheduleDataManager.Instance.LocalSetup();

        // Writes the cup's times into a row of the table itself and returns its id, or 0 for no
        // cup. With -5 the end is 17:00 and the start 11:00, an hour before the fixed noon.
        int Row(int place, int? hoursOver, string name)
        {
            if (hoursOver is not { } hours) return 0;
            var end = now.AddHours(-hours);
            (rows[place].name, rows[place].start_at, rows[place].end_at) =
                (name, end.AddHours(-6).ToString(ServerTime.Format), end.ToString(ServerTime.Format));
            return rows[place].id;
        }
    }

    /// <summary>
    /// The break comes after the comma before the round, not after the first comma, and a name that
    /// is short enough keeps its commas on one line.
    /// </summary>
    [Theory]
    [InlineData("Tea, Cake Cup", "Tea, Cake Cup")]
    [InlineData("Bread, Butter and Jam Cup, third round", "Bread, Butter and Jam Cup,\nthird round")]
    public void A_cups_name_that_is_too_long_for_one_line_goes_on_with_its_round(string name, string lines)
    {
        var cup = CupScheduleDataManager.AllData.First();
        (cup.name, cup.start_at, cup.end_at) = (name, "2026-05-11 06:00:00", "2026-05-11 23:59:00");
        var panel = TopScene.Instance!.Cup;
        panel.SetCupInfo(new() { next_cup_schedule_id = cup.id }, now, () => { });
        Assert.EndsWith("\n" + lines, panel.m_labelCupInfo.Text);
        CupScheduleDataManager.Instance.LocalSetup();
    }

    /// <summary>
    /// An unseen result of the previous legend comes first and gives 1, even when a new legend is
    /// here. Otherwise a present legend that the player has not met gives 0, and 2 is left when
    /// there is nothing to tell. The menu blinks only for one that was met but whose result is not
    /// yet viewed.
    /// </summary>
    [Theory]
    // Whether a legend is here and what the player has seen of it, the same of the one before; what is told, and whether the menu blinks.
    [InlineData(true, false, false, false, false, 0, false)]
    [InlineData(true, true, false, false, false, 2, true)]
    [InlineData(true, true, true, false, false, 2, false)]
    [InlineData(true, false, false, true, false, 1, false)]
    [InlineData(true, false, false, true, true, 0, false)]
    [InlineData(false, false, false, true, false, 1, false)]
    [InlineData(false, false, false, true, true, 2, false)]
    public void Legends_are_announced_until_the_player_knows(
        bool isHere, bool isMet, bool isDone, bool wasMet, bool isEndKnown, int expected, bool isWaiting)
    {
        // The far end keeps this schedule running at the fixed moment, whatever the table says.
        LegendScheduleDataManager.Get(2).end_at = "2900-01-01 00:00:00";
        var info = new LegendInfo { legend_schedule_id = isHere ? 2 : 0, previous_legend_schedule_id = wasMet ? 1 : 0 };
        info.legend_circle_result[1] = new() { entry_viewed = isMet ? 1 : 0, result_viewed = isDone ? 1 : 0 };
        if (wasMet) info.previous_legend_circle_result[1] = new() { entry_viewed = 1, result_viewed = isEndKnown ? 1 : 0 };
        Assert.Equal((expected, isWaiting), (LegendArrival.Of(info, now).Index, LegendArrival.IsWaiting(info, now)));
        LegendScheduleDataManager.Instance.LocalSetup();
    }
}

/*
 * Checks the reports that follow a match: a celebration screen, then one dialog after another,
 * then the caller's callback. BringEverything puts an old and a new state into the static
 * GameResult, and the reports come from the difference. The tests then drive the screen by
 * waiting, clicking and pressing Enter, and ReadAll closes the dialogs one by one. The field ended
 * counts the callbacks, so a callback that is lost or doubled shows up.
 */
using Zel.Engine;
using Zel.Footballers;
using Zel.Match;

namespace Zel.Tests;

public sealed class LevelUpReportTests : IDisposable
{
    private readonly TeamBench bench = new();
    private int ended;

    private World World => bench.World;

    public void Dispose()
    {
        // GameResult and the award table are static and outlive the test. The first test
        // overwrites award rows, so the table is set up again.
        GameResult.ResetThemAll();
        LeagueAwardDataManager.Instance.LocalSetup();
        bench.Dispose();
    }

    [Fact]
    public void A_match_that_brought_everything_tells_it_in_order_after_the_celebration()
    {
        BringEverything();
        // These are the awards of the league the club comes from. The first keeps only a
        // footballer and the second loses its item, which is why the dialog is expected to list
        // one row fewer than there are awards.
        var awards = LeagueAwardDataManager.MakeList(LeagueDataManager.Get(9).award_id);
        (awards[0].footballer_id, awards[0].item_id, awards[1].item_id) = (1001, 0, 0);
        GameResult.ReportLevelUp(() => ended++);
        var screen = World.Find<ImageScreenForLevelUp>()!;
        bench.Stage.Wait(3.5f);
        screen.OnClickImage();
        bench.Stage.Wait(1);
        // The click ends the show but opens no dialog yet; the screen waits for one more
        // confirmation, given by Enter.
        Assert.True(screen.IsWaiting && !DialogManager.Instance.IsModal);
        bench.Stage.Press(Key.Enter);
        bench.Stage.Wait(.1f);

        var told = ReadAll();
        string[] beginnings =
            ["You've mastered", "Your club moves", "Your club has gone up", "Your home town", "Your stadium", "Hard work"];
        // Zip stops at the shorter side, so a seventh dialog would slip through here; the six row
        // counts below catch it.
        Assert.Equal(beginnings, told.Zip(beginnings, (dialog, start) => dialog.Text[..start.Length]));
        Assert.Equal([0, awards.Length - 1, 0, 0, 0, 1], told.Select(one => one.Rows));
        var (before, after) = (ClubLevelDataManager.Get(1), ClubLevelDataManager.Get(ClubLevelDataManager.LevelMax));
        // The 5 extra places belong to the user, not to the level, and so are added on both sides
        // of the arrow.
        Assert.EndsWith($"Squad places: {before.max_footballer_cnt + 5} → {after.max_footballer_cnt + 5}", told[2].Text);
        Assert.Equal(1, ended);
        Assert.Null(World.Find<LevelUpReport>());
    }

    [Fact]
    public void With_nothing_to_tell_the_caller_goes_on_at_once()
    {
        // These two levels produce no report, so the callback has run before StartReport returns;
        // no frame passes in this test.
        new LevelUpReportList { LevelUpReportData.CreateHomeTownLevelUp(1), LevelUpReportData.CreateStadiumLevelUp(6) }
            .StartReport(() => ended++);
        BringEverything();
        // The same full result is silent as soon as this flag is set, which makes the second
        // callback immediate.
        GameResult.isCupNotOpen = true;
        GameResult.ReportLevelUp(() => ended++);
        Assert.Equal(2, ended);
    }

    [Fact]
    public void A_level_that_ends_during_the_celebration_takes_the_reports_along()
    {
        new LevelUpReportList { LevelUpReportData.CreateClubLevelUp(1, 2, 0) }.StartReport(() => ended++);
        bench.Open();
        // Long enough for the celebration to have run its course, and Enter would have opened the
        // first dialog. Neither a dialog nor the callback may come from the level that was left.
        bench.Stage.Wait(5);
        bench.Stage.Press(Key.Enter);
        Assert.Equal((0, null), (ended, World.Find<SystemDialog>()));
    }

    /// <summary>Of three footballers one rose by two levels, one stayed as he was, and one is new. The league is a lower one.</summary>
    private static void BringEverything()
    {
        GameResult.newFormationId = 3;
        GameResult.oldUserData = new() { level = 1, league_id = 9 };
        GameResult.newUserData = new() { level = ClubLevelDataManager.LevelMax, league_id = 8, extra_slot_count = 5 };
        var squad = GameStateManager.OwnedFootballerData.Value!;
        // Men 1 and 2 must be among these three, as the old records below are keyed by their ids.
        // The third has no old record and so counts as new.
        GameResult.newOwnedFootballerData = squad.Take(3).ToDictionary();
        GameResult.oldOwnedFootballerData =
            new Dictionary<long, OwnedFootballerData> { [1] = new() { level = squad[1].level - 2 }, [2] = squad[2] };
    }

    private List<(string Text, int Rows)> ReadAll()
    {
        List<(string, int)> told = [];
        while (World.Find<SystemDialog>() is { } dialog)
        {
            // Text and rows are read before OK, since the next dialog needs the wait after it to
            // appear.
            told.Add((dialog.pageMessage, dialog.listInfo.Count));
            dialog.OnButtonClickOk();
            bench.Stage.Wait(.3f);
        }
        return told;
    }
}

/*
 * Checks the squad list with its pages and buttons, the countdown and rate texts, and the windows
 * for comment and emblem. The list test runs the whole scene against FullClub, while the others
 * build a single row or window and read its answer. Dispose quits the world, renews the static
 * client state and then demands that the stage saw no errors.
 */
using Zel.Club;
using Zel.Engine;
using Zel.Footballers;
using Zel.Home;
using static Zel.Footballers.PlayerListScene;

namespace Zel.Tests;

public sealed class SquadScreenTests : IDisposable
{
    private readonly GameStage stage = new();

    public void Dispose()
    {
        stage.World.Quit();
        ClientState.Current = new();
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void Every_man_of_a_full_squad_and_centre_is_on_a_page_and_the_last_is_offered_for_sale()
    {
        stage.World.Find<Camera>()!.Object.KeepAcrossLevels = false;
        _ = new FullClub(stage.World);
        stage.World.LoadLevel("PlayerList");
        // The list appears only after the replies have come in, so up to 600 frames are allowed;
        // without rows by then, the checks below fail.
        for (var frame = 0; frame < 600 && stage.World.Find<PlayerListPanel>() == null; frame++) stage.Wait();
        var screen = stage.World.Find<PlayerListScene>()!;
        var list = screen.playerList.List;

        foreach (var tab in (UI_TYPE[])[UI_TYPE.FOR_IMPORT, UI_TYPE.FOR_SELL])
        {
            screen.ClickTab(tab);
            // A set, so a man met on two pages counts once and the total can't be reached by
            // repeats.
            var seen = new HashSet<object?>();
            for (var page = 1; page <= 9; page++)
            {
                screen.OnClickPage(page);
                seen.UnionWith(Enumerable.Range(0, list.Count).Select(row => list.GetItem(row).Data));
            }
            Assert.Equal(FullClub.Men, seen.Count);
        }
        // The loop ended on the sale tab. The list is scrolled to its end first, so that the last
        // row is in view when its button is used.
        list.ScrollPosition = 1;
        stage.Wait(.2f);
        list.GetItem(list.Count - 1).Get<PlayerListPanel>()!.saleButtonObj.Click();
        stage.Wait(.2f);
        Assert.True(stage.World.Find<PlayerSaleDialog>()?.IsOpen);
    }

    [Theory]
    [InlineData(UI_TYPE.FOR_SELL, 20, 4, false, "")]
    [InlineData(UI_TYPE.FOR_SELL, 12, 0, false, "")]
    [InlineData(UI_TYPE.FOR_SELL, 20, 8 | 16, false, "Legend line-up")]
    [InlineData(UI_TYPE.FOR_EXPORT, 12, 2, false, "On the bench")]
    [InlineData(UI_TYPE.FOR_IMPORT, 20, 1, false, "")]
    [InlineData(UI_TYPE.FOR_IMPORT, 20, 1, true, "Locked")]
    public void A_row_has_its_button_or_says_why_not(UI_TYPE tab, long id, int state, bool isLocked, string reason)
    {
        StageSquad.SignIn();
        var man = GameStateManager.OwnedFootballerData.Value![id];
        man.commonData!.Present_sale_state = state;
        // The cases without a lock write one too, but under the other number, which shows that
        // such a lock doesn't concern this row.
        Preferences.Current.SetInt($"IS_LOCK_{(isLocked ? 1 : 2)}_{id}", 1);
        var row = PlayerListPanelLayout.Create(man, tab, () => { }, () => { }).Get<PlayerListPanel>()!;
        // The person's record is shared by all tests, so the state is taken back before the
        // assertion can fail.
        man.commonData.Present_sale_state = 0;
        Assert.Equal((reason, reason == ""), (row.newSignUp.Text, row.saleButtonObj.Object.ActiveSelf));
    }

    [Fact]
    public void Begun_hours_of_a_wait_count_and_rates_are_cut()
    {
        // Minutes are cut first and hours then rounded up: 3660 seconds are 61 minutes and so 2h,
        // while 3601 are 60 and so 1h. Exactly 3600 or 60 still uses the smaller unit.
        Assert.Equal(
            ["Ready in 6h", "Ready in 6h", "Ready in 2h", "Ready in 1h", "Ready in 60min", "Ready in 1min", "Ready in 60s"],
            new long[] { 21600, 21590, 3660, 3601, 3600, 61, 60 }.Select(CenterCountdown.Describe));
        // A clock that is 5 minutes behind must not lengthen the wait beyond its full 6 hours.
        var clockBehind = TimeSpan.FromMinutes(-5);
        Assert.Equal("Ready in 6h", CenterCountdown.Describe(FootballerCenter.WaitAfter(clockBehind)));
        (int Wins, int Matches)[] records = [(0, 0), (1, 3), (1, 8), (1, 11), (1, 2), (2, 3)];
        // Cut to two decimals, so 2 of 3 is 66.66 and not 66.67. No matches at all give 0% instead
        // of a division by zero.
        Assert.Equal(
            ["0%", "33.33%", "12.5%", "9.09%", "50%", "66.66%"], records.Select(one => ST_RecordView.DescribeRate(one.Wins, one.Matches)));
    }

    [Fact]
    public void The_comment_window_answers_once_and_keeps_a_phrase_that_it_does_not_know()
    {
        var (window, answers) = (TP_ChangeCommentLayout.Create(), new List<(int, int, int, int)>());
        var (second, third) = (ClubPhraseDataManager.MakeList(2), ClubPhraseDataManager.MakeList(3));
        // No phrase has the id -5, yet it must come back unchanged in the answer.
        window.OpenWindow((result, id1, id2, id3) => answers.Add((result, id1, id2, id3)), -5, second[0].id, third[3].id);
        stage.Wait(.3f);
        Assert.True(stage.Click(window.phraseChoices[1].Get<LabelButton>()!));
        Assert.True(stage.Click(window.phraseChoices[1].list!.GetItem(2)));
        window.OnClickButtonOK();
        // OK has answered already, so this must not add a second entry to the list.
        window.Cancel();
        Assert.Equal([(0, -5, second[2].id, third[3].id)], answers);
    }

    [Theory]
    [InlineData(0, -1)]
    [InlineData(3, 2)]
    [InlineData(9, 4)]
    public void The_emblem_window_begins_on_the_worn_one_or_in_the_middle(int owned, int chosen)
    {
        StageSquad.SignIn();
        var stacks = EmblemDataManager.AllData.Take(owned).Select(emblem => new ItemStack(emblem.item_id, 1));
        GameStateManager.ItemStack.UpdateData(stacks.ToDictionary(stack => stack.item_id));
        var (window, answer) = (TP_ChangeEmblemLayout.Create(), 0);
        window.OpenWindow(id => answer = id);
        stage.Wait(.3f);
        // Enter confirms whatever is marked at the start, so the answer reveals the first choice
        // without any click.
        stage.Press(Key.Enter);
        Assert.Equal(chosen, answer);
    }
}

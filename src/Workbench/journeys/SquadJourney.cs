/*
 * Plays the squad list, the footballer centre and the club's record through a GameClient, and
 * checks what the user sees against GameStateManager. Sales and moves are built from small steps:
 * RowOf finds a man, Act presses the button in his row, Choose or AskBack carries the dialog on,
 * and the caller presses the last button, which lets Break cut the line at just that point. Books
 * sums up the state as text, to be compared before and after a failure or restart. A restart gives
 * back another GameClient, and the steps after it must use that one.
 */
using Zel.Competitions;
using Zel.Engine;
using Zel.Footballers;
using Zel.Home;
using Zel.Match;
using Zel.Social;

namespace Zel.Workbench.Journeys;

internal static class SquadJourney
{
    private const string Level = "PlayerList", Yes = "C_COMMON_BUTTON_YES", Sell = "C_PLAYERLIST_BUTTON_SELL";
    private const string ExportTab = "C_PLAYERLIST_TAB_EXPORT", ImportTab = "C_PLAYERLIST_TAB_IMPORT", SellTab = "C_PLAYERLIST_TAB_SELL";

    private static UserData Club => GameStateManager.UserData.Value!;
    private static Dictionary<long, OwnedFootballerData> Squad => GameStateManager.OwnedFootballerData.Value!;
    private static TeamData LineUp => GameStateManager.TeamData.Value!;
    private static int Passes => GameStateManager.HaveItemStack(FootballerCenter.Pass!.Value.ItemId);

    /// <summary>All that sales and moves change, as this device knows it.</summary>
    private static string Books => string.Join(" | ",
        Club.game_point, Club.greeting_point, string.Join(' ', Squad.Keys.Order()), string.Join(' ', LineUp.subPlayers),
        string.Join(' ', GameStateManager.ItemStack.Value!.Values.Select(stack => $"{stack.item_id}x{stack.cnt}").Order()));

    [Journey]
    private static void Sales(GameClient game)
    {
        game.Open(Level);
        game.Picture("squad");
        // Noted before two sales: the money may rise by the first man's price alone and the points
        // by 10, which shows that a sale pays in the chosen reward and not in both.
        var (money, points, first) = (Club.game_point, Club.greeting_point, Reserve(rarity: 3));
        SellFor(game, first, reward: 0);
        SellFor(game, Reserve(rarity: 1), reward: 1);
        game.Expect(Club.game_point == money + first.pcData!.sell_price, "the price of one man");
        // Friend points stand in two places, greeting_point and the stack of item 3, and have to
        // agree: from 200 both go to 210.
        game.Expect(Club.greeting_point == points + 10 && GameStateManager.HaveItemStack(3) == points + 10, "friend points once");

        // A substitute is in the saved line-up, so his sale must also take him out of LineUp. The
        // search skips those who have no item to give as reward 2.
        var substitute = LineUp.subPlayers.Select(id => Squad[id]).First(man => man.pcData!.GetSaleItem(2) != null);
        var (item, count) = substitute.pcData!.GetSaleItem(2)!.Value;
        var held = GameStateManager.HaveItemStack(item.id);
        SellFor(game, substitute, reward: 2, picture: "reward chosen");
        game.Expect(GameStateManager.HaveItemStack(item.id) == held + count && !LineUp.Contains(substitute.id), "an item for a substitute");
        // The journey has to begin with 60 men, as three sales leave 57.
        game.Expect(game.Shows($"Squad {Squad.Count}/") && Squad.Count == 57, "three fewer in the squad");

        var loved = Reserve(rarity: 4);
        var padlock = RowOf(game, loved).Object.Child("Lock");
        game.Click<LabelButton>(button => button.Object == padlock);
        game.Picture("locked");
        game = ExpectTheSameAfterRestart(game);
        game.Expect(RowOf(game, loved).newSignUp.Text == TextDataManager.Change("TEXT_LOCKED"), "the lock after a restart");
        // The row is found before the id changes, and myIsLock is read while the id is one higher.
        // The id goes back at once, as the steps after it need the real club.
        var row = RowOf(game, loved);
        Club.id++;
        game.Expect(!row.myIsLock, "no lock for another club on this device");
        Club.id--;
        SaveTheTeam(game);
    }

    [Journey]
    private static void Centre(GameClient game)
    {
        game.Open(Level);
        var man = Reserve(rarity: 3);
        var power = man.GetTotal();
        // Uses up the passes, one a round: with two, the rounds begin at left 2 and 1 and must end
        // with 1 and 0. The refusal below needs none left.
        for (var left = Passes; left > 0; left--)
        {
            Store(game, man);
            AskBack(game, man);
            game.Press(Yes);
            ExpectText(game, "FOOTBALLER_MOVE_FROM_CENTER_SUCCESS_WITH_ITEM", man.GetName());
            game.Expect(Passes == left - 1 && Squad.ContainsKey(man.id), "him back for one pass");
        }
        Store(game, man);
        // Without a pass the first Yes leads straight to the refusal, so there is no second Yes
        // here as there is in the loop.
        AskBack(game, man);
        ExpectText(game, "FOOTBALLER_CANT_MOVE_FROM_CENTER_SINCE_NOT_ENOUGH_ITEM");
        game.Picture("waiting");

        // Seven hours on, the wait is over and he comes back without a pass. Books must not change
        // by time alone, as he stays in the centre until he is asked for.
        game = ExpectTheSameAfterRestart(game, hours: 7);
        AskBack(game, man);
        ExpectText(game, "FOOTBALLER_MOVE_FROM_CENTER_SUCCESS", man.GetName());
        game.Expect(Squad[man.id].GetTotal() == power, "all that he had learned");
        ShowTab(game, SellTab);
        RowOf(game, man);
    }

    /// <summary>The server has each request, and the game no answer; the line stays broken for the fetch that follows.</summary>
    [Journey]
    private static void SquadOnABrokenLine(GameClient game)
    {
        game.Open(Level);
        var before = Books;
        Choose(game, Reserve(rarity: 2), reward: 0);
        // A dead line, unlike BreakAfter, stops the request itself, so nothing may change and the
        // dialog stays open for another try.
        game.Wire.IsDead = true;
        game.Press(Sell);
        game.RegainLine();
        game.Rest();
        game.Expect(Books == before && game.CanPress(Sell), "no change by a sale that never left, and another try");
        game.PressKey(Engine.Key.Escape);
        LoseEachAnswer(game);

        game = ExpectTheSameAfterRestart(game);
        game.Enter("Top");
        game.ReadNotices();
        // The line dies before the scene is entered, so the centre's list can't be fetched. Retry
        // has to fill it, which needs somebody in the centre.
        game.Wire.IsDead = true;
        game.Enter(Level);
        game.CloseDialog();
        ShowTab(game, ImportTab);
        game.Picture("no list");
        game.Wire.IsDead = false;
        game.Press("C_COMMON_BUTTON_RETRY");
        game.WaitFor("the rows", () => Rows(game).Any());
    }

    [Journey(IsPlayedOnce = true)]
    private static void SquadAndAKilledServer(GameClient game)
    {
        game.Open(Level);
        game.KillServerAtBreaks();
        LoseEachAnswer(game);
        ExpectTheSameAfterRestart(game);
    }

    [Journey]
    private static void FindFootballers(GameClient game)
    {
        game.Open(Level);
        var (screen, man) = (Screen(game), Reserve(rarity: 1));
        game.Click("Search");
        game.Write($" {man.GetName()} ");
        game.PressKey(Engine.Key.Enter);
        game.Picture("found");
        game.Expect(Rows(game).Any() && Rows(game).All(row => row.data.GetName() == man.GetName()), "only him");
        while (Rows(game).Any()) game.Click("Position");
        game.Picture("nobody");
        game.Press("C_PLAYERLIST_BUTTON_SHOW_ALL");
        game.Click("Position");
        // The hint depends on the position filter. The first search runs with a position chosen by
        // the click above; the inner loop then turns the filter back to all positions, so the
        // second search gets the other hint.
        foreach (var hint in new[] { "SEARCH_NAME_NO_RESULT_IN_POSITION", "SEARCH_NAME_NO_RESULT_HINT" })
        {
            game.Click("Search");
            game.Write("Qqq");
            game.PressKey(Engine.Key.Enter);
            game.Picture("not found");
            ExpectText(game, hint, "Qqq", screen.newFilterButton.Text);
            while (screen.newFilterButton.Text != TextDataManager.Change("C_FILTERTYPE_ALL")) game.Click("Position");
        }

        game.Click<LabelButton>(button => button == screen.Pages.Next);
        // Half way down the second page is a place that a rebuilt list would lose. The scroll
        // position is a fraction, compared with a margin of .01.
        screen.playerList.List.ScrollListTo(.5f);
        OpenProfile(game);
        game.Picture("profile");
        game.PressKey(Engine.Key.Escape);
        game.Picture("second page");
        game.Expect(screen.Pages.Page == 2 && Math.Abs(screen.playerList.List.ScrollPosition - .5f) < .01f, "page and place as before");
        SellFor(game, Rows(game).Last(row => LineUp.reserves.Contains(row.data.id)).data, reward: 0);
        game.Expect(screen.Pages.Page == 2, "the same page after a sale");
    }

    [Journey]
    private static void ClubRecord(GameClient game)
    {
        game.Open("Stats");
        game.Picture("club");
        game.Expect(game.Shows($"{LineUpPower.GetTeamTotal():N0}"), "the power of the top page");
        game.Expect(game.Shows(Squad[LineUp.fieldPlayers[^1]].GetName()), "the man who is lent");
        game.Press("C_STAT_BUTTON_SLOTS");
        game.Expect(game.CloseDialog().Contains("5 of 50", StringComparison.Ordinal), "five men in the centre");
        // Row 0 takes the title off again, so the club ends with no nickname and later steps find
        // no window open.
        foreach (var (row, title) in ((int, string)[])[(1, "Pride of the bay"), (0, "")])
        {
            game.Press("C_STAT_BUTTON_TITLE");
            game.Click<ListRow>(number: row);
            game.Picture("titles");
            game.Press("C_COMMON_BUTTON_OK");
            game.WaitFor($"the title \"{title}\"", () => Club.nickname == title && !game.IsCovered);
        }
        game.Press("C_STAT_BUTTON_BONUS");
        game.Picture("login bonus");
        game.PressKey(Engine.Key.Escape);

        ShowTab(game, "C_STAT_TAB_LEAGUE");
        game.Picture("league");
        game.Click<ListRow>(number: 2);
        game.Expect(CloseOpponent(game).Contains(GameStateManager.LeagueMatchHistory.Value![2].opponent_name), "his name");

        var points = Club.greeting_point;
        game.Click<ListRow>(number: 1);
        game.Press("C_FRIEND_LABEL_BUTTON_GREETING");
        game.Press("C_FRIEND_BUTTON_SEND");
        game.CloseDialog();
        game.WaitFor("the greeting's end", () => game.World.Find<FD_GreetingView>() == null);
        CloseOpponent(game);
        ShowTab(game, "C_STAT_TAB_CLUB");
        game.Expect(Club.greeting_point > points && game.Shows($"{Club.greeting_point:N0}"), "the points of the greeting");
    }

    [Journey(IsPlayedOnce = true)]
    private static void RecordOfAMatch(GameClient game)
    {
        game.Open("League");
        var leagues = GameStateManager.LeagueMatchState.Value!.Values;
        // Losses, draws, wins, in this order, because the goal difference picks the index: 1 +
        // Sign gives 0 for 0–2, 1 for 1–1 and 2 for 3–1. The labels below are listed in the same
        // order.
        int[] record = [leagues.Sum(one => one.lose_cnt), leagues.Sum(one => one.draw_cnt), leagues.Sum(one => one.win_cnt)];
        game.Expect(Season.Of(Club.league_id, GameStateManager.LeagueMatchState.Value).JudgeOpponentType() == OpponentType.UserTeam,
            "a user's club as the next opponent");
        LeagueJourney.PlayMatch(game);
        LeagueJourney.ReadReports(game);
        var score = $"{GameResult.Score.PlayerTeam.Goals.Count} – {GameResult.Score.OpposingTeam.Goals.Count}";
        var match = GameStateManager.LeagueMatchHistory.Value![0];
        game.Expect(match.opponent_emblem_id == GameResult.opponentEmblemID, "the club that was met");
        game.PressKey(Engine.Key.Escape);
        game.Rest();

        record[1 + Math.Sign(GameResult.Score.PlayerTeam.Goals.Count - GameResult.Score.OpposingTeam.Goals.Count)]++;
        ExpectInTheRecord(game, record.Sum(), match.opponent_name!);
        var totals = game.World.Find<StatsScene>()!.leagueRecordView;
        Label[] shown = [totals.valueLoseCount, totals.valueDrawCount, totals.valueWinCount];
        game.Expect(shown.Select(label => label.Text).SequenceEqual(record.Select(count => $"{count}")), "the match in its column");
        var list = game.World.Find<ST_RecordHistoryView>()!.historyList.List;
        game.Expect(list.GetItem(0).Object.GetAllInChildren<Label>().Any(label => label.Text == score), $"{score} in the first row");
        list.ScrollListTo(1);
        game.Click<ListRow>(number: 1);
        CloseOpponent(game);
        game.Expect(list.ScrollPosition > .99f, "the list where it was");
    }

    [Journey(IsNewcomer = true)]
    private static void NothingYet(GameClient game)
    {
        game.Open(Level);
        ShowTab(game, ImportTab);
        game.Picture("empty centre");
        game.Press(ExportTab);
        game.Expect(Screen(game).uiType == PlayerListScene.UI_TYPE.FOR_EXPORT, "the way to the centre");
        game.Open("Stats");
        ShowTab(game, "C_STAT_TAB_LEAGUE");
        game.Picture("no matches");
    }

    /// <summary>For journeys that have played a league match: it heads the history, counts in the totals, and opens its opponent.</summary>
    public static void ExpectInTheRecord(GameClient game, int matches, string opponent)
    {
        game.Open("Stats");
        ShowTab(game, "C_STAT_TAB_LEAGUE");
        game.Expect(game.World.Find<StatsScene>()!.leagueRecordView.valueMachCount.Text == $"{matches}", $"{matches} matches in all");
        game.Click<ListRow>();
        game.Expect(CloseOpponent(game).Contains(opponent), $"{opponent} behind the first row");
    }

    /// <summary>Says what stood in his window.</summary>
    private static string[] CloseOpponent(GameClient game)
    {
        game.WaitFor("the opponent", () => game.World.Find<FD_UserDetailedInfoView>() is { IsOpen: true });
        game.Picture("opponent");
        // Copied into an array before Escape, as the labels go with the window.
        string[] texts = [.. game.World.Find<FD_UserDetailedInfoView>()!.Object.GetAllInChildren<Label>().Select(label => label.Text)];
        game.PressKey(Engine.Key.Escape);
        game.Rest();
        return texts;
    }

    private static PlayerListScene Screen(GameClient game) => game.World.Find<PlayerListScene>()!;

    /// <summary>
    /// Gives the rows of the page that is shown. The count is taken at the call but the panels are
    /// fetched while enumerating, so ask again after a change of page, tab or squad.
    /// </summary>
    private static IEnumerable<PlayerListPanel> Rows(GameClient game)
    {
        var list = Screen(game).playerList.List;
        return Enumerable.Range(0, list.Count).Select(row => list.GetItem(row).Get<PlayerListPanel>()!);
    }

    /// <summary>
    /// Takes the first such man in the order of LineUp.reserves, so two calls give the same man
    /// until he leaves the list. It throws if there is none of that rarity.
    /// </summary>
    private static OwnedFootballerData Reserve(int rarity) =>
        LineUp.reserves.Select(id => Squad[id]).First(man => man.GetRarity() == rarity);

    private static void ShowTab(GameClient game, string tab) =>
        game.Click<LabelButton>(button => button.Name == TextDataManager.Change(tab));

    /// <summary>Turns the pages and scrolls until he is in view.</summary>
    private static PlayerListPanel RowOf(GameClient game, OwnedFootballerData man)
    {
        game.Rest();
        var screen = Screen(game);
        // Looks at the present page first, then at pages 1, 2 and so on: from page 3, a man on
        // page 2 costs two page changes. Beyond the last page the screen's number no longer
        // follows, and the Expect ends the search.
        for (var page = 1; !Rows(game).Any(row => row.data.Equals(man)); page++)
        {
            screen.OnClickPage(page);
            game.Expect(screen.Pages.Page == page, $"{man.GetName()} on one of the pages");
        }
        var found = Rows(game).First(row => row.data.Equals(man));
        screen.playerList.List.ScrollToItem(found.Get<ListRow>()!);
        game.Rest();
        return found;
    }

    private static void OpenProfile(GameClient game) =>
        game.Click<LabelButton>(button => button.Object.GetInParents<PlayerInformationButton>() != null, number: 1);

    /// <summary>
    /// One button in the row serves the sale, the export and the import, so the tab that is shown
    /// decides what happens. Store and AskBack switch the tab first; Choose needs the sale list in
    /// view.
    /// </summary>
    private static void Act(GameClient game, OwnedFootballerData man)
    {
        var row = RowOf(game, man);
        game.Click<LabelButton>(button => button == row.saleButtonObj);
    }

    /// <summary>
    /// Stops short of the sale and leaves the Sell button to the caller. The reward is a row
    /// counted from zero: 0 money, 1 friend points, 2 an item.
    /// </summary>
    private static void Choose(GameClient game, OwnedFootballerData man, int reward)
    {
        Act(game, man);
        game.Rest();
        game.Expect(!game.CanPress(Sell), "no sale before the choice");
        game.Click<ListRow>(number: reward);
    }

    public static void SellFor(GameClient game, OwnedFootballerData man, int reward, string? picture = null)
    {
        Choose(game, man, reward);
        if (picture != null) game.Picture(picture);
        game.Press(Sell);
        game.Expect(game.CloseDialog().Contains(man.GetName(), StringComparison.Ordinal), "the news of his sale");
        game.Expect(!Rows(game).Any(row => row.data.Equals(man)), "no row for him");
    }

    private static void Store(GameClient game, OwnedFootballerData man)
    {
        ShowTab(game, ExportTab);
        Act(game, man);
        game.Press(Yes);
        ExpectText(game, "FOOTBALLER_MOVE_TO_CENTER_SUCCESS", man.GetName());
    }

    /// <summary>
    /// Answers the first question and leaves the next dialog, which may ask for a pass, refuse or
    /// report success, to the caller. Waiting on the very dialog that was answered keeps that next
    /// one from being taken for it.
    /// </summary>
    private static void AskBack(GameClient game, OwnedFootballerData man)
    {
        ShowTab(game, ImportTab);
        Act(game, man);
        var question = game.World.Find<SystemDialog>()!;
        game.Press(Yes);
        game.WaitFor("the question's end", () => !question.IsAlive);
    }

    /// <summary>Sells and moves men, and each time the line breaks at another of the requests.</summary>
    private static void LoseEachAnswer(GameClient game)
    {
        // With 0 the first answer is already lost; with 1 that one arrives and the next is lost.
        foreach (var answered in (int[])[0, 1])
        {
            var (man, money) = (Reserve(rarity: 2), Club.game_point);
            Choose(game, man, reward: 0);
            Break(game, answered, () => game.Press(Sell));
            game.Expect(!Squad.ContainsKey(man.id) && Club.game_point == money + man.pcData!.sell_price, "the price once");
        }

        foreach (var answered in (int[])[0, 1])
        {
            var (man, passes) = (Reserve(rarity: 3), Passes);
            ShowTab(game, ExportTab);
            Act(game, man);
            Break(game, 0, () => game.Press(Yes));
            AskBack(game, man);
            Break(game, answered, () => game.Press(Yes));
            game.Expect(Squad.ContainsKey(man.id) && Passes == passes - 1, "him back, and the pass spent once");
        }
    }

    /// <summary>Loses all answers after the first few, reads what is said on the line that is back, and opens a profile.</summary>
    private static void Break(GameClient game, int answered, Action press)
    {
        game.Wire.BreakAfter = answered;
        press();
        game.RegainLine();
        game.Rest();
        // Whether a dialog stands here depends on which answer was lost. The profile then shows
        // that the screen still works, and nothing may be left over the list for the next step.
        if (game.Dialog != null) game.CloseDialog();
        OpenProfile(game);
        game.Rest();
        if (game.IsCovered) game.PressKey(Engine.Key.Escape);
    }

    private static GameClient ExpectTheSameAfterRestart(GameClient game, int hours = 0)
    {
        // The text is taken from the old client's state and compared with what the new one has
        // loaded. The caller has to go on with the client returned here.
        var before = Books;
        game = game.ComeBack(TimeSpan.FromHours(hours));
        game.Open(Level);
        game.Expect(Books == before, $"the books {before}, not {Books}");
        return game;
    }

    private static void SaveTheTeam(GameClient game)
    {
        game.Open("Team");
        var screen = Zel.Club.TeamManager.Instance!;
        game.Expect(screen.playerTeam.Members.All(man => Squad.ContainsKey(man.NumberInTheClub)), "nobody who was sold");
        // Leaving the team screen without a change sends nothing, so one man's role is toggled to
        // get a save and its message.
        screen.ToggleCoachSystem(screen.playerTeam.fieldPlayers[1]);
        game.Click("Bar/Return Button");
        ExpectText(game, "C_TEAM_MESSAGE_CONFIRM_SAVED");
        game.WaitFor("the way back", () => game.World.Level == Level);
        game.Rest();
    }

    public static void ExpectText(GameClient game, string key, params object?[] values)
    {
        // Reading the text closes the dialog, so a text can be checked once, and it must match in
        // full.
        var (text, said) = (TextDataManager.Format(key, values), game.CloseDialog());
        game.Expect(said == text, $"\"{text}\", not \"{said}\"");
    }
}

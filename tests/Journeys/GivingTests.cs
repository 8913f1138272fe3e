/*
 * Plays presents and trades between two clubs, a and b, and the ways in which the in-box deals
 * with a man who finds no place. Establish makes a club that may trade and own known men; Come
 * changes turns by opening a new client on that player's device. Club and the other static state
 * belong to whoever came last. The tests change the database between two presses to make the
 * player's screen out of date, so the order of change, reopening and press is the heart of each
 * step. Sums of money and drinks are carried through a whole test.
 */
using Zel.Network;
using Zel.Workbench.Journeys;
using static Zel.Workbench.Journeys.InBoxJourney;
using static Zel.Workbench.Journeys.SquadJourney;
using static Zel.Workbench.Journeys.TradeJourney;

namespace Zel.Tests;

/// <summary>Two friends on their own devices, who take turns at one server.</summary>
public sealed class GivingTests(StartTests.Server server) : IClassFixture<StartTests.Server>, IDisposable
{
    /// <summary>
    /// Till and Stock are the money and the drinks that Establish gives a club, and the sums below
    /// count from them. Drink, FriendPoints and TenPlaces are item ids; CupDeck is the kind of team
    /// that holds a man back.
    /// </summary>
    private const int Till = 100_000, Drink = 1, FriendPoints = 3, TenPlaces = 103, Stock = 10, CupDeck = 1;

    private readonly string devices = Directory.CreateTempSubdirectory("zel").FullName;

    private static UserData Club => GameStateManager.UserData.Value!;

    public void Dispose() => Directory.Delete(devices, recursive: true);

    [Fact]
    public void A_man_goes_as_a_present_once_he_is_out_of_the_cup_deck_and_others_in_a_trade()
    {
        // One of each goes onto the bench.
        var (b, nameOfB) = Establish("b", Person(6), Person(3));
        var (a, nameOfA) = Establish("a", Person(4), Person(5), Person(7));
        // Other relations go first, so that each is the other's only friend.
        server.Change($"delete from relations where asked_id in ({a}, {b}) or proposer_id in ({a}, {b})");
        server.Change($"insert into relations values ({a}, {b}, 1)");
        var present = GameStateManager.SearchOwnedFootballerData(OwnedFootballerType.Pc, Person(4).id)!;
        // A copy of a's own team becomes a cup deck with the man on its bench, for the cup whose
        // round ends last.
        server.Change($"""
            create temp table deck as select * from teams where user_id = {a};
            update deck set kind = {CupDeck}, number = {CupScheduleDataManager.AllData.MaxBy(round => round.end_at)!.cup_number},
                user_footballer_id_bench1 = {present.id};
            insert into teams select * from deck
            """);

        var game = Come("a", "Top");
        PresentJourney.OpenBox(game);
        // The words are read from his own row, since another row might show the same state.
        var words = PresentJourney.RowOf(game, present.Equals).Object.GetAllInChildren<Label>().Select(label => label.Text);
        Assert.Contains(TextDataManager.Change("C_PRESENT_STATE_CUP_MEMBER"), words);
        // He is out of the deck now, but the box in view was filled before; it is closed and
        // opened again, and his row is looked up anew.
        server.Change($"delete from teams where user_id = {a} and kind = {CupDeck}");
        game.Press("C_COMMON_BUTTON_CLOSE");
        game.Press("C_FRIEND_BUTTON_PRESENT");
        game.Rest();
        game.Click<ListRow>(PresentJourney.RowOf(game, present.Equals).Equals);
        game.Press(PresentJourney.Send);
        Agree(game);
        game.CloseDialog();
        game.Press("C_COMMON_BUTTON_CLOSE");
        game.Rest();
        game.PressKey(Engine.Key.Escape);
        game.Open(InBoxJourney.Level);
        ShowTab(game, "C_INBOX_TAB_SENT");
        Assert.True(game.Shows(present.GetName()) && game.Shows($"To {nameOfB}"));
        // The present cost its sender 2500, which stays in the sums below.
        Assert.Equal(Till - 2500, Club.game_point);

        // All of a's men get a skill in the third slot, so the game has to ask before one of them
        // is offered.
        server.Change($"update footballers set skill_id3 = {SkillDataManager.AllData[0].id}, skill_slot_number = 3 where user_id = {a}");
        game.Open(TradeJourney.Level);
        game.Press("C_TRADE_REQUEST_BUTTON");
        Assert.Equal(5, Compose(game, men: 1, drinks: "3").Single().GetRarity());
        // The first round answers Yes, which goes back, and the second No, which goes on. The
        // check at the head of the second round proves that going back sent nothing.
        foreach (var goesBackForTheSkill in new[] { Yes, "C_COMMON_BUTTON_NO" })
        {
            Assert.DoesNotContain("propose_trade", game.Wire.Calls);
            game.Press("C_TRADE_OK");
            Agree(game);
            game.WaitFor("the word about his skill", () => game.Shows(SkillDataManager.AllData[0].name));
            game.Press(goesBackForTheSkill);
            game.Rest();
        }
        ExpectText(game, "C_TRADE_REQUEST_SUCCESS_MESSAGE", nameOfB);

        game = Come("b", TradeJourney.Level, "C_TRADE_REQUEST_RECEPTION_MESSAGE", nameOfA);
        game.Press(View);
        game.Press(GoAhead);
        // A first answer with five drinks is composed and left again in three steps back; the
        // trade must still stand without an answer. Then another with one drink is sent, and that
        // is the one that counts.
        Compose(game, men: 1, drinks: "5");
        for (var step = 0; step < 3; step++)
        {
            game.Click("Back");
            // A double click would lead back only once.
            game.Wait(.5f);
        }
        game.Rest();
        Assert.True(game.Shows("No answer yet"));
        game.Press(GoAhead);
        Assert.Equal(3, Compose(game, men: 1, drinks: "1").Single().GetRarity());
        Decide(game, GoAhead, "C_TRADE_REPLY_POPUP_MESSAGE");

        game = Come("a", TradeJourney.Level, "C_TRADE_RECEPTION_POPUP_MESSAGE", nameOfB);
        game.Press(View);
        game.Press(GoAhead);
        Agree(game);
        // The skills were not taken away after the offer, so a is asked again before he accepts;
        // Yes goes back once more, and no acceptance may have been sent.
        game.WaitFor("the word about a skill that he got meanwhile", () => game.Shows(SkillDataManager.AllData[0].name));
        game.Press(Yes);
        game.Rest();
        Assert.DoesNotContain("accept_trade", game.Wire.Calls);
        // The view was opened while he had the skill, so a leaves it and opens it again to accept
        // without the question.
        server.Change($"update footballers set skill_id3 = 0, skill_slot_number = 0 where user_id = {a}");
        game.Click("Back");
        game.Rest();
        game.Press(View);
        LoseAnswer(game, GoAhead);
        // 100,000 less 2500 for the present and 3800 for the trade is 93,700; ten drinks less
        // three are seven. What b gave, one man and one drink, waits in the in-box as two entries
        // and isn't in the stock yet.
        Assert.Equal((Till - 2500 - 3800, Stock - 3, 2), (Club.game_point, GameStateManager.HaveItemStack(Drink), Club.user_box_cnt));

        game = Come("b", TradeJourney.Level, "C_TRADE_NOTIFY_SUCCESS_POPUP_MASSAGE", nameOfA);
        game.Open(InBoxJourney.Level);
        Act(game, entry => entry.reason_id == InBoxReason.PRESENT);
        Agree(game);
        game.CloseDialog();
        ShowTab(game, "C_INBOX_TAB_RECEIVED");
        Assert.True(game.Shows($"Present from {nameOfA}") && game.Shows($"From a trade with {nameOfA}") && game.Shows("x3"));
        // The trade cost b 800, and the present cost him nothing.
        Assert.Equal(Till - 800, Club.game_point);
        game.Open(TradeJourney.Level);
        // The notice of success was shown when b came and must not come a second time.
        Assert.Null(game.Dialog);
        LoseRaces(game, a, nameOfA);
    }

    [Fact]
    public void A_man_without_a_place_goes_to_the_centre_is_sold_or_waits()
    {
        var (club, _) = Establish("a");
        Post(club, Person(3), Person(3), Person(4), Person(5));
        // With 500 places fewer there is no room in the squad for anybody. The greeting points
        // stand at 99,995, so ten more would make 100,005, and the in-box refuses them.
        server.Change($"""
            update clubs set extra_slot_count = -500, greeting_point = 99995 where id = {club};
            insert into box (user_id, reason_id, target_type, target_id, cnt, stored_at)
            values ({club}, 1, 1, {FriendPoints}, 10, datetime())
            """);
        var game = Come("a", InBoxJourney.Level);
        var points = Act(game, entry => entry.target_id == FriendPoints);
        ExpectText(game, "C_INBOX_MESSAGE_ITEM_LIMIT", points.name);
        // He is received behind the client's back, so the press comes too late. Of five entries
        // four remain: the points, both men of rarity 3 and the one of rarity 4.
        server.Change($"update box set received_at = stored_at where user_id = {club} and target_id = {Person(5).id}");
        Act(game, entry => entry.target_id == Person(5).id);
        ExpectText(game, "C_USER_BOX_ITEM_ALREADY_RECEIVED");
        game.WaitFor("the list without him", () => Rows(game).Count() == 4);
        // The first of the two equal men goes to the centre, which takes time, so he isn't owned
        // as a squad man afterwards.
        var stored = Act(game, entry => entry.target_id == Person(3).id);
        game.WaitFor("the time that it takes", () => game.Dialog?.Contains("after 6 hours", StringComparison.Ordinal) == true);
        Agree(game);
        ExpectText(game, "C_INBOX_MESSAGE_RESULT_RECEIVED", stored.name);
        Assert.False(IsOwned(stored));

        // The same target now means the second copy, as the first entry is gone. One already
        // stands in the centre, so this one can only be sold.
        Act(game, entry => entry.target_id == stored.target_id);
        game.WaitFor("the offer to sell the second copy", () => game.Shows("Your own copy is in the footballer centre"));
        game.Rest();
        game.Click<ListRow>();
        game.Press("C_PLAYERLIST_BUTTON_SELL");
        ExpectText(game, "C_INBOX_MESSAGE_SALE_CONPLETED", stored.name);

        // Now the centre has no room either. The last man can't be taken in, and the player is led
        // to the squad list to make room.
        server.Change($"update clubs set extra_center_headcount = -500 where id = {club}");
        Act(game, entry => entry.IsFootballer());
        Agree(game, "C_INBOX_MESSAGE_JUMP_PLAYERLIST_CONFIRM");
        game.WaitFor("the squad list", () => game.World.Level == "PlayerList");
        // Only the sale has brought money. The points and the man of rarity 4 still wait, which
        // makes two entries.
        Assert.Equal((Till + Person(3).sell_price, 2), (Club.game_point, Club.user_box_cnt));

        // The club could still use 15 places, and ten of them wait.
        server.Change($"""
            update clubs set extra_slot_count = {ClubItems.MostSquadPlaces - 15} where id = {club};
            insert into box (user_id, reason_id, target_type, target_id, cnt, stored_at) values ({club}, 1, 1, {TenPlaces}, 1, datetime())
            """);
        game.Open("Shop");
        game.World.Find<Acquisition.ShopScene>()!.Shelf.Select(offer => offer.content[0].item_id == TenPlaces);
        game.Press("C_SHOP_BUTTON_BUY");
        game.Press("C_SHOP_BUTTON_BUY");
        ExpectText(game, "C_SHOP_TEXT_PLACES_WAITING", ItemDataManager.Get(TenPlaces).name);
    }

    /// <summary>Again and again the friend, or the calendar, is a moment quicker than the player.</summary>
    private void LoseRaces(GameClient game, int friend, string name)
    {
        // OpenTrade only builds the statement here; Offer runs it after the player has composed
        // his offer and before he sends it. Each Offer needs a state without a living trade to
        // begin with, which the steps between them restore.
        Offer(OpenTrade($"{Club.id}"), "C_TRADE_REQUEST_INTTRVENTION_POPUP_MASSAGE");
        // The friend's trade is turned round, so that the player is the one who proposed and now
        // has to approve. He looks, goes back and looks again to have that state on his screen
        // before the friend calls it off.
        server.Change($"update trades set from_user_id = {Club.id}, to_user_id = {friend}, advance = 2 where alive = 1");
        game.Press(View);
        game.Click("Back");
        game.Press(View);
        server.Change($"update trades set alive = 0, called_off_by = {friend} where alive = 1");
        Decide(game, GoAhead, "C_TRADE_FROM_APPROVAL_FAILED_POPUP_MESSAGE");
        Offer(OpenTrade($"{Club.id}"), "C_TRADE_REQUEST_INTTRVENTION_POPUP_MASSAGE");
        game.Press(View);
        // Here the trade ends without anyone calling it off, while the player still has it open
        // and wants to cancel.
        server.Change("update trades set alive = 0");
        Decide(game, "C_TRADE_CANCEL", "C_TRADE_FROM_REPLY_FAILED_POPUP_MESSAGE");
        // The friend now trades with a computer's club, so he can't be asked, and the list has to
        // say why beside his name.
        Offer(OpenTrade("(select min(id) from clubs where is_computer = 1)"), "C_TRADE_REQUEST_FAILED_POPUP_MASSAGE");
        Assert.True(game.Shows(name) && game.Shows("In another trade"));

        void Offer(string meanwhile, string verdict)
        {
            // The change comes between composing and deciding; earlier, the game could have seen
            // it and not let the player begin.
            game.Press("C_TRADE_REQUEST_BUTTON");
            Compose(game, men: 0, drinks: "1");
            server.Change(meanwhile);
            Decide(game, "C_TRADE_OK", verdict);
        }

        // The partner is put into the statement as it stands, so it may be an id or a subquery in
        // brackets.
        string OpenTrade(string partner) => $"""
            insert into trades (alive, status_from, status_to, advance, from_user_id, from_user_notify, to_user_id, to_user_viewed,
                to_user_notify, to_game_point, created_at)
            values (1, 0, 0, 1, {friend}, 0, {partner}, 0, 0, 0, datetime())
            """;
    }

    /// <summary>
    /// The same rarity always gives the same man, so the tests can name him again without keeping
    /// him. It throws if no man of that rarity can be both given and sold.
    /// </summary>
    private static PcFootballerData Person(int rarity) =>
        PcFootballerDataManager.AllData.Last(person => person is { can_gift: 1, legend: 0, can_sell: 1 } && person.rarity_id == rarity);

    /// <summary>Founds a club, lets it have played for a while, and collects some men for it who are all that it may give away.</summary>
    private (int Id, string Name) Establish(string device, params PcFootballerData[] men)
    {
        var game = Come(device, TradeJourney.Level);
        // A new club can't trade yet: it is told of the third day, and the game doesn't even ask
        // the server for a trade.
        Assert.True(game.Shows("day 3 of play") && !game.Wire.Calls.Contains("get_trade"));
        var id = Club.id;
        // The logins and the level open trading. Shifting 1 by the help kind and taking 1 away
        // sets all the bits below it, so a kind of 4 would give 15. The first men can't be given
        // away and the entries in the in-box count as received, which leaves only what is posted
        // next.
        server.Change($"""
            update accounts set login_count = 10 where user_id = {id};
            update clubs set level = 10, game_point = {Till}, tutorial = -1, help = {(1 << (int)HelpFlag.Kind) - 1} where id = {id};
            update footballers set can_gift = 0 where user_id = {id};
            update box set received_at = stored_at where user_id = {id};
            insert or replace into items values ({id}, {Drink}, {Stock})
            """);
        // Posted after the update above, or these men would be marked as received too. The client
        // then comes anew to see them and takes them in one by one.
        Post(id, men);
        game = Come(device, InBoxJourney.Level);
        foreach (var man in men)
        {
            Act(game, entry => entry.target_id == man.id);
            game.CloseDialog();
        }
        return (id, Club.club_name);
    }

    /// <summary>
    /// Each man gets an entry of his own, so the same man given twice waits twice.
    /// </summary>
    private void Post(int club, params PcFootballerData[] men) => server.Change(string.Concat(men.Select(man => $"""
        insert into box (user_id, reason_id, target_type, target_id, cnt, stored_at) values ({club}, 1, 2, {man.id}, 1, datetime());
        """)));

    /// <param name="notice">The key of what the player must be told there.</param>
    private GameClient Come(string device, string level, string? notice = null, string? about = null)
    {
        // The same device name leads to the same folder and so to the same club. Without a notice
        // nothing is checked, and a dialog that is open stays open for the caller.
        var game = new GameClient(server.Installation, Directory.CreateDirectory(Path.Combine(devices, device)).FullName);
        game.Open(level);
        if (notice != null) ExpectText(game, notice, about);
        return game;
    }
}

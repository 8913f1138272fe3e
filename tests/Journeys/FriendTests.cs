/*
 * Plays two friends, a and b, in turns through search, invitation, greeting, match and removal.
 * Come opens a new client on the folder of one device, so the same letter brings back the same
 * club. Club and Manager read static state, which belongs to whoever came last; what is needed of
 * the other player must be kept in locals before the change of turns. Act and Settle do the
 * clicking and wait until the screen is free again, and the server's database is changed directly
 * where a third hand is needed.
 */
using Zel.Home;
using Zel.Match;
using Zel.Social;
using Zel.Workbench.Journeys;

namespace Zel.Tests;

/// <summary>Two players on their own devices, who take turns at one server.</summary>
public sealed class FriendTests(StartTests.Server server) : IClassFixture<StartTests.Server>, IDisposable
{
    /// <summary>
    /// A name with an open tag, signs and a placeholder in it, to show that a message takes it as
    /// plain text.
    /// </summary>
    private const string Marked = "<b>#%$p# {0}", Search = "C_FRIEND_BUTTON_SEARCH";

    private readonly string devices = Directory.CreateTempSubdirectory("zel").FullName;

    private static UserData Club => GameStateManager.UserData.Value!;

    private static FD_FriendDataManager Manager => FD_FriendDataManager.GetInstance();

    public void Dispose() => Directory.Delete(devices, recursive: true);

    [Fact]
    public void They_find_befriend_greet_play_and_remove_each_other()
    {
        Come("b");
        // Kept now, because Club means the other player as soon as a comes. The points serve as
        // the starting count for both, as both clubs begin alike.
        var (b, name, code, points) = (Club.id, Club.club_name, Club.invitation_id!, Club.greeting_point);
        var game = Come("a");
        var a = Club.id;
        // Level and town are searched without a text. The name is typed in capitals, so the search
        // must not mind the case.
        foreach (var (kind, text) in new[] { ("LEVEL", null), ("TOWN", null), ("NAME", name.ToUpperInvariant()), ("CODE", code) })
        {
            // Emptied each time, or a hit of the search before would satisfy the wait.
            Manager.searchDataList.Clear();
            game.Press("C_FRIEND_BUTTON_" + kind);
            game.Rest();
            if (text != null) game.Type(text);
            game.Press(Search);
            game.WaitFor($"the club by {kind}", () => Manager.searchDataList.Exists(row => row.userData.id == b));
        }
        // This must leave no relation behind, since the real invitation follows at once.
        ExpectRequestMeanwhile(game, from: b);
        Act(game, b, FD_FriendView.SHORTCUT_TYPE.INVITING);
        EnterOnABadLine(game, code);

        game = Come("b");
        Assert.Contains(Manager.friendDataList, row => row.userData.id == a && row.friendState == FriendData.STATE.STATUS_INVITED);
        var badge = game.World.Find<GameMenuBar>()!.labelInvited.Object.Get<BadgeFace>()!;
        // The badge is read before the answer; afterwards the club's count is one lower and the
        // badge has to follow it.
        var waiting = badge.Count;
        Act(game, a, FD_FriendView.SHORTCUT_TYPE.INVITED_ACCEPT);
        Assert.Equal((Club.friend_invited_count + 1, Club.friend_invited_count), (waiting, badge.Count));
        Act(game, a, FD_FriendView.SHORTCUT_TYPE.GREETING_SKIP);
        Assert.Equal((1, points + 10), (Club.friend_count, Club.greeting_point));

        game = Come("a");
        // Two pieces of news from b are waiting for a, who was away while b accepted and greeted.
        Assert.Equal([b, b], Manager.historyDataList.Select(news => news.from_user_id));
        Act(game, b, FD_FriendView.SHORTCUT_TYPE.GREETING_SKIP);
        // The counts go on from the same start: 15 points more for a here, and 25 more once the
        // friendly match below is over.
        Assert.Equal((1, 0, points + 15), (Club.friend_count, Club.friend_inviting_count, Club.greeting_point));
        var friend = Manager.friendDataList.Single(row => row.userData.id == b);
        game.Open("FriendMatchList");
        FM_CompetitionView.Open(friend.userData);
        LeagueJourney.PlayMatch(game, start: "C_FRIEND_BUTTON_KICK_OFF");
        Assert.Equal((points + 25, friend.userData.emblem_id), (Club.greeting_point, GameResult.opponentEmblemID));

        game = Come("b");
        Assert.Equal("C_FRIEND_ACTIVITY_PLAYED", Manager.historyDataList[0].message_id);
        friend = Manager.friendDataList.Single(row => row.userData.id == a);
        // Only the client's copy of the name is changed; the server still knows the old one.
        friend.userData.club_name = Marked;
        FD_UserDetailedInfoView.Open(friend);
        game.Press("C_FRIEND_BUTTON_REMOVE");
        game.Press("C_COMMON_BUTTON_YES");
        game.WaitFor("the removal", () => Club.friend_count == 0);
        var told = game.CloseDialog();
        // The sentence must begin with the tag as it was typed and still reach its last word, so
        // nothing of the name was read as markup or as a format.
        Assert.True(told.StartsWith("<b>", StringComparison.Ordinal) && told.EndsWith("list.", StringComparison.Ordinal), told);
        // The removal was b's doing, and a must find it done on his side too.
        Come("a");
        Assert.Equal(0, Club.friend_count);
    }

    /// <summary>Another club asks while the page is open, and thinks better of it: each time the friends' tab knows.</summary>
    private void ExpectRequestMeanwhile(GameClient game, int from)
    {
        // Written straight into the table, so the open page hears nothing of it and has to ask.
        server.Change($"insert into relations (proposer_id, asked_id) values ({from}, {Club.id})");
        TurnToFriends("the request", () => Manager.friendDataList.Exists(row => row.userData.id == from));
        server.Change($"delete from relations where proposer_id = {from}");
        TurnToFriends("its end", () => !Manager.friendDataList.Exists(row => row.userData.id == from));

        void TurnToFriends(string what, Func<bool> isThere)
        {
            game.WaitFor("a free screen", () => game.IsFree);
            var page = game.World.Find<FriendScene>()!;
            // Leaving the tab and coming back is what makes the page look again. The click goes
            // directly to the page, past any dialog, which is why a free screen is awaited first.
            page.ClickTab((int)ClubListScene.PANEL_TYPE.PANEL_SEARCH);
            page.ClickTab((int)ClubListScene.PANEL_TYPE.PANEL_FRIEND);
            game.WaitFor(what, isThere);
        }
    }

    private static void EnterOnABadLine(GameClient game, string code)
    {
        // Counted before the code is sent; success puts three more entries into the in-box and
        // takes the button away, so the code can't be entered twice.
        var waiting = Club.user_box_cnt;
        game.World.Find<FriendScene>()!.ChangePanel(ClubListScene.PANEL_TYPE.PANEL_SPREAD);
        game.Press("C_FRIEND_BUTTON_ENTER_CODE");
        game.Rest();
        game.Type(code);
        // Set only now, so that the requests before it get through and the sending of the code is
        // the one that suffers.
        game.Wire.BreakAfter = 0;
        game.Press("C_FRIEND_BUTTON_SEND");
        game.RegainLine();
        Assert.Equal(TextDataManager.Change("C_OPTION_SUCCESS_INVITING"), game.CloseDialog());
        game.Rest();
        Assert.Equal((waiting + 3, false), (Club.user_box_cnt, game.CanPress("C_FRIEND_BUTTON_ENTER_CODE")));
    }

    private static void Act(GameClient game, int id, FD_FriendView.SHORTCUT_TYPE type)
    {
        game.WaitFor("a free screen", () => game.IsFree);
        // The shortcut is called on the scene without its button; the outcome always comes as a
        // dialog, and without waiting for it Settle could find the screen still free and return
        // too early.
        game.World.Find<FriendScene>()!.CallBackClickShortCutButton(id, "them", null, type);
        game.WaitFor("the outcome", () => game.Dialog != null);
        game.PressAny("C_COMMON_BUTTON_OK");
        Settle(game);
    }

    /// <summary>
    /// The condition itself does the work: each time it is asked it presses OK if it can and lets
    /// the game rest, so several notices in a row are cleared until none is left.
    /// </summary>
    private static void Settle(GameClient game) => game.WaitFor("a free screen", () =>
    {
        game.PressAny("C_COMMON_BUTTON_OK");
        game.Rest();
        return game.IsFree;
    });

    private GameClient Come(string device)
    {
        var game = new GameClient(server.Installation, Directory.CreateDirectory(Path.Combine(devices, device)).FullName);
        game.Open("FriendList");
        Settle(game);
        return game;
    }
}

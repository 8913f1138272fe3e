/*
 * Plays the friends pages and friendly matches through a GameClient and compares the club's own
 * counters with the lists that FD_FriendDataManager holds. Journeys read counters before acting
 * and expect exact differences, so a thing done twice or not at all shows up as a wrong number.
 * Cut performs an action whose reply is lost, and Twice adds a second try on a working line;
 * together they check that repeating a request has one effect. Some journeys call scene callbacks,
 * change table rows or edit replies to reach states that ordinary presses do not bring about here.
 */
using System.Text.RegularExpressions;
using Zel.Engine;
using Zel.Footballers;
using Zel.Match;
using Zel.Network;
using Zel.Social;
using static Zel.FriendData;

namespace Zel.Workbench.Journeys;

internal static class FriendsJourney
{
    private const string Friends = "FriendList", Friendlies = "FriendMatchList", Search = "C_FRIEND_BUTTON_SEARCH";
    private const string Send = "C_FRIEND_BUTTON_SEND", Play = "C_FRIEND_LABEL_BUTTON_INVITED_COMPETITION";
    private const string Accept = "C_FRIEND_LABEL_BUTTON_INVITED_ACCEPT", Ask = "C_FRIEND_LABEL_BUTTON_PROPOSE";
    private const string Decline = "C_FRIEND_LABEL_BUTTON_INVITED_CANCEL", Withdraw = "C_FRIEND_LABEL_BUTTON_INVITING_CANCEL";
    private const string Greet = "C_FRIEND_LABEL_BUTTON_GREETING", KickOff = "C_FRIEND_BUTTON_KICK_OFF", Yes = "C_COMMON_BUTTON_YES";

    /// <summary>
    /// Read through a property each time, so checks see the present user data, also after the
    /// client has come back. It needs a signed-in player.
    /// </summary>
    private static UserData Club => GameStateManager.UserData.Value!;

    private static FD_FriendDataManager Manager => FD_FriendDataManager.GetInstance();

    [Journey]
    private static void Friendships(GameClient game)
    {
        game.Open(Friends);
        game.Picture("friends");
        var (friends, points) = (Club.friend_count, Club.greeting_point);
        game.Press(Accept);
        game.CloseDialog();
        game.Press(Decline);
        game.CloseDialog();
        game.Press(Withdraw);
        game.CloseDialog();
        game.Rest();
        // One proposal was accepted, one declined and one of the club's own withdrawn. The list
        // must therefore hold just the friends, one more than before, and the taken slots must
        // agree with it.
        game.Expect(Manager.friendDataList.Count == friends + 1 && Club.TakenFriendSlots == friends + 1, "a friend more, no proposals");
        // Emptied so that only the second press of the tab can put get_friendships into the
        // record.
        game.Wire.Calls.Clear();
        game.Click<LabelButton>(button => button.Name == TextDataManager.Change("C_FRIEND_TAB_FRIENDS"));
        game.Rest();
        game.Expect(game.Wire.Calls.Contains("get_friendships"), "the friends anew at a second press of their tab");

        OpenFirstClub(game);
        game.Picture("club");
        game.Press(Greet);
        game.Picture("greeting");
        game.Press(Send);
        game.WaitFor("the greeting's end", () => game.World.Find<FD_GreetingView>() == null);
        game.Picture("greeted");
        // Greeting points are held in two places, the user data and the stack of item 3, and both
        // must move together: 40 points become 50 in each.
        game.Expect(Club.greeting_point == points + 10 && GameStateManager.HaveItemStack(3) == points + 10, "ten points, also as items");
        Remove(game);
        game.CloseDialog();
        game.Rest();
        game.Expect(Club.friend_count == friends && Manager.friendDataList.Count == friends, "the friend gone");
        // Asks for the records directly with the scene's callback, then waits until no row is
        // without them.
        Manager.GetFriendMatchStats(game.World.Find<FriendScene>()!.CallbackFriendMatchStats);
        game.WaitFor("the league records", () => Manager.friendDataList.TrueForAll(row => row.MacthState != null));

        Turn(game, "SEARCH");
        game.Picture("search");
        game.Press("C_FRIEND_BUTTON_TOWN");
        game.Picture("by town");
        game.Press(Search);
        game.Picture("found");
        var found = Manager.searchDataList;
        // The count is tested too, since TrueForAll is also true for an empty list.
        game.Expect(found.Count > 0 && found.TrueForAll(row => row.userData.hometown_id == Club.hometown_id), "the neighbours");
        game.Press("C_FRIEND_BUTTON_LEVEL");
        game.Type("0100");
        game.Press(Search);
        // CloseDialog returns the words of the dialog it closes, so closing and checking are one
        // step. The search is then pressed again without further typing.
        game.Expect(game.CloseDialog().Contains("1 to 100", StringComparison.Ordinal), "the levels that there are");
        game.Picture("by level");
        game.Press(Search);
        Turn(game, "ACTIVITY");
        game.Picture("activity");
        Turn(game, "INVITE");
        game.Picture("invite");
        game.Press("C_FRIEND_BUTTON_ENTER_CODE");
        // The club's own code is the one entered, and the game must answer as if no such code
        // existed.
        game.Type(Club.invitation_id!);
        game.Press(Send);
        game.Expect(game.CloseDialog() == TextDataManager.Change("C_OPTION_ERROR_INVITATION_ID_NOT_FOUND"), "no use of the own code");
        game.PressKey(Key.Escape);
        game.Expect(game.World.Find<FD_InviteInputWindow>() == null, "the window gone");
    }

    /// <summary>A new club finds friends with nobody else at the server.</summary>
    [Journey(IsNewcomer = true)]
    private static void FirstFriends(GameClient game)
    {
        game.Open(Friends);
        // The reply to the explanation's OK is lost and the client comes back with no time gone.
        // The help flag is checked in the new session, so it cannot be a leftover in the old one's
        // memory.
        Cut(game, () => game.Press("C_COMMON_BUTTON_OK"));
        game = game.ComeBack(TimeSpan.Zero);
        game.Open(Friends);
        game.Expect(game.Dialog == null && Club.IsHelp(HelpFlag.Friends), "no second explanation");
        Turn(game, "SEARCH");
        game.Picture("first visit");
        game.Expect(Club.friend_invited_count == 3, "three proposals");
        game.Press("C_FRIEND_BUTTON_LEVEL");
        game.Rest();
        // Searches with the Enter key here, where the other journeys press the button.
        game.PressKey(Key.Enter);
        game.Press(Ask);
        game.CloseDialog();
        game.Rest();

        game = game.ComeBack(TimeSpan.FromDays(30));
        game.Open(Friends);
        // Thirty days pass after a single proposal, yet only two entries may be in the history:
        // the acceptance and one greeting, not one for each day.
        game.Expect(Club.friend_count == 1 && Manager.historyDataList.Count == 2, "the proposal accepted, and one day's greeting");
        Turn(game, "ACTIVITY");
        game.Picture("greeted");
    }

    /// <summary>The server does each thing, and the game never hears of it; then the player tries again.</summary>
    [Journey(IsPlayedOnce = true)]
    private static void FriendsOnABadLine(GameClient game)
    {
        game.SignIn();
        Cut(game, () => game.Enter(Friends));
        game.Press("C_COMMON_BUTTON_RETRY");
        var (friends, points) = (Club.friend_count, Club.greeting_point);
        // The first Accept gets no reply and the second does. Both the club's counter and the rows
        // that are friends must still have risen by one, not two.
        Twice(game, () => game.Press(Accept));
        game.Expect(Club.friend_count == friends + 1 && Manager.friendDataList.Count(IsFriend) == friends + 1, "one friend more");
        Twice(game, () => game.Click("GREETING_SKIP"));
        game.Expect(Club.greeting_point == points + 10 && game.Shows("Greeted"), "the points of one greeting");
        OpenFirstClub(game);
        Twice(game, () => game.Press(Accept));
        game.Expect(Club.friend_count == friends + 2 && game.World.Find<FD_UserDetailedInfoView>() == null, "another, from its window");

        Turn(game, "SEARCH");
        game.Press("C_FRIEND_BUTTON_LEVEL");
        Cut(game, () => game.Press(Search));
        // The search by level has to be opened again after the cut before Search can be repeated.
        game.Press("C_FRIEND_BUTTON_LEVEL");
        game.Press(Search);
        Twice(game, () => game.Press(Ask));
        // One proposal was already out, so asking twice for the same club must give 2 and not 3.
        game.Expect(Club.friend_inviting_count == 2, "one proposal more");

        Turn(game, "FRIENDS");
        // Two proposals are out, and each is withdrawn with a lost reply and a second try, which
        // brings the count from 2 to 0.
        Twice(game, () => game.Press(Withdraw));
        Twice(game, () => game.Press(Withdraw));
        game.Expect(Club.friend_inviting_count == 0 && Manager.friendDataList.TrueForAll(IsFriend), "both withdrawn");
        OpenFirstClub(game);
        // Remove has two presses, the button and the confirmation, and both are repeated. Two
        // friends were gained and one goes, hence friends + 1.
        Twice(game, () => Remove(game));
        game.Expect(Club.friend_count == friends + 1 && Manager.friendDataList.Count == friends + 1, "one friend less");

        static bool IsFriend(FriendData row) => row.friendState == STATE.STATUS_FRIEND;
    }

    [Journey]
    private static void ActivityOnABadLine(GameClient game)
    {
        game.SignIn();
        // Breaks only the call for the activity, so the friends page opens and the missing part
        // has to be fetched later with the retry button.
        game.Wire.BreakAt = "get_activity";
        game.Enter(Friends);
        Read(game, "C_NETWORK_MESSGE_ERROR_CONNECT");
        game.Wire.BreakAt = null;
        Turn(game, "ACTIVITY");
        game.Picture("not fetched");
        game.Press("C_COMMON_BUTTON_RETRY");
        Cut(game, () => OpenFirstClub(game));
        OpenFirstClub(game);
        game.WaitFor("the sender's window", () => game.World.Find<FD_UserDetailedInfoView>() != null);
        game.Click("Close");
        Turn(game, "FRIENDS");
        Twice(game, () => game.Press(Decline));
        // The proposal that remains has a row in the list but takes no friend slot, which is the
        // one between the two counts.
        game.Expect(Club.friend_invited_count == 1 && Manager.friendDataList.Count == Club.TakenFriendSlots + 1, "one proposal declined");
    }

    /// <summary>What other tables would show: a footballer as an award, and the way to a post.</summary>
    [Journey]
    private static void SpreadTheWord(GameClient game)
    {
        game.SignIn();
        var (hidden, award) = (GameConstantDataManager.Get("DISABLE_FACEBOOK_BUTTON"), InviteAwardDataManager.MakeList(1)[1]);
        // These rows are shared tables, so their values are kept and put back in the finally
        // block, even if opening the page throws. The changed values need to be there only while
        // the page is built.
        var shipped = (hidden.intValue, award.item_id, award.footballer_id);
        (hidden.intValue, award.item_id, award.footballer_id) = (0, 0, PcFootballerDataManager.AllData[^1].id);
        try
        {
            // Must be set before the page opens, as it sends the player to the invitations.
            GameStateManager.IsJumpInvite = true;
            game.Open(Friends);
        }
        finally
        {
            (hidden.intValue, award.item_id, award.footballer_id) = shipped;
        }
        game.Picture("awards");
        game.Press("C_FRIEND_BUTTON_SHARE");
        game.Picture("post");
        game.Press("C_FRIEND_BUTTON_POST");
        Read(game, "C_OPTION_WARNNING_NOT_LOGIN");
        game.Press(Yes);
        Read(game, "C_OPTION_MESSAGE_SOCIAL_LOGIN_FAILED");

        var panel = game.World.Find<PostPanel>()!;
        // Signing in to the social network fails here, so the journey calls the panel itself to go
        // on to the question.
        panel.ConfirmPost();
        game.Picture("question");
        game.Press(Yes);
        Read(game, "C_FRIEND_MESSAGE_INVITE_FACEBOOK_POST_FAILED");
        // Reports a successful post straight to the panel. The first report earns the thanks; the
        // next loses its reply, and the one after must be told that the word was already spread.
        Post();
        Read(game, "C_FRIEND_MESSAGE_SCCESS_SPREAD");
        Cut(game, Post);
        Post();
        Read(game, "C_FRIEND_MESSAGE_ALREADY_SPREAD");
        game.WaitFor("a free screen", () => game.IsFree && !DialogManager.Instance.IsNetworkAccess);

        void Post() => panel.CallBackSocial(FacebookHelper.TYPE.FB_POST, true, null);
    }

    /// <summary>Our server takes no such name; another one might hand it out.</summary>
    [Journey(IsPlayedOnce = true)]
    private static void NamesWithMarkup(GameClient game)
    {
        const string Name = "<color=red>X";
        game.SignIn();
        // What the player has typed, the inspector lets pass.
        game.Write(Name);
        // Replaces club names in the replies, except those that begin with the player's own:
        // "club_name":"Rovers" turns into the marked-up name. It is set after signing in, because
        // it needs the own name, and before the page opens, so that the list arrives changed.
        game.Wire.Edit = reply => Regex.Replace(reply, $"club_name\":\"(?!{Club.club_name})[^\"]*", $"club_name\":\"{Name}");
        game.Open(Friends);
        ExpectIn<ListRow>();
        OpenFirstClub(game);
        ExpectIn<FD_UserDetailedInfoView>();
        game.PressKey(Key.Escape);
        game.Press(Accept);
        ExpectIn<SystemDialog>();
        game.CloseDialog();
        Turn(game, "ACTIVITY");
        ExpectIn<ListRow>();
        game.Open(Friendlies);
        game.Click("VISIT");
        ExpectIn<FM_CompetitionView>();

        // Looks for the name without its first character, color=red>X, so the check does not
        // depend on how the bracket itself is shown. The text must also lie inside a T, so the
        // same name elsewhere on the screen does not count.
        void ExpectIn<T>() where T : Component => game.WaitFor($"the name as it is in a {typeof(T).Name}", () =>
            new Sight(game.World).Texts.Exists(text => text.Words.Contains(Name[1..]) && text.Piece.Object.GetInParents<T>() != null));
    }

    /// <summary>The ways to a club that do not begin at its row.</summary>
    [Journey]
    private static void OtherClubs(GameClient game)
    {
        game.Open(Friendlies);
        // Takes the last friend and later checks that the first has no records, so the list must
        // hold at least two.
        var (scene, friend) = (game.World.Find<FriendMatchScene>()!, Manager.friendDataList[^1]);
        scene.SetSearchListData([friend]);
        Manager.GetSearchMatchStats(scene.CallbackSearchMatchStats);
        game.WaitFor("the league records", () => friend.MacthState != null);
        game.Expect(Manager.friendDataList[0].MacthState == null, "no records of clubs that were not asked for");
        game.Rest();
        scene.OpenUserDetailedWindow(null, friend.userData.id);
        game.Press("C_LOGIN_BUTTON_CANCEL");
        game.Rest();

        // Fetches one footballer lent by the friend's club and opens his profile, from which the
        // lender's club can be reached.
        new RequestGuard(scene).Fetch(
            done => new MessageGetUserCupHelperFootballer(new([friend.userData.id], limit: 1), done, null),
            reply => PlayerInformationWindow.Open(reply.CupHelperList![0]));
        game.Press("C_PROFILE_BUTTON_LENDER");
        game.Picture("lender");
        game.Expect(game.Shows(friend.userData.club_name) && !game.CanPress(Greet), "the lender's club, only to look at");
        game.PressKey(Key.Escape);
        game.WaitFor("the profile", () => game.CanPress("C_PROFILE_BUTTON_LENDER"));
    }

    [Journey]
    private static void Friendly(GameClient game)
    {
        game.Open(Friendlies);
        game.Picture("opponents");
        var (stamina, points) = (Club.match_point, Club.greeting_point);
        game.Click("VISIT", number: 3);
        game.Picture("bill");
        // The first kick-off loses its reply and PlayMatch presses the same button again. The
        // match costs 2, so stamina of 10 must end at 8; 6 would mean it was paid twice.
        Cut(game, () => game.Press(KickOff));
        LeagueJourney.PlayMatch(game, start: KickOff);
        LeagueJourney.ReadReports(game);
        game.Picture("result");
        game.Expect(!game.CanPress(Play), "no rows behind the result");
        game.PressKey(Key.Escape);
        game.WaitFor("the rows", () => game.CanPress(Play));
        game.Expect(Club.match_point == stamina - 2 && Club.greeting_point == points + 10, "the cost once, and a friend's points");

        // Brings stamina to exactly 1, below the cost of 2: at 8 the amount passed is -7.
        GameStateManager.UserDataAddCostMatch(1 - Club.match_point, false);
        game.Press(Play);
        game.Picture("too tired");
        var calls = game.Wire.Calls.Count;
        game.Press(KickOff);
        game.WaitFor("the offer of a drink", () => game.Dialog != null);
        // An unchanged number of calls shows that the game refused by itself, without asking the
        // server.
        game.Expect(game.Wire.Calls.Count == calls && game.World.Find<TheGame>() == null, "nothing sent");
    }

    /// <summary>
    /// Builds the button's path from the tab's displayed text, so the argument is the end of a text
    /// key, such as SEARCH, and not the words on the tab.
    /// </summary>
    public static void Turn(GameClient game, string tab) => game.Click($"TabBar/{TextDataManager.Change("C_FRIEND_TAB_" + tab)}");

    /// <summary>
    /// Presses the first row of whatever list is open, so the tab decides whether that is a friend,
    /// a proposal or an activity.
    /// </summary>
    private static void OpenFirstClub(GameClient game) => game.Click<ListRow>();

    private static void Remove(GameClient game)
    {
        game.Press("C_FRIEND_BUTTON_REMOVE");
        game.Press(Yes);
    }

    /// <summary>Closes the next dialog, which must begin as a text does.</summary>
    public static void Read(GameClient game, string key)
    {
        // Only the words before the first placeholder are compared, since the rest is filled in at
        // run time: "Won {0} points" is matched by "Won ". While no dialog is open the condition
        // is false and the wait goes on.
        var words = TextDataManager.Change(key).Split('{')[0];
        game.WaitFor($"\"{words}\"", () => game.Dialog?.StartsWith(words, StringComparison.Ordinal) == true);
        game.CloseDialog();
    }

    /// <summary>
    /// Rests first so that no earlier call uses up the break, then lets the action run into it. The
    /// action must send something, because the connection error is waited for; the line works again
    /// afterwards.
    /// </summary>
    public static void Cut(GameClient game, Action act)
    {
        game.Rest();
        game.Wire.BreakAfter = 0;
        act();
        Read(game, "C_NETWORK_MESSGE_ERROR_CONNECT");
        game.Wire.BreakAfter = null;
    }

    /// <summary>
    /// The action must still be possible after its reply was lost, since the same presses are made
    /// again. The second try is expected to end in a dialog, which is closed here.
    /// </summary>
    private static void Twice(GameClient game, Action act)
    {
        Cut(game, act);
        act();
        game.CloseDialog();
        game.Rest();
    }
}

/*
 * Goes through the options screen in four journeys: without a club, with one, with codes for
 * presents, and with a club that moves between two devices. Most steps press a button by its text
 * key, answer a window and then compare the club's data or the words on the screen. Requests are
 * cut on purpose through the game's wire, to see that a change is either dropped whole or arrives
 * once. A restart or another device gives a new client, which replaces the variable; the local
 * functions that capture it act on the new one, while static helpers are handed it. Pick and Visit
 * are the shared tools for drop-downs and for pages that open in a browser.
 */
using System.Text;
using System.Text.RegularExpressions;
using Zel.Engine;
using Zel.Home;
using Zel.Network;
using static Zel.Workbench.Journeys.FriendsJourney;
using static Zel.Workbench.Journeys.InBoxJourney;

namespace Zel.Workbench.Journeys;

internal static class OptionsJourney
{
    /// <summary>
    /// These are text keys, which serve both to press a button and to look up its caption.
    /// </summary>
    private const string Level = "Option", Sounds = "C_OPTION_BUTTON_SOUND", Help = "C_OPTION_BUTTON_LABEL_HELP";
    private const string About = "C_OPTION_BUTTON_ABOUT", Server = "C_LOGIN_LABEL_SERVER", Support = "C_OPTION_BUTTON_SUPPORT";
    private const string Phrase = "C_OPTION_BUTTON_PHRASE", Town = "C_OPTION_BUTTON_HOMETOWN", Code = "C_OPTION_BUTTON_SERIAL";
    private const string Password = "C_OPTION_BUTTON_PASSWORD", Move = "C_OPTION_BUTTON_MOVE", Redeem = "C_OPTION_BUTTON_REDEEM";
    /// <summary>
    /// The password differs from the one that is refused first only in its capitals, so the refusal
    /// can be due to nothing else.
    /// </summary>
    private const string SignOut = "C_LOGIN_BUTTON_LOGOUT", Secret = "Corner77Flag";

    /// <summary>
    /// Needs a club that is signed in. It changes with the device, so whatever is compared across
    /// devices has to be copied first.
    /// </summary>
    private static UserData Club => GameStateManager.UserData.Value!;

    [Journey(IsNewcomer = true)]
    private static void OptionsFromTheTitle(GameClient game)
    {
        game.Press("C_LOGIN_BUTTON_OPTION");
        game.WaitFor("the options", () => game.CanPress(Help));
        game.Picture("no club");
        game.Expect(!game.CanPress(Code) && !game.CanPress(Password) && !game.CanPress(Town), "nothing that needs a club");
        // Exactly one address, which ends without a query, as there is no club whose code could be
        // added.
        game.Expect(Visit(game, Support) is [var page] && page.EndsWith("/support", StringComparison.Ordinal), "support without a code");
        foreach (var button in new[] { Help, About, Server, Sounds })
        {
            game.Press(button);
            game.Picture(TextDataManager.Change(button));
            game.Expect(game.World.Find<GameWindow>() != null, "a window");
            // Forgets the click that opened the window, so that only the sound of closing it is
            // left to compare.
            game.Ear.Heard.Clear();
            game.PressKey(Key.Escape);
            game.Expect(game.World.Find<GameWindow>() == null && game.Ear.Heard.SequenceEqual([LabelButton.DEFAULT_SE_CLICK]),
                "the window closed with a click");
        }
        // With no window open, Escape on the options brings up the server's window, and leaving
        // from there leads back to the title.
        game.PressKey(Key.Escape);
        game.Expect(game.World.Find<OP_ServerInfoView>() != null, "the server's window");
        game.Press("C_OPTION_BUTTON_LEAVE");
        game.WaitForTitle();
        game.Press("C_LOGIN_BUTTON_OPTION");
        ReadTheHelp(game);
        SwitchAllOff(game);
    }

    private static void SwitchAllOff(GameClient game)
    {
        game.Press(Sounds);
        // Makes sure that there was something to hear; without this the silence checked later
        // would prove nothing.
        game.Expect(game.Ear.Sounding.Count == 1 && game.Ear.Heard.Distinct().Count() > 1, "music and clicks so far");
        Toggle("MUSIC");
        game.Expect(game.Ear.Sounding.Count == 0, "no music at once");
        Toggle("EFFECTS");
        // Cleared only after the effects are off, so the click on their own switch does not count.
        // Whatever is heard from here on breaks the check for quiet.
        game.Ear.Heard.Clear();
        Toggle("FRAME_RATE");
        game.Picture("all off");
        game.PressKey(Key.Enter);
        game.Press("Back");
        game.WaitForTitle();
        game.Expect(IsQuietAndSlow(), "the changes at once");

        // A new program knows nothing of the old one's switches.
        (Sound.EnableBgm, Sound.EnableSe) = (true, true);
        // No time passes, only the program starts anew. The sound switches were just turned on by
        // hand, so if it is quiet now, that comes from what was saved.
        game = game.ComeBack(TimeSpan.Zero);
        game.Open(Level);
        game.Press(Sounds);
        game.Expect(IsQuietAndSlow(), "the changes after a restart");
        // Only the music is turned on again. Its start is the one sound allowed, since the effects
        // are still off and the switch itself must stay silent.
        Toggle("MUSIC");
        game.Expect(game.Ear.Heard is [GameStateManager.DEFAULT_BGM_PLAY], "the music again, and no click");

        void Toggle(string row) => game.Click($"C_OPTION_LABEL_{row}/LabelButton");

        // Needs both an empty list of sounds since the last clearing and the frame rate of 30 that
        // the switch sets.
        bool IsQuietAndSlow() => game.Ear.Heard is [] && game.World.TargetFrameRate == 30;
    }

    /// <summary>Each request first meets a cut line. In the end another club looks at what has changed.</summary>
    [Journey(IsPlayedOnce = true)]
    private static void ClubOptions(GameClient game)
    {
        ComeInEveryWay(game);
        game.Picture("club");
        game.Expect(Visit(game, Support) is [var page] && page.EndsWith($"?invitation_id={Club.invitation_id}", StringComparison.Ordinal),
            "support with the club's code");
        game.Press("C_OPTION_BUTTON_STAMPS");
        game.Picture("stamp card");
        // Escape is pressed again at each look, until the card is gone or the options beneath it
        // can be used.
        game.WaitFor("the card's end", () =>
        {
            game.PressKey(Key.Escape);
            return game.World.Find<ContinuousLoginBonusDialog>() == null || game.CanPress(Help);
        });

        // Kept for the end, when another club is signed in and Club no longer tells of this one.
        var (id, oldPhrase, oldTown) = (Club.id, Club.CreateClubPhrase(), Club.hometown_id);
        // On a dead line the change must be taken back, in the data and on the screen. The second
        // try is cut in another way and must come through once the line is regained.
        game.Wire.IsDead = true;
        ChangePhrase(game, row: 2);
        game.RegainLine();
        game.Rest();
        game.Expect(Club.CreateClubPhrase() == oldPhrase && game.Shows(oldPhrase), "the old phrase again");
        game.Wire.BreakAfter = 0;
        // Another row than before, so the new phrase cannot be mistaken for the one whose sending
        // failed.
        ChangePhrase(game, row: 3);
        game.RegainLine();
        game.Rest();
        game.Picture("new phrase");
        var phrase = Club.CreateClubPhrase();
        game.Expect(phrase != oldPhrase && game.Shows(phrase), "the new phrase");

        game.Press(Town);
        Pick(game, choice: 0, row: 0);
        Pick(game, choice: 1, row: 0);
        // Another choice in the first drop-down drops what was picked in the second. That is why
        // the move is refused until a town is picked again.
        Pick(game, choice: 0, row: 2);
        game.Press(Move);
        Read(game, "VK_REQUEST_SWITCH_HOMETOWN_NOT_SELECTED");
        // The row's data is the town's id, which is compared with the club's after the move.
        var town = (int)Pick(game, choice: 1, row: 1)!;
        game.Picture("home town");
        // Wiped by hand, so that a rank above zero afterwards can only have come with the move.
        GameStateManager.CupInfo.Value!.league_ranking_in_hometown = 0;
        game.Wire.BreakAfter = 0;
        game.Press(Move);
        game.RegainLine();
        Read(game, "VK_REQUEST_SWITCH_HOMETOWN_SUCCESS");
        game.Expect(Club.hometown_id == town, "the new home town at once");
        game.Expect(GameStateManager.CupInfo.Value!.league_ranking_in_hometown > 0, "the rank among the new neighbours");

        game.Press(Server);
        game.Press("C_OPTION_BUTTON_LEAVE");
        game.WaitForTitle();
        game.Press("C_LOGIN_BUTTON_START");
        game.Rest();
        // Leaving the server must also forget it: the start button asks for one instead of
        // entering the game.
        game.Expect(!GameStateManager.IsInGame && game.World.Find<RegionAndServerSelector>() != null, "the question for the server");

        game = game.GoToNewDevice();
        game.SignIn();
        var seen = Fetch(game, id);
        // The first comparison guards the rest: had the picked town been the old one, the others
        // would hold without any change.
        game.Expect(town != oldTown && seen.hometown_id == town && seen.CreateClubPhrase() == phrase, "both changes from outside");
    }

    /// <summary>
    /// Tries the gear, the menu and Escape in turn, going back to the top page in between. It ends
    /// on the options, where its caller goes on.
    /// </summary>
    private static void ComeInEveryWay(GameClient game)
    {
        Action[] ways = [ClickGear, ClickMenuItem, () => game.PressKey(Key.Escape)];
        game.SignIn();
        foreach (var way in ways)
        {
            if (game.World.Level == Level) game.Open("Top");
            way();
            game.WaitFor("the options", () => game.CanPress(Help));
        }

        // Found by the handler that its click runs, not by a caption.
        void ClickGear() => game.Click<LabelButton>(
            button => button.Clicked == game.World.Find<GameStatusBar>()!.OnButtonClickChangeDivision, what: "the gear");

        void ClickMenuItem()
        {
            var strip = game.World.Find<MenuStrip>()!;
            // The strip is scrolled to its end first, to bring the item within reach of a click.
            strip.Scroller.JumpTo(strip.Scroller.Max);
            game.Click<MenuItem>(item => item.Scene == GameScene.Config);
        }
    }

    [Journey(IsPlayedOnce = true)]
    private static void PresentCodes(GameClient game)
    {
        game.SignIn();
        game.World.Find<TopScene>()!.OnClickNews();
        game.Rest();
        // The order counts: ReadOn only scrolls down, and the weekly code is looked for first, so
        // it must not stand below the point where the invitation code is found.
        var (weekly, invitation) = (ReadOn(game, @"KICKOFF.*? ([A-Z]{5,}) "), ReadOn(game, @"code is +(\w+)"));
        game.Picture("news");
        game.PressKey(Key.Escape);
        game.Rest();

        game.Open(Level);
        game.Press("C_OPTION_BUTTON_INVITATION");
        game.Rest();
        game.Type(invitation);
        game.PressKey(Key.Enter);
        Read(game, "C_OPTION_SUCCESS_INVITING");
        game.WaitFor("the greyed button", () => game.Shows(TextDataManager.Change("C_OPTION_BUTTON_INVITED")));

        // The starting point for all counts below: one present more after the weekly code, two
        // after the other campaign's.
        var presents = Club.user_box_cnt;
        game.Press(Code);
        // Nothing is chosen yet, so this must be answered with the request to select a campaign.
        game.Press(Redeem);
        Read(game, "C_CAMPAIGN_WARNNING_SELECT");
        game.Click("Choice");
        game.Picture("campaigns");
        // Closes only the list of campaigns; the window stays open for the codes that follow.
        game.PressKey(Key.Escape);
        Send(game, campaign: 2, "", "C_CAMPAIGN_WARNNING_SERIAL_INPUT");
        Send(game, campaign: 2, "kickoff", "C_CAMPAIGN_ERROR_SERIAL");
        game.Picture("form");
        // Sent in small letters to show that case does not matter. Success also closes the window,
        // which is why it is opened again for the next code.
        Send(game, campaign: 2, weekly.ToLowerInvariant(), "C_CAMPAIGN_SUCCESS");
        game.Expect(Club.user_box_cnt == presents + 1 && game.World.Find<GameWindow>() == null, "a present more, and the window closed");
        game.Expect(game.World.Find<GameMenuBar>()!.labelInbox.Object.Get<BadgeFace>()!.Count == presents + 1, "it on the badge");
        game.Press(Code);
        Send(game, campaign: 2, weekly, "C_CAMPAIGN_ERROR_PERFOMED");
        game.KillServerAtBreaks();
        game.Wire.BreakAt = "activate_serial";
        // Enter is used without Send, because the line has to be regained before there is an
        // answer to read. The refusal before left the window open, so it need not be opened again.
        Enter(game, campaign: 1, "KICKOFF");
        game.RegainLine();
        Read(game, "C_CAMPAIGN_SUCCESS");
        game.Expect(Club.user_box_cnt == presents + 2, "the present whose answer was lost");

        // Four weeks later the weekly code is taken once more, while the other campaign's code
        // stays used up.
        game = game.ComeBack(TimeSpan.FromDays(28));
        game.Open(Level);
        game.Press(Code);
        Send(game, campaign: 1, "KICKOFF", "C_CAMPAIGN_ERROR_PERFOMED");
        Send(game, campaign: 2, weekly, "C_CAMPAIGN_SUCCESS");
        // Comes last because it rewrites the game's tables in memory, which would change what the
        // steps above meet.
        SwitchAllOn(game);

        static void Send(GameClient game, int campaign, string code, string answer)
        {
            Enter(game, campaign, code);
            Read(game, answer);
        }

        static void Enter(GameClient game, int campaign, string code)
        {
            // The campaign's number is the row in the window's first drop-down.
            Pick(game, choice: 0, campaign);
            game.Type(code);
            game.PressKey(Key.Enter);
        }
    }

    [Journey(IsPlayedOnce = true)]
    private static void MovingAClub(GameClient game)
    {
        game.Open(Level);
        // Taken from the first device, because Club tells of no such club on a device that does
        // not have it yet.
        var (id, code, log) = (Club.id, Club.invitation_id!, new StringBuilder());
        // Listens before the first password is typed, so that the search at the end covers
        // everything logged since.
        Debug.Listener += line => log.Append(line);
        game.Press(Password);
        Set("corner77flag");
        Read(game, "C_DIALOG_MESSAGE_PASSWORD_SHORTAGE");
        game.Picture("form");
        Cut(game, () => Set(Secret));
        game.Press(Password);
        Set(Secret);
        game.Picture("set");
        Read(game, "C_DIALOG_MESSAGE_PASSWORD_REGIST");

        game = game.GoToNewDevice();
        // The first transfer is cut at its request. That the same code and password work right
        // afterwards shows that the failed try has not used them up.
        game.Wire.BreakAt = "change_user_terminal";
        Transfer("C_NETWORK_MESSGE_ERROR_CONNECT_FOR_LOGIN");
        game.Wire.BreakAt = null;
        Transfer("C_DIALOG_MESSAGE_DEVICE_CHANGE_SUCCESS_FOR_LOGIN");
        game.SignIn();
        game.Expect(Club.id == id, "the club on the second device");
        GoToTitle();
        game.Press(SignOut);
        game.Picture("no way back");
        // The transfer has spent the password. Signing out now would leave no way back to the
        // club, hence another warning than the one after a new password is set.
        game.Expect(game.IsAsked("VK_LOGOUT_WARNING_NO_PASSWORD"), "a word about the password that is used up");
        game.PressKey(Key.Escape);
        game.Open(Level);
        game.Press(Password);
        Set(Secret);
        Read(game, "C_DIALOG_MESSAGE_PASSWORD_REGIST");
        GoToTitle();
        LeaveClub("VK_LOGOUT_WARNING");

        game = game.GoToFirstDevice();
        game.Arrive();
        game.Expect(game.World.Level == GameClient.Founding, "no club on the first");
        game.Leap(TimeSpan.FromDays(1));
        GoToTitle();
        // Refused while the device still holds an account. After leaving that one the same entries
        // are accepted, so the refusal has not spent the password either.
        Transfer("C_DIALOG_MESSAGE_DEVICE_CHANGE_DOUBLE_ACCOUNT_FOR_LOGIN");
        LeaveClub("VK_LOGOUT_WARNING_NO_PASSWORD");
        Transfer("C_DIALOG_MESSAGE_DEVICE_CHANGE_SUCCESS_FOR_LOGIN");
        game.SignIn();
        game.Expect(Club.id == id, "the club back on the first");

        // Both devices and the server keep their files below one folder.
        var files = Directory.GetFiles(Path.Combine(Utility.DataFolder, "..", ".."), "*", SearchOption.AllDirectories);
        // Proves that the search reaches the server's folder; otherwise finding no password would
        // say little.
        game.Expect(files.Any(file => file.EndsWith(".db", StringComparison.Ordinal)), "the server's files among them");
        // Empty files are left out, and the collected log is searched as one more text.
        game.Expect(!files.Where(file => new FileInfo(file).Length > 0).Select(ReadShared).Append($"{log}")
            .Any(text => text.Contains(Secret, StringComparison.Ordinal)), "the password nowhere");

        // Starts from the title, and enters the club's code in the first field and the password in
        // the second. The answer tells which outcome the caller expects.
        void Transfer(string answer)
        {
            game.Press("C_LOGIN_BUTTON_DEVICE_CHANGE");
            game.Press("C_LOGIN_BUTTON_CONTINUE");
            game.Rest();
            game.Type(code);
            game.Type(Secret, field: 1);
            game.PressKey(Key.Enter);
            Read(game, answer);
        }

        void GoToTitle()
        {
            GameStateManager.GotoLogin();
            game.WaitForTitle();
        }

        // The first warning depends on whether a password is set, so the caller names it; the
        // second question and the result are the same in both cases.
        void LeaveClub(string warning)
        {
            game.Press(SignOut);
            game.Picture(warning);
            Agree(game, warning);
            Agree(game, "VK_CONFIRM_LOGOUT");
            Read(game, "VK_LOGOUT_RESULT");
        }

        void Set(string password)
        {
            game.Rest();
            game.Type(password);
            game.PressKey(Key.Enter);
        }

        static string ReadShared(string file)
        {
            // Shares reading and writing, as programs that still run may hold these files open.
            // Latin-1 turns each byte into one character, so that plain letters can be found even
            // in a file that is not text.
            using var reader = new StreamReader(new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.ReadWrite), Encoding.Latin1);
            return reader.ReadToEnd();
        }
    }

    /// <summary>Every page to its last line, by keyboard.</summary>
    private static void ReadTheHelp(GameClient game)
    {
        game.Press(Help);
        // Runs through the table in step with the list on the screen: each Down moves on to the
        // next topic, so both must have the same order.
        foreach (var topic in HelpMenuDataManager.AllData)
        {
            game.Rest();
            if (game.World.Find<OP_HelpDataView>()!.imgList.Count > 0) game.Picture(topic.text);
            ReadToTheEnd(topic.help_id);
            game.PressKey(Key.Down);
        }
        game.Picture("last topic");
        game.PressKey(Key.Escape);
        game.Press(About);
        ReadToTheEnd(OP_CreditView.Topic);
        game.Picture("end of the credits");
        game.PressKey(Key.Escape);

        void ReadToTheEnd(int topic)
        {
            game.Rest();
            // Looked up anew for each topic after the rest, so that the list and its last text
            // belong to the page now shown.
            var (list, last) = (game.World.Find<OP_HelpListGenerator>()!.List!, game.World.Find<OP_HelpDataView>()!.textList[^1]);
            // Catches a page that keeps the scroll position of the one before.
            game.Expect(list.ScrollPosition == 0, "a page that starts at its top");
            game.PressKey(Key.End);
            game.Rest();
            // A point one unit above the lower edge of the last text, measured from its middle: a
            // height of 40 gives -19.
            var end = last.Object.FromLocal(new(0, 1 - last.textHeight / 2, 0));
            // The last text must be the table's last row for this topic, and its lower end must
            // lie inside the visible area.
            game.Expect(last.Text == HelpTextDataManager.GetHelpTextDataList(topic)[^1].text && ClipArea.Lets(last.Object, end), "its end");
        }
    }

    /// <summary>What other tables would show: every button, and an event with missions.</summary>
    private static void SwitchAllOn(GameClient game)
    {
        game.Open("Top");
        // Looks at the state before the tables are changed, so that the missions seen later are
        // due to that change.
        game.Expect(!game.CanPress("C_TOP_BUTTON_MISSIONS") && EventMissionDataManager.GetActiveMission() is [], "no missions as shipped");
        foreach (var mission in EventMissionDataManager.AllData) mission.type = EventMissionDataManager.TYPE.FOR_BOTH;
        string[] switches = ["ENABLE_TWITTER_OPTION_ANDROID", "ENABLE_QUESTIONAIRE_OPTION_ANDROID", "OPTION_QUESTIONNAIRE_BUTTON_ENABLE"];
        foreach (var name in switches) GameConstantDataManager.Get(name).intValue = 1;
        // Pairs the first three rows with the slots 0, 2 and 2, so that one slot stays empty and
        // another holds two pages.
        foreach (var (row, slot, caption) in CampaginSchedulesDataManager.AllData.Zip([0, 2, 2], ["Fan shop", "Replaced", "Photo contest"]))
        {
            (row.campaign_type, row.target_id) = (GameConstantDataManager.Get("CAMPAIGN_TYPE_EXTRA_URL").intValue, slot);
            (row.description, row.text, row.end_at) = (caption, $"http://localhost/page?number={row.id}", "2099-01-01 00:00:00");
        }

        game.Open(Level);
        game.Picture("all buttons");
        // Slot 1 was given no row and must open nothing, while slot 2 must open both of its pages.
        game.Expect(Visit(game, "C_OPTION_BUTTON_QUESTIONNAIRE") is [_] && Visit(game, "Campaign page 1") is [], "only pages of the slot");
        game.Expect(Visit(game, "Campaign page 2") is [_, var page] && page.Contains("&invitationId=", StringComparison.Ordinal),
            "two pages");
        game.Open("Top");
        game.Press("C_TOP_BUTTON_MISSIONS");
        game.Click("TabBar/Day 2");
        game.Picture("missions");
        var tasks = EventMissionTaskDataManager.getAllTasksByMissionId(EventMissionDataManager.GetActiveMission()[0].id);
        // The days are counted from zero in the table: the tab for day 2 shows the tasks with an
        // unlock day of 1.
        game.Expect(game.Shows(tasks.First(task => task.unlock_day == 1).task_name), "the tasks of the second day");
        game.PressKey(Key.Escape);
        game.WaitFor("the top page", () => game.IsFree);
    }

    /// <summary>Scrolls down until some words stand on the screen, and tells the part of them that the pattern marks.</summary>
    private static string ReadOn(GameClient game, string pattern)
    {
        var found = "";
        game.WaitFor(pattern, () =>
        {
            // Scrolls before it looks, so the words are first read one step below the starting
            // point.
            game.PressKey(Key.Down);
            game.Rest();
            // All texts are joined by spaces, so a pattern may run from one label into the next.
            // Without a match the group is empty and the scrolling goes on.
            found = Regex.Match(string.Join(' ', new Sight(game.World).Texts.Select(text => text.Words)), pattern).Groups[1].Value;
            return found.Length > 0;
        });
        return found;
    }

    private static UserData Fetch(GameClient game, int club)
    {
        // Asks for the club by its id in a message of its own, since Club holds the one that is
        // signed in here.
        var message = new MessageGetUser(null, club, null);
        message.Send();
        game.WaitFor("the other club", () => message.IsDone && !game.IsWaiting);
        return message.UserData!;
    }

    /// <summary>Presses a button, and tells which addresses the browser was given.</summary>
    private static List<string> Visit(GameClient game, string button)
    {
        List<string> addresses = [];
        // Takes the place of the browser, so no page is really opened. Each visit has a fresh
        // list, which stays empty if the button opens nothing.
        WebPage.OpenAddress = addresses.Add;
        game.Press(button);
        game.Rest();
        return addresses;
    }

    /// <summary>
    /// Returns without waiting for an answer, so that the caller can deal with the cut line first.
    /// </summary>
    private static void ChangePhrase(GameClient game, int row)
    {
        game.Press(Phrase);
        Pick(game, choice: 0, row);
        game.Press("C_COMMON_BUTTON_OK");
    }

    /// <summary>Picks a row of one of the drop-downs on the screen, and tells its data.</summary>
    public static object? Pick(GameClient game, int choice, int row)
    {
        game.Rest();
        // Counts the drop-downs from zero in the order in which they are found, so the right
        // window must be open.
        var dropDown = game.World.FindAll<Choice>().ElementAt(choice);
        dropDown.Get<LabelButton>()!.Click();
        // The list has to be visible before one of its rows can be clicked.
        game.WaitFor("the list", () => dropDown.isListVisible);
        dropDown.list!.GetItem(row).Click();
        game.Rest();
        return dropDown.list.SelectedItem!.Data;
    }
}

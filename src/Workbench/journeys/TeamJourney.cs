/*
 * Plays the team screen through a GameClient: changes to the line-up, decks for the cups and a
 * league match with its break at half time. State that decides how the screen opens, such as
 * IsDeckSignUp, IsLegendDeck or the match made by PrepareLeagueMatch, has to be set before the
 * scene is entered. After that WaitForTheScreen must pass before Side is touched. Describe turns
 * the side into text, which the journeys compare before and after a lost line, a dead server or a
 * restart.
 */
using System.Numerics;
using Zel.Club;
using Zel.Engine;
using Zel.Home;
using Zel.Match;

namespace Zel.Workbench.Journeys;

public static class TeamJourney
{
    private const string Level = "Team", Save = "save_user_team", Back = "Bar/Return Button";

    private static TeamManager Screen => TeamManager.Instance!;
    private static Team Side => Screen.playerTeam;

    /// <summary>
    /// Goes in by way of the blank scene and waits until the level has become Team. Journeys that
    /// have set a deck or a match enter Level directly instead.
    /// </summary>
    [Entrance(Level)]
    private static void Enter(GameClient game)
    {
        game.Enter(GameScene.Blank.GetLabel());
        WaitForTheScreen(game);
    }

    [Journey]
    private static void LineUp(GameClient game)
    {
        Enter(game);
        game.Picture("as it was");
        game.Click(Back);
        game.WaitFor("the top page", () => game.World.Level == "Top");
        game.Expect(!game.Wire.Calls.Contains(Save), "nothing sent without a change");

        Enter(game);
        ShowTab(game, "C_TEAM_TAB_RESERVES");
        var row = game.World.Find<PlayerListItem>()!;
        var newcomer = row.m_refPlayer;
        game.Drag(game.World.Touches.PixelOf(row.posLabel.Object)!.Value, PixelOf(Side.fieldPlayers[9]));
        game.Picture("change window");
        game.Press("C_COMMON_BUTTON_OK");
        CloseDialogs(game);
        ShowTab(game, "C_TEAM_TAB_FORMATION");
        game.Click<ListRow>(formation => !formation.IsSelected);
        game.Picture("formations");
        ShowTab(game, "C_TEAM_TAB_STARTERS");
        NameCaptain(game, Side.fieldPlayers[1]);
        game.Picture("captain");
        // A super substitute who starts for a moment is none any more.
        var (substitute, starter) = (Side.subPlayers.First(man => man is FieldPlayer)!, Side.fieldPlayers[5]);
        Screen.ToggleCoachSystem(substitute);
        // The same pair is swapped twice: the first change puts the substitute on the field, the
        // second brings him back to the bench. His mark is lost on the way, and Describe below
        // records that end state.
        for (var change = 0; change < 2; change++)
        {
            Screen.ChangeObjects(new(substitute, starter));
            CloseDialogs(game);
        }
        var (lineUp, power) = (Describe(Side), Side.total_Parameter);
        game.Expect(Side.fieldPlayers[9] == newcomer, "the reserve up front");

        game.Wire.IsDead = true;
        game.Click(Back);
        game.RegainLine();
        game.Rest();
        // A save that got no answer must leave isUpdated set, or the next press of Back would go
        // without sending the changes.
        game.Expect(Screen.isUpdated && Describe(Side) == lineUp, "the changes to outlast a broken line");
        // Emptied so that the count covers the second press alone.
        game.Wire.Calls.Clear();
        game.Click(Back);
        Expect(game, TextDataManager.Change("C_TEAM_MESSAGE_CONFIRM_SAVED"));
        game.WaitFor("the top page", () => game.World.Level == "Top");
        game.Expect(game.Wire.Calls.Count(call => call == Save) == 1, "one save for one press");
        game.Expect(game.World.Find<Player>(includeInactive: true) == null, "no footballer left behind");
        game.Expect(LineUpPower.GetTeamTotal() == power, $"the power {power} on the top page, not {LineUpPower.GetTeamTotal()}");

        game = game.ComeBack(TimeSpan.FromMinutes(1));
        Enter(game);
        game.Expect(Describe(Side) == lineUp, "the same team after a restart");

        Screen.ChangeObjects(new(Side.subPlayers.First(man => man is FieldPlayer)!, Side.fieldPlayers[5]));
        CloseDialogs(game);
        // This time nothing is pressed to save: ComeBack closes the window with the change just
        // made, and the team must be there afterwards.
        lineUp = Describe(Side);
        game = game.ComeBack(TimeSpan.FromMinutes(1));
        Enter(game);
        game.Expect(Describe(Side) == lineUp, "a change that was saved by closing the window");
    }

    /// <summary>On a Friday the next cup is one that takes decks.</summary>
    [Journey(At = "Friday 12:00")]
    private static void CupDeck(GameClient game)
    {
        game.SignIn();
        var usual = GameStateManager.TeamData.Value!.fieldPlayers;
        // Set after the sign-in and before the scene is entered; the restart below needs it set
        // again.
        GameStateManager.IsDeckSignUp = true;
        game.Enter(Level);
        WaitForTheScreen(game);
        LineUpModestMen(game);
        game.Picture("modest men");

        game.Wire.IsDead = true;
        game.Press("C_CUP_DECK_SIGN_UP");
        game.RegainLine();
        game.Rest();
        game.Click(Back);
        // The failed sign-up has left the deck unsaved, so Back has to ask first; No keeps the
        // user on the screen for the second try.
        game.WaitFor("a word about the lost changes", () => game.IsAsked("C_CUP_RETURN DECK_SIGN_UP"));
        game.Press("C_COMMON_BUTTON_NO");
        game.Press("C_CUP_DECK_SIGN_UP");
        Expect(game, TextDataManager.Change("C_CUP_DECK_SIGN_UP_COMPLETE"));
        var deck = Describe(Side);
        game.Click(Back);
        game.WaitFor("the way back", () => game.World.Level != Level);

        game = game.ComeBack(TimeSpan.FromMinutes(1));
        game.SignIn();
        game.Expect(GameStateManager.TeamData.Value!.fieldPlayers.SequenceEqual(usual), "the usual line-up as before");
        GameStateManager.IsDeckSignUp = true;
        game.Enter(Level);
        WaitForTheScreen(game);
        game.Expect(Describe(Side) == deck, "the same deck after a restart");
    }

    [Journey(At = "Saturday 12:00")]
    private static void LegendDeck(GameClient game)
    {
        game.SignIn();
        GameStateManager.IsLegendDeck = true;
        game.Enter(Level);
        WaitForTheScreen(game);
        game.Picture("deck");
        game.Press("C_CUP_DECK_SIGN_UP");
        Expect(game, LegendTextDataManager.Change("C_LEGEND_DECK_SIGN_UP_COMPLETE"));
        game.Expect(GameStateManager._LegendTeamData!.goalKeeper == Side.goalKeeper.NumberInTheClub, "the deck in the club's records");

        // The edit turns a success into error 2004 and stays until the dialog shows that the reply
        // has come. It is taken off before the dialog is closed, so that what follows gets real
        // replies.
        game.Wire.Edit = reply => reply.Replace("\"result_code\":0", "\"result_code\":2004", StringComparison.Ordinal);
        game.Press("C_CUP_DECK_SIGN_UP");
        game.WaitFor("a dialog", () => game.Dialog != null);
        game.Wire.Edit = reply => reply;
        Expect(game, LegendTextDataManager.Change("LEGEND DECK_SIGN_UP_ERROR"));
        game.WaitFor("the way back", () => game.World.Level != Level);
    }

    /// <summary>A league match, with the line cut at kick-off and at the result.</summary>
    [Journey]
    private static void BothHalves(GameClient game)
    {
        game.SignIn();
        // The stamina is read before the match is made. With 20 and a cost of 5, 15 must be left
        // at the end, though the kick-off needs two tries.
        var (stamina, cost) = (GameStateManager.UserData.Value!.match_point, PrepareLeagueMatch());
        game.Enter(Level);
        WaitForTheScreen(game);
        var (lineUp, men, substitute) = (Describe(Side), Side.Members.ToArray(), Side.subPlayers.OfType<FieldPlayer>().First());
        var played = GameStateManager.LeagueMatchState.Value!.Values.Sum(league => league.win_cnt + league.draw_cnt + league.lose_cnt);
        var opponent = NpcClubDataManager.Get(LeagueNpcMatchDataManager.MakeList(GameStateManager.UserData.Value.league_id)[0].npc_club_id);
        game.Press("C_GAME_UI_SCOUT");
        game.Picture("opponent");
        game.PressKey(Engine.Key.Escape);
        game.Expect(!Screen.IsScouting && game.World.Level == Level, "the own side again");
        // Lets one answer through and loses the next, so the kick-off fails part of the way. Null
        // mends the line before Enter accepts the offer.
        game.Wire.BreakAfter = 1;
        game.Press("C_GAME_LABEL_START");
        game.WaitFor("the offer to try again", () => game.Dialog != null);
        game.Wire.BreakAfter = null;
        game.PressKey(Engine.Key.Enter);
        SkipHalf(game, () => game.World.Level == Level);

        WaitForTheScreen(game);
        game.Picture("half time");
        game.Expect(Side.Members.SequenceEqual(men) && men.Any(man => man.Energy < Player.MaxEnergy), "the same men, and some tired");
        game.Expect(Screen.footballerFilterAndSort.GetFootballerList().Count == 0, "no reserves");
        game.Drag(PixelOf(substitute), PixelOf(Side.fieldPlayers[4]));
        game.Press("C_COMMON_BUTTON_OK");
        CloseDialogs(game);
        game.Wire.BreakAfter = 0;
        game.Press("C_GAME_LABEL_SECOND");
        game.CloseDialog();
        game.Picture("result not sent");
        // Kept to show that the second press sends the result already worked out and does not play
        // the half again. The rating above zero shows that the substitute took part in it.
        var half = GameResult.SecondHalfResults;
        game.Wire.BreakAfter = null;
        game.Press("C_GAME_LABEL_SECOND");
        game.WaitFor("the second half", () => game.World.Level != Level);
        game.Expect(half == GameResult.SecondHalfResults && substitute.ratingOnThePlay > 0, "the same half again, with the substitute");
        SkipHalf(game, () => game.World.Find<TheGame>() == null);

        var rests = game.World.FindAll<Component>(includeInactive: true);
        game.Expect(!rests.Any(rest => rest is Player or Team or CaptainBandControl or PitchToken), "nothing left of the match");
        game.Expect(GameStateManager.UserData.Value!.match_point == stamina - cost, "the stamina to be paid once");
        game = game.ComeBack(TimeSpan.FromSeconds(1));
        Enter(game);
        // The substitution was for the match alone; the saved line-up must not have it.
        game.Expect(Describe(Side) == lineUp, "the saved line-up as before");
        game.Click(Back);
        game.ReadNotices();
        SquadJourney.ExpectInTheRecord(game, played + 1, opponent.name);
    }

    /// <summary>The server dies before each thing that the screen sends, and is back for the second try.</summary>
    [Journey(At = "Saturday 12:00")]
    private static void TeamWithoutServer(GameClient game)
    {
        Enter(game);
        NameCaptain(game, Side.fieldPlayers[2]);
        var lineUp = Describe(Side);
        FailOnce(() => game.Click(Back));
        Expect(game, TextDataManager.Change("C_TEAM_MESSAGE_CONFIRM_SAVED"));
        game.ReadNotices();

        GameStateManager.IsLegendDeck = true;
        game.Enter(Level);
        WaitForTheScreen(game);
        FailOnce(() => game.Press("C_CUP_DECK_SIGN_UP"));
        Expect(game, LegendTextDataManager.Change("C_LEGEND_DECK_SIGN_UP_COMPLETE"));
        game.Click(Back);
        game.WaitFor("the way back", () => game.World.Level != Level && game.IsFree);
        game.Open("League");

        var (stamina, cost) = (GameStateManager.UserData.Value!.match_point, PrepareLeagueMatch());
        game.Enter(Level);
        WaitForTheScreen(game);
        // Not through FailOnce, because here the second try comes from the dialog's own offer,
        // taken with Enter, and not from pressing the button again.
        game.WithoutServer(() =>
        {
            game.Press("C_GAME_LABEL_START");
            game.WaitFor("the offer to try again", () => game.Dialog != null);
            game.Picture("no kick-off");
        });
        game.PressKey(Engine.Key.Enter);
        SkipHalf(game, () => game.World.Level == Level);
        WaitForTheScreen(game);
        FailOnce(() => game.Press("C_GAME_LABEL_SECOND"));
        SkipHalf(game, () => game.World.Find<TheGame>() == null);

        game = game.ComeBack(TimeSpan.FromSeconds(1));
        Enter(game);
        game.Expect(Describe(Side) == lineUp, "the line-up that was saved at the second try");
        game.Expect(GameStateManager.UserData.Value!.match_point == stamina - cost, "the stamina to be paid once");

        // Presses once with the server dead, checks that the side is unchanged and the screen
        // still open, then presses again with the server back. Whatever the second press brings up
        // is left to the caller.
        void FailOnce(Action press)
        {
            var before = Describe(Side);
            game.WithoutServer(() =>
            {
                press();
                game.CloseDialog();
            });
            game.Expect(game.World.Level == Level && Describe(Side) == before, "the side to outlast a dead server");
            press();
        }
    }

    /// <summary>Says what it costs.</summary>
    public static int PrepareLeagueMatch()
    {
        var league = LeagueDataManager.Get(GameStateManager.UserData.Value!.league_id);
        var opponent = LeagueNpcMatchDataManager.MakeList(league.id)[0];
        // Sets up the opponent and the match for the team screen to find, so call this after the
        // sign-in and before entering Level. The awards and the cost are copied from the league's
        // record.
        OpposingTeamManager.InstantiateNPCTeam(NpcClubDataManager.Get(opponent.npc_club_id), opponent.formation_id);
        TheGame.Instantiate(new()
        {
            matchType = TheGame.MatchType.OfficialLeague, gameCost = league.match_point_cost, league_id = league.id, stadiumID = 1,
            award_win_exp = league.award_win_exp, award_draw_exp = league.award_draw_exp, award_lose_exp = league.award_lose_exp,
            award_finish_exp = league.award_finish_exp,
        });
        return league.match_point_cost;
    }

    private static void SkipHalf(GameClient game, Func<bool> isOver)
    {
        game.WaitFor("the scenes", () => game.World.Find<CutScene>() is { IsPlaced: true });
        game.Wait(1.5f);
        game.Picture("on the pitch", atRest: false);
        // The condition also acts: whenever it is asked it tries the skip buttons and then asks
        // isOver. The first half ends back on the team screen, the second when TheGame is gone.
        game.WaitFor("the end of the scenes", () =>
        {
            game.PressAny("C_GAME_BUTTON_SKIP_HALF", "C_GAME_BUTTON_SKIP");
            return isOver();
        });
    }

    /// <summary>Waits until the men stand, and reads the help of a first visit.</summary>
    public static void WaitForTheScreen(GameClient game)
    {
        // The level alone is not enough, as the scene can be up before the men are. Dialogs go
        // next, and then the men must stop moving before a drag can aim at them.
        game.WaitFor("the team", () => game.World.Level == Level && TeamManager.Instance is { teamSetUp: true });
        CloseDialogs(game);
        game.WaitFor("the men in their places", () => !PlayerDragAndDrop.isMoving);
    }

    /// <summary>A side that every weekend cup lets in.</summary>
    public static void LineUpModestMen(GameClient game)
    {
        // Copied first, because ChangeObjects alters the starters while the loop runs.
        foreach (var starter in Side.Starters.ToArray())
        {
            // A keeper is replaced by a keeper, a field player by a field player, and legends are
            // left out. Of rarity counts 3, 1 and 2 the 1 is taken; with nobody to choose from,
            // MinBy gives null and the starter stays.
            var others = Side.reserves.Where(man => man!.GetType() == starter.GetType() && man.legend == 0);
            if (others.MinBy(man => man!.rarityCount) is not { } modest) continue;
            Screen.ChangeObjects(new(modest, starter));
            CloseDialogs(game);
        }
    }

    public static void CloseDialogs(GameClient game)
    {
        // Gives a dialog a moment to appear before looking. The wait takes none, one or several
        // dialogs in turn, and their texts are lost, so use Expect where the words matter.
        game.Wait(.1f);
        game.WaitFor("free hands", () =>
        {
            if (game.Dialog != null) game.PressOn();
            return game.IsFree;
        });
    }

    public static void ShowTab(GameClient game, string tab)
    {
        game.Click<LabelButton>(button => button.Text == TextDataManager.Change(tab));
        game.Rest();
    }

    /// <summary>Whoever has the band gives it up first.</summary>
    private static void NameCaptain(GameClient game, Player man)
    {
        while (Side.GetCaptain() is { } captain) Screen.ToggleCoachSystem(captain);
        // The loop above has toggled until nobody is captain. These clicks go on until he is,
        // since one press need not be enough; his row must be in the list that is shown.
        while (Side.GetCaptain() != man)
        {
            game.Click<LabelButton>(button =>
                button.Object.GetInParents<PlayerListItem>() is { } row && row.m_refPlayer == man && row.coachButton == button);
            game.Rest();
        }
    }

    private static void Expect(GameClient game, string text)
    {
        var said = game.CloseDialog();
        game.Expect(said == text, $"\"{text}\", not \"{said}\"");
    }

    /// <summary>
    /// Aims 30 units above his position, both to take hold of him and to drop another man on him.
    /// </summary>
    private static Vector2 PixelOf(Player man) =>
        Utility.GetUiCamera()!.WorldToScreen(man.Object.Position + 30 * Vector3.UnitY).AsVector2();

    /// <summary>
    /// The order of the members counts, so two men who trade places change the text. Energy is not
    /// in it, which lets a side be compared before and after a match.
    /// </summary>
    private static string Describe(Team team) =>
        $"{team.SelectedFormationID} {team.captainPlayerID} {team.starPlayerID} " +
        string.Join(' ', team.Members.Select(man => man.NumberInTheClub)) + " S " + string.Join(' ', team.superSubPlayerIDs);
}

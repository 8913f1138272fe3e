/*
 * Walks through the developers' tool windows with a simulated client and checks what they show,
 * store or load. DevelopmentWindows signs in once and then calls the other methods in a fixed
 * order on that same client. Each of them opens its own level first, so none relies on the page
 * that the one before it left open. The private Press clicks a button by its exact caption, while
 * game.Press is also given text keys.
 */
using Zel.Development;
using Zel.Engine;
using Zel.Home;
using Zel.Match;
using static Zel.Workbench.Journeys.FriendsJourney;

namespace Zel.Workbench.Journeys;

/// <summary>The developers' windows and benches.</summary>
internal static class DevelopmentJourney
{
    [Journey(IsPlayedOnce = true)]
    private static void DevelopmentWindows(GameClient game)
    {
        game.SignIn();
        EarlyMenu(game);
        SocialWindows(game);
        AutomaticPlay(game);
        Benches(game);
        SceneViewer(game);
    }

    private static void EarlyMenu(GameClient game)
    {
        game.Open("Early menu");
        // "Config" comes again at the end so that the option page is the open one when the check
        // after the loop needs it.
        foreach (var (entry, level) in new[] { ("Config", "Option"), ("League", "League"), ("Top page", "Top"), ("Config", "Option") })
        {
            game.Press(entry);
            game.WaitFor(level, () => game.World.Level == level);
            game.Picture(entry);
            game.Expect(game.World.Roots.Count(root => root.Name == "Interface Camera") == 1, "one page at a time");
        }
        // Taken before the second press on "Config": had that press loaded the level again, this
        // object would be dead and the check would fail.
        var page = game.World.Find<OptionScene>();
        game.Press("Config");
        game.Wait(1);
        game.Expect(page is { IsAlive: true }, "the open page left as it is");
    }

    private static void SocialWindows(GameClient game)
    {
        game.Open("Social windows");
        game.Press("User name");
        game.Rest();
        game.Type("Ada");
        game.Type("whistle", field: 1);
        game.Picture("user name");
        game.Expect(!game.Shows("whistle"), "a secret password");
        game.PressKey(Key.Enter);
        // "whistle" has seven letters, so the message proves that the password arrived without
        // showing it. The digit is 1 after Enter and 0 after the cancel button below.
        game.WaitFor("the input", () => game.Shows("got 1: Ada, 7 signs"));
        game.Press("PIN");
        game.Rest();
        game.Write("4711");
        game.Press("C_COMMON_BUTTON_CANCEL");
        game.WaitFor("the input", () => game.Shows("got 0: 4711"));
        game.Press("Sign-in panel");
        game.Picture("panel");
        Press(game, "FB: log in");
        Read(game, "C_OPTION_MESSAGE_SOCIAL_LOGIN_FAILED");
        game.Press("C_OPTION_LABEL_MESSAGE");
        game.Press("C_COMMON_BUTTON_OK");
        Read(game, "C_FRIEND_MESSAGE_INVITE_FACEBOOK_POST_FAILED");
    }

    private static void AutomaticPlay(GameClient game)
    {
        game.Open("Automatic play");
        game.Click<Slider>(number: 1);
        game.PressKey(Key.Right);
        Press(game, "+1");
        game.Click<CheckBox>(number: 1);
        Press(game, "Save");
        game.Picture("league");
        game.Click("Friendly");
        game.Click<CheckBox>();
        game.Type("nobody");
        Press(game, "Save");
        // The 2 is left from the league's save. "nobody" is no number, so this save must leave the
        // flags alone; with 77 they become 2 + 128 + 256 = 386.
        game.Expect(Stored("AutoMatchFlags") == 2, "nothing stored without a number");
        game.Type("77");
        Press(game, "Save");
        game.Expect((Stored("AutoMatchFlags"), Stored("AutoFriendMatchUserId")) == (2 + 128 + 256, 77), "the switches of both kinds");
        game.Expect((Stored("AutoLeagueMatchNumsMax"), Stored("AutoLeagueMatchLevelRange")) == (502, 400), "the league's series");

        static int Stored(string key) => Preferences.Current.GetInt(key);
    }

    private static void Benches(GameClient game)
    {
        game.Open("Avatar bench");
        foreach (var button in new[] { "Random", "Build", "Random", "Next movement" }) Press(game, button);
        game.Picture("avatars", atRest: false);
        // A missing Sample3 fails here too, since null does not equal 3.
        game.Expect(game.World.Find("Sample3")?.LocalPosition.X == 3, "four in a row");
        game.WaitFor("the message's end", () => game.World.Find<ShowingMessage>() == null);

        game.Open("Formation bench");
        var bench = game.World.Find<PlayerGenerator>()!;
        game.WaitFor("the first formation", () => !bench.IsMoving);
        Press(game, "Home: next");
        // The man's place is measured below, which means something only once he stands still. The
        // steps in Press let the move begin before this wait looks.
        game.WaitFor("the second", () => !bench.IsMoving);
        game.Picture("formations");
        var (place, man) = (Formation.GetFormationVector(bench.Home.SelectedFormationID, 9), bench.Home.fieldPlayers[9].Object);
        game.Expect(bench.Home.SelectedFormationID != 1, "another formation");
        // The bench mirrors X and stretches it by 20: for a place.X of 0.5 he must stand 10 below
        // the anchor's X, give or take less than 1.
        game.Expect(MathF.Abs(man.Position.X - bench.Anchor.Position.X + 20 * place.X) < 1, "his place");
    }

    private static void SceneViewer(GameClient game)
    {
        game.Open("Scene viewer");
        game.Expect(ViewerScene.All.All(row => OP_SceneViewer.FindLevel(row.Scene, row.Pattern) != null), "a scene for each row");
        // The last row must stay the one that loads "R_CornerKick", or the wait below fails. The
        // next two picks return in the check of the take, as ShotSaved and reverseFlag.
        OptionsJourney.Pick(game, choice: 0, row: ViewerScene.All.Length - 1);
        OptionsJourney.Pick(game, choice: 1, row: (int)FinishPattern.Result.ShotSaved);
        OptionsJourney.Pick(game, choice: 2, row: 1);
        game.Picture("viewer");
        game.PressKey(Key.Enter);
        game.WaitFor("the corner", () => game.World.Level == "R_CornerKick");
        game.Wait(2);
        game.Picture("corner", atRest: false);
        game.Expect(game.World.Find<CutScene>() is { levelOfSuccess: FinishPattern.Result.ShotSaved, theResult.reverseFlag: true },
            "its take");
        game.WaitFor("the options", () => game.World.Level == "Option");
        game.Picture("afterwards");

        game.World.LoadLevel("Scene parts");
        Press(game, nameof(CutSceneManager));
        game.WaitFor("the manager's scene", () => game.World.Level == SceneNames.Counter);
        game.Wait(1);
        game.Expect(game.World.FindAll<CutScene>().Count() == 1, "that scene alone");
    }

    /// <summary>
    /// Compares the whole caption, so a changed label breaks the callers. The two steps let the
    /// game react before a caller looks at the outcome.
    /// </summary>
    private static void Press(GameClient game, string words)
    {
        game.Click<LabelButton>(button => button.Text == words, what: words);
        game.Step();
        game.Step();
    }
}

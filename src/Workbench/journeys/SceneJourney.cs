/*
 * Watches the cut scenes and the screens that follow a match: a victory ceremony with a full and a
 * thinned line-up, the scenes of a league match, a promotion and a match that ended too late. The
 * ceremonies are started directly after signing in, while the matches go through the helpers of
 * TeamJourney and LeagueJourney. Scenes are found by polling the world, and three of the journeys
 * end by checking that no part of a match is left in it.
 */
using Zel.Match;

namespace Zel.Workbench.Journeys;

internal static class SceneJourney
{
    /// <summary>A title is celebrated outside any match, by the men of the saved line-up.</summary>
    [Journey]
    private static void Victory(GameClient game)
    {
        game.SignIn();
        VictoryCeremony.Start(TheGame.MatchType.RepresentationGame);
        game.WaitFor("the lift", () => game.World.Find<CutScene>() is { progress: CutScene.Progress.Level2 });
        var (scene, lineUp) = (game.World.Find<CutScene>()!, GameStateManager.TeamData.Value!);
        var men = scene.Cast.Select(part => part.Man.NumberInTheClub);
        // Both sides are sorted, so only who takes part counts and not the order of the cast.
        game.Expect(men.Order().SequenceEqual(lineUp.fieldPlayers.Append(lineUp.goalKeeper).Order()), "the club's eleven");
        game.Wait(1);
        game.Picture("the lift", atRest: false);
        // Counted on top of the second before, so the confetti is pictured about 5.5 seconds after
        // the lift begins.
        game.Wait(4.5f);
        game.Picture("confetti", atRest: false);
        game.WaitFor("the way back", () => game.World.Find<CutScene>() is null);
        ExpectNothingLeft(game);
    }

    /// <summary>The line-up names two men who are gone, one of whom would have lifted the trophy.</summary>
    [Journey]
    private static void VictoryOfNine(GameClient game)
    {
        game.SignIn();
        var lineUp = GameStateManager.TeamData.Value!;
        // Removed after signing in and before the ceremony starts, so the line-up still names them
        // but their data can't be found. Eleven less two gives the nine expected below.
        foreach (var id in new[] { lineUp.goalKeeper, lineUp.fieldPlayers[5] }) GameStateManager.OwnedFootballerData.Value!.Remove(id);
        VictoryCeremony.Start(TheGame.MatchType.RepresentationGame);
        game.WaitFor("the lift", () => game.World.Find<CutScene>() is { progress: CutScene.Progress.Level2 });
        // shooterOpponent must be filled although a man is missing, for someone has to carry the
        // trophy.
        game.Expect(game.World.Find<CutScene>() is { shooterOpponent: not null } scene && scene.Cast.Count() == 9, "nine, and a bearer");
    }

    /// <summary>Every scene of a league match runs to its own end.</summary>
    [Journey]
    private static void WatchedMatch(GameClient game)
    {
        game.SignIn();
        TeamJourney.PrepareLeagueMatch();
        game.Enter("Team");
        // The match stops for a press before each half, and the scenes of a half must be over
        // before the next press.
        foreach (var start in new[] { "C_GAME_LABEL_START", "C_GAME_LABEL_SECOND" })
        {
            TeamJourney.WaitForTheScreen(game);
            game.Press(start);
            game.WaitFor("the scenes", () => game.World.Find<CutScene>() is not null);
            while (game.World.Find<CutScene>() is { } scene)
            {
                game.Wait(3.5f);
                game.Picture(scene.Script.Scene, atRest: false);
                // Waits for this very scene to end, not for the world to be without one, since
                // another may follow at once. The loop then looks for the next.
                game.WaitFor("the end of " + scene.Script.Scene, () => !scene.IsAlive);
            }
        }
        foreach (var side in new[] { GameResult.Score.PlayerTeam, GameResult.Score.OpposingTeam })
            game.Expect(side.InCutScenes == side.Goals.Count, "the booked score");
        ExpectNothingLeft(game);
    }

    /// <summary>A new club wins until it has the points of its league: only the last match ends with the trophy and its report.</summary>
    [Journey(IsNewcomer = true)]
    private static void Promotion(GameClient game)
    {
        game.Open("League");
        var league = LeagueDataManager.Get(GameStateManager.UserData.Value!.league_id);
        // The next league is taken to have the id one higher.
        var (next, levels) = (LeagueDataManager.Get(league.id + 1), new List<string>());
        // Gathers the levels loaded through the whole journey. Asking whether the trophy was ever
        // among them works for each match because the loop ends with the first promotion.
        game.World.LevelLoaded += levels.Add;
        for (var (isPromoted, played) = (false, 0); !isPromoted; played++)
        {
            // Noted before the match, so that only gifts it brought are counted.
            var waiting = GameStateManager.UserData.Value!.user_box_cnt;
            LeagueJourney.PlayStagedMatch(game, () =>
            {
                var match = game.World.Find<TheGame>()!;
                var isOfTables = match.opposingTeam.userOrNPC == OpponentType.NpcTeam;
                // Match 0 is at home, match 1 away, and so on.
                game.Expect(match.isHomeGame == (played % 2 == 0), "home and away in turn");
                // With a user_match_cnt of 2, matches 0, 3 and 6 are against a club of the tables
                // and the others are not.
                game.Expect(isOfTables == (played % (league.user_match_cnt + 1) == 0), "a club of the tables in its turn");
            });
            var gifts = GameStateManager.UserData.Value!.user_box_cnt - waiting;
            isPromoted = GameStateManager.UserData.Value!.league_id == next.id;
            // At least as many gifts as awards, since others may arrive with them.
            game.Expect(!isPromoted || gifts >= LeagueAwardDataManager.MakeList(league.award_id).Count(), "the awards in the in-box");
            var isReported = false;
            game.Expect(levels.Contains(SceneNames.Trophy) == isPromoted, "a trophy for a promotion, and only then");
            LeagueJourney.ReadReports(game, () =>
            {
                game.Picture("report");
                // Kept once true, because a later report need not name the league.
                isReported |= game.Shows(next.name);
            });
            game.Expect(isReported == isPromoted, "a report that names the new league, and only then");
            LeagueJourney.LeaveResult(game);
        }
        // Must come after LeaveResult, for only then is the league the last level loaded.
        game.Expect(levels[^2..] is [SceneNames.Trophy, "League"], "the way from the trophy back to the league");
        game.Expect(game.Shows(next.name), "the page of the new league");
        game.Picture("promoted");
        ExpectNothingLeft(game);
    }

    /// <summary>A match whose competition has closed brings a warning in place of its reports.</summary>
    [Journey(IsNewcomer = true)]
    private static void MatchTooLate(GameClient game)
    {
        game.Open("League");
        // Both values are set by the callback during the staged match, before the result screen is
        // looked for.
        LeagueJourney.PlayStagedMatch(game, () => (GameResult.isCupNotOpen, GameResult.newFormationId) = (true, 1));
        var screen = game.World.Find<GameResultScreen>()!;
        game.WaitFor("the warning", () => game.Dialog == TextDataManager.Change(new ResultKind().NotOpen));
        game.Picture("warning");
        game.PressKey(Key.Escape);
        game.WaitFor("the warning's end", () => game.Dialog == null);
        game.Rest();
        // Closing the warning must not close the result beneath it.
        game.Expect(screen.IsAlive && screen.listInfo.ActiveSelf, "the result with its list, and no report before it");
        LeagueJourney.ReadReports(game);
        LeagueJourney.LeaveResult(game);
    }

    /// <summary>
    /// Inactive components are searched too, so a part that is merely hidden still counts as left
    /// over.
    /// </summary>
    private static void ExpectNothingLeft(GameClient game) => game.Expect(
        !game.World.FindAll<Engine.Component>(includeInactive: true).Any(rest => rest is Team or TheGame or MatchStadium),
        "nothing left of the match");
}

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
        game.Expect(men.Order().SequenceEqual(lineUp.fieldPlayers.Append(lineUp.goalKeeper).Order()), "the club's eleven");
        game.Wait(1);
        game.Picture("the lift", atRest: false);
        game.Wait(4.5f);
        game.Picture("confetti", atRest: false);
        game.WaitFor("the way back", () => game.World.Find<CutScene>() is null);
        ExpectNothingLeft(game);
    }

    /// <summary>Every scene of a league match runs to its own end.</summary>
    [Journey]
    private static void WatchedMatch(GameClient game)
    {
        game.SignIn();
        TeamJourney.PrepareLeagueMatch();
        game.Enter("Team");
        foreach (var start in new[] { "C_GAME_LABEL_START", "C_GAME_LABEL_SECOND" })
        {
            TeamJourney.WaitForTheScreen(game);
            game.Press(start);
            game.WaitFor("the scenes", () => game.World.Find<CutScene>() is not null);
            while (game.World.Find<CutScene>() is { } scene)
            {
                game.Wait(3.5f);
                game.Picture(scene.Script.Scene, atRest: false);
                game.WaitFor("the end of " + scene.Script.Scene, () => !scene.IsAlive);
            }
        }
        foreach (var side in new[] { GameResult.Score.PlayerTeam, GameResult.Score.OpposingTeam })
            game.Expect(side.InCutScenes == side.Goals.Count, "the booked score");
        ExpectNothingLeft(game);
    }

    /// <summary>League matches until one lifts the club: only that one ends with the trophy.</summary>
    [Journey]
    private static void Promotion(GameClient game)
    {
        const int MostMatches = 40;
        for (var played = 0; played < MostMatches; played++)
        {
            game.Open("League");
            var (league, levels) = (GameStateManager.UserData.Value!.league_id, new List<string>());
            game.World.LevelLoaded += levels.Add;
            LeagueJourney.PlayMatch(game);
            var isPromoted = GameStateManager.UserData.Value!.league_id > league;
            game.Expect(levels.Contains(SceneNames.Trophy) == isPromoted, "a trophy for a promotion, and only then");
            LeagueJourney.ReadReports(game);
            if (isPromoted)
            {
                game.Expect(levels[^2..] is [SceneNames.Trophy, "League"], "the way from the trophy back to the league");
                game.Picture("result");
                return;
            }
            // Time for the stamina to come back.
            game = game.ComeBack(TimeSpan.FromHours(1));
        }
        game.Expect(false, $"a promotion within {MostMatches} matches");
    }

    private static void ExpectNothingLeft(GameClient game) => game.Expect(
        !game.World.FindAll<Engine.Component>(includeInactive: true).Any(rest => rest is Team or TheGame or MatchStadium),
        "nothing left of the match");
}

/*
 * Opens the real team screen in the states a player could meet it in. Each stage calls Open, which
 * signs in, runs the stage's preparation and returns a page with a Door. The Door loads the team
 * level, waits until its TeamManager is set up and then runs the stage's last step on it.
 * Half-time stages go through twice: PlayFirstHalf plays on the first screen and sends a second
 * Door to a new one.
 */
using Zel.Engine;
using Zel.Match;

namespace Zel.Club;

/// <summary>The team screen in each of its forms, for an invented club and without a server.</summary>
internal static class TeamStages
{
    [Level("Team editing", IsStage = true)]
    private static IEnumerable<SceneObject> Editing() => Open(() => { });

    /// <summary>
    /// Set during preparation because the TeamManager settles its mode in its constructor, as soon
    /// as the level is built.
    /// </summary>
    [Level("Team cup deck", IsStage = true)]
    private static IEnumerable<SceneObject> CupDeck() => Open(() => GameStateManager.IsDeckSignUp = true);

    [Level("Team kick-off", IsStage = true)]
    private static IEnumerable<SceneObject> KickOff() =>
        Open(() => StageSquad.PrepareMatch(TheGame.MatchType.RepresentationGame, helpers: 2));

    [Level("Team scouting", IsStage = true)]
    private static IEnumerable<SceneObject> Scouting() =>
        Open(() => StageSquad.PrepareMatch(TheGame.MatchType.OfficialLeague), screen => screen.ScoutingOpposingTeam());

    [Level("Team half time", IsStage = true)]
    private static IEnumerable<SceneObject> HalfTime() =>
        Open(() => StageSquad.PrepareMatch(TheGame.MatchType.OfficialLeague), screen => PlayFirstHalf(screen));

    /// <summary>Score, way out, a deck's cost and a name of the greatest length, all at once.</summary>
    [Level("Team crowded bar", IsStage = true)]
    private static IEnumerable<SceneObject> CrowdedBar() =>
        Open(() => StageSquad.PrepareMatch(TheGame.MatchType.RepresentationGame), screen => PlayFirstHalf(screen, halfTime =>
        {
            (halfTime.opposingTeam!.teamName, halfTime.ReturnButton.IsLastWayOut) = ("Sealwick Athletic FC", true);
            // Comes last: changing the side raises Changed, so listeners see the new name.
            halfTime.ScoutingOpposingTeam();
        }));

    [Level("Team change window", IsStage = true)]
    private static IEnumerable<SceneObject> Change() => Open(() => { }, screen =>
    {
        // OfType leaves out keepers and empty places, so the strongest field player of the
        // reserves meets the sixth field player.
        var exchange = new Exchange(
            screen.playerTeam.reserves.OfType<FieldPlayer>().MaxBy(man => man.PlayerPower)!, screen.playerTeam.fieldPlayers[5]);
        screen.dAndD.Window.OpendWindow(exchange, isConfirmed =>
        {
            // The team stays as it was unless the window reports a yes.
            if (isConfirmed) screen.ChangeObjects(exchange);
        });
    });

    private static void PlayFirstHalf(TeamManager screen, Action<TeamManager>? atHalfTime = null)
    {
        GameResult.ResetThemAll();
        // Plays into the shared GameResult.Score, which the next screen reads. Energy is set
        // afterwards, so that the half cannot alter the two tired men.
        new MatchPlay(screen.playerTeam, screen.opposingTeam!, new(3)) { Score = GameResult.Score }.PlayHalf(false);
        (screen.playerTeam.fieldPlayers[4].Energy, screen.playerTeam.fieldPlayers[8].Energy) = (45, 25);
        // Marks the sides as handed over; otherwise this screen's OnDestroy would reset both teams
        // and destroy the match.
        screen.ReadyForCutScene();
        // Must be set before the level loads again, since the new TeamManager reads it once, in
        // its constructor.
        screen.game!.is2ndHalf = true;
        screen.World.Add(new("Door") { KeepAcrossLevels = true, Components = { new Door(atHalfTime, from: screen) } });
    }

    /// <param name="then">Done once the screen stands.</param>
    private static SceneObject[] Open(Action prepare, Action<TeamManager>? then = null)
    {
        StageSquad.SignIn();
        prepare();
        return [InterfaceCamera.Create(), new("Door") { KeepAcrossLevels = true, Components = { new Door(then) } }];
    }

    /// <summary>
    /// Lives through the change of level, as its object is kept, and so can act on a screen that
    /// does not exist yet.
    /// </summary>
    private sealed class Door(Action<TeamManager>? then, TeamManager? from = null) : Component
    {
        protected override void OnStart() => GameStateManager.LoadLevelAndEffect(GameScene.Team.GetLabel());

        protected override void OnFrame()
        {
            // Waits another frame while there is no screen, while it is still loading, or while
            // the old one is still found.
            if (TeamManager.Instance is not { teamSetUp: true } screen || screen == from) return;
            // Goes at the first ready screen, so the step below runs once.
            Object.Destroy();
            then?.Invoke(screen);
        }
    }
}

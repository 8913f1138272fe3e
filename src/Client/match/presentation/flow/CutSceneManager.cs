using Zel.Engine;

namespace Zel.Match;

/// <summary>The simplest way to show a half: one scene for it all, then the locker room. Matches don't use it.</summary>
public sealed class CutSceneManager : Component, IEndsWithSession
{
    public static string SelectCutScene(Formation.FinishPattern _) => SceneNames.Counter;

    public void PlayTheScene(Formation.FinishPattern sceneID) => World.LoadLevel(SelectCutScene(sceneID), onTop: true);

    /// <summary>Goes to half time, or after the second half back to the league.</summary>
    public void GoToLockerRoom()
    {
        if (World.Find<TheGame>() is not { } gameMaster) return;
        if (gameMaster.is2ndHalf)
        {
            foreach (var team in World.FindAll<Team>().ToArray()) team.ResetTeamAndPlayers();
            gameMaster.Object.Destroy();
            EndCutScene();
        }
        GameStateManager.LoadLevelAndEffect((gameMaster.is2ndHalf ? GameScene.League : GameScene.Team).GetLabel());
        gameMaster.is2ndHalf = true;
    }

    public void EndCutScene() => Object.Destroy();

    protected override void OnCreate()
    {
        Object.KeepAcrossLevels = true;
        var chances = World.Find<TheGame>() is { is2ndHalf: true } ? GameResult.SecondHalfResults : GameResult.FirstHalfResults;
        PlayTheScene(chances.FirstOrDefault()?.FinishPatternID ?? default);
    }
}

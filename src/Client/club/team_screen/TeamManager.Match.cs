using Zel.Match;

namespace Zel.Club;

/// <summary>What the match asks of the screen.</summary>
public sealed partial class TeamManager : ITeamScreen
{
    /// <summary>The sides live on in the cut scenes.</summary>
    private bool isHandedOver;

    public void HoldFootballers() => PlayerDragAndDropCtrl.Start(Object, dAndD);

    public void LimitToStart() => Get<MatchStartUiLimiter>()!.Startup();

    public void Return() => ReturnButton.Returning(GameScene.Kind);

    public void ShowHalf(Formation.FinishPattern first)
    {
        ReadyForCutScene();
        game!.CutSceneIndex = 0;
        Run(isHalf ? CutScene.PlayTheScene(first) : LoadMotionScene.PlayTheScene());
    }

    /// <summary>Hands everybody over to the cut scenes, wherever he was walking to.</summary>
    public void ReadyForCutScene()
    {
        isHandedOver = true;
        Pitch.Clear();
        foreach (var player in playerTeam.Members.Concat(opposingTeam!.Starters))
        {
            player.ResetAnimationState();
            player.ReadyForCutScene();
        }
    }

    /// <summary>However the screen is left, both sides and their match go with it.</summary>
    private void EndTeam()
    {
        playerTeam?.ResetTeamAndPlayers();
        opposingTeam?.ResetTeamAndPlayers();
        game?.Object.Destroy();
    }
}

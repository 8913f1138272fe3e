using System.Collections;
using Zel.Engine;

namespace Zel.Match;

/// <summary>The way from one scene to the next, to half time and out of the match.</summary>
public abstract partial class CutScene
{
    /// <summary>Where the driver's count of scenes stands after the chances of the second half.</summary>
    internal const int ResultIndex = MatchPlay.ChanceTimes, PromotionIndex = ResultIndex + 1;

    private const float RestUnderBlack = .15f, ClearingTime = .25f, StandStill = .5f;

    private bool isMatchOver;

    /// <summary>The goal of this chance has been counted, and is being celebrated.</summary>
    public bool isGoalScene => Script.Kind == SceneKind.Goal;

    /// <summary>Opens the scene of a pattern.</summary>
    public static IEnumerator PlayTheScene(Formation.FinishPattern sceneID)
    {
        MemoryUtility.SetDeviceSleep(false);
        World.Current.LoadLevel(SceneNames.Of(sceneID));
        yield return null;
    }

    /// <summary>Brings all that moves to a halt, and lets it stand for a moment.</summary>
    public static IEnumerator StopMoving()
    {
        World.Current.Tweens.StopAll();
        yield return Wait.Seconds(StandStill);
    }

    /// <summary>No skill lights up from now on; what shines already fades by itself.</summary>
    public static void DestroyEffect()
    {
        foreach (var box in World.Current.FindAll<SkillEffect>().ToArray()) box.Remove();
    }

    /// <summary>Goes on with whatever follows this scene. Of all who ask for it only the first is heard.</summary>
    public void Leave() => Leave(FollowTheChance);

    /// <summary>Leaves out the rest of the half.</summary>
    public void SkipAllScenes() => Leave(() =>
    {
        if (OP_SceneViewer.SCENE_VIEWER_START) LeaveViewer();
        else GoOn(gameMaster!, Math.Max(gameMaster!.CutSceneIndex + 1, ResultIndex));
    });

    protected override void OnDestroy()
    {
        // The session has ended in the middle of the match.
        if (gameMaster is not { IsAlive: false } || isMatchOver || World.IsQuitting) return;
        Sound.StopBgm();
        Sound.StopSe();
        Sound.StopJingle();
        MemoryUtility.SetDeviceSleep(true);
    }

    /// <summary>
    /// The referee begins a half when the player sees it: the first picture takes long to draw, and may be a little out of black already.
    /// </summary>
    private IEnumerator BlowWhistle()
    {
        yield return Wait.Until(() => blackScreen.Alpha < .5f);
        Sound.PlaySe(SceneSounds.KickOff);
    }

    private static FinishPattern[] Chances(TheGame game) => game.is2ndHalf ? GameResult.SecondHalfResults : GameResult.FirstHalfResults;

    private void Leave(Action next)
    {
        if (SceneSkipButton.pushed) return;
        SceneSkipButton.pushed = true;
        Run(Steps());

        IEnumerator Steps()
        {
            blackScreen.FadeOut();
            // A fanfare must not be cut off by the music of the next screen.
            if (isResultScene) Sound.FadeBgm(blackScreen.fadeOutTime + RestUnderBlack + ClearingTime);
            yield return Wait.Seconds(blackScreen.fadeOutTime + RestUnderBlack);
            HideAllPlayers();
            MemoryUtility.ReleaseAhead();
            yield return Wait.Seconds(ClearingTime);
            if (isDebug && !OP_SceneViewer.SCENE_VIEWER_START) World.LoadLevel(World.Level);
            else next();
        }
    }

    private void HideAllPlayers()
    {
        foreach (var man in World.FindAll<Player>())
        {
            man.Object.StopTweens();
            man.Object.Position = PlayerBody.OutOfSight;
            man.Object.ChangeLayerTo(World.Layers.NameOf(GameLayers.FieldPlayer));
            man.ShowOrHide(false);
        }
        PlaneShadow.terminate();
        placed.Clear();
        Cleared?.Invoke();
    }

    private void FollowTheChance()
    {
        if (Script.FreeKick is { } freeKick) LoadUnmirrored(freeKick);
        else if (levelOfSuccess == FinishPattern.Result.Fauled && !isGoalScene) LoadUnmirrored(SceneNames.PenaltyKick);
        else if (levelOfSuccess == FinishPattern.Result.Goaled && !isGoalScene) RunningAfterGoal();
        else GoToNextScene();
    }

    private void LoadUnmirrored(string scene)
    {
        theResult!.reverseFlag = false;
        World.LoadLevel(scene);
    }

    private void RunningAfterGoal()
    {
        (team == playerTeam ? Score.PlayerTeam : Score.OpposingTeam).InCutScenes++;
        if (isDebug) GoToNextScene();
        else LoadUnmirrored(SceneNames.Goal);
    }

    private void GoToNextScene()
    {
        if (gameMaster is { } game) GoOn(game, game.CutSceneIndex + 1);
        else if (OP_SceneViewer.SCENE_VIEWER_NUMS < 1) LeaveViewer();
        else
        {
            OP_SceneViewer.SCENE_VIEWER_NUMS--;
            OP_SceneViewer.Play();
        }
    }

    private void LeaveViewer()
    {
        OP_SceneViewer.SCENE_VIEWER_START = false;
        MemoryUtility.SetDeviceSleep(true);
        World.LoadLevel(GameScene.Config.GetLabel());
    }

    /// <param name="index">The place in the half's row of scenes that comes next.</param>
    private void GoOn(TheGame game, int index)
    {
        game.CutSceneIndex = index;
        if (GameResult.isVictory) EndGame(game);
        else if (index < ResultIndex) Run(PlayTheScene(Chances(game)[index].FinishPatternID));
        else if (!game.is2ndHalf) EndCutScene(game);
        else if (index == ResultIndex) StartResultScene(game);
        else if (index == PromotionIndex && GameResult.IsLeagueRankUp) LoadUnmirrored(SceneNames.Trophy);
        else EndGame(game);
    }

    /// <summary>Half time.</summary>
    private static void EndCutScene(TheGame game)
    {
        (game.is2ndHalf, game.CutSceneIndex) = (true, 0);
        Sound.PlaySe(SceneSounds.FinalWhistle);
        LeaveStadium(GameScene.Team);
    }

    private void StartResultScene(TheGame game)
    {
        foreach (var side in (ReadOnlySpan<SideScore>)[Score.PlayerTeam, Score.OpposingTeam]) side.InCutScenes = side.Goals.Count;
        DestroyEffect();
        Sound.PlaySe(SceneSounds.FinalWhistle);
        if (SceneNames.Of(GameResult.result) is { } scene) World.LoadLevel(scene);
        else EndGame(game);
    }

    private void EndGame(TheGame game)
    {
        isMatchOver = true;
        Sound.StopJingle();
        Sound.PlayBgm(GameStateManager.DEFAULT_BGM_PLAY);
        playerTeam.ResetTeamAndPlayers();
        opposingTeam?.ResetTeamAndPlayers();
        game.Object.Destroy();
        GameResult.FirstHalfResults = GameResult.SecondHalfResults = [];
        LeaveStadium(SceneNames.CompetitionOf(game.matchType, GameResult.isVictory));
    }

    private static void LeaveStadium(GameScene next)
    {
        MemoryUtility.SetDeviceSleep(true);
        ScreenCover.Instance?.SetVisible(true);
        GameStateManager.LoadLevelAndEffect(next.GetLabel());
    }
}

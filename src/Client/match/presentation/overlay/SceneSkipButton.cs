using Zel.Engine;

namespace Zel.Match;

/// <summary>Lets the player leave a scene, or the rest of the half. Esc is the same as the first.</summary>
public sealed class SceneSkipButton(CutScene cutScene) : Component
{
    private const string LimitConstant = "NOSKIP_LEAGUE_COUNT_LIMIT";

    private EscapeHandler? escape;

    /// <summary>The scene is being left, by a button or by its own end.</summary>
    public static bool pushed { get; set; }

    private bool CanSkip => !pushed && !cutScene.canNotSkip;

    public void ButtonPushed() => Skip(cutScene.Leave, FirstLoginEvent.TRAINING_SKIP_1, FirstLoginEvent.TRAINING_SKIP_2);

    public void SkipAll() => Skip(cutScene.SkipAllScenes, FirstLoginEvent.TRAINING_ALL_SKIP_1, FirstLoginEvent.TRAINING_ALL_SKIP_2);

    /// <summary>A click anywhere on a result scene: the score makes way, and the match goes on to its end.</summary>
    public void EndResultScene()
    {
        if (!CanSkip || !cutScene.isResultScene) return;
        World.Find<ShowingScore>()?.Object.Destroy();
        ButtonPushed();
    }

    protected override void OnCreate()
    {
        pushed = false;
        if (IsForbidden()) Object.Destroy();
        else (escape = EscapeHandler.Instance).Push(ButtonPushed);
    }

    protected override void OnDestroy() => escape?.RemoveIfContain(ButtonPushed);

    /// <summary>Who has played very many league matches today watches them.</summary>
    private bool IsForbidden() =>
        cutScene is { isResultScene: false, gameMaster: { matchType: TheGame.MatchType.OfficialLeague } game }
        && GameConstantDataManager.GetConstantData(LimitConstant) is { } limit
        // In the second half the count includes this match.
        && Settings.Instance.LeagueMatchCountForDaily - (game.is2ndHalf ? 1 : 0) >= limit.intValue;

    private void Skip(Action leave, string firstHalfEvent, string secondHalfEvent)
    {
        if (!CanSkip) return;
        if (ClientState.Current.User?.tutorial == TutorialState.TRAINING_MATCH_PUSH_BUTTON_START && cutScene.gameMaster is { } game)
            FlurryEvent.Log(FirstLoginEvent.EVENT_NAME, game.is2ndHalf ? secondHalfEvent : firstHalfEvent);
        leave();
    }
}

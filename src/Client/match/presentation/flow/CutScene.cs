using System.Collections;
using System.Numerics;
using Zel.Engine;
using static Zel.Match.TheGame.MatchType;

namespace Zel.Match;

/// <summary>
/// One scene of a match. It takes up the chance that is shown, puts its cast on the markers and knows what comes next; all that
/// moves in between is the work of the scene's boxes.
/// </summary>
public abstract partial class CutScene : Component, IEndsWithSession
{
    public const string BGM_WIN = "05_syouri", BGM_LOSS = "06_haiboku", BGM_DRAW = "07_draw";
    public const string SE_BALL_TOUCH = "21_boal_touch", SE_BALL_KICK = "32_ball_kick_L";

    /// <summary>The names by which a scene's objects are found.</summary>
    public const string BallName = "Ball", CameraName = "CutSceneCamera", BoxesName = "Triggers", MarkersName = "Starting Positions";

    /// <summary>The marker of the ball; those of the men are named after their <see cref="Role"/>.</summary>
    public const string BallMarkerName = "BallStart";

    // The right wing of each pair, and what the engine mirrors in its place.
    private static readonly int[] restoredPatterns = [1, 3, 5, 8, 13, 16, 18, 20, 22, 24, 26, 28, 30, 32, 34, 38, 40];

    /// <summary>How far a scene has come: boxes wait for a level and raise it.</summary>
    public enum Progress { Level1, Level2, Level3, Level4, Level5, Level6, Level7, Level8, Level9, Level10 }

    /// <summary>The moments for which a script has a line.</summary>
    public enum Commentary
    {
        Initiate, Intercept, Receive1stPass, LastPass, LastPassCut, ReceiveLastPass, Shot, ShotFailed, Fauled, ShotSaved, ShotCleared,
        Get2ndBall, Goaled,
    }

    public enum SE { BALL_TOUCH, BALL_KICK, BOOING_OR_CHEERING_FOR_GOAL, BOOING_OR_CHEERING_FOR_SAVING, CHEERING_FOR_PROMOTION }

    public SceneScript Script { get; internal set; } = null!;

    /// <summary>The chance that is shown; none in the ceremony for a title.</summary>
    public FinishPattern? theResult { get; private set; }

    /// <summary>The side that attacks.</summary>
    public Team team { get; private set; } = null!;
    public Team playerTeam { get; private set; } = null!;
    public Team? opposingTeam { get; private set; }

    /// <summary>None while the scene runs alone.</summary>
    public TheGame? gameMaster { get; private set; }

    /// <summary>The scene runs alone, on a cast of its own.</summary>
    public bool isDebug => gameMaster is null;

    public FinishPattern.Result levelOfSuccess { get; internal set; }
    public FinishPattern.ShotType shotType { get; private set; }

    /// <summary>The scene plays on the other wing. The chance's own flag may say otherwise.</summary>
    public bool reverseFlag { get; private set; }
    public bool is2ndHalf { get; private set; }
    public bool isHomeGame { get; private set; } = true;
    public bool isBigStadium => Ground.isBigStadium;

    /// <summary>The attack runs the way that the user's club has in the second half.</summary>
    public bool IsSideB => (team == playerTeam) == is2ndHalf;

    /// <summary>The corner of the goal for which the shot goes, drawn for each chance.</summary>
    public bool AimsNear { get; private set; }
    public bool AimsHigh { get; private set; }

    /// <summary>The match has shown this scene before: now it begins differently.</summary>
    public bool IsShownAgain { get; private set; }

    public Progress progress { get; set; }
    public string[] commentaryTexts { get; } = [.. Enum.GetValues<Commentary>().Select(_ => "")];

    /// <summary>One bit for each row that a skill board has taken.</summary>
    public int SkillBoardBitFlag { get; set; }

    public bool isResultScene => Script.Kind == SceneKind.Result;
    public bool canNotSkip { get; set; }

    /// <summary>Brings a result scene's score to its end at once.</summary>
    public bool resultSceneSkipFlag { get; set; }

    public SceneObject? theBall { get; private set; }
    public SceneObject SceneCamera { get; private set; } = null!;
    public ScreenFadeInOut blackScreen { get; } = new();
    public Label commentary { get; } = new();
    public DegreesOfSuccess degreesOfSuccess { get; } = new();

    /// <summary>The goals of both sides.</summary>
    public MatchScore Score => theResult?.Score ?? GameResult.Score;

    /// <summary>What a scene that runs alone was asked to show.</summary>
    protected Take? Take { get; private set; }

    protected MatchStadium Ground { get; private set; } = null!;

    /// <summary>Shows the line that the script has for a moment.</summary>
    public void Say(Commentary slot)
    {
        if (commentary.Text == commentaryTexts[(int)slot]) return;
        commentary.Text = commentaryTexts[(int)slot];
        commentary.Object.StopTweens();
        commentary.View?.Tint = Theme.Text;
        commentary.Object.AlphaFrom(0, Theme.HoverTime);
    }

    /// <summary>What the scene has besides its men, the stadium and the interface that all scenes share.</summary>
    internal virtual IEnumerable<SceneObject> CreateSet() => SceneSet.Create(Script.Scene);

    /// <summary>Completes the cast and whatever else the scene shows, and places everybody.</summary>
    protected abstract void Begin();

    protected override void OnCreate()
    {
        if (GameStateManager.IsExistInstance) GameStateManager.SetUseFullScreen(true);
        (theBall, SceneCamera, gameMaster) = (Find(BallName), Find(CameraName)!, World.Find<TheGame>());
        if (gameMaster is { } game) Join(game);
        else RunAlone();
        SetStadium();
        if (theResult is not { } chance) return;
        reverseFlag = chance.reverseFlag && !isResultScene;
        RestoreOriginalReverseFlag(chance);
        if (reverseFlag) Mirror();
    }

    protected override void OnStart()
    {
        Run(Steps());

        IEnumerator Steps()
        {
            // The boxes start first, and those that don't belong to this chance go.
            yield return null;
            Begin();
            IsPlaced = true;
            Placed?.Invoke();
            if (gameMaster is { CutSceneIndex: 0 } && Script.Kind == SceneKind.Attack) yield return BlowWhistle();
        }
    }

    /// <summary>One of the scene's objects, null when it has none of that name.</summary>
    protected SceneObject? Find(string name) => Object.Tree().FirstOrDefault(found => found.Name == name);

    private void Join(TheGame game)
    {
        ScreenCover.Instance?.SetVisible(false);
        isHomeGame = game.isHomeGame || game.matchType is TrainingMatch or FriendlyMatch or LegendMission or RealtimeMatch;
        if (GameResult.isVictory) team = playerTeam = game.playerTeam;
        else if (game.CutSceneIndex >= ResultIndex) TakeTheClubs(GameResult.SecondHalfResults[^1]);
        else GetTheResult(Chances(game)[game.CutSceneIndex], game.is2ndHalf);
        (AimsNear, AimsHigh) = (World.Random.Next(2) == 0, World.Random.Next(2) == 0);
        if (Script.Kind is not (SceneKind.Attack or SceneKind.Goal)) return;
        IsShownAgain = game.ShownScenes.Count(scene => scene == Script.Scene) % 2 == 1;
        game.ShownScenes.Add(Script.Scene);
    }

    private void RunAlone()
    {
        ShippedTables.Load();
        if (!Sound.IsSoundLoad) Sound.GetInstance().Run(Sound.SetupSound());
        if (OP_SceneViewer.SCENE_VIEWER_START) Sound.PlayBgm(TheGame.BGM_INGAME);
        Take = Take.For(World, Script);
        (AimsNear, AimsHigh, IsShownAgain) = (Take.AimsNear, Take.AimsHigh, Take.IsShownAgain);
        var chance = TestCast.Create(Object, Script, Take);
        if (Script.Kind is SceneKind.Result or SceneKind.Trophy) TakeTheClubs(chance);
        else GetTheResult(chance, Take.Is2ndHalf);
    }

    private void TakeTheClubs(FinishPattern chance) =>
        (theResult, team, playerTeam, opposingTeam) = (chance, chance.playerTeam, chance.playerTeam, chance.opposingTeam);

    private void GetTheResult(FinishPattern chance, bool isSecondHalf)
    {
        TakeTheClubs(chance);
        (team, is2ndHalf, levelOfSuccess, shotType) = (chance.team, isSecondHalf, chance.LevelOfSuccess, chance.whichTypeOfShot);
        CastMainRoles(chance);
    }

    private void SetStadium()
    {
        Ground = MatchStadium.Keep();
        var (home, away) = isHomeGame ? (playerTeam, opposingTeam) : (opposingTeam, playerTeam);
        var clubs = ClubColours.Of(KitOf(home), KitOf(away));
        if (gameMaster is { } game) Ground.SetStadium(game.stadiumID, clubs, TimeOf(game.matchType));
        else Ground.SetShipped(clubs, DayTime.Night);
        // A ceremony is seen against the same stand, whoever attacked last.
        var isCeremony = Script.Kind is SceneKind.Result or SceneKind.Trophy;
        Ground.Turn(team == playerTeam, is2ndHalf || isCeremony);
        // Goals and ceremonies have music of their own.
        Ground.Get<StandNoise>()!.IsSinging = IsHomeAhead && Script.Kind is SceneKind.Attack or SceneKind.SetPiece;
    }

    private bool IsHomeAhead
    {
        get
        {
            var lead = Score.PlayerTeam.InCutScenes - Score.OpposingTeam.InCutScenes;
            return isHomeGame ? lead > 0 : lead < 0;
        }
    }

    /// <summary>What a side's field players wear; without an opponent the whole ground is the user's.</summary>
    internal UniformAvatarInfomation KitOf(Team? side) =>
        (side ?? playerTeam).fieldPlayers[0].Get<PlayerAvatar.AvatarController>()?.Infomation.GetUniformAvatarInfomation() ?? new();

    private static DayTime TimeOf(TheGame.MatchType kind) => kind switch
    {
        TrainingMatch or FriendlyMatch => DayTime.Day,
        RepresentationGame or LegendMission => DayTime.Dusk,
        _ => DayTime.Night,
    };

    /// <summary>A set piece and a goal are never mirrored, but their boxes still learn on which wing the chance began.</summary>
    private static void RestoreOriginalReverseFlag(FinishPattern chance) =>
        chance.reverseFlag |= restoredPatterns.Contains((int)chance.FinishPatternID);

    private void Mirror()
    {
        foreach (var path in Object.GetAllInChildren<MotionPath>())
            for (var i = 0; i < path.Nodes.Count; i++) path.Nodes[i] *= new Vector3(1, 1, -1);
        foreach (var group in new[] { Find(BoxesName), Find(MarkersName) }.OfType<SceneObject>())
            (group.LocalAngles, group.LocalScale) = (new(0, 180, 180), new(1, -1, 1));
    }
}

using System.Collections;
using System.Numerics;
using Zel.Engine;

namespace Zel.Match;

/// <summary>The score of a goal or a result: emblems and numbers fly in from both sides, and arrive in a flash.</summary>
public sealed class ShowingScore : Component
{
    /// <summary>Something that flies along a path of the scene.</summary>
    public sealed record Flight(SceneObject Piece, string Path, float MovingTime, EaseType Ease);

    /// <summary>A result keeps the user's goals secret until so shortly before they land.</summary>
    private const float Revealed = .1f;

    /// <summary>When the flash is over, the pieces step so far in depth.</summary>
    private const float AfterFlash = .5f, Step = 101;

    private CutScene cutScene = null!;

    public required Flight[] Flights { get; init; }
    public required Label playerTeamScore { get; init; }
    public required ScreenFadeInOut flashScreen { get; init; }

    /// <summary>Seconds from the placing of the men to the take-off.</summary>
    public float Delay { get; init; }

    protected override void OnCreate()
    {
        cutScene = World.Find<CutScene>()!;
        flashScreen.waitTime = Delay + Flights.Max(flight => flight.MovingTime);
        playerTeamScore.SetVisible(!cutScene.isResultScene);
        cutScene.Placed += () =>
        {
            foreach (var (piece, path, seconds, ease) in Flights) piece.FollowPath(path, seconds, ease, fromHere: false).After(Delay);
            Run(Flash());
            Run(StopMoving());
        };
    }

    private IEnumerator Flash()
    {
        yield return Wait.Seconds(flashScreen.waitTime - Revealed);
        playerTeamScore.SetVisible(true);
        yield return Wait.Seconds(Revealed + flashScreen.fadeInTime);
        flashScreen.FadeOut();
        yield return Wait.Seconds(AfterFlash);
        MoveForward();
    }

    private void MoveForward() => Land(Step);

    private IEnumerator StopMoving()
    {
        yield return Wait.Until(() => cutScene.resultSceneSkipFlag);
        flashScreen.FadeOut();
        Land(0);
    }

    private void Land(float depth)
    {
        foreach (var flight in Flights)
        {
            flight.Piece.StopTweens();
            flight.Piece.Position = EndOf(flight.Path) + depth * Vector3.UnitZ;
        }
    }

    private Vector3 EndOf(string path) => Object.GetAllInChildren<MotionPath>().First(found => found.PathName == path).Nodes[^1];
}

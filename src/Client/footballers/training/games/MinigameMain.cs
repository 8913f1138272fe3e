/*
 * Joins the lifting rules to the picture: the base class runs the course and steps the rules,
 * while this class supplies them, the kick line, the progress meter and the finish. It also sets
 * the frame rate for as long as the level lives.
 */
using System.Numerics;
using Zel.Engine;

namespace Zel.Footballers;

/// <summary>The game of lifting.</summary>
public sealed class MinigameMain : Minigame
{
    public const string Level = "MiniGame";

    public required KickLine Line { get; init; }
    public required Meter Progress { get; init; }
    public required SceneObject Confetti { get; init; }

    /// <summary>
    /// Made at the first reading and then kept. That must come after OnCreate has taken the ticket,
    /// or the rules stay without training data.
    /// </summary>
    public override LiftingRules Rules => field ??= new(TrainingData, World.Random);

    protected override string Outcome => Rules.IsPassed ? "pass" : "fail";

    /// <summary>Two light kicks a second, for as long as he can.</summary>
    protected override float KickVolume => .5f;

    /// <summary>The first kick comes within a second: the player must know where to look.</summary>
    protected override MinigameBall WaitingBall { get; } = new() { Place = LiftingRules.DropPlace, Axis = Vector3.One };

    protected override void OnCreate()
    {
        base.OnCreate();
        // One frame a beat, so each picture shows a new step of the ball.
        World.TargetFrameRate = LiftingRules.BeatsPerSecond;
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        World.TargetFrameRate = SaveDataManager.Data.frame_rate;
    }

    protected override void Show()
    {
        (Line.IsLit, Line.Object.ActiveSelf) = (Rules.CanKick, !Rules.IsOver);
        // Without the cast, whole-number division would give 0 until the last kick.
        Progress.Value = (float)Rules.Score / Rules.ClearPoint;
    }

    protected override void ShowFinish()
    {
        Hud.ShowFinish(Rules.IsPassed ? "C_MINIGAME_LABEL_PASS" : "C_MINIGAME_LABEL_FAIL", Rules.IsPassed ? Theme.Accent : Theme.Text);
        Confetti.ActiveSelf = Rules.IsPassed;
        Sound.PlaySe(Rules.IsPassed ? "34_clap_L" : "25_miss");
    }
}

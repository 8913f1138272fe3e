using System.Numerics;

namespace Zel.Workbench;

/// <summary>A scene as it really ran, frame by frame from its fade-in until it is left.</summary>
public sealed class Film
{
    public const float Step = 1f / 60;

    /// <param name="Name">his letter in storyboards</param>
    public sealed record Man(string Name, bool Attacks, bool IsKeeper);

    public required string Scene { get; init; }

    public required IReadOnlyList<Man> Cast { get; init; }

    public required bool HasBall { get; init; }

    /// <summary>What the chance says; whether the ball agrees is for the judge to find.</summary>
    public required bool IsGoal { get; init; }

    public required bool IsSaved { get; init; }

    /// <summary>The way that the attack has to run on the screen.</summary>
    public required bool AttacksToTheRight { get; init; }

    /// <summary>False when it was broken off.</summary>
    public bool HasEnded { get; set; }

    public List<Still> Stills { get; } = [];

    public int Count => Stills.Count;

    public IReadOnlyList<Touch> Touches => field ??= HasBall ? new TouchFinder(this).Find() : [];

    /// <summary>The frames that begin with a jump of the camera.</summary>
    public IReadOnlyList<int> Cuts => field ??= [.. Enumerable.Range(1, Math.Max(0, Count - 1)).Where(IsCut)];

    /// <summary>The attackers' last touch, if it was meant for the goal.</summary>
    public Touch? Shot =>
        Touches.LastOrDefault(touch => Cast[touch.Man].Attacks) is { } last && (IsGoal || IsSaved || IsAimed(last)) ? last : null;

    public Still this[int frame] => Stills[Math.Clamp(frame, 0, Count - 1)];

    public static int Frames(float seconds) => (int)MathF.Round(seconds / Step);

    /// <summary>The ball's speed from the frame before to this one.</summary>
    public Vector3 BallSpeed(int frame) => (this[frame].Ball - this[frame - 1].Ball) / Step;

    /// <summary>The man who has the ball in his hands, if anybody has.</summary>
    public int? Holder(int frame)
    {
        const float Caught = .6f, Settling = .1f;
        foreach (var (man, pose) in this[frame].Men.Index())
            if (pose.Clip?.Contacts is [{ Holds: true } catching] && pose.ClipTime > catching.Time &&
                this[frame + Frames(catching.Time + Settling - pose.ClipTime)] is var then &&
                Vector3.Distance(then.Ball, then.Men[man].BetweenPalms) < Caught)
                return man;
        return null;
    }

    private bool IsCut(int frame) =>
        Vector3.Distance(this[frame].Lens.Place, this[frame - 1].Lens.Place) > 1.5f ||
        Ways.Angle(this[frame].Lens.Ahead, this[frame - 1].Lens.Ahead) > 8;

    private bool IsAimed(Touch touch) =>
        BallSpeed(touch.Frame + 3) is var speed && speed.Length() > 15 &&
        Ways.Angle(speed.Flat(), new Vector3(GoalFrame.Line, 0, 0) - this[touch.Frame].Ball.Flat()) < 20 &&
        Touches[^1].Frame - touch.Frame < Frames(.3f);
}

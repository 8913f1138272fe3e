using Zel.Engine;

namespace Zel.Match;

/// <summary>Keeps the camera of a scene pointed at the ball, the shooter or a target; of several the last.</summary>
public sealed class CutSceneCamera : Component
{
    public bool lookAtBall { get; set; }
    public bool lookAtShooter { get; set; }
    public bool lookAtTarget { get; set; }
    public SceneObject? target { get; set; }

    /// <summary>It aims at the fixed steps, and not in every frame.</summary>
    public bool isFixed { get; set; }

    private CutScene cutScene => field ??= World.Find<CutScene>()!;

    protected override void OnFixedStep()
    {
        if (isFixed) Aim();
    }

    protected override void OnLateFrame()
    {
        if (!isFixed) Aim();
    }

    private void Aim()
    {
        var seen = (lookAtTarget ? target : null)
            ?? (lookAtShooter ? cutScene.shooter?.Object : null)
            ?? (lookAtBall ? cutScene.theBall : null);
        if (seen is not null) Object.LookAt(seen.Position);
    }
}

/// <summary>Something to look at that goes with the ball, but doesn't bounce with it.</summary>
public sealed class CameraTarget_ForBoundBall : Component
{
    private const float Lowest = 1;

    public required SceneObject ball { get; init; }

    protected override void OnLateFrame() => Object.Position = ball.Position with { Y = MathF.Max(ball.Position.Y, Lowest) };
}

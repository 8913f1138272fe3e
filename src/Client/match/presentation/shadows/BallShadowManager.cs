using System.Numerics;
using Zel.Engine;

namespace Zel.Match;

/// <summary>
/// Keeps the soft spot below the ball that makes it touch the grass. The higher the ball, the smaller and fainter its spot: the shadow
/// that the light gives a high ball lies elsewhere, and there must not seem to be two.
/// </summary>
public sealed class BallShadowManager : Component
{
    private SceneObject? ball;
    private MeshRenderer? ballShadow;

    /// <summary>The lowest and the highest place of the spot.</summary>
    public Vector2 posY { get; init; } = new(.001f, .09f);

    /// <summary>The heights of the ball between which its spot rises.</summary>
    public Vector2 posYRatio { get; init; } = new(.13f, .25f);

    public float disableHeight { get; init; } = 2;

    public float topScale { get; init; } = 2;

    public float bottomScale { get; init; } = 5;

    public float defaultHeight { get; init; } = .2f;

    protected override void OnStart()
    {
        Object.LocalScale = new(bottomScale, 1, bottomScale);
        ball = World.Find("Ball");
        ballShadow = Get<MeshRenderer>();
        ballShadow?.Enabled = false;
    }

    protected override void OnLateFrame()
    {
        if (ball is not { IsDestroyed: false }) return;
        var (x, height, z) = (ball.LocalPosition.X, ball.LocalPosition.Y, ball.LocalPosition.Z);
        var rise = Math.Clamp((height - posYRatio.X) / (posYRatio.Y - posYRatio.X), 0, 1);
        Object.LocalPosition = new(x, float.Lerp(posY.X, posY.Y, rise), z);
        ballShadow?.Enabled = height <= disableHeight;
        if (height > disableHeight) return;
        var nearness = defaultHeight / Math.Max(height, defaultHeight);
        var scale = float.Lerp(topScale, bottomScale, nearness);
        Object.LocalScale = new(scale, 1, scale);
        ballShadow?.Materials[0].Colour = Colour.White with { A = nearness * nearness };
    }
}

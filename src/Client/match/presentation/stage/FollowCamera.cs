using System.Numerics;
using Zel.Engine;

namespace Zel.Match;

/// <summary>Follows somebody at a distance, softly, and goes over from one view to the next.</summary>
internal sealed class FollowCamera : Component
{
    private const float Softness = .4f, ViewSoftness = 1.1f;

    // He stands in the lower half of the picture, so that the stadium is seen too.
    private const float Above = 1.8f;

    private Vector3 aim, offset;
    private float angle;

    public SceneObject? Target { get; set; }

    /// <summary>Where the camera stands, seen from its target.</summary>
    public Vector3 Offset { get; set; }

    /// <summary>The height of its view in degrees.</summary>
    public float Angle { get; set; } = 30;

    /// <summary>Jumps to its view instead of going there.</summary>
    public void Cut()
    {
        if (Target is null) return;
        (aim, offset, angle) = (Ground(Target), Offset, Angle);
    }

    protected override void OnStart() => Cut();

    protected override void OnLateFrame()
    {
        if (Target is null) return;
        aim = Vector3.Lerp(aim, Ground(Target), Share(Softness));
        offset = Vector3.Lerp(offset, Offset, Share(ViewSoftness));
        angle = float.Lerp(angle, Angle, Share(ViewSoftness));
        Object.Position = aim + offset;
        Object.LookAt(aim + Vector3.UnitY * Above);
        Get<Camera>()!.FieldOfView = angle;
    }

    private float Share(float softness) => 1 - MathF.Exp(-World.Delta / softness);

    // A high ball must not pull the picture up.
    private static Vector3 Ground(SceneObject target) => target.Position with { Y = target.Position.Y * .35f };
}

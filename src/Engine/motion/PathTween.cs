using System.Numerics;

namespace Zel.Engine;

/// <summary>Moves an object along a line at an even pace, as far as the easing lets it.</summary>
internal sealed class PathTween(SceneObject target, List<Vector3> nodes, bool fromHere, bool looksAhead, EaseType ease)
    : Tween(target, TweenKind.Move, 0, ease)
{
    // Degrees a second: who sets out in another direction turns there quickly, but is seen to turn.
    private const float TurningSpeed = 600;

    private Curve line = null!;

    /// <summary>Seconds for the whole way; not needed with a speed.</summary>
    public float Time { init => Seconds = value; }

    /// <summary>Units a second.</summary>
    public float Speed { private get; init; }

    private protected override void Begin()
    {
        line = new(fromHere ? nodes.Prepend(Target.Position) : nodes);
        if (Speed > 0) Seconds = line.Length / Speed;
        Apply(0, 0);
    }

    private protected override void Apply(float share, float dt)
    {
        Target.Position = line.At(share * line.Length, out var way);
        if (looksAhead && way != Vector3.Zero) Turn(Angles.Looking(IsOnWayBack ? -way : way), Seconds > 0 ? TurningSpeed * dt : 360);
    }

    private void Turn(Quaternion wanted, float most)
    {
        var present = Target.Rotation;
        var away = 2 * MathF.Acos(MathF.Min(1, MathF.Abs(Quaternion.Dot(present, wanted)))) * 180 / MathF.PI;
        Target.Rotation = away <= most ? wanted : Quaternion.Slerp(present, wanted, most / away);
    }
}

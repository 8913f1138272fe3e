using System.Numerics;
using Zel.Engine;

namespace Zel;

/// <summary>Lets an object glide to its place when the scene starts.</summary>
public sealed class LoginAvatarAnimation : Component
{
    public Vector3 dest { get; init; } = new(-512, 0, 0);
    public float time { get; init; } = .5f;
    public EaseType easeType { get; init; } = EaseType.OutQuad;

    protected override void OnStart()
    {
        Object.MoveTo(dest, time, easeType);
        Remove();
    }
}

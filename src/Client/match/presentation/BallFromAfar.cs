using System.Numerics;
using Zel.Engine;
using Zel.Match.Directing;

namespace Zel.Match;

/// <summary>Lets the ball look a little larger the smaller it would be in the picture: at its true size it is lost in the net.</summary>
internal sealed class BallFromAfar : Component
{
    // Half the picture's height in metres, up to which the ball has its own size.
    private const float Near = 2.6f, Growth = .55f, Largest = 1.6f;

    private Camera Camera => field ??= World.Find<CutScene>()!.SceneCamera.Get<Camera>()!;

    protected override void OnLateFrame()
    {
        var ball = Object.Parent!.Position;
        var view = Vector3.Distance(ball, Camera.Object.Position) * float.TanPi(Camera.FieldOfView / 360);
        var scale = Math.Clamp(MathF.Pow(view / Near, Growth), 1, Largest);
        (Object.LocalScale, Object.Position) = (new(scale), ball + Vector3.UnitY * Pitch.BallRadius * (scale - 1));
    }
}

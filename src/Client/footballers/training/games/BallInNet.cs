using System.Numerics;
using Zel.Engine;
using Zel.Match;

namespace Zel.Footballers;

/// <summary>The rules are done with a shot before it reaches the goal. This flies it on, and lets it drop from the net.</summary>
public sealed class BallInNet : Composite
{
    private const float FlightTime = .12f, DropTime = .6f, LyingTime = .3f, Margin = 200, Depth = 6950, Rebound = 350;

    // The net gives way to the object of this name.
    private readonly SceneObject ball = BallView.CreateModel("Ball");
    private readonly Flash flash = new() { Radius = 1100 };
    private StepMachine? steps;

    /// <param name="onArrival">is called as the ball meets the net</param>
    public void Catch(MinigameBall shot, Colour colour, Action onArrival)
    {
        var from = shot.Place;
        var net = Vector3.Clamp(
            from + shot.Speed * ((Depth - from.Z) / shot.Speed.Z),
            new(Margin - ShootingRules.GoalX, ShootingRules.GoalFoot + Margin, Depth),
            new(ShootingRules.GoalX - Margin, ShootingRules.GoalTop - Margin, Depth));
        var grass = new Vector3(net.X, ShootingRules.GoalFoot + BallView.Radius, Depth - Rebound);
        steps?.Stop();
        steps = new StepMachine()
            .Do(() => ball.ActiveSelf = true)
            .Over(FlightTime, t => ball.LocalPosition = Vector3.Lerp(from, net, t))
            .Do(() => flash.Fire(net * (MinigameStadium.GoalLine - Margin) / Depth, colour))
            .Do(() => Sound.PlaySe(SceneSounds.Net))
            .Do(onArrival)
            .Over(DropTime, t => ball.LocalPosition = Vector3.Lerp(net, grass, t), EaseType.OutBounce)
            .Wait(LyingTime)
            .Do(() => ball.ActiveSelf = false)
            .Play(this);
    }

    protected override IEnumerable<SceneObject> Build() => [ball, Piece.At(0, 0, flash)];
}

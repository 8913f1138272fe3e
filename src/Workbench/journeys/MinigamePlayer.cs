using System.Numerics;
using Zel.Footballers;

namespace Zel.Workbench.Journeys;

/// <summary>Plays the games of self training well: he watches the ball, and clicks where a person could.</summary>
public static class MinigamePlayer
{
    private const float ShootingDistance = 110, LowEnough = -230, Steering = .45f, MostOffCentre = 100;

    /// <summary>Where he clicks now, on the plane of the balls; null while he waits.</summary>
    public static Vector2? Aim(MinigameRules rules) => (rules, rules.Ball) switch
    {
        (ShootingRules { Judgement: REQ_BALL_POINT.NONE } shooting, { } ball) => AtTarget(shooting, ball),
        // A touch on the side that it flies to slows it down.
        (LiftingRules { CanKick: true }, { Place.Y: < LowEnough } ball) =>
            new(ball.Place.X + Math.Clamp(ball.Speed.X * Steering, -MostOffCentre, MostOffCentre), ball.Place.Y),
        _ => null,
    };

    /// <summary>Plays through the pointer until the game is over, or something else has come about.</summary>
    public static void Play(SteppedGame game, Minigame minigame, Func<bool>? until = null) => game.WaitFor("the end of the game", () =>
    {
        game.World.Input.Release();
        if (minigame.Rules.IsOver || until?.Invoke() == true) return true;
        if (Aim(minigame.Rules) is not { } place) return false;
        game.World.Input.Pointer = minigame.Camera.WorldToScreen(new(place, MinigameRules.BallZ)).AsVector2();
        if (minigame.Camera.Covers(game.World.Input.Pointer)) game.World.Input.Press();
        return false;
    });

    private static Vector2? AtTarget(ShootingRules rules, MinigameBall ball)
    {
        var marker = rules.Target.AsVector2() * (MinigameRules.BallZ / MinigameRules.TargetZ);
        return Vector2.Distance(marker, ball.Place.AsVector2()) < ShootingDistance ? marker : null;
    }
}

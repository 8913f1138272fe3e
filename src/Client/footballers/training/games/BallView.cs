using System.Numerics;
using Zel.Engine;
using Zel.Match;

namespace Zel.Footballers;

/// <summary>Shows the ball of the rules, large enough to be hit, and what it gives off when it is struck.</summary>
public sealed class BallView : Composite
{
    public const float Radius = 66;

    private const float ModelRadius = .11f, ShadowDistance = 2000, ShadowThrow = 1.1f;

    private readonly SceneObject ball = CreateModel("Ball in play"), lens;
    private readonly Flash flash = new() { Radius = 2.6f * Radius };
    private readonly SceneObject trail = new("Trail")
    {
        ActiveSelf = false,
        Components = { new Trail { Material = Glow.Of(Glow.Beam), Colour = Theme.Accent, Width = 2 * Radius, Seconds = .25f } },
    };

    private readonly SceneObject shadow = new("Shadow")
    {
        ActiveSelf = false,
        LocalScale = new(3),
        Components = { new GroundShadow { Size = new(150, 36) } },
    };

    public BallView() => lens = new("Lens") { Children = { ball } };

    public bool HasShadow { get; init; }

    /// <summary>A shot draws a tail.</summary>
    public bool IsShot { get; set; }

    public static SceneObject CreateModel(string name)
    {
        var model = new SceneObject(name) { ActiveSelf = false, LocalScale = new(Radius / ModelRadius) };
        // The light's shadows fall on another ground than that of these games.
        if (BallModel.Create() is { } renderer) model.Add(renderer).CastsShadow = false;
        return model;
    }

    public void Show(MinigameBall? shown)
    {
        ball.ActiveSelf = shown is not null;
        (shadow.ActiveSelf, trail.ActiveSelf) = (ball.ActiveSelf && HasShadow, ball.ActiveSelf && IsShot);
        if (shown is null) return;
        lens.LocalPosition = trail.LocalPosition = shown.Place;
        Straighten(shown.Place);
        ball.Rotation = Quaternion.CreateFromAxisAngle(Vector3.Normalize(shown.Axis), float.DegreesToRadians(shown.Angle));
        // The grass right below it is out of sight: floodlights behind the player throw the shadow ahead.
        var distance = ShadowDistance + ShadowThrow * shown.Place.Y;
        shadow.LocalPosition = new(shown.Place.X * distance / shown.Place.Z, ShootingRules.GoalFoot, distance);
    }

    public void Strike(Vector3 place) => flash.Fire(place, Colour.White);

    /// <summary>A wide lens draws a ball near the picture's edge as an egg: it is made as much narrower, square to the look.</summary>
    private void Straighten(Vector3 place)
    {
        var (way, aside) = (float.Atan2(place.Y, place.X), float.Atan2(place.AsVector2().Length(), place.Z));
        lens.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, way) * Quaternion.CreateFromAxisAngle(Vector3.UnitY, aside);
        lens.LocalScale = new(float.Cos(aside), 1, 1);
    }

    protected override IEnumerable<SceneObject> Build() => [lens, trail, shadow, Piece.At(0, 0, flash)];
}

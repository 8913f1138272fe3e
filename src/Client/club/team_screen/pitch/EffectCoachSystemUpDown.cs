/*
 * Moves light trails around a footballer to show his coach roles. Create builds one object that
 * bobs up and down and carries a child for each role; it has to run before Show, which switches
 * the children on and off. EffectCoachOrbit turns each child around that object, so the two
 * movements add up to a winding path.
 */
using System.Numerics;
using Zel.Engine;

namespace Zel.Club;

/// <summary>A trail of light for each of a man's roles circles around him, up and down. It measures in metres from his feet.</summary>
public sealed class EffectCoachSystemUpDown : Component
{
    /// <summary>
    /// Speeds are per second: the way from .1 to 1 takes .9 / .6 = 1.5 seconds, and a full turn 360
    /// / 260, about 1.4 seconds.
    /// </summary>
    public const float m_top = 1, m_bottom = .1f, m_floatSpeed = .6f, m_radius = .45f, m_radiusSpeed = .5f, m_rotationSpeed = 260;

    private readonly (CoachRole Role, Trail Trail)[] trails =
        [(CoachRole.Captain, Light(Theme.Accent)), (CoachRole.Star, Light(Theme.Text)), (CoachRole.SuperSub, Light(Theme.Info))];

    private float m_direction = 1;

    public SceneObject Create()
    {
        // The component puts itself on the object it creates, at the lower limit and with the
        // direction set upwards.
        var mark = new SceneObject("Coach mark") { LocalPosition = new(0, m_bottom, 0), Components = { this } };
        foreach (var (number, (role, trail)) in trails.Index())
        {
            // Spreads the trails evenly, at 0, 120 and 240 degrees for three. They start at
            // distance 1, and the orbit's OnStart draws them in to its radius.
            var (sin, cos) = MathF.SinCos(number * MathF.Tau / trails.Length);
            mark.Children.Add(new SceneObject(role.ToString())
            {
                ActiveSelf = false, LocalPosition = new(sin, 0, cos), Components = { new EffectCoachOrbit(), trail },
            });
        }
        return mark;
    }

    public void Show(CoachRole roles)
    {
        foreach (var (role, trail) in trails) trail.Object.ActiveSelf = roles.HasFlag(role);
        // Without a role there is nothing to lift, so the frame work stops as well.
        Enabled = roles != CoachRole.None;
    }

    protected override void OnFrame()
    {
        var height = Object.LocalPosition.Y + m_direction * m_floatSpeed * World.Delta;
        // Turns round on reaching a limit. The clamp below puts an overshoot back on the limit, so
        // that the next step leads away from it.
        if (height is >= m_top or <= m_bottom) m_direction = -m_direction;
        Object.LocalPosition = Vector3.UnitY * Math.Clamp(height, m_bottom, m_top);
    }

    private static Trail Light(Colour colour) => new() { Colour = colour, Width = .09f, Seconds = .55f };
}

/// <summary>Circles around its parent, and finds back to the circle from wherever it is put.</summary>
public sealed class EffectCoachOrbit : Component
{
    protected override void OnStart() => Object.LocalPosition = OnCircle(Object.LocalPosition);

    protected override void OnFrame()
    {
        var turn = Angles.ToRotation(new(0, EffectCoachSystemUpDown.m_rotationSpeed * World.Delta, 0));
        var place = Vector3.Transform(Object.LocalPosition, turn);
        // After the turn, the place is drawn towards the circle by at most .5 metres per second.
        // At .6 from the centre the missing .15 takes .3 seconds.
        var (way, step) = (OnCircle(place) - place, EffectCoachSystemUpDown.m_radiusSpeed * World.Delta);
        // A remainder shorter than one step is taken whole, which prevents overshooting and keeps
        // a zero vector away from Normalize.
        Object.LocalPosition = place + (way.Length() <= step ? way : Vector3.Normalize(way) * step);
    }

    /// <summary>
    /// The centre has no direction, and normalising it would give NaN, so it stays where it is.
    /// </summary>
    private static Vector3 OnCircle(Vector3 place) =>
        place.Length() < 1e-5f ? Vector3.Zero : Vector3.Normalize(place) * EffectCoachSystemUpDown.m_radius;
}

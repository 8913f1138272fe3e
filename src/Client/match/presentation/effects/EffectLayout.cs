/*
 * Defines the effect templates that EffectEmitter copies by name. Each is one object with an
 * emitter, a trail that is switched off, and two hidden groups of parts, one for a man and one for
 * the ball. EffectEmitter.LightBall switches the trail on before EffectForm starts, and EffectForm
 * then shows the group that fits. The small builders at the end each make a recurring look, so
 * that the skills differ mainly in colour, size and count.
 */
using System.Numerics;
using Zel.Engine;

namespace Zel.Match;

/// <summary>How skills look: gold for runs and dribbles, blue for passes, fire for shots, white for whoever defends.</summary>
public static class EffectLayout
{
    public const string Run = "Effect/Run", Pass = "Effect/Pass", Shot = "Effect/Shot";
    public const string Defence = "Effect/Defence", Intercept = "Effect/Intercept";

    private static readonly Colour gold = Theme.Accent, blue = Colour.Hex("38B6FF");
    private static readonly Colour fire = Colour.Hex("FF5A14"), ice = Colour.Hex("DDF2FF");

    [Template(Run)]
    private static SceneObject ForRun() => Effect(new(), gold, .3f,
        [.. Rings(gold, 1), Needles(gold, 26, .3f, drag: .34f), Sparks(gold, new(.3f, .1f, .3f), 1.4f)],
        [Sparks(gold, default, .4f)]);

    [Template(Pass)]
    private static SceneObject ForPass() => Effect(new(), blue, .5f,
        [.. Rings(blue, .95f), Needles(blue, 10, .6f)],
        [.. Strike(blue, .9f), .. Comet(blue, .2f)]);

    [Template(Shot)]
    private static SceneObject ForShot() => Effect(new(), fire, .8f,
        [.. Rings(fire, 1.15f), Needles(Theme.Warning, 14, .7f)],
        [.. Strike(Colour.Hex("FF8A1E"), 1.7f), .. Comet(gold, .3f)]);

    [Template(Defence)]
    private static SceneObject ForDefence() => Guard(new());

    /// <summary>
    /// SkillEffectForIntercept casts the man's emitter to EffectEmitterKai, so this template must
    /// keep that type. Its times are only defaults, which the box partly replaces.
    /// </summary>
    [Template(Intercept)]
    private static SceneObject ForIntercept() => Guard(new EffectEmitterKai { mainDuration = 1.2f, subDuration = 1.2f });

    private static SceneObject Guard(EffectEmitter emitter) => Effect(emitter, ice, .35f,
        [.. Rings(ice, 1.2f), Needles(ice, 22, .95f), Sparks(ice, new(.7f, .1f, .7f), 1.8f)],
        Strike(ice, 1));

    private static SceneObject Effect(EffectEmitter emitter, Colour colour, float trailWidth, Component[] onMan, Component[] onBall)
    {
        var (man, ball) = (Parts("On a man", onMan), Parts("On the ball", onBall));
        var trail = Band(colour, trailWidth, .42f);
        // EffectForm reads this as the sign for a man, so a trail left on here would give him the
        // ball's parts.
        trail.Enabled = false;
        return new() { Layer = GameLayers.Stadium, Components = { emitter, trail, new EffectForm(man, ball) }, Children = { man, ball } };
    }

    /// <summary>
    /// Each part gets an object of its own, which lets a group hold several of one type, such as
    /// the three bursts of Strike. It also keeps Comet's trail off the root, where EffectForm and
    /// LightBall look for the one that tells man from ball.
    /// </summary>
    private static SceneObject Parts(string name, Component[] parts) => new(name)
    {
        ActiveSelf = false,
        Children = { parts.Select(part => new SceneObject(part.GetType().Name) { Layer = GameLayers.Stadium, Components = { part } }) },
    };

    /// <summary>
    /// The first ring spins and therefore stays after opening in .25 seconds. The other two are
    /// waves that start .16 apart and are gone after .55 and .71.
    /// </summary>
    private static Component[] Rings(Colour colour, float radius) =>
    [
        new GroundRings(1) { Material = Glow.Of(Glow.Whirl), Colour = colour, Radius = radius, Life = .25f, Spin = 7 },
        new GroundRings(2) { Material = Glow.Of(Glow.Ring), Colour = colour, Radius = radius * 1.7f, Life = .55f },
    ];

    /// <summary>
    /// These stay where the ball was when they started. The star dies first, then the ring, and the
    /// rays last; for a shot of radius 1.7 the ring opens to about .94 and the star to 1.53.
    /// </summary>
    private static Component[] Strike(Colour colour, float radius) =>
    [
        new Burst(18) { Material = Glow.Of(Glow.Needle), Colour = colour, Radius = radius, Life = .38f },
        new Burst(0) { Material = Glow.Of(Glow.Ring), Colour = colour, Radius = radius * .55f, Life = .28f },
        new Burst(0) { Material = Glow.Of(Glow.Star), Colour = colour, Radius = radius * .9f, Life = .22f },
    ];

    /// <summary>
    /// Unlike Strike, these go along with the ball: a trail mixed well towards white, with a halo,
    /// a spiral and sparks in the full colour around it.
    /// </summary>
    private static Component[] Comet(Colour colour, float radius) =>
    [
        Band(Colour.Mix(colour, Colour.White, .6f), radius, .26f),
        new Halo { Material = Glow.Of(Glow.Spot), Colour = colour, Radius = radius * 1.7f },
        new Spiral { Material = Glow.Of(Glow.Beam), Colour = colour, Radius = radius, Life = .45f },
        Sparks(colour, new(radius), .3f),
    ];

    private static Trail Band(Colour colour, float width, float seconds) =>
        new() { Material = Glow.Of(Glow.Beam), Colour = colour, Width = width, Seconds = seconds };

    private static Streaks Needles(Colour colour, int count, float radius, float drag = 0) =>
        new(count) { Material = Glow.Of(Glow.Needle), Colour = colour, Radius = radius, Drag = drag, Life = .38f };

    private static Particles Sparks(Colour colour, Vector3 room, float rise) => new(44)
    {
        Material = Glow.Of(Glow.Star),
        Colours = [colour, colour, Colour.White],
        Duration = .8f,
        Life = .5f,
        Room = room,
        Speed = Vector3.UnitY * rise,
        Scatter = .9f,
        Weight = 1.5f,
        Size = .26f,
    };
}

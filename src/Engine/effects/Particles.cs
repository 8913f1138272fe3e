using System.Numerics;
using SkiaSharp;

namespace Zel.Engine;

/// <summary>
/// Sparks, smoke or confetti that rise from an object. They begin whenever it is switched on; lengths are in its units.
/// </summary>
public sealed class Particles(int most = 40) : FacingShape(most)
{
    private record struct Spark(Vector3 Place, Vector3 Speed, float Age, Colour Colour);

    private static readonly Texture dot = Texture.From("spark", PaintDot());

    // Their own: the chances of a match must not depend on what glitters beside it.
    private readonly Random random = new(1);
    private readonly List<Spark> sparks = [];
    private float due;
    private int born;

    /// <summary>Seconds from the first spark to the last; 0 for all at once.</summary>
    public float Duration { get; init; }

    /// <summary>Begins again when all are out.</summary>
    public bool Loops { get; init; }

    /// <summary>How long one shines.</summary>
    public float Life { get; init; } = 1;

    /// <summary>Where they are born: up to so far from the object.</summary>
    public Vector3 Room { get; init; }

    /// <summary>The speed that all have, in units a second.</summary>
    public Vector3 Speed { get; init; }

    /// <summary>The most that each may have besides, in any direction.</summary>
    public float Scatter { get; init; } = 1;

    /// <summary>What pulls them down, in units a second each second.</summary>
    public float Weight { get; init; }

    public float Size { get; init; } = .1f;

    /// <summary>Each has one of them.</summary>
    public IReadOnlyList<Colour> Colours { get; init; } = [Colour.White];

    protected override void OnCreate()
    {
        Material.Texture ??= dot;
        base.OnCreate();
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        sparks.Clear();
        (due, born) = (0, 0);
    }

    protected override void OnFrame()
    {
        var scale = Object.Scale.Y;
        for (var i = sparks.Count - 1; i >= 0; i--)
        {
            var (place, speed, age, colour) = sparks[i];
            speed -= Vector3.UnitY * (Weight * scale * World.Delta);
            if ((age += World.Delta) >= Life) sparks.RemoveAt(i);
            else sparks[i] = new(place + speed * World.Delta, speed, age, colour);
        }
        due = Duration > 0 ? MathF.Min(due + World.Delta / Duration * Most, Most) : Most;
        for (; born < (int)due; born++) sparks.Add(Light(scale));
        if (Loops && born == Most && sparks.Count == 0) (due, born) = (0, 0);
    }

    protected override void Lay()
    {
        foreach (var (place, _, age, colour) in sparks)
        {
            var half = Vector3.UnitY * (Size * Object.Scale.Y / 2);
            var paint = colour with { A = colour.A * (1 - MathF.Pow(age / Life, 3)) };
            Add(place - half, Side(place, half, half.Y * 2), paint, place + half, Side(place, half, half.Y * 2), paint);
        }
    }

    private Spark Light(float scale)
    {
        var place = Object.FromLocal(Room * Anywhere());
        return new(place, (Speed + Scatter * Anywhere()) * scale, 0, Colours[random.Next(Colours.Count)]);
    }

    private Vector3 Anywhere() => new Vector3(random.NextSingle(), random.NextSingle(), random.NextSingle()) * 2 - Vector3.One;

    private static SKBitmap PaintDot()
    {
        const int Side = 32;
        SKColor[] glow = [SKColors.White, SKColors.White.WithAlpha(150), SKColors.White.WithAlpha(0)];
        var picture = new SKBitmap(Side, Side, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(picture);
        using var light = SKShader.CreateRadialGradient(new(Side / 2f, Side / 2f), Side / 2f, glow, [0, .4f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = light };
        canvas.Clear();
        canvas.DrawPaint(paint);
        return picture;
    }
}

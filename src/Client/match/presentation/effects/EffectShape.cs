using System.Numerics;
using Zel.Engine;

namespace Zel.Match;

/// <summary>A part of an effect whose look follows from its age alone, so that it is the same at every frame rate.</summary>
internal abstract class EffectShape(int most) : FacingShape(most)
{
    private double born;

    public Colour Colour { get; init; } = Colour.White;

    /// <summary>Seconds that one wave, ray or streak lasts.</summary>
    public float Life { get; init; } = .5f;

    protected float Age => (float)(World.Time - born);

    protected override void OnEnable()
    {
        base.OnEnable();
        born = World.Time;
    }

    /// <summary>A number from 0 to 1 that looks like chance and is always the same for a piece and a question.</summary>
    protected static float Luck(int piece, int question) => MathF.Abs(MathF.Sin(piece * 12.9898f + question * 78.233f) * 43758.547f) % 1;

    /// <summary>Fast at first, then settling.</summary>
    protected static float Out(float share) => 1 - MathF.Pow(1 - Math.Clamp(share, 0, 1), 3);

    protected static Vector3 Level(float angle) => new(MathF.Cos(angle), 0, MathF.Sin(angle));

    /// <summary>Its colour, whitened by a share.</summary>
    protected Colour Paint(float alpha, float heat = 0) => Colour.Mix(Colour, Colour.White, heat) with { A = Colour.A * alpha };

    /// <summary>The texture drawn out from a tail to a hot head.</summary>
    protected void AddRay(Vector3 tail, Vector3 head, float width, float alpha)
    {
        var side = Side(head, head - tail, width);
        Add(tail, side, Paint(alpha), head, side, Paint(alpha, .55f));
    }

    /// <summary>The whole texture, spanned by two half sides round a middle.</summary>
    protected void AddPlate(Vector3 middle, Vector3 along, Vector3 across, Colour colour) =>
        Add(middle - along, across, colour, middle + along, across, colour);
}

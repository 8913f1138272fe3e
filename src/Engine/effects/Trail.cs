using System.Numerics;

namespace Zel.Engine;

/// <summary>What a moving object leaves behind it: a band that narrows and fades.</summary>
public sealed class Trail() : FacingShape(MostPieces)
{
    private const int MostPieces = 48;

    // The newest last.
    private readonly List<(Vector3 Place, double Time)> way = [];

    /// <summary>How long the band lasts at each place.</summary>
    public float Seconds { get; set; } = .5f;

    /// <summary>At the object, in its units.</summary>
    public float Width { get; set; } = 1;

    public Colour Colour { get; set; } = Colour.White;

    protected override void OnEnable()
    {
        base.OnEnable();
        way.Clear();
    }

    protected override void Lay()
    {
        while (way.Count > 0 && World.Time - way[0].Time >= Seconds) way.RemoveAt(0);
        if (way.Count > MostPieces) way.RemoveAt(0);
        if (way.Count == 0 || way[^1].Place != Object.Position) way.Add((Object.Position, World.Time));
        var width = Width * Object.Scale.Y;
        var (last, lastSide, lastColour) = (way[0].Place, default(Vector3), Colour with { A = 0 });
        for (var i = 1; i < way.Count; i++)
        {
            var (place, time) = way[i];
            var share = 1 - (float)(World.Time - time) / Seconds;
            // Neighbours share their edge, so that bends show no gaps.
            var side = Side(place, way[Math.Min(i + 1, way.Count - 1)].Place - way[i - 1].Place, width * share);
            var colour = Colour with { A = Colour.A * share };
            Add(last, lastSide, lastColour, place, side, colour);
            (last, lastSide, lastColour) = (place, side, colour);
        }
    }
}

using System.Numerics;
using Zel.Engine;

namespace Zel.Match;

/// <summary>The pale streak behind a ball that flies from man to man: one sees who played it. A dribbler's ball has none.</summary>
internal sealed class BallWake : Component
{
    private const float Width = .2f, Seconds = .45f, Strength = .75f, Slowest = 7, Full = 11, Inertia = .12f;

    // What is faster was not kicked but put there.
    private const float Fastest = 32;

    private readonly Trail trail = new() { Material = Glow.Of(Glow.Beam), Width = Width, Seconds = Seconds };
    private Vector3 last;
    private float pace;

    protected override void OnCreate()
    {
        Object.Add(trail);
        last = Object.Parent!.Position;
    }

    protected override void OnFrame()
    {
        if (World.Delta <= 0) return;
        var place = Object.Parent!.Position;
        // A dribbler's touch is as quick as a pass, but only for a moment.
        pace = float.Lerp(MathF.Min(Vector3.Distance(place, last) / World.Delta, Fastest), pace, MathF.Exp(-World.Delta / Inertia));
        last = place;
        trail.Colour = Colour.White with { A = Strength * Math.Clamp((pace - Slowest) / (Full - Slowest), 0, 1) };
    }
}

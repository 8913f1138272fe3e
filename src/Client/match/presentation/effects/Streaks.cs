using System.Numerics;

namespace Zel.Match;

/// <summary>Needles of light round a man: they stream out behind him when he runs, and rise when he stands.</summary>
internal sealed class Streaks(int count) : EffectShape(count)
{
    private const float Tall = 1.7f, Width = .11f;

    private Vector3 last, pace;

    /// <summary>How far from his middle they are.</summary>
    public float Radius { get; init; } = .35f;

    /// <summary>Seconds of his run that one covers; 0 lets them always rise.</summary>
    public float Drag { get; init; }

    protected override void OnStart() => last = Object.Position;

    protected override void Lay()
    {
        var feet = Object.Position;
        if (World.Delta > 0) pace = Vector3.Lerp(pace, (feet - last) / World.Delta, MathF.Min(1, World.Delta * 14));
        last = feet;
        var back = -pace * Drag;
        var rising = MathF.Max(0, 1 - back.Length());
        for (var i = 0; i < Most; i++)
        {
            var time = Age / Life - Luck(i, 0);
            if (time < 0) continue;
            var (share, piece) = (time % 1, i + (int)time * Most);
            var height = .1f + Luck(piece, 2) * Tall * (1 - .7f * rising);
            var start = feet + Level(Luck(piece, 1) * MathF.Tau) * Radius + Vector3.UnitY * height;
            var way = (back + Vector3.UnitY * rising * 1.1f) * (.6f + .6f * Luck(piece, 3));
            var (near, far) = (start + way * (share * .8f), start + way * (share * .8f + .8f));
            if (rising > .5f) (near, far) = (far, near);
            AddRay(far, near, Width, MathF.Sin(share * MathF.PI));
        }
    }
}

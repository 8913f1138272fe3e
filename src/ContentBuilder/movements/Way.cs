using System.Numerics;

namespace Zel.ContentBuilder;

/// <summary>Where he is on the ground, and how far he has turned to his left since the clip began.</summary>
internal readonly record struct Spot(Vector3 Place, float Turn)
{
    public Quaternion Facing => Turns.Spin(Vector3.UnitY, Turn);
}

/// <summary>The way that a clip takes over the ground.</summary>
internal sealed class Way
{
    private readonly Curve at;
    private readonly float speed;

    public Way(WrittenClip clip, List<WrittenLine> lines)
    {
        speed = clip.Speed;
        at = Curve.Through(lines, "at", 0, 0, 0);
        // A leg in the air: he comes running.
        if (!clip.Loops && lines[0].Fields.Keys.Any(field => field is "legL" or "legR")) at.BeginRunning();
    }

    public Spot this[float time]
    {
        get
        {
            if (speed > 0) return new Spot(Vector3.UnitZ * speed * time, 0);
            var now = at[time];
            return new Spot(new Vector3(now[0], 0, now[1]), now[2]);
        }
    }
}

using System.Numerics;

namespace Zel.Workbench;

/// <summary>The scene's camera in one frame.</summary>
/// <param name="Angle">the height of its view in degrees</param>
public readonly record struct Lens(Vector3 Place, Quaternion Turn, float Angle)
{
    public const float Narrow = 3f / 2, Wide = 16f / 9;

    private const float ManHeight = 1.95f;

    public Vector3 Ahead => Vector3.Transform(Vector3.UnitZ, Turn);

    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Turn);

    /// <summary>Where a place appears, from -1 to 1 across and up the picture; far outside when it lies behind the camera.</summary>
    public Vector2 Show(Vector3 place, float aspect)
    {
        var seen = Seen(place);
        return seen.Z > 0 ? new Vector2(seen.X / aspect, seen.Y) / HalfHeight(seen) : new(99);
    }

    /// <param name="share">how much of the picture's width and height counts</param>
    public bool Shows(Vector3 place, float aspect, float share = 1) =>
        Vector2.Abs(Show(place, aspect)) is var off && off.X <= share && off.Y <= share;

    /// <summary>The share of the picture's height that a man fills who stands upright at a place.</summary>
    public float Fills(Vector3 place) => ManHeight / 2 / HalfHeight(Seen(place));

    private Vector3 Seen(Vector3 place) => Vector3.Transform(place - Place, Quaternion.Inverse(Turn));

    private float HalfHeight(Vector3 seen) => seen.Z * MathF.Tan(float.DegreesToRadians(Angle / 2));
}

using System.Numerics;
using Zel.Engine;

namespace Zel.Desktop;

/// <summary>
/// How one drawing shows on the window. At rest its picture lies exactly on whole pixels; while it moves or grows, the picture
/// that is there is moved and stretched.
/// </summary>
internal sealed class DrawingView
{
    private const float Least = .66f, Most = 1.5f;

    private (Vector2 Corner, Vector2 Size) before;
    private int version = -1;
    private Vector2 scale;

    public PaintedPicture? Picture { get; private set; }

    public int SeenIn { get; set; }

    /// <summary>Finds the picture for a place on the window and puts the place on whole pixels when the drawing is at rest.</summary>
    /// <param name="window">the camera's picture in pixels</param>
    public void Update(Drawing drawing, ref FlatShape shape, Vector2 window, PictureStore pictures)
    {
        var (half, size) = (window / 2 / shape.Corner.W, drawing.Size);
        Vector2 corner = new Vector2(shape.Corner.X, shape.Corner.Y) * half + window / 2,
            across = new Vector2(shape.Across.X, shape.Across.Y) * half,
            up = new Vector2(shape.Up.X, shape.Up.Y) * half;
        var pixels = new Vector2(across.Length(), up.Length());
        var isAtRest = version < 0
            || (Vector2.DistanceSquared(corner, before.Corner) < 1e-4f && Vector2.DistanceSquared(pixels, before.Size) < 1e-4f);
        before = (corner, pixels);
        var isUpright = MathF.Abs(across.Y) + MathF.Abs(up.X) < .01f && across.X > 0 && up.Y > 0 && shape.Across.W == 0 && shape.Up.W == 0;
        var wanted = pixels / size;
        if (isAtRest && isUpright)
        {
            Vector2 low = Round(corner), high = Vector2.Max(Round(corner + pixels), low + Vector2.One);
            if (drawing.SnapsToPixels)
            {
                // Letters keep their shape; their upper left corner decides.
                wanted = new(wanted.Y);
                low = new(low.X, high.Y - size.Y * wanted.Y);
                high.X = low.X + size.X * wanted.X;
            }
            else wanted = (high - low) / size;
            shape.Corner = new((low - window / 2) / half, shape.Corner.Z, shape.Corner.W);
            shape.Across.X = (high.X - low.X) / half.X;
            shape.Up.Y = (high.Y - low.Y) / half.Y;
        }
        if (Picture is { IsGone: true } || version != drawing.Version || (isAtRest ? wanted != scale : IsFarFrom(scale, wanted)))
        {
            (version, scale) = (drawing.Version, wanted);
            Picture = pictures.Get(drawing, scale, Picture);
        }
        if (Picture is not null) pictures.Touch(Picture);
    }

    private static bool IsFarFrom(Vector2 have, Vector2 need) =>
        need.Y < have.Y * Least || need.Y > have.Y * Most || need.X < have.X * Least || need.X > have.X * Most;

    private static Vector2 Round(Vector2 value) => new(MathF.Floor(value.X + .5f), MathF.Floor(value.Y + .5f));
}

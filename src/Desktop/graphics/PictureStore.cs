using System.Numerics;
using SkiaSharp;
using Zel.Engine;

namespace Zel.Desktop;

/// <summary>Paints drawings into sheets. Drawings that look alike share a picture; pictures that nobody sees make room.</summary>
internal sealed class PictureStore
{
    private const int SheetSize = 1024, HighestOnSheet = 256;
    private const int Largest = 4096;

    /// <summary>In 60ths of a second. The grounds of pages are as large as the screen, and each page has another.</summary>
    private const int Patience = 240, PatienceWithLarge = 60, Pause = 30;

    private readonly record struct Key(Type Type, object Look, Vector2 Size, Vector2 Scale);

    private readonly Dictionary<Key, PaintedPicture> known = [];
    private readonly HashSet<PaintedPicture> all = [];
    private readonly List<PaintedPicture> old = [];
    // Fresh memory is slow: the first sheet is large and stays, and those that come in the middle of a screen are low.
    private readonly List<Sheet> sheets = [new(SheetSize, SheetSize)];
    private readonly Painter painter = new();
    private int now, next;

    /// <summary>The picture of a drawing, painted anew when it must be; null when there is nothing to see.</summary>
    /// <param name="last">what the drawing showed before</param>
    public PaintedPicture? Get(Drawing drawing, Vector2 scale, PaintedPicture? last)
    {
        var look = drawing.Key;
        var key = new Key(drawing.GetType(), look!, drawing.Size, scale);
        if (look is not null && known.TryGetValue(key, out var found)) return found;
        var units = drawing.PaintedArea;
        var area =
            SKRectI.Ceiling(new(units.Left * scale.X, units.Top * scale.Y, units.Right * scale.X, units.Bottom * scale.Y), outwards: true);
        if (area.Width <= 0 || area.Height <= 0) return null;
        area.Inflate(PaintedPicture.Rim, PaintedPicture.Rim);
        if (area.Width > Largest || area.Height > Largest) return null;
        var isSame = look is null && last is { IsGone: false, IsShared: false } && last.Area == area && last.Scale == scale;
        var picture = isSame ? last! : Place(area, scale, isShared: look is not null);
        painter.Add(drawing, picture);
        if (look is not null) known[key] = picture;
        return picture;
    }

    /// <summary>Brings all pictures that were asked for onto their sheets.</summary>
    public void Finish() => painter.Finish();

    public void Touch(PaintedPicture picture) => picture.SeenAt = now;

    /// <summary>To be called once a frame, when nothing is being drawn.</summary>
    /// <param name="passed">what the <see cref="FrameClock"/> says</param>
    public void Tidy(int passed)
    {
        now += passed;
        if (now < next) return;
        next = now + Pause;
        foreach (var picture in all)
            if (now - picture.SeenAt > (IsLarge(picture.Area) ? PatienceWithLarge : Patience))
                old.Add(picture);
        if (old.Count == 0) return;
        foreach (var picture in old)
        {
            picture.IsGone = true;
            picture.Sheet.Give(picture.X, picture.Y, picture.Area.Width);
            all.Remove(picture);
        }
        foreach (var (key, picture) in known)
            if (picture.IsGone)
                known.Remove(key);
        for (var i = sheets.Count - 1; i > 0; i--)
        {
            if (!sheets[i].IsEmpty) continue;
            sheets[i].Unload();
            sheets.RemoveAt(i);
        }
        old.Clear();
    }

    /// <summary>Too large to share a sheet.</summary>
    private static bool IsLarge(SKRectI area) => area.Width > SheetSize || area.Height > HighestOnSheet;

    private PaintedPicture Place(SKRectI area, Vector2 scale, bool isShared)
    {
        if (!IsLarge(area))
            foreach (var sheet in sheets)
                if (sheet.Take(area.Width, area.Height) is var (x, y))
                    return Add(sheet, x, y);
        var next = IsLarge(area) ? new Sheet(area.Width, area.Height) : new Sheet(SheetSize, HighestOnSheet);
        sheets.Add(next);
        next.Take(area.Width, area.Height);
        return Add(next, 0, 0);

        PaintedPicture Add(Sheet sheet, int x, int y)
        {
            var picture =
                new PaintedPicture { Sheet = sheet, X = x, Y = y, Area = area, Scale = scale, IsShared = isShared, SeenAt = now };
            all.Add(picture);
            return picture;
        }
    }
}

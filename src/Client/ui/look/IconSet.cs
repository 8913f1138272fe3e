using System.Collections.Concurrent;
using System.Globalization;
using System.Xml.Linq;
using SkiaSharp;

namespace Zel;

/// <summary>The line icons that ship with the program, read from their drawings when they are first needed.</summary>
public static class IconSet
{
    private const string Folder = "icons/";

    private static readonly ConcurrentDictionary<string, Shape> known = new();

    /// <param name="Lines">drawn with a pen</param>
    /// <param name="Fills">filled; currencies, stars and symbols</param>
    /// <param name="Grid">the side of the square that it is drawn in</param>
    public sealed record Shape(SKPath[] Lines, SKPath[] Fills, float Grid);

    public static IEnumerable<string> Names =>
        from resource in typeof(IconSet).Assembly.GetManifestResourceNames()
        where resource.StartsWith(Folder, StringComparison.Ordinal)
        select resource[Folder.Length..];

    /// <summary>An icon by the name of its file; an unknown name is a programming error.</summary>
    public static Shape Get(string name) => known.GetOrAdd(name, Read);

    /// <param name="pen">In the icon's own grid.</param>
    public static void DrawIcon(this SKCanvas canvas, string name, SKRect place, Engine.Colour colour, float pen)
    {
        var shape = Get(name);
        canvas.Save();
        canvas.Translate(place.Left, place.Top);
        canvas.Scale(place.Width / shape.Grid, place.Height / shape.Grid);
        using var paint = Slant.Paint(colour);
        foreach (var fill in shape.Fills) canvas.DrawPath(fill, paint);
        (paint.Style, paint.StrokeWidth) = (SKPaintStyle.Stroke, pen);
        (paint.StrokeCap, paint.StrokeJoin) = (SKStrokeCap.Round, SKStrokeJoin.Round);
        foreach (var line in shape.Lines) canvas.DrawPath(line, paint);
        canvas.Restore();
    }

    private static Shape Read(string name)
    {
        using var file = typeof(IconSet).Assembly.GetManifestResourceStream(Folder + name)
            ?? throw new KeyNotFoundException($"There is no icon \"{name}\".");
        var svg = XElement.Load(file);
        var paths = svg.Descendants().Where(e => e.Name.LocalName == "path")
            .ToLookup(IsLine, e => SKPath.ParseSvgPathData(e.Attribute("d")!.Value));
        var grid = svg.Attribute("viewBox")!.Value.Split(' ')[2];
        return new([.. paths[true]], [.. paths[false]], float.Parse(grid, CultureInfo.InvariantCulture));
    }

    /// <summary>Fill and pen are set on the path itself or on a group around it.</summary>
    private static bool IsLine(XElement path) =>
        path.AncestorsAndSelf().Select(e => e.Attribute("fill")?.Value).FirstOrDefault(f => f is not null) == "none";
}

using SkiaSharp;
using Zel.Engine;

namespace Zel.Workbench;

/// <summary>Texts that stand where they should not.</summary>
internal static class PlaceFaults
{
    /// <summary>Pixels that rounding and the blank sides of letters may take.</summary>
    private const float Slack = 1.5f;

    /// <summary>Through a surface fainter than this, what lies behind is read as if it were not there.</summary>
    private const float Sheer = .3f;

    public static IEnumerable<Fault> Find(Sight sight)
    {
        // What stands in a scene comes and goes with the camera.
        var texts = sight.Texts.FindAll(text => text.IsAtRest && text.Camera.IsOrthographic);
        foreach (var (number, text) in texts.Index())
        {
            if (FindCut(sight, text) is { } cut) yield return new($"{text}", cut);
            if (FindPanel(sight, text) is { } panel && !Holds(panel.Area, text.Visible))
                yield return new($"{text}", $"leaves its panel {panel.Piece.Object.Name}");
            foreach (var below in texts.Take(number).Where(below => below.Area.IntersectsWith(text.Area) && LiesOn(sight, text, below)))
                yield return new($"{text}", $"lies on {below}");
        }
    }

    /// <summary>A list cuts what scrolls out of it, but only along its way; a field what is typed beyond its end.</summary>
    private static string? FindCut(Sight sight, Seen text)
    {
        if (Holds(text.Window, text.Area)) return null;
        if (text.Piece.Clip is not { } clip)
            return text.Window.Size == new SKSize(sight.World.Screen.Width, sight.World.Screen.Height) ? "leaves the canvas" : null;
        var isAcross = text.Area.Left < text.Window.Left - Slack || text.Area.Right > text.Window.Right + Slack;
        var isFault = clip.Object.GetInParents<IWheelTaker>() switch
        {
            null => clip.Object.GetInParents<TextInput>() == null,
            ItemList { IsHorizontal: false } => isAcross,
            _ => false,
        };
        return isFault ? $"is cut by the edge of {clip.Object.Path}" : null;
    }

    /// <summary>The nearest surface behind a text that belongs to its family and lies under its middle or its beginning.</summary>
    private static Seen? FindPanel(Sight sight, Seen text) => sight.Pieces.TakeWhile(piece => piece != text).LastOrDefault(piece =>
        piece is { Piece: Panel or Plate or ButtonFace or RowFace or TabFace or InputFace or CardFront, IsAtRest: true }
        && (piece.Area.Contains(text.Area.MidX, text.Area.MidY) || piece.Area.Contains(text.Area.Left + Slack, text.Area.MidY))
        && IsBelow(text.Piece.Object, piece.Piece is Face ? piece.Piece.Object : piece.Piece.Object.Parent ?? piece.Piece.Object));

    private static bool LiesOn(Sight sight, Seen text, Seen below)
    {
        // The same words twice are a glow or an outline.
        if (text.Words == below.Words || MathF.Min(text.Alpha, below.Alpha) < Sheer) return false;
        var window = SKRect.Intersect(text.Window, below.Window);
        var shared = text.Lines.SelectMany(line => below.Lines, SKRect.Intersect).Select(area => SKRect.Intersect(area, window))
            .FirstOrDefault(area => area is { Width: > Slack, Height: > Slack });
        if (shared.IsEmpty || (text.Camera != below.Camera && text.Camera.Clears == Clears.Colour)) return false;
        var between = sight.Pieces.SkipWhile(piece => piece != below).TakeWhile(piece => piece != text);
        return !between.Any(piece => IsCover(piece) && piece.Visible.Contains(shared.MidX, shared.MidY));
    }

    private static bool IsCover(Seen piece) =>
        piece is { Alpha: >= Sheer, Piece: not (TextDrawing or Icon or IconButtonFace or Stars or GroundShadow or EdgeShade) };

    private static bool Holds(SKRect outer, SKRect inner) => SKRect.Inflate(outer, Slack, Slack).Contains(inner);

    private static bool IsBelow(SceneObject? piece, SceneObject holder) =>
        piece != null && (piece == holder || IsBelow(piece.Parent, holder));
}

using System.Numerics;
using SkiaSharp;
using Zel.Engine;

namespace Zel.Workbench;

/// <summary>A flat piece as a camera shows it. Areas are pixels of the screen, y up.</summary>
internal sealed class Seen
{
    public Seen(FlatRenderer piece, Camera camera)
    {
        (Piece, Camera, Alpha) = (piece, camera, piece.Tint.A * piece.GroupOpacity);
        var (x, y, width, height) = camera.Pixels;
        Window = SKRect.Create(x, y, width, height);
        if (piece.Clip is { Edges: var (min, max) })
            Window = SKRect.Intersect(Window, Project(new(min, piece.Object.Position.Z), new(max, piece.Object.Position.Z)));
        Lines = piece is TextDrawing text ? [.. text.Layout.Lines.Where(line => line.Width > 0).Select(line => Measure(text, line))] : [];
        Area = Lines.Length > 0 ? Lines.Aggregate(SKRect.Union) : Place(new(0, 0, piece.Size.X, piece.Size.Y));
    }

    public FlatRenderer Piece { get; }

    public Camera Camera { get; }

    public float Alpha { get; }

    /// <summary>All of it; of a text only what its letters take.</summary>
    public SKRect Area { get; }

    /// <summary>The capitals of each line of a text.</summary>
    public SKRect[] Lines { get; }

    /// <summary>What its camera and the lists around it let through.</summary>
    public SKRect Window { get; }

    public SKRect Visible => SKRect.Intersect(Area, Window);

    /// <summary>Empty for what is no text.</summary>
    public string Words =>
        Piece is TextDrawing text ? text.Parts is { } parts ? string.Concat(parts.Select(part => part.Text)) : text.Text : "";

    /// <summary>At how many looks before this one it stood so.</summary>
    public int StillLooks { get; set; }

    /// <summary>It is where it is meant to be: the whole screen rests, or it has stood for long while something else moves on.</summary>
    public bool IsAtRest { get; set; }

    public override string ToString() => Words.Length == 0 ? Piece.Object.Path : $"{Piece.Object.Path} \"{Words.ReplaceLineEndings(" ")}\"";

    private SKRect Measure(TextDrawing text, Engine.TextLine line)
    {
        // Capitals stand in the middle of their line.
        var top = line.Top + line.Bottom - line.Baseline;
        return Place(new(line.X, text.LayoutOffset.Y + top, line.X + line.Width, text.LayoutOffset.Y + line.Baseline));
    }

    /// <param name="part">in the piece's units from its upper left corner, y down</param>
    private SKRect Place(SKRect part)
    {
        var (left, top) = (-Piece.Size.X * Piece.Pivot.X, Piece.Size.Y * (1 - Piece.Pivot.Y));
        return Project(
            Piece.Object.FromLocal(new(left + part.Left, top - part.Bottom, 0)),
            Piece.Object.FromLocal(new(left + part.Right, top - part.Top, 0)));
    }

    private SKRect Project(Vector3 one, Vector3 other)
    {
        var (a, b) = (Camera.WorldToScreen(one), Camera.WorldToScreen(other));
        return new SKRect(a.X, a.Y, b.X, b.Y).Standardized;
    }
}

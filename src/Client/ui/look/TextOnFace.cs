using System.Numerics;
using SkiaSharp;
using Zel.Engine;

namespace Zel;

/// <summary>Short texts that belong to a drawing.</summary>
internal static class TextOnFace
{
    /// <summary>Draws a text with the middle of its capitals on a point.</summary>
    public static void DrawCentred(this SKCanvas canvas, string text, TextStyle style, Vector2 middle)
    {
        var layout = new TextLayout(text, style);
        layout.Paint(canvas, middle - layout.Size / 2);
    }
}

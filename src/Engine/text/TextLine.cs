namespace Zel.Engine;

/// <summary>One line of a laid out text; places are units from the upper left corner of the text, y down.</summary>
/// <param name="Start">its first character</param>
/// <param name="End">the character after its last one</param>
/// <param name="Width">without the blanks at its end</param>
/// <param name="Baseline">where its letters stand</param>
/// <param name="IsShortened">it ends with "…" in place of the rest</param>
public readonly record struct TextLine(int Start, int End, float X, float Top, float Width, float Height, float Baseline, bool IsShortened)
{
    public float Bottom => Top + Height;

    internal int FirstSign { get; init; }
    internal int EndSign { get; init; }
}

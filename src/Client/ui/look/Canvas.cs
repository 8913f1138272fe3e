using System.Numerics;
using Zel.Engine;

namespace Zel;

/// <summary>The area that screens are laid out on: 640 units high, as wide as the window shape allows and never below 960.</summary>
public static class Canvas
{
    public const float Height = 640, LeastWidth = 960;

    /// <summary>Larger than any window: for what has to cover it all.</summary>
    public static readonly Vector2 Everywhere = new(4000, 2000);

    public static Vector2 Size(Screen screen) => new(Math.Max(Height * screen.Aspect, LeastWidth), Height);

    /// <summary>The room that a screen keeps free at its sides: less on the narrowest canvas.</summary>
    public static float MarginOf(float width) =>
        Math.Clamp(Theme.MarginNarrow + (width - LeastWidth) / 10, Theme.MarginNarrow, Theme.Margin);
}

using System.Globalization;
using SkiaSharp;

namespace Zel.Engine;

/// <summary>A colour with its opacity, each part from 0 to 1, not premultiplied.</summary>
public readonly record struct Colour(float R, float G, float B, float A = 1)
{
    public static readonly Colour White = new(1, 1, 1);
    public static readonly Colour Black = new(0, 0, 0);
    public static readonly Colour Clear = new(0, 0, 0, 0);

    /// <summary>Reads "#RRGGBB" or "#RRGGBBAA", with or without the sign; null when it is neither.</summary>
    public static Colour? Read(string? text)
    {
        var digits = text.AsSpan().Trim().TrimStart('#');
        if (digits.Length is not (6 or 8)
            || !uint.TryParse(digits, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var value)) return null;
        if (digits.Length == 6) value = value << 8 | 0xff;
        return new((value >> 24) / 255f, (value >> 16 & 255) / 255f, (value >> 8 & 255) / 255f, (value & 255) / 255f);
    }

    /// <summary>A colour written in code; an unreadable text is a programming error.</summary>
    public static Colour Hex(string text) => Read(text) ?? throw new FormatException($"\"{text}\" is no colour.");

    public static Colour Mix(Colour a, Colour b, float share) =>
        new(a.R + (b.R - a.R) * share, a.G + (b.G - a.G) * share, a.B + (b.B - a.B) * share, a.A + (b.A - a.A) * share);

    public static Colour operator *(Colour a, Colour b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    public static implicit operator SKColor(Colour c) => new(Byte(c.R), Byte(c.G), Byte(c.B), Byte(c.A));

    private static byte Byte(float part) => (byte)Math.Clamp((int)MathF.Round(part * 255), 0, 255);
}

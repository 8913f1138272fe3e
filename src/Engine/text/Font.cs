using System.Globalization;
using System.Text;
using HarfBuzzSharp;
using SkiaSharp;
using SkiaSharp.HarfBuzz;

namespace Zel.Engine;

/// <summary>One sign of a font in its place; measures are shares of the font's size, y down.</summary>
/// <param name="Char">the character that it begins with; several signs of one cluster share it</param>
internal readonly record struct Glyph(Font Font, ushort Id, int Char, float Advance, float X, float Y);

/// <summary>A font file that turns characters into signs, with the help of the next font for what it lacks.</summary>
public sealed class Font
{
    private const int MostTexts = 4096;
    private const int Units = 1 << 14;
    /// <summary>Marks in names that no font here has; a sign like them is drawn.</summary>
    private const string Ornaments = "✦❥❖";

    private static readonly Lock shaping = new();
    private static readonly HarfBuzzSharp.Buffer buffer = new();

    private readonly HarfBuzzSharp.Font shaper;
    private readonly Func<Font>? next;
    private readonly Dictionary<string, Glyph[]> known = [];
    private readonly Dictionary<string, Glyph[]>.AlternateLookup<ReadOnlySpan<char>> knownBySpan;

    internal Font(string name, string file, bool isThickened, Func<Font>? next)
    {
        if (!File.Exists(file)) throw new FileNotFoundException($"The font {name} is missing: {file}");
        Name = name;
        IsThickened = isThickened;
        this.next = next;
        knownBySpan = known.GetAlternateLookup<ReadOnlySpan<char>>();
        Typeface = SKTypeface.FromFile(file);
        // The shaper copies a file that it reads itself, and on Windows finds none whose path has letters beyond the code page.
        using (var blob = Typeface.OpenStream().ToHarfBuzzBlob())
        using (var face = new Face(blob, 0))
            shaper = new(face);
        shaper.SetScale(Units, Units);
        using var measure = new SKFont(Typeface, 1000);
        measure.GetFontMetrics(out var metrics);
        (CapHeight, Ascent, Descent) = (metrics.CapHeight / 1000, -metrics.Ascent / 1000, metrics.Descent / 1000);
    }

    public string Name { get; }

    public SKTypeface Typeface { get; }

    /// <summary>The height of a capital, as all measures here a share of the size.</summary>
    public float CapHeight { get; }

    public float Ascent { get; }

    public float Descent { get; }

    internal bool IsThickened { get; }

    /// <summary>Whether this font, or one that helps it out, has a sign.</summary>
    public bool CanDraw(string sign) => Choose(sign).Has(sign);

    /// <summary>The signs of a line of text, from left to right. Known texts cost a look-up.</summary>
    internal Glyph[] Shape(ReadOnlySpan<char> line)
    {
        lock (shaping)
        {
            if (knownBySpan.TryGetValue(line, out var found)) return found;
            if (known.Count >= MostTexts) known.Clear();
            return known[line.ToString()] = ShapeNew(line);
        }
    }

    private Glyph[] ShapeNew(ReadOnlySpan<char> line)
    {
        if (line.ContainsAny(Ornaments)) line = line.ToString().Replace('✦', '★').Replace('❥', '♥').Replace('❖', '◆');
        if (line.ContainsAnyInRange('\0', '\x1F')) line = Tidy(line);
        var glyphs = new List<Glyph>(line.Length);
        var (start, font, isThai) = (0, this, false);
        for (var i = 0; i < line.Length;)
        {
            var length = StringInfo.GetNextTextElementLength(line[i..]);
            var element = line.Slice(i, length);
            if (!IsNeutral(element))
            {
                // Thai needs rules of its own, even beside Latin letters of the same font.
                var (nextFont, nextIsThai) = (Choose(element), element[0] is >= '\u0E00' and <= '\u0E7F');
                if (nextFont != font || nextIsThai != isThai)
                {
                    font.ShapeRun(line, start, i, isThai, glyphs);
                    (start, font, isThai) = (i, nextFont, nextIsThai);
                }
            }
            i += length;
        }
        font.ShapeRun(line, start, line.Length, isThai, glyphs);
        return [.. glyphs];
    }

    /// <summary>Tabs become blanks; other control signs take no room.</summary>
    private static string Tidy(ReadOnlySpan<char> line) =>
        string.Create(line.Length, line, static (tidy, line) =>
        {
            for (var i = 0; i < tidy.Length; i++) tidy[i] = line[i] == '\t' ? ' ' : char.IsControl(line[i]) ? '\u200B' : line[i];
        });

    private void ShapeRun(ReadOnlySpan<char> line, int start, int end, bool isThai, List<Glyph> glyphs)
    {
        if (start == end) return;
        buffer.ClearContents();
        buffer.AddUtf16(line, start, end - start);
        buffer.GuessSegmentProperties();
        buffer.Direction = Direction.LeftToRight;
        if (isThai) buffer.Script = Script.Thai;
        shaper.Shape(buffer);
        var places = buffer.GetGlyphPositionSpan();
        var infos = buffer.GetGlyphInfoSpan();
        for (var i = 0; i < infos.Length; i++)
        {
            var place = places[i];
            glyphs.Add(new(this, (ushort)infos[i].Codepoint, (int)infos[i].Cluster,
                (float)place.XAdvance / Units, (float)place.XOffset / Units, -(float)place.YOffset / Units));
        }
    }

    /// <summary>The first font that has every sign of the element; this one when none has.</summary>
    private Font Choose(ReadOnlySpan<char> element)
    {
        for (var font = this; font is not null; font = font.next?.Invoke())
            if (font.Has(element))
                return font;
        return this;
    }

    private bool Has(ReadOnlySpan<char> element)
    {
        foreach (var rune in element.EnumerateRunes())
            if (!IsInvisible(rune) && !shaper.TryGetNominalGlyph(rune.Value, out _))
                return false;
        return true;
    }

    /// <summary>Blanks and invisible signs belong to the run that they stand in.</summary>
    private static bool IsNeutral(ReadOnlySpan<char> element) =>
        Rune.DecodeFromUtf16(element, out var rune, out var length) == System.Buffers.OperationStatus.Done && length == element.Length
        && (Rune.IsWhiteSpace(rune) || IsInvisible(rune));

    private static bool IsInvisible(Rune rune) =>
        Rune.GetUnicodeCategory(rune) is UnicodeCategory.Format or UnicodeCategory.Control || rune.Value is >= 0xFE00 and <= 0xFE0F;
}

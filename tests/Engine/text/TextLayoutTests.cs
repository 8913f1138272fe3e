/*
 * Checks how text is broken into lines, shrunk, shortened, measured and painted, and how colour
 * tags split it into parts. A TextLayout is built from a text, a style and a box; a height of 0
 * sets no limit, and the optional number after the box limits the lines. The widths in the data
 * fit the shared style, so a change of its size or font moves the breaks.
 */
using System.Numerics;
using SkiaSharp;
using Zel.Engine;

namespace Zel.Tests;

public class TextLayoutTests
{
    private static readonly TextStyle style = new() { Size = 20 };

    /// <summary>
    /// A bar marks a break. Blanks, \r and the zero-width space stay at the end of their line, but
    /// \n belongs to neither side. "in-box" stays whole at a width of 70 and is split at its hyphen
    /// at 30; a word without a break point is cut between letters.
    /// </summary>
    [Theory]
    [InlineData("Found a club, train your men", 150, "Found a club, |train your men")]
    [InlineData("two\nlines\r\nand\n\nan empty one", 400, "two|lines\r|and||an empty one")]
    [InlineData("a well-known keeper", 80, "a well-|known |keeper")]
    [InlineData("your in-box or line-up", 70, "your |in-box |or |line-up")]
    [InlineData("Varrow Cup no. 12", 135, "Varrow Cup |no. 12")]
    [InlineData("no. 12 in-box", 30, "no. |12 |in-|box")]
    [InlineData("4-4-2 or 3-5-2", 60, "4-4-2 |or |3-5-2")]
    [InlineData("ฝึกซ้อม\u200Bนักเตะ\u200Bทุกวัน", 90, "ฝึกซ้อม\u200B|นักเตะ\u200B|ทุกวัน")]
    [InlineData("選手を育てる。「勝つ」!", 82, "選手を育|てる。|「勝|つ」!")]
    [InlineData("Donaudampfschiff", 70, "Donauda|mpfschif|f")]
    public void Wraps_where_a_reader_expects_it(string text, float width, string expected) =>
        Assert.Equal(expected, string.Join('|', new TextLayout(text, style, new(width, 0)).Lines.Select(l => text[l.Start..l.End])));

    [Fact]
    public void Shrinks_a_little_then_shortens_between_whole_letters()
    {
        const string text = "Ångström 👩‍👩‍👧 น้ำที่ 𠮷野家";
        var whole = TextLayout.Width(text, style);
        var shrunk = new TextLayout(text, style, new(whole * .9f, 0), 1);
        Assert.False(shrunk.IsShortened);
        Assert.InRange(shrunk.Scale, .85f, .9f);
        // The start of each whole letter, as .NET counts them, and the end of the text: a cut at
        // one of these places splits no accent, joined emoji or surrogate pair.
        var ends = new HashSet<int>(System.Globalization.StringInfo.ParseCombiningCharacters(text)) { text.Length };
        for (var width = 20f; width < whole * .84f; width += 3)
        {
            var layout = new TextLayout(text, style, new(width, 0), 1);
            Assert.True(layout.IsShortened);
            Assert.Contains(layout.Lines[0].End, ends);
            Assert.InRange(layout.Size.X, 1, width + .1f);
        }
    }

    /// <summary>
    /// The cut falls inside the long word and not after "FC ", which would waste the rest of the
    /// line. In the third text the line itself fits, but it counts as shortened because more
    /// follows the line break.
    /// </summary>
    [Theory]
    [InlineData("FC Wolverhamptonheim", "FC Wolverha")]
    [InlineData("Wolverhamptonheim FC", "Wolverhampt")]
    [InlineData("One line\nand another", "One line")]
    public void Fills_a_line_before_it_shortens_it(string text, string shown)
    {
        var line = Assert.Single(new TextLayout(text, style, new(112, 0), 1).Lines);
        Assert.Equal((shown, true), (text[..line.End], line.IsShortened));
    }

    [Fact]
    public void Stays_in_a_box_of_limited_height()
    {
        var layout = new TextLayout(string.Join(' ', Enumerable.Repeat("word", 100)), style, new(200, 70));
        Assert.True(layout.IsShortened);
        Assert.Equal(3, layout.Lines.Count);
    }

    [Fact]
    public void Finds_the_caret_of_every_letter_again()
    {
        const string text = "Tor! ที่นี่ 決勝\nnext line";
        var layout = new TextLayout(text, style);
        foreach (var index in System.Globalization.StringInfo.ParseCombiningCharacters(text))
            Assert.Equal(index, layout.IndexAt(layout.Caret(index) + Vector2.UnitY));
        Assert.True(layout.Caret(5).X > layout.Caret(4).X, "a blank has a width");
        Assert.Equal(text.Length, layout.IndexAt(new(900, 900)));
    }

    [Fact]
    public void Finds_a_font_for_every_script_and_leaves_no_colour_outside_its_ink()
    {
        foreach (var text in new[] { "Ÿgj|", "ปู่ฟื้นญี่ปุ่น", "決勝ガ★✓", "创建俱乐部,赢", "Привет Ω", "❥✦❖" })
        {
            // Glyph 0 is what a font draws for a letter that it lacks.
            Assert.DoesNotContain(Fonts.Get("Anton").Shape(text), g => g.Id == 0);
            var layout = new TextLayout(text, style with { Font = "Anton", Size = 60, Shadow = new(new(0, 2), 3, Colour.Black) });
            using var paper = new SKBitmap(700, 300);
            using var canvas = new SKCanvas(paper);
            layout.Paint(canvas, new(100, 100));
            var ink = layout.Ink;
            ink.Offset(100, 100);
            // Clearing obeys the clip, so only paint outside the ink is left; an alpha of up to 2
            // is let pass.
            canvas.ClipRect(ink, SKClipOperation.Intersect);
            canvas.Clear();
            Assert.DoesNotContain(paper.Pixels, p => p.Alpha > 2);
        }
    }

    [Fact]
    public void Reads_colours_in_a_text_and_leaves_other_signs_alone()
    {
        var parts = TextMarkup.Read("a <b> <color=#FF0000>red <color=lime>green</color></color> 1 < 2 <color=none>", style);
        // Between the two closing tags red is in force again but has no text, so no part comes of
        // it.
        Assert.Equal(["a <b> ", "red ", "green", " 1 < 2 <color=none>"], parts.Select(p => p.Text));
        Assert.Equal(new Colour(1, 0, 0), parts[1].Style.Colour);
        Assert.Equal(style, parts[3].Style);
    }
}

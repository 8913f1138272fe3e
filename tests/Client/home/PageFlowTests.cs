/*
 * Checks where PageFlow puts the pieces of a page. LayOut parses a snippet with AngleSharp, styles
 * included, and lays it out at a width of 600; the tests then pick pieces by type and compare
 * their places and sizes. Expected numbers follow from that width and from the styles in each
 * snippet.
 */
using AngleSharp;
using AngleSharp.Css;
using Zel.Home;

namespace Zel.Tests;

public class PageFlowTests
{
    private const float Width = 600;

    [Fact]
    public async Task Words_wrap_and_a_link_is_where_its_words_are()
    {
        // These 144 characters fill the beginning of the paragraph, so that the link starts in the
        // middle of a line and has to go on in the next.
        var before = string.Concat(Enumerable.Repeat("a few words ", 12));
        var pieces = await LayOut($"<p>{before}<a href=x>that lead on and on and on and on and on</a> and end</p>");
        var text = Assert.Single(pieces.OfType<TextPiece>());
        var links = pieces.OfType<LinkPiece>().ToArray();
        Assert.Equal(2, links.Length);
        Assert.True(links[0].X > text.X && links[0].X + links[0].Width <= text.X + Width);
        // The paragraph is one text piece, but the link has a piece for each line it touches. The
        // second begins at the left edge, directly below the first.
        Assert.Equal((text.X, links[0].Y + links[0].Height), (links[1].X, links[1].Y));
        Assert.True(links[1].Y + links[1].Height <= text.Y + text.Height + .1f);
    }

    [Fact]
    public async Task Columns_of_a_table_stand_below_each_other_and_fill_its_width()
    {
        // The parser adds the closing tags that are left out, which makes two rows of three cells.
        var pieces = await LayOut(
            "<style>table { width: 100%; border-spacing: 0 4px } td { padding: 8px } tr { background-color: #15292D }</style>"
            + "<table><tr><td>1<td>A name<td>words that would like much more room than there is for anybody here and even more than that"
            + "<tr><td>200<td>B<td>short</table>");
        var (texts, rows) = (pieces.OfType<TextPiece>().ToArray(), pieces.OfType<SurfacePiece>().ToArray());
        // The first three texts are the upper row and the rest the lower one, so equal X values
        // mean that the columns line up.
        Assert.Equal(texts[..3].Select(text => text.X), texts[3..].Select(text => text.X));
        Assert.Equal([Width, Width], rows.Select(row => row.Width));
        // The 4 is the vertical border spacing from the style.
        Assert.Equal(rows[0].Y + rows[0].Height + 4, rows[1].Y, .1f);
        // The long cell has to wrap into two or three lines, while the short cells beside it stay
        // at one.
        Assert.InRange(texts[2].Height, texts[0].Height * 2, texts[0].Height * 3);
        Assert.Equal(texts[0].Height, texts[1].Height);
    }

    [Fact]
    public async Task Things_beside_each_other_get_one_height_and_hidden_ones_no_room()
    {
        var pieces = await LayOut(
            "<style>.c { display: flex; gap: 12px } .c div { background-color: #fff; padding: 10px } .n { display: none }</style>"
            + "<div class=c><div>one</div><div class=n>two</div><div>one<br>two<br>three</div></div><p>below</p>");
        var surfaces = pieces.OfType<SurfacePiece>().ToArray();
        // Without the hidden box, two share the width: (600 - 12) / 2 = 294 each, and the second
        // starts at 294 + 12 = 306. A gap or share for the hidden one would change both numbers.
        Assert.Equal([(0, 294), (306, 294)], surfaces.Select(piece => ((int)piece.X, (int)piece.Width)));
        Assert.Equal(surfaces[0].Height, surfaces[1].Height);
        Assert.True(pieces.OfType<TextPiece>().Last().Y >= surfaces[0].Height);
    }

    [Fact]
    public async Task Buttons_and_pictures_share_lines_as_far_as_there_is_room()
    {
        var five = string.Concat(Enumerable.Repeat("<button disabled>Nine letters</button> ", 5));
        var pieces = await LayOut("<style>button { padding: 0 26px }</style>" + five);
        var buttons = pieces.OfType<ButtonPiece>().ToArray();
        // Five buttons are too wide for one line of 600 and must take exactly two, which the
        // distinct Y values count.
        Assert.Equal((5, 2), (buttons.Length, buttons.DistinctBy(button => button.Y).Count()));
        Assert.All(buttons, button => Assert.True(!button.IsEnabled && button.X + button.Width <= Width));
    }

    private static async Task<List<PagePiece>> LayOut(string html)
    {
        // The device's width of 960 is what the styles see as the viewport; the layout itself gets
        // 600.
        var config = Configuration.Default.WithCss().WithRenderDevice(new DefaultRenderDevice { ViewPortWidth = 960 });
        // Without these margins positions count from the page's edge. The rule comes first, so a
        // snippet's own styles can override it.
        var page = await BrowsingContext.New(config).OpenAsync(reply => reply.Content("<style>body, p { margin: 0 }</style>" + html));
        return PageFlow.LayOut(page, Width);
    }
}

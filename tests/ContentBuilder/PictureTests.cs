/*
 * Checks that the pictures named in the tables exist in their bundles, and that a few made from
 * the sources look right. Names are only compared; for the looks, PictureTables makes the picture,
 * SkiaSharp decodes it, and single pixels are judged.
 */
using Zel.ContentBuilder;

namespace Zel.Tests;

public class PictureTests
{
    [Theory]
    [InlineData("items", "image_id", "item")]
    [InlineData("emblems", "icon", "item")]
    [InlineData("nationalities", "icon_id", "item")]
    [InlineData("gacha_groups", "icon", "gacha")]
    [InlineData("item_gacha", "icon", "gacha")]
    [InlineData("item_gacha", "background", "gacha")]
    public void Every_picture_that_a_table_names_is_in_its_bundle(string table, string column, string bundle)
    {
        var there = ContentList.Read(Content.Folder).Bundles[bundle]
            .Select(source => Path.GetFileNameWithoutExtension(source.Name)).ToHashSet();
        var grid = CsvReader.Analyze(File.ReadAllText(Path.Combine(Content.Folder, "tables", table + ".csv")))!;
        // Single fails if the column is missing or there twice, so a renamed column can't pass
        // unseen.
        var place = Enumerable.Range(0, grid.GetLength(1)).Single(i => grid[0, i] == column);
        // Row 0 holds the column names, and empty cells name no picture.
        var named = Enumerable.Range(1, grid.GetLength(0) - 1).Select(row => grid[row, place]).Where(name => !string.IsNullOrEmpty(name));
        Assert.All(named.Distinct(), name => Assert.Contains(name!, there));
    }

    [Theory]
    [InlineData("field_shirt_00_00")]
    [InlineData("keeper_shirt_00_00")]
    public void A_piece_of_a_kit_fills_its_picture(string name)
    {
        var shirt = new PictureTables(Content.Folder).Find(name).Single().Make();
        using var picture = SkiaSharp.SKBitmap.Decode(shirt);
        // Halfway across and nine tenths down: the shirt must reach this low, solid and red, while
        // the corner stays clear.
        var middle = picture.GetPixel(picture.Width / 2, picture.Height * 9 / 10);
        Assert.Equal(0, picture.GetPixel(0, 0).Alpha);
        Assert.True(middle is { Alpha: 255 } && middle.Red > 2 * middle.Green);
    }

    [Fact]
    public void A_second_colour_dyes_the_symbol()
    {
        var (bronze, silver) = (MiddleOf("bronze"), MiddleOf("silver"));
        // Silver must not lean towards red, whereas bronze has more than twice as much red as
        // blue; a symbol left undyed couldn't meet both.
        Assert.True(silver.Blue >= silver.Red && bronze.Red > 2 * bronze.Blue);

        static SkiaSharp.SKColor MiddleOf(string metal)
        {
            using var picture = SkiaSharp.SKBitmap.Decode(new PictureTables(Content.Folder).Find($"item_ticket_{metal}").Single().Make());
            return picture.GetPixel(picture.Width * 2 / 5, picture.Height / 2);
        }
    }
}

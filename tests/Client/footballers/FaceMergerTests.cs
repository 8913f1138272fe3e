/*
 * Checks FaceMerger.MergeTexture on textures one pixel high, where each column is a case of its
 * own, and checks that a null layer makes the whole result null.
 */
using SkiaSharp;
using Zel.Engine;
using Zel.PlayerAvatar;

namespace Zel.Tests;

public class FaceMergerTests
{
    private static readonly SKColor skin = new(200, 150, 100);

    [Fact]
    public void Layers_move_the_colours_below_towards_their_own_by_their_opacity()
    {
        var face = FaceMerger.MergeTexture([Layer(skin, skin, skin), Layer(SKColors.Empty, SKColors.Black, new SKColor(0, 50, 200, 128))])!;
        // The second layer leaves the first pixel alone, covers the second and half covers the
        // third. There 128 / 255 is about .5, so red goes from 200 to 100, green from 150 to 100
        // and blue from 100 to 150.
        SKColor[] expected = [skin, SKColors.Black, new(100, 100, 150)];
        Assert.All(face.Pixels.Pixels.Zip(expected), pixel =>
        {
            Assert.Equal(255, pixel.First.Alpha);
            Assert.Equal(pixel.Second.Red, pixel.First.Red, 1f);
            Assert.Equal(pixel.Second.Green, pixel.First.Green, 1f);
            Assert.Equal(pixel.Second.Blue, pixel.First.Blue, 1f);
        });
    }

    [Fact]
    public void A_missing_layer_gives_no_face() => Assert.Null(FaceMerger.MergeTexture([Layer(skin), null]));

    private static Texture Layer(params SKColor[] colours)
    {
        var isOpaque = colours.All(colour => colour.Alpha == 255);
        var info = new SKImageInfo(colours.Length, 1, SKColorType.Rgba8888, isOpaque ? SKAlphaType.Opaque : SKAlphaType.Premul);
        return Texture.From("layer", new SKBitmap(info) { Pixels = colours });
    }
}

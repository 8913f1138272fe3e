/*
 * Checks that a Texture reads its file again after Release, and turns clear at the same size when
 * the file is gone.
 */
using SkiaSharp;
using Zel.Engine;

namespace Zel.Tests;

public class TextureTests
{
    [Fact]
    public void A_released_picture_is_read_again_and_a_vanished_one_is_clear()
    {
        using var red = new SKBitmap(2, 2);
        red.Erase(SKColors.Red);
        byte[]? file = red.Encode(SKEncodedImageFormat.Png, 100).ToArray();
        // The lambda holds the variable and not the bytes, so setting it to null later empties the
        // next read.
        var texture = Texture.Decode("red", () => file)!;
        Assert.Equal(SKColors.Red, texture.Pixels.GetPixel(1, 1));

        texture.Release();
        Assert.Equal(SKColors.Red, texture.Pixels.GetPixel(1, 1));

        texture.Release();
        file = null;
        Assert.Equal((2, 0), (texture.Pixels.Width, texture.Pixels.GetPixel(1, 1).Red));
    }
}

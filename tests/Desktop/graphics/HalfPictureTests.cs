/*
 * Checks the 16-bit pixels of HalfPicture, where the full picture and its smaller copies lie one
 * behind the other. Opaque colours take 5, 6 and 5 bits; those with alpha take four bits a
 * channel.
 */
using System.Runtime.InteropServices;
using SkiaSharp;
using Zel.Desktop;

namespace Zel.Tests;

public sealed class HalfPictureTests
{
    [Theory]
    [InlineData(SKAlphaType.Opaque, 0xFFFF00FF, 0xF81F)]
    [InlineData(SKAlphaType.Opaque, 0xFF00FF00, 0x07E0)]
    [InlineData(SKAlphaType.Premul, 0x88FF0000, 0x8008)]
    [InlineData(SKAlphaType.Premul, 0x00000000, 0x0000)]
    public void APlainColourStaysPlainInEveryCopy(SKAlphaType alpha, uint colour, int packed)
    {
        using var picture = new SKBitmap(9, 5, SKColorType.Rgba8888, alpha);
        picture.Erase(colour);
        using var half = new HalfPicture(picture);
        // Sides are halved and rounded down, but not below one: 9x5, 4x2, 2x1, 1x1.
        Assert.Equal(4, half.Levels);
        Assert.Equal(Enumerable.Repeat(packed, 9 * 5 + 4 * 2 + 2 + 1), Read(half, 9 * 5 + 4 * 2 + 2 + 1));
    }

    [Fact]
    public void ACopyMixesWhatItCovers()
    {
        using var picture = new SKBitmap(4, 2, SKColorType.Rgba8888, SKAlphaType.Premul);
        picture.Erase(SKColors.Transparent);
        picture.Erase(SKColors.Blue, new(2, 0, 4, 2));
        using var half = new HalfPicture(picture);
        // The first 8 pixels are the picture itself. The 2x1 copy is clear and blue, and the last
        // pixel is their mean, 0088.
        Assert.Equal([0x0000, 0x00FF, 0x0088], Read(half, 8 + 2 + 1)[8..]);
    }

    private static int[] Read(HalfPicture half, int count) =>
        [.. Enumerable.Range(0, count).Select(i => (ushort)Marshal.ReadInt16(half.Pixels, i * sizeof(ushort)))];
}

using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;
using SkiaSharp;

namespace Zel.Desktop;

/// <summary>
/// A picture with half the bits, which saves memory where the processor draws, followed by its shrunk copies. Any thread can make
/// one; the driver would make the copies on the drawing thread, after compiling a shader for them.
/// </summary>
internal sealed unsafe class HalfPicture : IDisposable
{
    /// <summary>When each pixel of a square of four by four is rounded up, so that soft shades show no steps.</summary>
    private static ReadOnlySpan<sbyte> Dither => [-15, 1, -11, 5, 9, -7, 13, -3, -9, 7, -13, 3, 15, -1, 11, -5];

    private readonly bool isOpaque;

    public HalfPicture(SKBitmap picture)
    {
        using var copy = picture.ColorType == SKColorType.Rgba8888 ? null : picture.Copy(SKColorType.Rgba8888);
        var (width, height) = (picture.Width, picture.Height);
        isOpaque = picture.Info.IsOpaque;
        Levels = BitOperations.Log2((uint)Math.Max(width, height)) + 1;
        var count = Enumerable.Range(0, Levels).Sum(level => Shrunk(picture.Width, level) * Shrunk(picture.Height, level));
        Pixels = (nint)NativeMemory.Alloc((nuint)count, sizeof(ushort));
        var small = (uint*)NativeMemory.Alloc((nuint)(Shrunk(width) * Shrunk(height)), sizeof(uint));
        var from = (uint*)(copy ?? picture).GetPixels();
        var to = (ushort*)Pixels;
        for (var level = 0; level < Levels; level++)
        {
            Pack(from, to, width, height, isDithered: level == 0);
            to += width * height;
            Shrink(from, small, width, height);
            from = small;
            (width, height) = (Shrunk(width), Shrunk(height));
        }
        NativeMemory.Free(small);
    }

    public nint Pixels { get; }

    /// <summary>The picture and its copies, down to a single pixel.</summary>
    public int Levels { get; }

    public PixelFormat Format => isOpaque ? PixelFormat.UncompressedR5G6B5 : PixelFormat.UncompressedR4G4B4A4;

    public void Dispose() => NativeMemory.Free((void*)Pixels);

    private static int Shrunk(int length, int times = 1) => Math.Max(length >> times, 1);

    /// <summary>Four pixels become one; it may be written over them.</summary>
    private static void Shrink(uint* from, uint* to, int width, int height)
    {
        const uint Odd = 0x00FF00FF, Half = 0x00020002;
        var (wide, high) = (Shrunk(width), Shrunk(height));
        var (right, below) = (width > 1 ? 1 : 0, height > 1 ? width : 0);
        for (var y = 0; y < high; y++)
            for (var x = 0; x < wide; x++)
            {
                var corner = from + 2 * (y * width + x);
                uint a = corner[0], b = corner[right], c = corner[below], d = corner[below + right];
                var redAndBlue = (a & Odd) + (b & Odd) + (c & Odd) + (d & Odd) + Half;
                var greenAndAlpha = (a >> 8 & Odd) + (b >> 8 & Odd) + (c >> 8 & Odd) + (d >> 8 & Odd) + Half;
                *to++ = redAndBlue >> 2 & Odd | (greenAndAlpha >> 2 & Odd) << 8;
            }
    }

    private void Pack(uint* from, ushort* to, int width, int height, bool isDithered)
    {
        // The dither spans the smallest step of the format; this is a thirty-second of it, in 256ths of a byte's step.
        var strength = !isDithered ? 0 : isOpaque ? 32 : 136;
        for (var y = 0; y < height; y++)
            for (var x = 0; x < width; x++)
            {
                var (pixel, shift) = (*from++, Dither[y % 4 * 4 + x % 4] * strength);
                *to++ = (ushort)(isOpaque ? Opaque(pixel, shift) : Clear(pixel, shift));
            }
    }

    private static int Opaque(uint pixel, int shift) =>
        Round(pixel, shift, 31) << 11 | Round(pixel >> 8, shift, 63) << 5 | Round(pixel >> 16, shift, 31);

    /// <summary>No colour may be stronger than the opacity that it is multiplied with.</summary>
    private static int Clear(uint pixel, int shift)
    {
        var alpha = Round(pixel >> 24, 0, 15);
        return Math.Min(Round(pixel, shift, 15), alpha) << 12 | Math.Min(Round(pixel >> 8, shift, 15), alpha) << 8
            | Math.Min(Round(pixel >> 16, shift, 15), alpha) << 4 | alpha;
    }

    /// <summary>The lowest byte as a number up to <paramref name="most"/>; a shift of under half a step never leads beyond.</summary>
    private static int Round(uint pixel, int shift, int most) => ((byte)pixel * 257 + shift) * most + 0x8000 >> 16;
}

using System.Runtime.InteropServices;
using SkiaSharp;
using Zel.Engine;

namespace Zel.PlayerAvatar;

/// <summary>Paints the layers of a face over each other.</summary>
internal static class FaceMerger
{
    /// <summary>Each layer moves the colours below towards its own by its opacity; nothing when one is missing.</summary>
    public static Texture? MergeTexture(IReadOnlyList<Texture?> layers)
    {
        if (layers.Contains(null) || layers.Any(layer => layer!.Width != layers[0]!.Width || layer.Height != layers[0]!.Height))
            return null;
        var face = Texture.From("face", layers[0]!.Pixels.Info, () => Paint(layers!));
        _ = face.Pixels;                                                // now, while a picture hides the loading
        return face;
    }

    private static SKBitmap Paint(IReadOnlyList<Texture> layers)
    {
        Parallel.ForEach(layers, layer => _ = layer.Pixels);
        var face = new SKBitmap(layers[0].Pixels.Info);
        var pixels = MemoryMarshal.Cast<byte, uint>(face.GetPixelSpan());
        MemoryMarshal.Cast<byte, uint>(layers[0].Pixels.GetPixelSpan()).CopyTo(pixels);
        foreach (var layer in layers.Skip(1)) Add(MemoryMarshal.Cast<byte, uint>(layer.Pixels.GetPixelSpan()), pixels);
        foreach (var layer in layers) layer.Release();
        return face;
    }

    /// <summary>Most of a layer is empty: those pixels are passed over in great steps.</summary>
    private static void Add(ReadOnlySpan<uint> layer, Span<uint> face)
    {
        for (int i = 0, step; (step = layer[i..].IndexOfAnyExcept(0u)) >= 0; i++)
        {
            i += step;
            face[i] = Over(layer[i], face[i]);
        }
    }

    /// <summary>A pixel whose colours are already multiplied by its opacity, over another, which stays as opaque as it was.</summary>
    private static uint Over(uint above, uint below)
    {
        var opacity = below >> 24;
        var colours = Scale(above, opacity) + Scale(below, 255 - (above >> 24));
        return colours & 0x00FFFFFF | opacity << 24;
    }

    /// <summary>All four bytes times a share of 255, rounded.</summary>
    private static uint Scale(uint pixel, uint share)
    {
        const uint odd = 0x00FF00FF, half = 0x00800080;
        var redAndBlue = (pixel & odd) * share + half;
        var greenAndAlpha = (pixel >> 8 & odd) * share + half;
        redAndBlue = (redAndBlue + (redAndBlue >> 8 & odd)) >> 8 & odd;
        greenAndAlpha = greenAndAlpha + (greenAndAlpha >> 8 & odd) & ~odd;
        return redAndBlue | greenAndAlpha;
    }
}

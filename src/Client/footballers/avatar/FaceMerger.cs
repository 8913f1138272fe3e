using SkiaSharp;
using Zel.Engine;

namespace Zel.PlayerAvatar;

/// <summary>Paints the layers of a face over each other.</summary>
internal static class FaceMerger
{
    /// <summary>Each layer moves the colours below towards its own by its opacity; nothing when one is missing.</summary>
    public static Texture? MergeTexture(IReadOnlyList<Texture?> layers)
    {
        if (layers.Contains(null)) return null;
        var face = layers[0]!.Pixels.Copy();
        using (var canvas = new SKCanvas(face))
        using (var paint = new SKPaint { BlendMode = SKBlendMode.SrcATop })
        {
            foreach (var layer in layers.Skip(1)) canvas.DrawBitmap(layer!.Pixels, 0, 0, SKSamplingOptions.Default, paint);
        }
        foreach (var layer in layers) layer!.Release();
        return Texture.From("face", face);
    }
}

using Raylib_cs;
using SkiaSharp;
using Zel.Engine;

namespace Zel.Desktop;

/// <summary>A picture on the graphics card.</summary>
internal sealed unsafe class GpuTexture
{
    /// <summary>How well the grass keeps its look towards the horizon.</summary>
    private const int Sharpness = 8;

    private readonly int width, height;
    private bool isSmooth;

    public GpuTexture(Texture texture)
    {
        (width, height) = (texture.Width, texture.Height);
        Id = Load(texture.Pixels, texture.IsOpaque);
        var wrap = texture.Repeats ? Rlgl.TEXTURE_WRAP_REPEAT : Rlgl.TEXTURE_WRAP_CLAMP;
        Rlgl.TextureParameters(Id, Rlgl.TEXTURE_WRAP_S, wrap);
        Rlgl.TextureParameters(Id, Rlgl.TEXTURE_WRAP_T, wrap);
        texture.Release();
    }

    public uint Id { get; }

    /// <summary>Gives it shrunk copies, so that it doesn't glitter where it is seen small or from a slant.</summary>
    public GpuTexture Smooth()
    {
        if (isSmooth) return this;
        isSmooth = true;
        int count;
        Rlgl.GenTextureMipmaps(Id, width, height, PixelFormat.UncompressedR8G8B8A8, &count);
        Rlgl.TextureParameters(Id, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_MIP_LINEAR);
        if (Display.HasGraphicsCard) Rlgl.TextureParameters(Id, Rlgl.TEXTURE_FILTER_ANISOTROPIC, Sharpness);
        return this;
    }

    public void Unload() => Rlgl.UnloadTexture(Id);

    private static uint Load(SKBitmap pixels, bool isOpaque)
    {
        if (Display.HasGraphicsCard || !isOpaque) return Load((void*)pixels.GetPixels(), pixels.Width, pixels.Height);
        using var half = new SKBitmap(new SKImageInfo(pixels.Width, pixels.Height, SKColorType.Rgb565, SKAlphaType.Opaque));
        using var canvas = new SKCanvas(half);
        using var paint = new SKPaint { IsDither = true, BlendMode = SKBlendMode.Src };
        canvas.DrawBitmap(pixels, 0, 0, SKSamplingOptions.Default, paint);
        return Load((void*)half.GetPixels(), pixels.Width, pixels.Height, PixelFormat.UncompressedR5G6B5);
    }

    /// <summary>An empty or filled texture that is stretched softly.</summary>
    public static uint Load(void* pixels, int width, int height, PixelFormat format = PixelFormat.UncompressedR8G8B8A8)
    {
        var id = Rlgl.LoadTexture(pixels, width, height, format, 1);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_WRAP_S, Rlgl.TEXTURE_WRAP_CLAMP);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_WRAP_T, Rlgl.TEXTURE_WRAP_CLAMP);
        return id;
    }
}

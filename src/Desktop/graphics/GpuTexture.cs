using Raylib_cs;
using SkiaSharp;
using Zel.Engine;

namespace Zel.Desktop;

/// <summary>A picture on the graphics card.</summary>
internal sealed unsafe class GpuTexture
{
    /// <summary>How well the grass keeps its look towards the horizon.</summary>
    private const int Sharpness = 8;

    /// <summary>Shrunk copies are a little soft: the next larger one is taken earlier. In hundredths of a step.</summary>
    private const int Crispness = -50;

    private readonly int width, height;

    /// <param name="half">its pixels, if they were halved ahead; they are used up</param>
    public GpuTexture(Texture texture, bool isOnMesh, HalfPicture? half = null)
    {
        (width, height) = (texture.Width, texture.Height);
        Id = IsHalved(isOnMesh) ? Load(half ?? new(texture.Pixels)) : Load(texture.Pixels);
        var wrap = texture.Repeats ? Rlgl.TEXTURE_WRAP_REPEAT : Rlgl.TEXTURE_WRAP_CLAMP;
        Rlgl.TextureParameters(Id, Rlgl.TEXTURE_WRAP_S, wrap);
        Rlgl.TextureParameters(Id, Rlgl.TEXTURE_WRAP_T, wrap);
        texture.Release();
        // Flat art is shown about as large as it is; but what repeats covers stands and nets, and is seen from afar.
        if (IsHalved(isOnMesh) || !(isOnMesh || texture.Repeats)) return;
        Shrink();
        if (Display.HasGraphicsCard) Rlgl.TextureParameters(Id, Rlgl.TEXTURE_FILTER_ANISOTROPIC, Sharpness);
    }

    public uint Id { get; }

    public static bool IsHalved(bool isOnMesh) => isOnMesh && !Display.HasGraphicsCard;

    public bool IsSmooth { get; private set; }

    /// <summary>Makes it look good where it is shown much smaller than it is.</summary>
    public void Smooth()
    {
        IsSmooth = true;
        Shrink();
        Rlgl.TextureParameters(Id, Rlgl.TEXTURE_MIPMAP_BIAS_RATIO, Crispness);
    }

    public void Unload() => Rlgl.UnloadTexture(Id);

    /// <summary>Gives it shrunk copies, so that nothing glitters.</summary>
    private void Shrink()
    {
        int count;
        FrameRecord.Uploads++;
        Rlgl.GenTextureMipmaps(Id, width, height, PixelFormat.UncompressedR8G8B8A8, &count);
        Rlgl.TextureParameters(Id, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_MIP_LINEAR);
    }

    private static uint Load(SKBitmap pixels)
    {
        using var copy = pixels.ColorType == SKColorType.Rgba8888 ? null : pixels.Copy(SKColorType.Rgba8888);
        return Load((void*)(copy ?? pixels).GetPixels(), pixels.Width, pixels.Height);
    }

    private uint Load(HalfPicture half)
    {
        using (half) return Load((void*)half.Pixels, width, height, half.Format, half.Levels);
    }

    /// <summary>An empty or filled texture that is stretched softly.</summary>
    public static uint Load(void* pixels, int width, int height, PixelFormat format = PixelFormat.UncompressedR8G8B8A8, int levels = 1)
    {
        FrameRecord.Uploads++;
        var id = Rlgl.LoadTexture(pixels, width, height, format, levels);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_MIN_FILTER, levels > 1 ? Rlgl.TEXTURE_FILTER_MIP_LINEAR : Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_WRAP_S, Rlgl.TEXTURE_WRAP_CLAMP);
        Rlgl.TextureParameters(id, Rlgl.TEXTURE_WRAP_T, Rlgl.TEXTURE_WRAP_CLAMP);
        return id;
    }
}

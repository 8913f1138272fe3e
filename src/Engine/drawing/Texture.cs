using SkiaSharp;

namespace Zel.Engine;

/// <summary>A picture for renderers. Its pixels are decoded when they are first needed.</summary>
public sealed class Texture(string name, int width, int height, Func<SKBitmap> decode)
{
    private SKBitmap? pixels;

    public string Name { get; } = name;

    public int Width { get; } = width;

    public int Height { get; } = height;

    /// <summary>Shrunk copies for pictures seen small and from a slant; flat art does without.</summary>
    public bool HasMipmaps { get; init; }

    /// <summary>Repeats beyond its edges instead of stretching the last pixel.</summary>
    public bool Repeats { get; init; }

    /// <summary>Grows with every change, so that whoever holds a copy knows when it is old.</summary>
    public int Version { get; private set; }

    /// <summary>Premultiplied RGBA. Call <see cref="Changed"/> after writing.</summary>
    public SKBitmap Pixels => pixels ??= decode();

    public void Changed() => Version++;

    /// <summary>Gives the decoded pixels back; they are decoded again when they are needed again.</summary>
    public void Release()
    {
        pixels?.Dispose();
        pixels = null;
    }

    /// <summary>Reads the size now and the pixels later; null when the bytes are no picture.</summary>
    public static Texture? Decode(string name, byte[] file)
    {
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data);
        if (codec is null) return null;
        var info = new SKImageInfo(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        return new Texture(name, info.Width, info.Height, () => SKBitmap.Decode(file, info));
    }

    public static Texture From(string name, SKBitmap pixels) => new(name, pixels.Width, pixels.Height, () => pixels);
}

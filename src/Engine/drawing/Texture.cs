using SkiaSharp;

namespace Zel.Engine;

/// <summary>A picture for renderers. Its pixels are decoded when they are first needed.</summary>
public sealed class Texture
{
    private readonly Func<SKBitmap>? decode;
    private SKBitmap? pixels;
    private Task<SKBitmap>? decoding;

    private Texture(string name, SKImageInfo info, Func<SKBitmap>? decode = null)
    {
        (Name, Width, Height, IsOpaque) = (name, info.Width, info.Height, info.IsOpaque);
        this.decode = decode;
    }

    public string Name { get; }

    public int Width { get; }

    public int Height { get; }

    /// <summary>No pixel lets anything through.</summary>
    public bool IsOpaque { get; }

    /// <summary>Its pixels need no other texture's, so any one thread may ask for them.</summary>
    public bool IsFromFile { get; private init; }

    /// <summary>Repeats beyond its edges instead of stretching the last pixel.</summary>
    public bool Repeats { get; set; }

    /// <summary>Grows with every change, so that whoever holds a copy knows when it is old.</summary>
    public int Version { get; private set; }

    /// <summary>Premultiplied RGBA. Call <see cref="Changed"/> after writing.</summary>
    public SKBitmap Pixels => pixels ??= Interlocked.Exchange(ref decoding, null)?.Result ?? decode!();

    /// <summary>Has another thread decode a large picture that will be shown in a moment.</summary>
    public Texture DecodeAhead()
    {
        if (IsFromFile && pixels is null) decoding ??= Task.Run(decode!);
        return this;
    }

    public void Changed() => Version++;

    /// <summary>
    /// Gives decoded pixels back; they are decoded again when they are needed again. Pixels that the game made or changed stay.
    /// </summary>
    public void Release()
    {
        if (decode is null || Version > 0) return;
        pixels?.Dispose();
        pixels = null;
    }

    /// <summary>Reads the size now and the pixels later; null when the bytes are no picture.</summary>
    public static Texture? Decode(string name, byte[] file) => Decode(name, () => file);

    /// <summary>As above, for a file that can be read again whenever the pixels are needed: it takes no memory meanwhile.</summary>
    public static Texture? Decode(string name, Func<byte[]?> read)
    {
        if (read() is not { } file) return null;
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data);
        if (codec is null) return null;
        var info = codec.Info.WithColorType(SKColorType.Rgba8888);
        if (!info.IsOpaque) info = info.WithAlphaType(SKAlphaType.Premul);
        return new Texture(name, info, Pixels) { IsFromFile = true };

        SKBitmap Pixels() => (read() is { } again ? SKBitmap.Decode(again, info) : null) ?? Missing(name, info);
    }

    /// <summary>A picture that the game paints when it is needed, and again when it was released.</summary>
    public static Texture From(string name, SKImageInfo info, Func<SKBitmap> paint) => new(name, info, paint);

    public static Texture From(string name, SKBitmap pixels) => new(name, pixels.Info) { pixels = pixels };

    private static SKBitmap Missing(string name, SKImageInfo info)
    {
        Console.Error.WriteLine($"{name} can't be shown: the picture is broken");
        return new(info);
    }
}

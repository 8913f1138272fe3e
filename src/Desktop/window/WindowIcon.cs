using Raylib_cs;
using SkiaSharp;

namespace Zel.Desktop;

/// <summary>The game's mark in title bars, task bars and wherever the system lists windows. The program file has the same.</summary>
internal static unsafe class WindowIcon
{
    private static readonly int[] sizes = [16, 24, 32, 48, 64, 256];

    /// <summary>Gives it to the open window.</summary>
    public static void Set()
    {
        // There, only programs have one.
        if (OperatingSystem.IsMacOS()) return;
        using var file = SKData.Create(typeof(WindowIcon).Assembly.GetManifestResourceStream("icon.ico"));
        var pictures = Array.ConvertAll(sizes,
            size => SKBitmap.Decode(file, new SKImageInfo(size, size, SKColorType.Rgba8888, SKAlphaType.Unpremul)));
        var images = Array.ConvertAll(pictures, picture => new Image
        {
            Data = (void*)picture.GetPixels(),
            Width = picture.Width,
            Height = picture.Height,
            Mipmaps = 1,
            Format = PixelFormat.UncompressedR8G8B8A8,
        });
        fixed (Image* first = images) Raylib.SetWindowIcons(first, images.Length);
        foreach (var picture in pictures) picture.Dispose();
    }
}

using Raylib_cs;

namespace Zel.Desktop;

/// <summary>A texture that many painted pictures share, so that they can be drawn in one go.</summary>
internal sealed unsafe class Sheet(int width, int height)
{
    private readonly SheetSpace space = new(width, height);

    public int Width => width;

    public int Height => height;

    public uint Texture { get; } = GpuTexture.Load(null, width, height);

    public bool IsEmpty => space.IsEmpty;

    public (int X, int Y)? Take(int wide, int high) => space.Take(wide, high);

    public void Give(int x, int y, int wide) => space.Give(x, y, wide);

    public void Write(int x, int y, int wide, int high, void* pixels)
    {
        FrameRecord.Uploads++;
        Rlgl.UpdateTexture(Texture, x, y, wide, high, PixelFormat.UncompressedR8G8B8A8, pixels);
    }

    public void Unload() => Rlgl.UnloadTexture(Texture);
}

namespace Zel.Engine;

/// <summary>The picture area of the window, in pixels.</summary>
public sealed class Screen(int width, int height)
{
    public int Width { get; private set; } = width;

    public int Height { get; private set; } = height;

    /// <summary>Rises when the size changes.</summary>
    public int Version { get; private set; }

    public float Aspect => (float)Width / Height;

    public void Resize(int width, int height)
    {
        if ((width, height) == (Width, Height) || width <= 0 || height <= 0) return;
        (Width, Height) = (width, height);
        Version++;
    }
}

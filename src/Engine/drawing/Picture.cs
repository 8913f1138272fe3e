using System.Numerics;

namespace Zel.Engine;

/// <summary>Shows a texture, or a part of it.</summary>
public sealed class Picture : FlatRenderer
{
    private Texture? texture;

    /// <summary>Setting the first texture also sets the size to its pixels, unless a size was given.</summary>
    public Texture? Texture
    {
        get => texture;
        set
        {
            texture = value;
            if (value is not null && Size == Vector2.Zero) Size = new(value.Width, value.Height);
        }
    }

    /// <summary>The shown part as left, top, width and height, each from 0 to 1.</summary>
    public Vector4 Part { get; set; } = new(0, 0, 1, 1);
}

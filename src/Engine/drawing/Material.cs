using System.Numerics;

namespace Zel.Engine;

public enum Shader
{
    /// <summary>Texture times colour, no light.</summary>
    Unlit,

    /// <summary>Texture times colour and baked shade, lit warm from the front and cool from behind.</summary>
    Lit,

    /// <summary>
    /// Lines on the ground, without texture or light, that stay whole and smooth however thin they look. A corner lies on the line's
    /// middle, its normal reaches from there to the edge, and its u is -1 at one edge and 1 at the other; both are 0 in a plain spot.
    /// </summary>
    GroundLine,
}

/// <summary>How the surface of a mesh looks. Each renderer has copies of its own.</summary>
public sealed class Material(string name) : IColoured
{
    public const int Opaque = 2000;
    public const int Transparent = 3000;

    private bool? writesDepth;

    public string Name { get; set; } = name;

    public Texture? Texture { get; set; }

    public Colour Colour { get; set; } = Colour.White;

    public Shader Shader { get; set; } = Shader.Lit;

    /// <summary>Blended over what lies behind; otherwise solid, or cut out where the texture is clear.</summary>
    public bool IsTransparent { get; set; }

    /// <summary>
    /// Hides what lies behind it and is drawn later. Usual for solid surfaces; without it, layers on one plane can't flicker.
    /// </summary>
    public bool WritesDepth
    {
        get => writesDepth ?? !IsTransparent;
        set => writesDepth = value;
    }

    /// <summary>Smaller numbers are drawn earlier: <see cref="Opaque"/>, <see cref="Transparent"/> or anything between.</summary>
    public int Queue
    {
        get => field != 0 ? field : IsTransparent || Colour.A < 1 ? Transparent : Opaque;
        set;
    }

    public Vector2 TextureScale { get; set; } = Vector2.One;

    public Vector2 TextureOffset { get; set; }

    public Material Copy() => (Material)MemberwiseClone();
}

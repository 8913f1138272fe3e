using Zel.Engine;

namespace Zel;

/// <summary>A small square picture by its name in the tables; a sign stands in for one that is missing.</summary>
public sealed class NamedPicture : Component
{
    private const float SignShare = .6f;

    public required PictureName Picture { get; init; }

    public float Size { get; init; } = 48;

    /// <summary>The icon that stands in.</summary>
    public string Sign { get; init; } = "gift";

    protected override void OnCreate()
    {
        if (Pictures.Load(Picture) is { } texture) Object.Add(new Picture { Texture = texture, Size = new(Size) });
        else Object.Add(new Icon { Symbol = Sign, Size = new(Size * SignShare), Tint = Theme.Muted });
    }
}

using Zel.Engine;

namespace Zel;

/// <summary>A small square picture by its name in the tables; a sign stands in for one that is missing.</summary>
public sealed class NamedPicture : Component
{
    private const float SignShare = .6f;

    private Component? drawn;

    public PictureName Picture
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            if (drawn is not null) Draw();
        }
    } = new("");

    /// <summary>Counts when the picture is set.</summary>
    public float Size { get; set; } = 48;

    /// <summary>The icon that stands in.</summary>
    public string Sign { get; init; } = "gift";

    protected override void OnCreate() => Draw();

    private void Draw()
    {
        drawn?.Remove();
        drawn = Object.Add<Component>(Pictures.Load(Picture) is { } texture
            ? new Picture { Texture = texture, Size = new(Size) }
            : new Icon { Symbol = Sign, Size = new(Size * SignShare), Tint = Theme.Muted });
    }
}

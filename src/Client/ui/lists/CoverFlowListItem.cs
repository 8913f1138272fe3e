using System.Numerics;
using Zel.Engine;

namespace Zel;

/// <summary>
/// One thing of a cover flow: a picture with its name, and over it, if the thing comes in several colours, a second picture in
/// one of them. Records fill it by key.
/// </summary>
public sealed class CoverFlowListItem : Component
{
    private const float Side = 120, NameHeight = 24;

    public long m_nId { get; private set; }

    public int m_nType { get; private set; }

    public string m_strName { get; private set; } = "";

    public string m_strImage { get; private set; } = "";

    /// <summary>Where the pictures come from; the game's resources when it is not set.</summary>
    public IResources? bundle { get; private set; }

    public required Picture m_Renderer { get; init; }

    /// <summary>The part of the picture that takes a colour.</summary>
    public required Picture m_RendererReference { get; init; }

    public required Label Label { get; init; }

    public Texture? ItemTexture => m_Renderer.Texture;

    /// <summary>The row that lists use when their layout has no other.</summary>
    public static SceneObject Create()
    {
        var item = new CoverFlowListItem
        {
            m_Renderer = new Picture { Size = new(Side) },
            m_RendererReference = new Picture { Size = new(Side), Enabled = false },
            Label = new Label
            {
                Style = TextStyles.RowName,
                textWidth = Side * 1.5f,
                textHeight = NameHeight,
                drawAlign = Label.Align.Center,
            },
        };
        return new("Item")
        {
            Components = { item },
            Children =
            {
                new SceneObject("Image") { Components = { item.m_Renderer } },
                new SceneObject("Reference") { Components = { item.m_RendererReference } },
                new SceneObject("Name") { LocalPosition = new(0, -(Side + NameHeight) / 2, 0), Components = { item.Label } },
            },
        };
    }

    public void Id(long id) => m_nId = id;

    public void Type(int type) => m_nType = type;

    public new void Name(string name)
    {
        m_strName = Label.Text = name;
        m_RendererReference.Enabled = false;
    }

    public void Image(string image)
    {
        m_strImage = image;
        SetTexture(Load(image));
    }

    /// <summary>Shows a picture as large as fits, in its own shape.</summary>
    public void SetTexture(Texture? texture)
    {
        m_Renderer.Texture = texture;
        if (texture is null) return;
        var scale = Side / Math.Max(texture.Width, texture.Height);
        m_Renderer.Size = m_RendererReference.Size = new Vector2(texture.Width, texture.Height) * scale;
    }

    public void SetAssetBundle(IResources? source) => bundle = source;

    /// <summary>Shows the coloured part in a colour like "#FFDB1F"; what is no colour gives black.</summary>
    public void Reference(string colour)
    {
        m_RendererReference.Enabled = true;
        m_RendererReference.Tint = Colour.Read(colour) ?? Colour.Black;
        m_RendererReference.Texture = Pictures.Load(new((m_Renderer.Texture?.Name ?? m_strImage) + "_color", AssetBundleData.Type.ITEM));
    }

    /// <summary>Gives another drawing the coloured part in a colour, or hides it when there is none.</summary>
    public void ChangeImageReference(Picture target, string colorCode)
    {
        target.Enabled = m_RendererReference.Enabled && colorCode.Length > 0;
        if (!target.Enabled) return;
        target.Texture = m_RendererReference.Texture;
        target.Tint = Colour.Read(colorCode) ?? new(0, 1, 0);
    }

    public Texture? GetItemTexture() => ItemTexture ?? Load(m_strImage);

    private Texture? Load(string image) => image.Length == 0 ? null : (bundle ?? Engine.World.Current.Resources).Texture(image);
}

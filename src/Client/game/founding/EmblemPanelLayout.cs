/*
 * Lays out the emblem panel: a cover flow list on a translucent ground at the right edge, arrows
 * under it, and the buttons back and on. The constructor makes the list, since the scene takes it
 * before Create builds the panel; its items come later, from CreateClubScene.SetupEmblems.
 */
using Zel.Engine;
using static Zel.FoundingFrame;
using static Zel.Piece;

namespace Zel;

/// <summary>The emblems beside the man who wears the chosen kit.</summary>
internal sealed class EmblemPanelLayout
{
    private const float Width = 560, Height = 300, Distance = 190, Large = 1.45f;
    /// <summary>
    /// The upper edge of the arrows lies one PanelGap under the ground, whose lower edge is at
    /// -150.
    /// </summary>
    private const float ArrowX = 96, ArrowY = -(Height + StripArrows.Side) / 2 - Theme.PanelGap;

    private readonly SceneObject area = At(0, 0, new Fill { Size = new(Width, Height), Tint = Colour.Clear });

    public EmblemPanelLayout() => Emblems = new()
    {
        m_fItemWidth = Distance, m_fSmallRate = .62f, m_nDispLevel = 2, m_objArea = area, RowTemplate = CreateRow,
    };

    public CoverFlowList Emblems { get; }

    /// <summary>
    /// The clip area is 332 high around y 16, so it reaches from -150, the ground's lower edge, to
    /// 182, which is 32 above its upper one.
    /// </summary>
    public SceneObject Create(CreateClubScene scene) => FoundingFrame.Create(
        2, "C_CREATECLUB_TITLE_EMBLEM",
        Corner(1, 0, new SceneObject("Emblems")
        {
            LocalPosition = new(-Theme.Margin - Width / 2, 30, 0),
            Children =
            {
                new SceneObject("Ground")
                {
                    LocalPosition = new(0, 0, 5),
                    Components = { new Panel { Size = new(Width, Height), Fill = Theme.Surface with { A = .86f } } },
                },
                area,
                At(0, 16, Emblems, new ClipArea { Size = new(Width, Height + 32) }),
                Arrows(),
            },
        }),
        Ways(
            LabelButton.InDialog("C_CREATECLUB_BUTTON_BACK", 118, scene.OnButtonClickPanelEmblemBack),
            LabelButton.InDialog("C_CREATECLUB_BUTTON_NEXT", 150, scene.OnButtonClickPanelEmblemDecide, ButtonKind.Primary)));

    private SceneObject Arrows()
    {
        // Place is a function, as the list is still empty here and its length is known only later.
        var arrows = new StripArrows(Emblems.Step) { Place = () => (Emblems.SelectIndex, Emblems.Length) };
        return new("Arrows")
        {
            Children = { At(-ArrowX, ArrowY, arrows.Left), At(0, ArrowY, arrows, arrows.Count), At(ArrowX, ArrowY, arrows.Right) },
        };
    }

    private static SceneObject CreateRow()
    {
        var item = CoverFlowListItem.Create();
        item.LocalScale = new(Large);
        return new("Emblem") { Children = { item } };
    }
}

using Zel.Engine;
using static Zel.Piece;

namespace Zel;

/// <summary>A panel for waiting screens.</summary>
public static class TipsLayout
{
    private const float Width = 620, Height = 116, SignX = 56 - Width / 2, TextX = 104 - Width / 2;

    [Template("Game/Tips")]
    private static SceneObject Build()
    {
        var text = new Label
        {
            Style = TextStyles.BodyLarge, textWidth = Width / 2 - TextX - Theme.PanelPadding, textHeight = Height - 2 * Theme.RowPadding,
            Pivot = new(0, .5f), VerticalAlign = VerticalAlign.Middle,
        };
        var plain = new SceneObject("Plain") { ActiveSelf = false, Components = { new BusyMark() } };
        var tip = new SceneObject("Tip")
        {
            ActiveSelf = false,
            Components = { new Panel { Size = new(Width, Height) } },
            Children =
            {
                At(SignX, 0, -1, new Plate { Size = new(52, 44) }),
                At(SignX, 0, -2, new Icon { Symbol = "ball-football", Size = new(28), Tint = Theme.OnAccent }),
                At(TextX, 0, -1, text),
            },
        };
        return new() { Components = { new Tips { planeWindow = plain, tipsWindow = tip, tipsText = text } }, Children = { plain, tip } };
    }

    [Level("Tips", IsStage = true)]
    private static IEnumerable<SceneObject> BuildStage() =>
        GalleryPage.Create("Tips", At(0, 0, new AtStart(() => World.Current.Create("Game/Tips"))));
}

/*
 * Lays out the last step of founding: an emblem at the left, three lines of text beside it and two
 * buttons. The labels, the picture and the button holder are made with the instance and start
 * without content; whoever holds the layout fills them through the properties. Create only places
 * them in the frame and ties the buttons to the scene's handlers.
 */
using Zel.Engine;
using static Zel.FoundingFrame;
using static Zel.Piece;

namespace Zel;

/// <summary>The new club at a glance: emblem, name and home above its team.</summary>
internal sealed class ConfirmPanelLayout
{
    private const float EmblemSide = 116, TextWidth = 620, Top = 74;

    public Label Team { get; } = new()
    {
        Style = TextStyles.SubjectName with { Shadow = OnSky }, textWidth = TextWidth, textHeight = 70,
        VerticalAlign = VerticalAlign.Middle, IsNeverCut = true,
    };

    public Label Town { get; } = new() { Style = TextStyles.BodyLarge with { Shadow = OnSky }, textWidth = TextWidth, textHeight = 24 };

    public Label Area { get; } = new() { Style = TextStyles.BodyLarge with { Shadow = OnSky }, textWidth = TextWidth, textHeight = 24 };

    public Picture Emblem { get; } = new() { Size = new(EmblemSide) };

    public SceneObject Buttons { get; } = new("Buttons");

    /// <summary>
    /// Call it once for each instance: a second call would add another pair of buttons to the same
    /// holder.
    /// </summary>
    public SceneObject Create(CreateClubScene scene)
    {
        // Text begins 24 to the right of the emblem. The labels are placed by their centres, hence
        // the added half of TextWidth.
        const float left = Theme.Margin + EmblemSide + 24;
        Buttons.Children.Add(Ways(
            LabelButton.InDialog("C_CREATECLUB_BUTTON_AGAIN", 200, scene.OnButtonClickPanelConfirmAgain),
            LabelButton.InDialog("C_CREATECLUB_BUTTON_FOUND", 190, scene.OnButtonClickPanelConfirmDecide, ButtonKind.Primary)));
        return FoundingFrame.Create(
            3, "",
            Corner(-1, 1,
                At(Theme.Margin + EmblemSide / 2, -Top - 10, Emblem),
                At(left + TextWidth / 2, -Top, Team),
                At(left + TextWidth / 2, -Top - 48, Town),
                At(left + TextWidth / 2, -Top - 74, Area)),
            Buttons);
    }
}

/*
 * Builds the inside of the sale dialog, with the card on the left and the question, hint and
 * reward boxes in a column on the right. Create needs the number of rewards and puts the confirm
 * button into the panel, so it has to run after setItemInfo and before Show, which makes the rows
 * with CreateBox.
 */
using Zel.Engine;
using static Zel.Piece;

namespace Zel.Footballers;

/// <summary>The footballer's card, and beside it the question over the rewards.</summary>
internal static class PlayerSaleDialogLayout
{
    public const float TextWidth = 432;

    private const float Width = 720, QuestionHeight = 56, HintHeight = 40, BoxHeight = 60, Gap = 8;
    /// <summary>
    /// TextX is the middle of the text column, 144 less the margin. The column thus ends at 144 +
    /// 216 = 360, half the window's width, less the margin.
    /// </summary>
    private const float Left = WindowLayout.Margin - Width / 2, TextX = (Width - TextWidth) / 2 - WindowLayout.Margin;

    public static void Create(PlayerSaleDialog dialog, string message, CommonFootballerData? person, int? power)
    {
        var panel = dialog.m_panelSelectSaleItem;
        // There is one gap fewer than boxes: three rewards need 3 * 60 and two gaps.
        panel.Boxes.Size = new(TextWidth - 2 * Theme.RowGap, panel.Count * (BoxHeight + Theme.RowGap) - Theme.RowGap);
        panel.m_confirmButton = LabelButton.InDialog("C_PLAYERLIST_BUTTON_SELL", 170, dialog.ClickSaleConfirm, ButtonKind.Danger);
        var question = new Label { Style = TextStyles.Message, Text = message, textWidth = TextWidth, textHeight = QuestionHeight };

        var inside = MathF.Max(FootballerCard.Height, QuestionHeight + HintHeight + panel.Boxes.Size.Y);
        var height = WindowLayout.HeadHeight + Gap + inside + Gap + WindowLayout.FootHeight;
        // Heights count upwards from the middle, so the pieces are stacked by subtraction: the
        // question's middle lies 28 below top, the hint's 76, and the boxes begin at 96.
        var top = height / 2 - WindowLayout.HeadHeight - Gap;
        var window = WindowLayout.Create(dialog, Width, height, "C_PLAYERLIST_TITLE_SALE", "",
            [LabelButton.InDialog("C_COMMON_BUTTON_CANCEL", 150, dialog.ClickSaleCancel), panel.m_confirmButton],
            At(TextX, top - QuestionHeight / 2, -1, question),
            At(TextX - TextWidth / 2, top - QuestionHeight - HintHeight / 2, -1, panel.Hint),
            WindowLayout.ListInWell(TextX, top - QuestionHeight - HintHeight - panel.Boxes.Size.Y / 2, panel.Boxes));
        // Without a person the window is complete but has no card.
        if (person is null) return;
        var club = GameStateManager.UserData.Value;
        var kit = person.position_id == FootballerPositionType.GK ? club?.keeper_uniform : club?.field_uniform;
        var card = FootballerCard.Create(person, kit, power);
        window.Children.Add(Place(Left + FootballerCard.Width / 2, top - FootballerCard.Height / 2, card, -1));
    }

    public static SceneObject CreateBox(ItemData item, int count, Action chosen) => ListRow.Create(
        row => row.Put(Edge.Left, Theme.PanelGap, 0, new ItemPicture(item, count) { Side = 44, NameWidth = 300 })
            .Put(Edge.Right, Theme.RowPadding + CheckBoxFace.Side / 2, 0, new CheckBoxFace()),
        chosen, height: BoxHeight);
}

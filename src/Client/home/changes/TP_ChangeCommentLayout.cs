namespace Zel.Home;

/// <summary>Three drop-downs in a line, so that they read as the comment.</summary>
public static class TP_ChangeCommentLayout
{
    private const float Width = 900, Height = 292, Gap = 8, ChoiceWidth = (Width - 2 * WindowLayout.Margin - 2 * Gap) / 3;

    public static TP_ChangeCommentView Create()
    {
        var window = new TP_ChangeCommentView();
        var choices = window.phraseChoices.Select((choice, place) =>
        {
            var phrases = new TP_PhraseListGenerator { Category = place + 1, RowTemplate = DropDownLayout.CreateRow };
            return Piece.Place((place - 1) * (ChoiceWidth + Gap), -4, DropDownLayout.Create(choice, phrases, ChoiceWidth, 5.5f), -2);
        });
        WindowLayout.Create(window, Width, Height, "C_TOP_TITLE_COMMENT", "C_TOP_MESSAGE_COMMENT",
            WindowLayout.CancelAndOk(window, window.OnClickButtonOK), [.. choices]);
        return window;
    }
}

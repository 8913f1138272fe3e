namespace Zel.Home;

/// <summary>Three drop-downs in a line, so that they read as the comment.</summary>
public static class TP_ChangeCommentLayout
{
    private const float Width = 900, Height = 292, Gap = 8, ChoiceWidth = (Width - 2 * WindowLayout.Margin - 2 * Gap) / 3;

    public static TP_ChangeCommentView Create() => Create(
        new TP_ChangeCommentView(), "C_TOP_TITLE_COMMENT", "C_TOP_MESSAGE_COMMENT",
        category => new TP_PhraseListGenerator { Category = category, RowTemplate = DropDownLayout.CreateRow });

    /// <summary>The same for other phrases.</summary>
    /// <param name="list">Lists those of a category, from 1 to 3.</param>
    public static T Create<T>(T window, string title, string text, Func<int, ListGenerator> list) where T : TP_ChangeCommentView
    {
        var choices = window.phraseChoices.Select((choice, place) =>
        {
            var phrases = list(place + 1);
            return Piece.Place((place - 1) * (ChoiceWidth + Gap), -4, DropDownLayout.Create(choice, phrases, ChoiceWidth, 5.5f), -2);
        });
        WindowLayout.Create(window, Width, Height, title, text,
            WindowLayout.CancelAndOk(window, window.OnClickButtonOK), [.. choices]);
        return window;
    }
}

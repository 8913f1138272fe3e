/*
 * Builds two linked windows: the question whether the player agrees, and the scrolling terms.
 * Create makes the terms first, because the question holds them to open them. The list starts
 * empty; the terms window calls Row for each text when it opens.
 */
using Zel.Engine;

namespace Zel;

internal static class Login_UserPolicyLayout
{
    private const float AskWidth = 640, AskHeight = 240;
    /// <summary>
    /// ListTop is measured from the window's upper edge down to the list's, so the list's centre
    /// comes to (540 - 356) / 2 - 84 = 8 above the window's.
    /// </summary>
    private const float TermsWidth = 760, TermsHeight = 540, ListTop = 84, ListHeight = 356;
    private const float ListWidth = TermsWidth - 2 * WindowLayout.Margin - ListRoom;
    /// <summary>For the scroll bar.</summary>
    private const float ListRoom = 20;
    private const float LineHeight = 28;
    /// <summary>
    /// LineLength is a count of characters from which Row estimates its height; the text itself
    /// isn't measured. A change of ListWidth or of the text style calls for a new value here.
    /// </summary>
    private const int LineLength = 80, HeadlineGap = 4;

    /// <summary>The question, and the terms that open from it.</summary>
    public static (SceneObject Question, SceneObject Terms) Create()
    {
        var terms = new Login_UserPolicyScrollViewWindow { List = new() { ViewSize = new(ListWidth, ListHeight), RowSpacing = 0 } };
        var ask = new Login_UserPolicyWindow { m_pScrollWindow = terms };
        return (
            WindowLayout.Create(ask, AskWidth, AskHeight, "C_LOGIN_USER_POLICY_TITLE", "C_LOGIN_USER_POLICY_MESSAGE",
            [
                LabelButton.InDialog("C_LOGIN_USER_POLICY_BUTTON_READ", 176, ask.OnButtonClickUserPolicy),
                LabelButton.InDialog("C_LOGIN_USER_POLICY_BUTTON_REFUSE", 150, ask.OnButtonClickNotAgreement),
                LabelButton.InDialog("C_LOGIN_USER_POLICY_BUTTON_AGREE", 176, ask.OnButtonClickAgreement, ButtonKind.Primary),
            ]),
            WindowLayout.Create(terms, TermsWidth, TermsHeight, "C_LOGIN_USER_POLICY_TITLE", "",
                [LabelButton.InDialog("C_COMMON_BUTTON_CLOSE", 176, terms.OnButtonClickClose, ButtonKind.Primary)],
                new SceneObject("UserPolicyScrollView")
                {
                    LocalPosition = new(-ListRoom / 2, (TermsHeight - ListHeight) / 2 - ListTop, -1),
                    Components = { terms.List },
                }));
    }

    /// <summary>One section. A short one gets some air: a headline above it, a sentence below.</summary>
    public static SceneObject Row(string text)
    {
        // "3. Payment" is a headline, "3. You pay at once." is not, because of its full stop. The
        // check of the length keeps an empty text from being indexed.
        var isHeadline = text.Length > 0 && char.IsAsciiDigit(text[0]) && !text.EndsWith('.');
        // Rounds up: 80 characters give 1 line, 81 give 2, and an empty text gives 0 and so a row
        // without height.
        var lines = (text.Length + LineLength - 1) / LineLength;
        // One line gets the height of two, 56, the same as two lines; three get 84.
        var height = lines == 1 ? 2 * LineHeight : lines * LineHeight;
        return new("Section")
        {
            Components =
            {
                new ListItem { Size = new(ListWidth, height), IsTouchable = false },
                new Label
                {
                    Style = isHeadline ? TextStyles.RowName : TextStyles.Body,
                    VerticalAlign = isHeadline ? VerticalAlign.Bottom : VerticalAlign.Top,
                    textWidth = ListWidth,
                    textHeight = height - (isHeadline ? HeadlineGap : 0),
                    Text = text,
                },
            },
        };
    }
}

/*
 * Offers login or logout by the state that FacebookHelper reports, and a post by way of
 * OP_FacebookPostView. OnOpen sets the label of the login button, while a click asks for the state
 * again. The text of the post comes back through CallBackFacebookMessage.
 */
namespace Zel.Home;

/// <summary>Signs in to the social network or out of it, and leads to a post.</summary>
public sealed class OP_FacebookSetView : SocialWindow
{
    private const float Height = 188, ButtonWidth = 148;

    private readonly LabelButton buttonFB;

    public OP_FacebookSetView()
    {
        buttonFB = LabelButton.InDialog("", ButtonWidth, OnButtonClickFacebook);
        WindowLayout.Create(this, Theme.DialogWidth, Height, "C_OPTION_TITLE_SOCIAL", "",
        [
            LabelButton.InDialog("C_COMMON_BUTTON_CANCEL", ButtonWidth, Cancel),
            buttonFB,
            LabelButton.InDialog("C_OPTION_LABEL_MESSAGE", ButtonWidth, OnButtonClickFacebook_Message, ButtonKind.Primary),
        ]);
    }

    /// <summary>
    /// The state is read at the click, before Push gets the method to run.
    /// </summary>
    public void OnButtonClickFacebook() =>
        Push(FacebookHelper.IsFacebookLogin() ? FacebookHelper.FacebookLogout : FacebookHelper.FacebookLogin);

    public void OnButtonClickFacebook_Message() => Push(() => new OP_FacebookPostView().OpendWindow(CallBackFacebookMessage));

    protected override void OnOpen() => buttonFB.Text = "FB: " + (FacebookHelper.IsFacebookLogin() ? "log out" : "log in");

    /// <summary>
    /// A result other than Ok posts nothing, though the text is still handed over.
    /// </summary>
    private static void CallBackFacebookMessage(int result, string message)
    {
        if (result == Ok) FacebookHelper.FacebookPostMessage(message, "", "", "");
    }
}

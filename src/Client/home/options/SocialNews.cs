/*
 * Turns the result of a social network action into one dialog, of success or of failure, with a
 * translated text.
 */
namespace Zel.Home;

/// <summary>Tells the player what came of his dealings with the social network.</summary>
internal static class SocialNews
{
    public static void Tell(FacebookHelper.TYPE type, bool success, string? error)
    {
        var dialogs = DialogManager.Instance;
        // Done before the text is chosen, so it also happens for a type that shows no dialog.
        if (dialogs.IsNetworkAccess) dialogs.SubNetworkAccess();
        // A logout counts as good whatever the flag says. Types not listed give null, which ends
        // the method silently.
        var (text, isGood) = (type, success) switch
        {
            (FacebookHelper.TYPE.FB_POST, true) => ("C_FRIEND_MESSAGE_INVITE_FACEBOOK_POST_SUCCESS", true),
            (FacebookHelper.TYPE.FB_POST, false) => ("C_FRIEND_MESSAGE_INVITE_FACEBOOK_POST_FAILED", false),
            (FacebookHelper.TYPE.FB_LOGOUT, _) => ("C_OPTION_MESSAGE_SOCIAL_LOGOUT", true),
            (FacebookHelper.TYPE.FB_LOGIN, true) => ("C_OPTION_MESSAGE_SOCIAL_LOGIN", true),
            (FacebookHelper.TYPE.FB_LOGIN, false) => ("C_OPTION_MESSAGE_SOCIAL_LOGIN_FAILED", false),
            _ => (null, false),
        };
        if (text is null) return;
        if (isGood) dialogs.CallDefaulSuccesseDialog(TextDataManager.Change(text));
        else dialogs.CallDefaultFailureDialog(TextDataManager.Change(text));
    }
}

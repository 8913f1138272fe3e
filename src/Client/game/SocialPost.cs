namespace Zel;

/// <summary>News of the club for a player who is signed in to his social network.</summary>
internal static class SocialPost
{
    /// <param name="constant">The game constant that switches this kind of news on.</param>
    public static bool IsOn(string constant) =>
        FacebookHelper.IsFacebookLogin() && GameConstantDataManager.GetConstantData(constant) is { intValue: 1 };

    /// <param name="text">The key of what is told.</param>
    public static void Make(string text, string constant)
    {
        if (IsOn(constant)) FacebookHelper.FacebookPostMessage(TextDataManager.Change(text), "", "", "");
    }
}

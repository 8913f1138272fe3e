using Zel.Engine;

namespace Zel.Home;

/// <summary>The page of the notices for whoever has just signed in.</summary>
internal static class NoticeAddress
{
    public static string Create() => For(UrlWebViewDataManager.GetLoginAfter(Settings.Instance.ForDevelopment));

    /// <summary>Any page, told who is reading it.</summary>
    public static string For(string page)
    {
        var server = Settings.Instance.Current;
        return WebPage.WithQuery(page,
            ("invitation_id", GameStateManager.UserData.Value?.invitation_id), ("locale", server.LOCALE), ("server", server.SERVER_NAME),
            ("t", (int)World.Current.RealTime));
    }
}

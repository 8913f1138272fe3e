using System.Globalization;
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
        return string.Format(
            CultureInfo.InvariantCulture, "{0}?invitation_id={1}&locale={2}&server={3}&t={4}",
            page, Escape(GameStateManager.UserData.Value?.invitation_id),
            Escape(server.LOCALE), Escape(server.SERVER_NAME), (int)World.Current.RealTime);

        static string Escape(string? value) => Uri.EscapeDataString(value ?? "");
    }
}

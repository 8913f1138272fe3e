namespace Zel.Home;

/// <summary>Whose pages may speak to the game: those of its own installation, and of the hosts that the chosen server names.</summary>
internal static class PageHosts
{
    public static bool IsTrusted(Uri page)
    {
        var server = Settings.Instance.Current;
        string?[] known =
        [
            InstallationSettings.Current.Host, server.GAME_SERVER_URL, server.NEWS_URL, server.UPDATE_HISTORY_URL, server.TRADE_URL,
            server.LEGEND_URL, server.REALTIME_HELP_TOURNAMENT, server.REALTIME_CAMPAIGN_INFORMATION,
        ];
        return known.Any(address => Uri.TryCreate(address, UriKind.Absolute, out var host) && Uri.Compare(
            host, page, UriComponents.SchemeAndServer, UriFormat.UriEscaped, StringComparison.OrdinalIgnoreCase) == 0);
    }
}

namespace Zel.Home;

/// <summary>The pages that the options open in the system's browser.</summary>
internal sealed class OptionLinks
{
    private CampaginSchedulesData[] campaignData = [];

    /// <summary>The caption of each slot for a campaign's page; null while no campaign has named it.</summary>
    public string?[] extraUrlText { get; } = new string?[2];

    /// <summary>Tells the page whose club asks, if there is one.</summary>
    public static void OpenWithCode(string page)
    {
        // The tables that ship with the game don't know the server's address.
        if (page.StartsWith('/')) page = Settings.Instance.Current.GAME_SERVER_URL?.TrimEnd('/') + page;
        WebPage.Open(OptionScene.Club is { } club ? WebPage.WithQuery(page, ("invitation_id", club.invitation_id)) : page);
    }

    public void FindCampaigns()
    {
        var kind = GameConstantDataManager.Get("CAMPAIGN_TYPE_EXTRA_URL").intValue;
        campaignData = CampaginSchedulesDataManager.GetAllSchduleData(ClientState.Current.Now, kind) ?? [];
        foreach (var page in campaignData) extraUrlText[Math.Clamp(page.target_id - 1, 0, extraUrlText.Length - 1)] = page.description;
    }

    public void OpenCampaigns(int slot)
    {
        var (server, club) = (Settings.Instance.Current, OptionScene.Club);
        foreach (var page in campaignData.Where(page => page.target_id == slot + 1))
        {
            WebPage.Open(WebPage.WithQuery(page.text,
                ("server", server.SERVER_NAME), ("locale", server.LOCALE),
                ("invitationId", club?.invitation_id), ("teamPoint", club?.game_point)));
        }
    }
}

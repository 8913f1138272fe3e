using Zel.DataBase;

namespace Zel.Home;

/// <summary>The tables that the options need. Before the first download there is only what ships with the game.</summary>
public static class OptionTables
{
    public static void Load()
    {
        Load(HelpMenuDataManager.Instance, HelpMenuDataManager.Count);
        Load(HelpTextDataManager.Instance, HelpTextDataManager.Count);
        Load(CampaignDataManager.Instance, CampaignDataManager.Count);
        Load(UrlWebViewDataManager.Instance, UrlWebViewDataManager.Count);
    }

    /// <summary>Lets go of those that no other screen reads.</summary>
    public static void Release()
    {
        HelpMenuDataManager.Instance.Reset();
        HelpTextDataManager.Instance.Reset();
        CampaignDataManager.Instance.Reset();
    }

    private static void Load(IManagerBase table, long rows)
    {
        if (rows == 0 && !table.Load()) table.LocalSetup();
    }
}

using Zel.Engine;

namespace Zel;

/// <summary>Asks on which server the player has his club. The choice is remembered and moves every later request there.</summary>
public sealed class RegionAndServerSelector : Component
{
    /// <summary>The regions that a device can be placed in by its time zone.</summary>
    private static readonly Dictionary<string, string> countries = new()
    {
        ["Asia/Bangkok"] = "TH",
        ["Asia/Chungking"] = "CN",
        ["Asia/Chongqing"] = "CN",
        ["Asia/Shanghai"] = "CN",
        ["ROC"] = "TW",
        ["Asia/Taipei"] = "TW",
        ["Hongkong"] = "HK",
        ["Asia/Hong_Kong"] = "HK",
    };

    private LOCALE_SETTING? regionData;
    private SERVER_SETTING? serverData;
    private Action? chosen, cancelled;

    public required ChoiceForRegionAndServer regionChoice { get; init; }
    public required ChoiceForRegionAndServer serverChoice { get; init; }
    public required CreateServerListGenerator Servers { get; init; }
    public required Label labelServer { get; init; }
    public required LabelButton okButton { get; init; }

    /// <summary>Where the device lies; set by tests.</summary>
    public static Func<string> GetTimeZoneID { get; set; } = TimeZone.GetTimeZoneID;

    /// <param name="next">The key of the text for what comes then.</param>
    /// <param name="chosen">Called when a server was chosen;</param>
    /// <param name="cancelled">called when the player goes back.</param>
    public void Open(string next, Action chosen, Action cancelled)
    {
        okButton.textId = next;
        (this.chosen, this.cancelled) = (chosen, cancelled);
        EscapeHandler.Instance.Push(OnButtonClickCancel);
        Object.ActiveSelf = true;
        // The button that led here is still in sight: Enter goes on from here, and doesn't press that one again.
        World.Focus.Set(null);
        regionChoice.SetupList();
        ((LabelListItem)regionChoice.list!.CreateItem(DropDownLayout.CreateRow, 0)).Text = TextDataManager.Change("C_REGION_SELECTOR_NAME");
        SetDefaultRegion();
    }

    public void Close()
    {
        EscapeHandler.Instance.RemoveIfContain(OnButtonClickCancel);
        Object.ActiveSelf = false;
    }

    /// <summary>Answers as if the player had confirmed; false when there is nothing to confirm.</summary>
    public bool OnButtonClickOk()
    {
        if (regionData == null || serverData == null) return false;
        if (!Settings.Instance.SetConfig(serverData.LOCALE, serverData.SERVER_NAME, needSave: true)) return false;
        Close();
        chosen?.Invoke();
        return true;
    }

    public void OnButtonClickCancel()
    {
        Close();
        cancelled?.Invoke();
    }

    /// <summary>Takes the region of the device's time zone, or the only one that there is, or none.</summary>
    public void SetDefaultRegion()
    {
        var country = countries.GetValueOrDefault(GetTimeZoneID());
        var row = regionChoice.list!.Count == 2 ? 1 : 0;
        regionChoice.SetSelectedItemWithData(
            Settings.Instance.All.FirstOrDefault(region => string.Equals(region.Key, country, StringComparison.OrdinalIgnoreCase)).Value);
        if (regionChoice.list.SelectedItem == null) regionChoice.SetSelectedItem(row);
        OnChoicePanelNameRegion();
    }

    public void OnChoicePanelNameRegion()
    {
        regionData = regionChoice.list?.SelectedItem?.Data as LOCALE_SETTING;
        Servers.SetRegion(regionData);
        serverChoice.UpdateButton();
        okButton.controlIsEnabled = regionData != null;
        labelServer.textColor = regionData != null ? Theme.Muted : Theme.Faint with { A = Theme.UnavailableAlpha };
        OnChoicePanelNameServer();
    }

    public void OnChoicePanelNameServer() => serverData = serverChoice.list?.SelectedItem?.Data as SERVER_SETTING;

    protected override void OnDestroy() => EscapeHandler.Instance.RemoveIfContain(OnButtonClickCancel);
}

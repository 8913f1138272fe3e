using Zel.Engine;
using static Zel.Social.InboxFilterData;

namespace Zel.Social;

/// <summary>Sets the filter of the in-box: a tab for items and one for footballers, each with a switch for its whole kind.</summary>
internal sealed class InBoxFilterPopup : Popup
{
    public const int ItemTab = 0, FootballerTab = 1;

    private InboxFilterData myResultData = new();
    private Action<InboxFilterData>? myOKCallback;

    public TabBar Tabs { get; set; } = null!;

    /// <summary>These two by tab.</summary>
    public List<TickBox> Switches { get; } = [];
    public List<SceneObject> Panels { get; } = [];

    /// <summary>By <see cref="ITEM_FILTER"/>.</summary>
    public List<TickBox> myTog_itemFilter { get; } = [];
    public Dictionary<Criterion, NumSelector> DropDowns { get; } = [];

    /// <summary>Builds what stands in the window, once that is in the world.</summary>
    public Action? SetUpUI { get; set; }

    private int Tab => Panels.FindIndex(panel => panel.ActiveSelf);

    public static int TabOf(Criterion criterion) => criterion < Criterion.Position ? ItemTab : FootballerTab;

    /// <param name="data">Takes the choices when the player is done.</param>
    public void Open(Action<InboxFilterData> callback, InboxFilterData data)
    {
        (myOKCallback, myResultData) = (callback, data);
        SetUpUI!();
        (Switches[ItemTab].IsTicked, Switches[FootballerTab].IsTicked) = (data.myIsEnableItem, data.myIsEnableFootballer);
        foreach (var (box, isOn) in myTog_itemFilter.Zip(data.myIsEnableItemFilter)) box.IsTicked = isOn;
        foreach (var (criterion, dropDown) in DropDowns) dropDown.Index = data[criterion];
        UpdateUI();
    }

    /// <summary>The tab of a kind that is switched off can't be opened.</summary>
    public void OnClickItemTab(int tab)
    {
        Tabs.Selected = Switches[tab].IsTicked ? tab : Tab;
        foreach (var (number, panel) in Panels.Index()) panel.ActiveSelf = number == Tabs.Selected;
    }

    public void UpdateUI()
    {
        foreach (var (panel, kind) in Panels.Zip(Switches))
        {
            panel.GetOrAdd<Opacity>().Value = kind.IsTicked ? 1 : Theme.UnavailableAlpha;
            foreach (var control in panel.GetAllInChildren<TouchButton>()) control.controlIsEnabled = kind.IsTicked;
        }
    }

    /// <summary>For the tab on show; the two switches stay as they are.</summary>
    public void OnClickReset()
    {
        foreach (var (_, dropDown) in DropDowns.Where(one => TabOf(one.Key) == Tab)) dropDown.Index = 0;
        if (Tab == ItemTab) myTog_itemFilter.ForEach(box => box.IsTicked = true);
    }

    public void OnClickOK() => CloseAfter(() =>
    {
        (myResultData.myIsEnableItem, myResultData.myIsEnableFootballer) = (Switches[ItemTab].IsTicked, Switches[FootballerTab].IsTicked);
        foreach (var (group, box) in myTog_itemFilter.Index()) myResultData.myIsEnableItemFilter[group] = box.IsTicked;
        foreach (var (criterion, dropDown) in DropDowns) myResultData[criterion] = dropDown.Index;
        myOKCallback?.Invoke(myResultData);
    });

    /// <summary>Escape leaves the filter as it was.</summary>
    protected override void Leave() => CloseAfter(null);
}

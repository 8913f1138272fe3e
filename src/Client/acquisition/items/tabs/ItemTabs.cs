using System.Collections;
using Zel.DataBase;
using Zel.Engine;

namespace Zel.Acquisition;

/// <summary>The tabs of a screen of items, with all the panels that they lead to. One panel is seen at a time.</summary>
public sealed class ItemTabs : IEnumerable<ItemTabPanel>
{
    private const float TabWidth = 128;

    private readonly ItemTabPanel[] tabs;
    private readonly PanelManager mPanelManager = new() { InitialPanel = -1, ShowsEverything = false };

    /// <param name="tabs">Each with the key of its name.</param>
    public ItemTabs(params (string Text, ItemTabPanel Panel)[] tabs)
    {
        this.tabs = [.. tabs.Select(tab => tab.Panel)];
        Bar = new()
        {
            Texts = [.. tabs.Select(tab => TextDataManager.Change(tab.Text))],
            TabSize = new(TabWidth, Theme.TabHeight),
            Chosen = tab => Chosen?.Invoke(tab),
        };

        // A chain of panels is left by its own buttons.
        mPanelManager.BroughtIn = panel => Bar.Object.ActiveSelf = panel.Get<ItemTabPanel>() is not null;
    }

    public TabBar Bar { get; }

    /// <summary>Takes the number of the tab that the player wants.</summary>
    public Action<int>? Chosen { get; set; }

    public ItemTabPanel this[int tab] => tabs[tab];

    /// <summary>Lets all panels fill an area.</summary>
    public void PutInto(Area body)
    {
        var root = new SceneObject("Panels") { Components = { mPanelManager } };
        foreach (var panel in tabs.SelectMany(tab => tab.mItemTabPanelChildActivator.Children.Prepend<ItemPanel>(tab)))
        {
            panel.initialize(mPanelManager);
            root.Children.Add(panel.Area.Root);
            body.Fit(size => panel.Area.Size = size);
        }

        body.Put(Edge.Middle, 0, 0, root);
    }

    /// <summary>Shows a tab with its entries, unless it is on show or a panel that a tab leads to is open.</summary>
    public void activatePanel(ItemTabPanel itemTabPanel, Dictionary<DataBasis, int> itemList)
    {
        var current = mPanelManager.CurrentPanel;
        if (current == itemTabPanel.Object || ItemTabPanel.queryActiveItemTabPanelChild(mPanelManager)) return;
        Bar.Selected = Array.IndexOf(tabs, itemTabPanel);
        itemTabPanel.activate(itemList);
        if (current is not null) Sound.PlaySe(ItemConstants.SE_ITEM_TAB_CHANGE);
    }

    public IEnumerator<ItemTabPanel> GetEnumerator() => tabs.AsEnumerable().GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}

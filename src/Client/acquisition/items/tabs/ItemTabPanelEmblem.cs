namespace Zel.Acquisition;

/// <summary>The tab of the emblems that a club has.</summary>
public sealed class ItemTabPanelEmblem(ItemTabPanelChildActivator activator) : ItemTabPanelItem(activator);

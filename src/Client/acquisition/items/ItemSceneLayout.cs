/*
 * Builds the inventory: three tabs, each with its list panel, the chain behind it and a detail
 * panel, all set into one page that the ItemScene component drives.
 */
using Zel.Engine;

namespace Zel.Acquisition;

internal static class ItemSceneLayout
{
    [Level("Inventory")]
    private static IEnumerable<SceneObject> Build()
    {
        // The order must match ItemTab, AvatarTab and EmblemTab, because ItemScene picks tabs by
        // these numbers.
        var tabs = new ItemTabs(
            ("C_ITEM_TAB_ITEM", new ItemTabPanelItem(new ItemTabPanelChildItem(new ItemTabPanelChildItemDetail()))),
            ("C_ITEM_TAB_AVATAR", new ItemTabPanelAvatar(new ItemTabPanelChildItem(new ItemTabPanelChildAvatarDetail()))),
            ("C_ITEM_TAB_EMBLEM", new ItemTabPanelEmblem(new ItemTabPanelChildItem(new ItemTabPanelChildEmblemDetail()))));
        // An empty tab offers the way to the shop.
        foreach (var tab in tabs)
            tab.mNothing.Say("backpack", "C_ITEM_LABEL_NOTHING", "C_ITEM_BUTTON_SHOP", () => GameStateManager.GotoScene(GameScene.Shop));

        var page = new PageFrame { Title = "C_MENUBAR_LABEL_INVENTORY", Tabs = tabs.Bar };
        tabs.PutInto(page.Body);
        return [InterfaceCamera.Create(), page.Create(new ItemScene { Tabs = tabs })];
    }
}

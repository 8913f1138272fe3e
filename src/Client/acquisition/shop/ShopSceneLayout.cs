/*
 * Builds the shop screen: one ShopScene supplies the tabs, the panel manager and the three views,
 * and each view fills a panel of its own before the page is created.
 */
using Zel.Engine;

namespace Zel.Acquisition;

internal static class ShopSceneLayout
{
    [Level("Shop")]
    private static IEnumerable<SceneObject> Build()
    {
        var scene = new ShopScene();
        var page = new PageFrame { Title = "C_MENUBAR_LABEL_SHOP", Tabs = scene.Tabs };
        scene.Shelf.Build(page.AddPanel("Select", scene.m_uiPanelManager));
        scene.Confirmation.Build(page.AddPanel("Conf", scene.m_uiPanelManager));
        scene.Result.Build(page.AddPanel("Result", scene.m_uiPanelManager));
        return [InterfaceCamera.Create(), page.Create(scene.m_uiPanelManager, scene)];
    }
}

/*
 * Builds the scouting's objects: a page with one panel for each value of GachaScene.Panel, and
 * beside it the presentation, which must stand outside the page because BringIn hides the page
 * while it plays.
 */
using Zel.Engine;

namespace Zel.Acquisition;

internal static class GachaSceneLayout
{
    public static SceneObject[] Create(GachaScene scene)
    {
        var page = new PageFrame { Title = "C_MENUBAR_LABEL_GACHAPON", Tabs = scene.Tabs };
        // Matched to the Panel values by position, with null for a panel left empty. Zip stops at
        // the shorter side, so a missing entry would drop the last panel.
        Action<Area>?[] fillings =
            [null, scene.List.Build, scene.mGachaCandidatePanel.Build, null, scene.mGachaResultPanel.Build, scene.mGachaHistoryPanel.Build];
        foreach (var (name, fill) in Enum.GetNames<GachaScene.Panel>().Zip(fillings))
        {
            var panel = page.AddPanel(name, scene.mPanelManager);
            fill?.Invoke(panel);
        }
        scene.Page = page.Create(scene.mPanelManager);
        return
        [
            InterfaceCamera.Create(),
            scene.Page,
            new("Presentation") { Components = { scene.mGachaGachaponPanel } },
            new("GachaScene") { Components = { scene, new GachaMusic() } },
        ];
    }

    [Level("Gachapon")]
    private static IEnumerable<SceneObject> Build() => Create(new());
}

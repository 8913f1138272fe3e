/*
 * Opens the present box over an otherwise plain page, once at the start and again on each press of
 * the page's main button, so it can be closed and reopened without starting the level anew.
 */
using Zel.Engine;

namespace Zel.Social;

/// <summary>The present box alone, for an invented friend.</summary>
internal static class tmp_Scene
{
    private const int FriendId = 136;

    [Level("Present box")]
    private static IEnumerable<SceneObject> Build()
    {
        var start = LabelButton.InDialog("C_FRIEND_BUTTON_PRESENT", 196, onStartPresentScene, ButtonKind.Primary);
        var page = new PageFrame { Title = "C_FRIEND_BUTTON_PRESENT", Primary = start };
        return [InterfaceCamera.Create(), page.Create(new AtStart(onStartPresentScene))];
    }

    private static void onStartPresentScene() =>
        PresentScene.presentStart(new() { id = FriendId, club_name = "Harbour Lights", level = 20, emblem_id = 1 });
}

/*
 * Builds the friends level from one scene, its tabbed page and a camera; the panels are added in
 * the order activity, invitations, post, and a button among the invitations opens the last.
 */
using Zel.Engine;

namespace Zel.Social;

internal static class FriendSceneLayout
{
    [Level("FriendList")]
    private static IEnumerable<SceneObject> Build()
    {
        var scene = new FriendScene();
        var page = new ClubListPage(scene, "C_MENUBAR_LABEL_FRIENDS", "C_FRIEND_TAB_ACTIVITY", "C_FRIEND_TAB_INVITE");
        page.AddPanel().Fill(scene.historyList);
        InvitationPanel.PutInto(page.AddPanel(), () => scene.ChangePanel(ClubListScene.PANEL_TYPE.PANEL_SPREAD2));
        PostPanelLayout.PutInto(page.AddPanel());
        return [InterfaceCamera.Create(), page.Create()];
    }
}

using Zel.Engine;
using Zel.Home;

namespace Zel;

/// <summary>Keeps players out of scenes that are still being built.</summary>
internal static class SceneDoor
{
    /// <summary>Whether a scene can be entered. If not, the player is told.</summary>
    public static bool IsOpen(GameScene scene)
    {
        // Nothing stands on that one: it leads on to the line-up.
        var level = (scene == GameScene.Blank ? GameScene.Team : scene).GetLabel();
        if (level.Length == 0 || World.Current.Catalogue.HasLevel(level)) return true;
        TellClosed(MenuItem.NameOf(scene));
        return false;
    }

    /// <summary>Opens the scene that a match or a deck came from; where that is still being built, the top page.</summary>
    public static void ReturnTo(GameScene scene)
    {
        if (World.Current.Catalogue.HasLevel(scene.GetLabel())) GameStateManager.LoadLevelAndEffect(scene.GetLabel());
        else GameStateManager.GotoScene(GameScene.Top, force: true);
    }

    /// <summary>Tells the player that something is still being built.</summary>
    public static void TellClosed(string name) =>
        DialogManager.Instance.CallDefaulSuccesseDialog(TextDataManager.Format("C_SCENE_NOT_OPEN", name));
}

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

    /// <summary>The same for what is no scene.</summary>
    public static void TellClosed(string name) =>
        DialogManager.Instance.CallDefaulSuccesseDialog(TextDataManager.Format("C_SCENE_NOT_OPEN", name));
}

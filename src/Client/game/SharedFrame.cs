using Zel.Engine;
using Zel.Match;

namespace Zel;

/// <summary>The status bar, the menu bar and the picture behind all screens. They live as long as the game state's object.</summary>
internal sealed class SharedFrame
{
    private const string StatusBarTemplate = "Game/GameStatusBar", MenuBarTemplate = "Game/GameMenuBar";
    private const int TrainingItem = (int)GameScene.Training;
    // Behind all that a screen holds.
    private const float BackgroundZ = 1500;

    private readonly SceneObject? objectStatusBar, objectMenuBar;
    private readonly PageBackground background = new();
    private (int Picture, Colour Dye)? view;

    public SharedFrame(SceneObject owner)
    {
        owner.Children.Add(new SceneObject("Background") { LocalPosition = new(0, 0, BackgroundZ), Components = { background } });
        objectStatusBar = Create(StatusBarTemplate);
        objectMenuBar = Create(MenuBarTemplate);

        SceneObject? Create(string template) => owner.World!.Catalogue.HasTemplate(template) ? owner.World.Create(template, owner) : null;
    }

    public IMenuBar? MenuBar => objectMenuBar?.Get<IMenuBar>();

    /// <param name="isShown">Status bar and picture.</param>
    public void SetVisible(bool isShown, bool hasMenu)
    {
        objectStatusBar?.ActiveSelf = isShown;
        objectMenuBar?.ActiveSelf = hasMenu;
        SetBackgroundVisible(isShown);
    }

    public void SetBackgroundVisible(bool visible) => background.Object.ActiveSelf = visible;

    public void SetBackgroundImage(int idnt)
    {
        var colour = KitColours.Of(GameStateManager.UserData.Value?.field_uniform.shirt_color_id ?? 0).First;
        if (view == (idnt, colour)) return;
        view = (idnt, colour);
        background.Backdrop = ClubhouseView.Create(idnt, colour);
    }

    /// <summary>Marks a scene in the menu bar; one that has no item leaves the mark where it is.</summary>
    public void ShowScene(GameScene scene)
    {
        var index = scene == GameScene.SelfTraining ? TrainingItem : (int)scene;
        if (index < (int)GameScene.MenuKind && MenuBar is { } menu) menu.Select(index + menu.GetAdjustIdx(index));
    }
}

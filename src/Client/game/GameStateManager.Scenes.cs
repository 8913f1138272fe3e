using Zel.Engine;

namespace Zel;

/// <summary>The way from one scene to the next.</summary>
public sealed partial class GameStateManager
{
    private static readonly SceneRouter router = new(LoadLevelAndEffect, scene => frame?.ShowScene(scene));

    /// <summary>Asked before the menu bar leads to another scene; false stays.</summary>
    public delegate bool CallbackChangeScene(GameScene next);

    public static GameScene Scene => router.Scene;

    public static GameScene PrevScene => router.PrevScene;

    /// <summary>The veto of the scene on show. Every switch takes it away.</summary>
    public static CallbackChangeScene? OnChangeScene
    {
        get => router.OnChangeScene;
        set => router.OnChangeScene = value;
    }

    /// <summary>What was handed to the scene on show; it reads this when it starts.</summary>
    public static object? SceneDeliveryData
    {
        get => router.SceneDeliveryData;
        set => router.SceneDeliveryData = value;
    }

    /// <summary>Goes to a scene; false when it is on show already.</summary>
    /// <param name="force">Then opens it anew.</param>
    public static bool GotoScene(GameScene next, bool force = false) => router.GotoScene(next, force);

    /// <summary>The same with something for the scene that opens.</summary>
    public static bool GotoScene(GameScene next, object? delivery, bool force) => router.GotoScene(next, delivery, force);

    public static bool GotoPrevScene() => router.GotoScene(router.PrevScene, force: false);

    /// <summary>Completes a switch that the veto of a scene has held back.</summary>
    public static void GotoNextScene() => Leave(router.GotoNextScene);

    /// <summary>Goes on as the menu bar does. On a new day that leads home first, where the day begins.</summary>
    public static void GotoSceneFromMenuBar(GameScene next, object? delivery = null)
    {
        if (!IsNewDay) router.GotoSceneFromMenuBar(next, delivery, Leave);
        else if (Scene == GameScene.Top) SignInAgain();
        else router.GotoSceneFromMenuBar(GameScene.Top, null, Leave);
    }

    /// <summary>Opens a level that is no scene of the menu, or one by its name.</summary>
    public static void LoadLevelAndEffect(string name) => Instance.Run(LevelLoader.LoadLevelAndEffectProcess(World.Current, name));

    private static void Leave(Action next)
    {
        if (World.Current.Find<IClosingScene>() is { } closing) closing.PlayCloseAnim(next);
        else next();
    }
}

namespace Zel;

/// <summary>Knows which scene is on show, and how the player gets from one to the next.</summary>
/// <param name="load">Loads a level by name.</param>
/// <param name="show">Shows a scene as the chosen one in the menu bar.</param>
internal sealed class SceneRouter(Action<string> load, Action<GameScene> show)
{
    private GameScene nextScene;
    private object? nextDeliveryData;

    public GameScene Scene { get; private set; }
    public GameScene PrevScene { get; private set; }
    public object? SceneDeliveryData { get; set; }
    public GameStateManager.CallbackChangeScene? OnChangeScene { get; set; }

    public void Clear() => (OnChangeScene, nextDeliveryData, SceneDeliveryData) = (null, null, null);

    /// <summary>Begins a session on the top page.</summary>
    public void EnterTop()
    {
        Scene = PrevScene = nextScene = GameScene.Top;
        Switch();
    }

    public bool GotoScene(GameScene next, bool force)
    {
        if (next == Scene && !force) return false;
        (PrevScene, Scene) = (Scene, next);
        Switch();
        return true;
    }

    /// <summary>Leaves the veto of the scene that is left where it is.</summary>
    public bool GotoScene(GameScene next, object? delivery, bool force)
    {
        if (next == Scene && !force) return false;
        (PrevScene, Scene) = (Scene, next);
        nextDeliveryData = delivery;
        show(Scene);
        Load();
        SceneDeliveryData = nextDeliveryData;
        return true;
    }

    /// <summary>Goes where the menu bar was told to, with what was handed over there.</summary>
    public void GotoNextScene()
    {
        var delivery = nextDeliveryData;
        if (GotoScene(nextScene, force: false)) SceneDeliveryData = delivery;
    }

    /// <summary>Goes on as the menu bar does; the scene on show may refuse.</summary>
    /// <param name="leave">Lets the scene on show close before it makes room.</param>
    public void GotoSceneFromMenuBar(GameScene next, object? delivery, Action<Action> leave)
    {
        // These two scenes may be in the middle of something: they are always asked, and left without a delivery.
        var isTraining = Scene is GameScene.Training or GameScene.Barcode;
        if (isTraining || delivery != null || next is GameScene.Shop or GameScene.Top)
        {
            if (next == Scene) return;
            (nextScene, nextDeliveryData) = (next, delivery);
            if (OnChangeScene?.Invoke(next) == false)
            {
                Debug.Log("GotoScene cancel");
                show(Scene);
                return;
            }
            if (!isTraining)
            {
                leave(GotoNextScene);
                return;
            }
        }
        GotoScene(next, force: true);
    }

    private void Switch()
    {
        show(Scene);
        Clear();
        Load();
    }

    private void Load()
    {
        if (Scene.GetLabel() is { Length: > 0 } level) load(level);
    }
}

using Zel.Engine;

namespace Zel;

/// <summary>
/// Gives the back key, Escape, one meaning at a time. Whatever can be closed pushes its way out when it opens and takes it away
/// when it closes; the key calls the one on top. With nothing open it leads to the options.
/// </summary>
public sealed class EscapeHandler : Component
{
    public delegate void Callback();

    private const string ButtonConstant = "ENABLE_ANDROID_BACK_BUTTON";

    /// <summary>On these the key does nothing while nothing is open; from any other scene it leads to the options.</summary>
    private static readonly GameScene[] quietScenes =
    [
        GameScene.RepresentationGame, GameScene.NightRepresentationGame, GameScene.RepresentationFriendSelect,
        GameScene.Legend, GameScene.LegendFriendSelect, GameScene.LegendSkillSlot,
        GameScene.RealtimeMatch, GameScene.ItemCombine, GameScene.ItemGacha, GameScene.Exchange,
        GameScene.Tutorial2, GameScene.Blank, GameScene.LoadMotion, GameScene.MenuKind, GameScene.Kind,
    ];

    private static readonly string[] sceneList = [.. Enum.GetValues<GameScene>().Except(quietScenes).Select(scene => scene.GetLabel())];

    private readonly List<Callback> callbackList = [];
    private bool enableBackButton = true;

    public static EscapeHandler Instance =>
        Singleton<EscapeHandler>.Instance
        ?? World.Current.Add(new("EscapeHandler") { Components = { new EscapeHandler() } }).Get<EscapeHandler>()!;

    /// <summary>Whether the first tutorial leads the player by the hand; then nothing is closed by key.</summary>
    public Func<bool> IsTutorialRunning { get; set; } = () => false;

    /// <summary>Goes to a scene as the menu bar does.</summary>
    public Action<GameScene> GotoSceneFromMenuBar { get; set; } = _ => { };

    public void Push(Callback? callback)
    {
        if (callback is null || IsTutorial()) return;
        callbackList.Add(callback);
        Debug.Log($"Push:\t{callback.Target}, {callback.Method}");
    }

    /// <summary>Takes away the topmost entry that calls the same method of the same object.</summary>
    public void RemoveIfContain(Callback? callback) => RemoveAt(callback is null ? -1 : callbackList.LastIndexOf(callback));

    public Callback? Peek() => callbackList.LastOrDefault();

    public Callback? Pop()
    {
        var top = Peek();
        RemoveAt(callbackList.Count - 1);
        return top;
    }

    public void RemoveAt(int index)
    {
        if (index < 0 || index >= callbackList.Count) return;
        Debug.Log($"Remove:\t{callbackList[index].Target}, {callbackList[index].Method}");
        callbackList.RemoveAt(index);
    }

    public bool IsEmpty() => callbackList.Count == 0;

    public bool IsLoggedin() => World.Level is not ("Initial" or "Login");

    public bool IsLoginScene() => World.Level == "Login";

    public bool IsTutorial() => IsLoggedin() && IsTutorialRunning();

    protected override void OnCreate() => Singleton<EscapeHandler>.Claim(this);

    protected override void OnFrame()
    {
        if (!World.Input.WasReleased(Key.Escape)) return;
        if (GameConstantDataManager.GetConstantData(ButtonConstant) is { } constant) enableBackButton = constant.intValue != 0;
        if (!enableBackButton || IsTutorial() || (DialogManager.IsExistInstance && DialogManager.Instance.IsNetworkAccess)) return;
        try
        {
            if (Peek() is { } close) close();
            else if (!DialogManager.IsExistInstance || !DialogManager.Instance.IsUiLimit) GoBack();
        }
        catch (Exception error)
        {
            // Whose way out fails must not take the key from all others.
            World.Report(this, error);
        }
    }

    private void GoBack()
    {
        if (IsLoginScene()) World.WantsToQuit = true;
        else if (World.Level == GameScene.Config.GetLabel()) World.Find("SceneState")?.Send("OnButtonClickServerInfo");
        else if (sceneList.Contains(World.Level)) GotoSceneFromMenuBar(GameScene.Config);
    }
}

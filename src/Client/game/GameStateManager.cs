using Zel.Engine;
using Zel.Footballers;
using Zel.Home;
using Zel.Match;
using Zel.Network;

namespace Zel;

/// <summary>
/// The game that is being played: its session, the scene on show, what the server told about the club, and the frame around all
/// screens. Screens talk to it; each of its duties has a class of its own. Its state outlives the object, which is made anew
/// whenever the player comes back to the sign-in.
/// </summary>
public sealed partial class GameStateManager : Component
{
    public const string LOGIN_SCENE = "Login";
    public const string DEFAULT_BGM_PLAY = "04_tujyou";

    private const string Template = "Game/GameStateManager";

    private static readonly SessionClock clock = new();
    private static StartGameChain? chain;

    /// <summary>The game's day on which the session began.</summary>
    private static DateTime firstDay;

    public static GameStateManager Instance =>
        Singleton<GameStateManager>.Instance ?? World.Current.Create(Template).Get<GameStateManager>()!;

    public static bool IsExistInstance => Singleton<GameStateManager>.Instance is not null;

    /// <summary>A session runs: the club is here and the top page was entered.</summary>
    public static bool IsInGame { get; private set; }

    /// <summary>
    /// Another day has begun by the server's clock. Its tables, bonus and stamp come with a sign-in, for which the first lessons are not
    /// broken off.
    /// </summary>
    public static bool IsNewDay => IsInGame && !TutorialManager.IsExec()
        && ServerTime.DayOf(World.Current.LocalNow - NetworkManager.Instance.GetServerTimeGap) > firstDay;

    /// <summary>0 without a session.</summary>
    public static int UserId { get; internal set; }

    /// <summary>The club's country on the server.</summary>
    public static int DomainId { get; private set; }

    /// <summary>Not 0 for a club that is kept from some features.</summary>
    public static int BlackListType { get; private set; }

    public static void DestroyInstance() => Singleton<GameStateManager>.Instance?.Object.Destroy();

    /// <summary>Begins a session with what the login brought, and fetches the club. The top page opens at the end.</summary>
    public static void StartGame(string sessionId, int domainId, int userId, DateTime serverTime, LoginBonus? bonusData, int blackListType)
    {
        if (IsInGame) return;
        // What an unfinished start has left behind may belong to another club.
        ExitGame(force: true);
        Debug.Log("GameStateManager#StartGame");
        (DomainId, UserId, BonusData, BlackListType) = (domainId, userId, bonusData, blackListType);
        NetworkManager.Instance.StartSession(sessionId);
        NetworkManager.Instance.StartServerTimeCheck(Instance.World.LocalNow - serverTime);
        firstDay = ServerTime.DayOf(serverTime);
        clock.Start();
        UserData.OnSetup += UserDataSetup;
        OwnedFootballerData.OnSetup += LineUpKeeper.OwnedFootballerDataSetup;
        PitchwrightData.OnSetup += LineUpKeeper.PitchwrightDataSetup;
        ResetFlags();
        GameResult.ResetThemAll();
        if (!SaveDataManager.Data.makeUserData)
        {
            SaveDataManager.Data.makeUserData = true;
            SaveDataManager.Save();
        }
        UpdateRealtimeRegulationTypeLimitless();
        chain = new(EnterGame);
        chain.GoOn();
    }

    /// <summary>Goes on with the start once the player has accepted the terms of use.</summary>
    public static void gameStartFromUserPolicy() => chain?.GoOn();

    /// <summary>Ends the session and goes back to the sign-in.</summary>
    public static void GotoLogin()
    {
        Debug.Log("GameStateManager#GotoLogin");
        var world = Instance.World;
        ExitGame(force: false);
        if (world.Level == LOGIN_SCENE)
        {
            world.Find<LoginScene>()?.CallbackCloseWindow(0);
            return;
        }
        DestroyInstance();
        LoadLevelAndEffect(LOGIN_SCENE);
    }

    /// <summary>Goes through the sign-in without asking the player.</summary>
    public static void SignInAgain()
    {
        LoginScene.IsPassedThrough = true;
        GotoLogin();
    }

    /// <summary>The same as <see cref="GotoLogin"/> for the buttons of dialogs.</summary>
    public static void GotoLoginPage(Dialog dialog, int result) => GotoLogin();

    /// <summary>Ends the session and forgets the club.</summary>
    /// <param name="force">Also when there is none.</param>
    public static void ExitGame(bool force)
    {
        if (!IsInGame && chain == null && !force) return;
        Debug.Log("GameStateManager#ExitGame");
        IsInGame = false;
        if (chain != null) chain.IsOver = true;
        chain = null;
        UserPolicyStep.g_nState = UserPolicyStep.STATE.NULL;
        clock.Stop();
        router.Clear();
        GameStateParamManager.EndSession();
        UserData.ResetOnSetup();
        OwnedFootballerData.ResetOnSetup();
        PitchwrightData.ResetOnSetup();
        foreach (var holder in holders) holder.ClearData();
        IsClubInDoubt = false;
        ExitGameEtc();
        DialogManager.Instance.DestroyAppliDialog();
        NetworkManager.Instance.EndServerTimeCheck();
        NetworkManager.Instance.EndSession();
        UserId = 0;
    }

    /// <summary>Removes what a match or a minigame has left, and lets buttons and lists answer again.</summary>
    public static void ExitGameEtc()
    {
        foreach (var rest in World.Current.FindAll<IEndsWithSession>(includeInactive: true)) rest.End();
        SelfTrainingScene.Clean();
        Minigame.Clean();
        SimpleButton.Enable = CoverFlowList.Enable = true;
    }

    private static void EnterGame()
    {
        router.EnterTop();
        IsInGame = true;
    }

    protected override void OnCreate()
    {
        if (!Singleton<GameStateManager>.Claim(this)) return;
        ClientState.Current = new GameClientState();
        EscapeHandler.Instance.GotoSceneFromMenuBar = next => GotoSceneFromMenuBar(next);
        // The founding of the club belongs to the tutorial, but there the player finds his own way.
        EscapeHandler.Instance.IsTutorialRunning = () =>
            IsInGame && TutorialManager.IsExec() && World.Current.Find<CreateClubScene>() is null;
        frame = new(Object);
        SetUseFullScreen(true);
        ExitGame(force: true);
    }

    protected override void OnFrame()
    {
        if (!IsInGame) return;
        clock.Update();
        if (clock.IsWrong && !DialogManager.Instance.IsModal)
            DialogManager.Instance.CallSystemDialog(
                TextDataManager.Change("C_NETWORK_MESSGE_FRAME_TIME_BACK"),
                SystemDialog.AppearanceType.Error,
                SystemDialog.ButtonType.Ok,
                GotoLoginPage);
        if (clock.IsNewSecond) UpdateHealCost();
    }
}

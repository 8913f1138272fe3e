using System.Collections;
using Zel.Engine;
using Zel.Footballers;
using Zel.Match;

namespace Zel.Home;

/// <summary>
/// The page that every session starts from and returns to: the club at a glance, the cups, and the notices of an arrival. It is built
/// once a session; while another scene is on show it sleeps.
/// </summary>
public sealed class TopScene : Component, ITopPage, IEndsWithSession
{
    /// <summary>What the website button opens; without it there is no such button.</summary>
    internal static string? WebPage => GameConstantDataManager.GetConstantData("WEBVIEW_URL_WEB_PAGE")?.stringValue;

    /// <summary>A change of scene is under way, or the page is opening.</summary>
    private bool isPushButton;

    private STATE procState;

    /// <summary>The cup whose prizes are shown, whether that was in the first tutorial, and what the footballers among them wear.</summary>
    private (int Cup, bool IsTutorial, string Kits) awards;

    public enum STATE
    {
        NULL = 0,
        INIT = 3,
        CONFIRM_INIT = 4,
        NEWS_INIT = 5,
        RANKING_INIT = 6,
        WEBVIEW = 7,
        LOGIN_BONUS = 8,
        END = 11,
    }

    public required ClubSummary Summary { get; init; }
    public required BestFootballer Best { get; init; }
    public required BannerCarousel Banners { get; init; }
    public required CupPanel Cup { get; init; }
    public required NightCupPanel NightCup { get; init; }
    public required TopButtons Buttons { get; init; }
    public required NewsView newsView { get; init; }

    /// <summary>Holds the prizes of the cup.</summary>
    public required SceneObject AwardPlace { get; init; }

    /// <summary>The page of this session, null before it was first opened.</summary>
    public static TopScene? Instance => Singleton<TopScene>.Instance;

    private static DateTime Now => ClientState.Current.Now;

    public void OnButtonClickEmblemChange() => Leave(() =>
    {
        GameStateManager.IsJumpItemEmblem = true;
        GameStateManager.GotoSceneFromMenuBar(GameScene.Inventory);
    });

    public void OnButtonClickSocial() => Leave(() =>
    {
        GameStateManager.IsJumpInvite = true;
        GameStateManager.GotoSceneFromMenuBar(GameScene.Friends);
    });

    public void OnClickGotoCup() => GameStateManager.GotoSceneFromMenuBar(GameScene.RepresentationGame);

    public void OnClickNightCup() => GameStateManager.GotoSceneFromMenuBar(GameScene.NightRepresentationGame);

    public void OnClickTeamInfo() => GameStateManager.GotoSceneFromMenuBar(GameScene.Stats);

    /// <summary>The days on which the club came back.</summary>
    public void OnClickConfirm() => ChangePage(STATE.CONFIRM_INIT);

    public void OnClickNews() => ChangePage(STATE.NEWS_INIT);

    public void OnClickRanking() => ChangePage(STATE.RANKING_INIT);

    public void OnClickNotice() => newsView.Open(NoticeAddress.Create());

    public void OnClickWebPage() => newsView.Open(WebPage!);

    public void OnClickEventMission() =>
        PopupManager.Instance.Show<EventMissionTaskPopup>(PopupManager.POPUP_TYPE.EVENT_MISSION, popup => popup.Open());

    public bool StartCampaignInfo(int state, CampaignInfoDialog.Callback callback) =>
        state != 0 && World.Create(CampaignInfoLayout.Template).Get<CampaignInfoDialog>()!.StartScene(state, callback);

    public void OnButtonClickTutorial2() => StartT2Scene();

    public void StartT2Scene() => MissionBoard.StartScene(() =>
    {
        Buttons.Show(this);
        StartShowInfo();
    });

    public bool StartT2MissionClear() => MissionBoard.CatchUp(() =>
    {
        Buttons.Show(this);
        GameStateManager.StartBlackListDialog();
    });

    public void callLegendAppearance(Action<int, LegendScheduleData?> in_callBack)
    {
        var info = GameStateManager.LegendInfo.Value;
        GameStateManager.SetBlinkLegendMission(LegendArrival.IsWaiting(info, Now));
        var (index, legend) = LegendArrival.Of(info, Now);
        if (index == LegendNotice.Arrived) Legend.CLegendAppearanceScene.Show(legend!, () => in_callBack(index, legend));
        else in_callBack(index, legend);
    }

    protected override void OnCreate()
    {
        if (Singleton<TopScene>.Claim(this)) World.LevelLoaded += WakeOrSleep;
    }

    protected override void OnDestroy() => World.LevelLoaded -= WakeOrSleep;

    protected override void OnFrame()
    {
        switch (procState)
        {
            case STATE.INIT:
                Banners.Prepare();
                procState = OffersNotice() ? OpenPage(NoticeAddress.Create()) : STATE.LOGIN_BONUS;
                break;
            case STATE.CONFIRM_INIT:
                procState = OpenPage(UrlWebViewDataManager.GetLoginBonus(Settings.Instance.ForDevelopment));
                break;
            case STATE.NEWS_INIT:
                procState = OpenPage(UrlWebViewDataManager.GetTopNews(Settings.Instance.ForDevelopment));
                break;
            case STATE.RANKING_INIT:
                procState = OpenPage(NoticeAddress.For(UrlWebViewDataManager.GetRanking(Settings.Instance.ForDevelopment)));
                break;
            case STATE.WEBVIEW when !newsView.IsOpen():
                procState = STATE.LOGIN_BONUS;
                break;
            case STATE.LOGIN_BONUS:
                procState = STATE.END;
                if (!TutorialManager.IsExec()) GameStateManager.StartLoginBonusDialog();
                break;
        }
    }

    /// <summary>Whether the notice page opens by itself: once a session, while there is something on it.</summary>
    private static bool OffersNotice()
    {
        var isNew = !GameStateManager.IsCheckTopWebView;
        GameStateManager.IsCheckTopWebView = true;
        return isNew && !TutorialManager.IsExec() && CampaginSchedulesDataManager.IsWebView;
    }

    private void ChangePage(STATE page)
    {
        if (procState != STATE.WEBVIEW) procState = page;
    }

    private STATE OpenPage(string address)
    {
        newsView.Open(address);
        return STATE.WEBVIEW;
    }

    private IEnumerator Open()
    {
        if (GameStateManager.IsNewDay)
        {
            GameStateManager.SignInAgain();
            yield break;
        }
        isPushButton = true;
        GameStateManager.SetUseFullScreen(false);
        NightCup.Object.ActiveSelf = GameConstantDataManager.GetConstantData("NIGHT_CUP_ENABLE") is { intValue: 1 };
        Buttons.Show(this);
        if (GameStateManager.UserData.Value is { } club)
        {
            UpdateView(club);
            StartShowInfo();
        }
        yield return null;
        isPushButton = false;
    }

    /// <summary>Shows everything as it is now.</summary>
    private void UpdateView(UserData club)
    {
        Summary.UpdateView(club);
        Best.UpdateView(club);
        ShowCups();
    }

    /// <summary>The cups and the club's places alone, as a cup begins or ends, or the server has told more of them.</summary>
    internal void ShowCups()
    {
        if (GameStateManager.CupInfo.Value is { } cup)
        {
            Summary.ShowPlaces(cup);
            Cup.SetCupInfo(cup, Now, ShowCups);
            ShowAwards(cup);
        }
        if (GameStateManager.NightCupInfo.Value is { } nightCup) NightCup.SetCupInfo(nightCup, Now);
    }

    /// <summary>The prizes of the cup that the panel tells of. A window shows those of one cup: another gets another window.</summary>
    private void ShowAwards(CupInfo info)
    {
        var cup = (CupOutlook.Of(info, Now).Cup as CupScheduleData)?.cup_number ?? 0;
        var kits = string.Concat(
            GameStateManager.UserData.Value!.GetUniforms().Select(kit => FootballerLook.Of(new PersonAvatarInfomation(), kit)));
        if (awards == (cup, TutorialManager.IsExec(), kits)) return;
        awards = (cup, TutorialManager.IsExec(), kits);
        foreach (var old in AwardPlace.Children) old.Destroy();
        World.Add(AwardWindowLayout.Create(), AwardPlace).Get<AwardWindow>()!.startChange(cup);
    }

    /// <summary>Begins with the notices, after a word on the computer's memory if that runs low.</summary>
    private void StartShowInfo()
    {
        if (GameStateManager.CheckMemory())
        {
            DialogManager.Instance.CallDefaulSuccesseDialog(TextDataManager.Change("C_TITLE_WARNING_MEMORY"), (_, _) => StartShowInfo());
            return;
        }
        procState = STATE.INIT;
        // Whoever is past the lessons hears it among the notices.
        if (TutorialManager.IsExec() && MatchNews.Take() is { } news)
            DialogManager.Instance.CallDefaulSuccesseDialog(news, (_, _) => TutorialManager.StartTutorialEasy());
        else TutorialManager.StartTutorialEasy();
    }

    private void WakeOrSleep(string level)
    {
        Object.ActiveSelf = level == GameScene.Top.GetLabel();
        if (Object.ActiveSelf) Run(Open());
    }

    /// <summary>Goes to another scene, unless the page is just opening or being left.</summary>
    private void Leave(Action go)
    {
        if (isPushButton) return;
        isPushButton = true;
        go();
        // A scene that is closed leaves the player here.
        if (!World.IsLoadingLevel) isPushButton = false;
    }
}

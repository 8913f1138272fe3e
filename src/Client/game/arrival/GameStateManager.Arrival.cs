using Zel.Engine;
using Zel.Home;
using Zel.Match;

namespace Zel;

/// <summary>
/// What is told to a player who has just arrived: a match that he left, bonus, stamp card, campaigns, missions, limits, legends and cups.
/// Each step begins the next one when its notice is closed, or at once when it has nothing to tell.
/// </summary>
public sealed partial class GameStateManager
{
    public const string CONTINUOUS_LOGIN_BONUS_DIALOG_FILENAME = "ContinuousLoginBonusDialog";

    /// <summary>Login bonus dialogs opened so far.</summary>
    private static int bonusDialogCnt;

    private static ITopPage? TopPage => World.Current.Find<ITopPage>();

    /// <summary>Begins the notices. Once the bonus was shown, nothing more is told until the next sign-in.</summary>
    public static void StartLoginBonusDialog()
    {
        bonusDialogCnt = 0;
        if (BonusData == null) return;
        if (MatchNews.Take() is { } news) Tell(news, GiveBonus);
        else GiveBonus();
    }

    /// <summary>The step of the stamp card.</summary>
    public static void StartContinuousLoginBonusDialog()
    {
        var isOff = GameConstantDataManager.GetConstantData("DISABLE_CLB_SYSTEM") is { intValue: not 0 };
        if (UserContinuousLoginBonusData == null || isOff || !IsNewStamp) EndContinuousLoginBonusDialog();
        else if (TopPage != null)
            StampSheet.Open(PreviousUserContinuousLoginBonusData, UserContinuousLoginBonusData, EndContinuousLoginBonusDialog);
    }

    /// <summary>Shows a stamp card, after the one before it if there is one. Without its pictures the callback follows at once.</summary>
    public static void StartContinuousLoginBonusDialog(
        UserContinuousLoginBonusData? prevUserContinuousLoginBonusData, UserContinuousLoginBonusData userContinuousLoginBonusData,
        ContinuousLoginBonusDialog.Callback callback) =>
        StampSheet.Open(prevUserContinuousLoginBonusData, userContinuousLoginBonusData, callback);

    /// <summary>Takes an open stamp card away.</summary>
    public static void ClearContinuousLoginBonusDialog()
    {
        StampSheet.Close();
        IsNewStamp = false;
        PreviousUserContinuousLoginBonusData = null;
    }

    /// <summary>Announces the campaigns that run, once a session; false when there is nothing to announce.</summary>
    public static bool StartShowCampaignInfo()
    {
        if (IsCheckCampaign) return false;
        IsCheckCampaign = true;
        return CampaignNotices.Running() is not 0 and var state && TopPage is { } page && page.StartCampaignInfo(state, _ =>
        {
            if (World.Current.Find<CampaignInfoDialog>() is { } dialog) WindowMotion.Leave(dialog.Object);
            GoOnWithMissions();
        });
    }

    /// <summary>Hands over to the beginner missions when they have something to show.</summary>
    public static bool CheckTutorial2()
    {
        if (UserData.Value is not { tutorial: TutorialState.COMPLETION, tutorial2: var board } || TopPage is not { } page) return false;
        if (board.progress != Tutorial2State.PROGRESS.NONE) return page.StartT2MissionClear();
        page.StartT2Scene();
        return true;
    }

    /// <summary>Warns a club that is kept from some features, then goes on with legends and cups.</summary>
    public static void StartBlackListDialog()
    {
        if (BlackListType == 0) GoOnWithLegends();
        else Tell(TextDataManager.Change("C_BLACK_LIST_LIMIT_MESSAGE"), GoOnWithLegends, SystemDialog.AppearanceType.Warning);
    }

    public static void StartNightCupCommonDialog()
    {
        SetBlinkNightCupFlg(false);
        if (CupNotices.FindNightCup() is not { } cup)
        {
            StartCupCommonDialog();
            return;
        }
        Tell(TextDataManager.Format("C_NIGHT_CUP_MESSAGE_CUP_OPENING_DIALOG", cup.GetCupName(false)), () =>
        {
            SetBlinkNightCupFlg(true);
            StartCupCommonDialog();
        });
    }

    /// <summary>The last step: asks for a line-up for the next cup, or tells that the cup has begun.</summary>
    public static void StartCupCommonDialog()
    {
        if (CupNotices.TakesSignUps())
        {
            DialogManager.Instance.CallDefaultYesNoDialog(TextDataManager.Change("C_CUP_DECK_SIGN_UP_INFOMATION"), (_, result) =>
            {
                if (result == (int)SystemDialog.Result.Yes) GotoScene(GameScene.RepresentationGame);
            });
        }
        else if (CupNotices.FindNewCup() is { } cup)
            Tell(TextDataManager.Format("C_CUP_MESSAGE_CUP_OPENING_DIALOG", cup.GetCupName(false)), () => CupNotices.Remember(cup));
    }

    /// <summary>Whether the game should warn that memory runs low; it answers so once a session at most.</summary>
    public static bool CheckMemory()
    {
        if (IsCheckMemory) return false;
        IsCheckMemory = true;
        return MemoryUtility.GetFreeMemory() <= 1024L * GameConstantDataManager.Get("WARNING_MEMORY_SIZE").intValue;
    }

    private static void GiveBonus()
    {
        if (BonusData is { isBonus: false }) EndLoginBonusDialog();
        else
        {
            DialogManager.Instance.ForceOffset = default;
            OpenLoginBonusDialog();
        }
    }

    private static void OpenLoginBonusDialog()
    {
        if (BonusData is not { } bonus) return;
        var gifts = DailyGift.Of(bonus);
        if (bonusDialogCnt < gifts.Count) gifts[bonusDialogCnt++].Show(OpenLoginBonusDialog);
        else EndLoginBonusDialog();
    }

    private static void EndLoginBonusDialog()
    {
        BonusData = null;
        StartContinuousLoginBonusDialog();
    }

    private static void EndContinuousLoginBonusDialog()
    {
        ClearContinuousLoginBonusDialog();
        if (!StartShowCampaignInfo()) GoOnWithMissions();
    }

    private static void GoOnWithMissions()
    {
        if (!CheckTutorial2()) StartBlackListDialog();
    }

    private static void GoOnWithLegends()
    {
        if (GameConstantDataManager.GetConstantData("LEGEND_ONOFF") is { intValue: 1 } && TopPage is { } page)
            page.callLegendAppearance((index, schedule) => LegendNotice.Show(index, schedule, StartNightCupCommonDialog));
        else StartNightCupCommonDialog();
    }

    private static void Tell(string text, Action next, SystemDialog.AppearanceType type = SystemDialog.AppearanceType.Infomation) =>
        DialogManager.Instance.CallAppliDialog(text, type, SystemDialog.ButtonType.Ok, (_, _) => next());
}

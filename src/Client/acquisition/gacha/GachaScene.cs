/*
 * Owns the scouting's panels and moves between them. OnStart fetches what is open, then its Open
 * shows the list and releases isPushButton, which is set from the start; the click methods change
 * panels only once it is clear. A tap on a draw stores it in selectedGachaGroupData and opens the
 * candidates, while a tap on a machine leaves for another scene. BringIn is the way to change
 * panels, since it also sets page, tabs and screen mode. Methods that go by Current, such as
 * ShowPrice and MarkTab, have to run after it.
 */
using System.Collections;
using Zel.Engine;
using Zel.Home;
using Zel.Network;

namespace Zel.Acquisition;

/// <summary>The scouting: the draws on offer, who could come out of one, the new man, and what was drawn before.</summary>
public sealed partial class GachaScene : Component
{
    /// <summary>
    /// The values serve as indices: BringIn hands them to the panel manager, and GachaSceneLayout
    /// adds its panels in the same order. A new value needs a filling at the same place there.
    /// </summary>
    public enum Panel { BOOT, CATEGORY, CANDIDATE, GACHAPON, FRESULT, HISTORY }

    public const string TUTO_BUTTON_PLAY = "Button_Start";
    internal const string OutOfPeriod = "VK_GACHA_MESSAGE_GACHA_OUT_OF_PEROID";
    private const string LimitReached = "C_ADS_LIMIT_REACH";

    public GachaScene()
    {
        // Guard comes before the messenger, which takes it; Purse is already there, as property
        // initialisers run before this body.
        Guard = new(this);
        mGachaMessenger = new(Guard, Purse);
        (mGachaCandidatePanel, mGachaResultPanel, mGachaHistoryPanel, List) = (new(this), new(this), new(this), new(this));
        Tabs = new()
        {
            Texts = [TextDataManager.Change("C_GACHA_TAB_DRAWS"), TextDataManager.Change("C_GACHA_TAB_HISTORY")],
            Chosen = tab => (tab == 0 ? (Action)ClickGachaTab : ClickHistoryTab)(),
        };
    }

    /// <summary>The name of the one object that the tutorial leaves touchable.</summary>
    public static string sButtonNameForTutorial { get; private set; } = "";

    /// <summary>
    /// False also while there is no club record, for the pattern does not match null.
    /// </summary>
    public static bool isTutorial => GameStateManager.UserData.Value is { tutorial: not TutorialState.COMPLETION };

    /// <summary>
    /// Clamped so that a negative index from the manager reads as BOOT.
    /// </summary>
    public Panel Current => (Panel)Math.Max(mPanelManager.CurrentIndex, 0);
    public GachaGroupData? selectedGachaGroupData { get; private set; }
    public GachaPurse Purse { get; } = new();

    /// <summary>No button answers while it is set.</summary>
    public bool isPushButton { get; internal set; } = true;

    /// <summary>On a stage there is no server to ask what is open.</summary>
    internal bool IsAlone { get; init; }

    internal RequestGuard Guard { get; }
    internal GachaMessenger mGachaMessenger { get; }
    internal PanelManager mPanelManager { get; } = new() { ShowsEverything = false };
    internal TabBar Tabs { get; }
    internal GachaListGenerator List { get; }
    internal GachaCandidatePanel mGachaCandidatePanel { get; }
    internal GachaGachaponPanel mGachaGachaponPanel { get; } = new();
    internal GachaResultPanel mGachaResultPanel { get; }
    internal GachaHistoryPanel mGachaHistoryPanel { get; }
    internal SceneObject Page { get; set; } = null!;

    private static DialogManager Dialogs => DialogManager.Instance;

    public static void setButtonNameForTutorial(string name) => sButtonNameForTutorial = name;

    public static string getButtonNameForTutorial() => sButtonNameForTutorial;

    /// <summary>
    /// Check looks in this list again before a play, so a draw that has closed since it was tapped
    /// is caught there.
    /// </summary>
    public static GachaGroupData[] GetCurrentGachaGroupDatas() =>
        isTutorial ? GachaGroupDataManager.MakeList(GachaGroupData.TUTO_GACHA_GROUP_ID) : GachaGroupDataManager.MakeList();

    public void onClick_Category(GachaGroupData gachaGroupData)
    {
        if (isPushButton || TellsLimit(gachaGroupData.limit_count, gachaGroupData.myRemain_count)) return;
        (selectedGachaGroupData, ElevenResultDataFullList, shown) = (gachaGroupData, [], 0);
        // Comes before ShowPrice, which chooses by Current the panel to write to. The footballers
        // of an earlier play are cleared above, or the play button would present them instead of
        // drawing.
        BringIn(Panel.CANDIDATE);
        mGachaCandidatePanel.setup(gachaGroupData);
        ShowPrice();
        setButtonNameForTutorial(TUTO_BUTTON_PLAY);
        LogInTutorial(TutorialState.GACHAPON_PUSH_BUTTON_PREMIUM, FirstLoginEvent.GACHA_ZEL_POINT_GACHA);
        exitTutorial(TutorialState.GACHAPON_PUSH_BUTTON_PREMIUM);
    }

    public void onClick_ItemGatcha(ItemGachaData itemGachaData)
    {
        if (isPushButton || TellsLimit(itemGachaData.limit_count, itemGachaData.myRemain_count)) return;
        if (ItemGachaControl.CountPlays(itemGachaData) < 1)
        {
            Dialogs.CallDefaultFailureDialog(GachaPurse.ShortageText(itemGachaData.payment_item_id));
            return;
        }
        // Stays set, as the scene is being left.
        isPushButton = true;
        ItemGachaContainer.GetOrCreateInstance().selectedItemGachaData = itemGachaData;
        GameStateManager.GotoScene(GameScene.ItemGacha);
    }

    public void ClickGachaTab()
    {
        if (!isPushButton && Current != Panel.CATEGORY)
        {
            ShowList();
            Sound.PlaySe(ItemConstants.SE_ITEM_TAB_CHANGE);
        }
        // Runs even when the click was refused, so the bar marks the panel that is really on show.
        MarkTab();
    }

    public void ClickHistoryTab()
    {
        if (!isPushButton && Current != Panel.HISTORY)
        {
            BringIn(Panel.HISTORY);
            mGachaHistoryPanel.setup();
            Sound.PlaySe(ItemConstants.SE_ITEM_TAB_CHANGE);
        }
        MarkTab();
    }

    /// <summary>Back to the list. Whoever leaves footballers unseen is told who they all are, and what became of each.</summary>
    public void onClick_BackFromCand()
    {
        if (isPushButton) return;
        if (!HasUnseen) ShowList();
        else
        {
            Dialogs.CallDefaulSuccesseDialog(TextDataManager.Change("C_GACHA_RESULT_ELEVEN_CONFIRM"), (_, _) => ShowList())
                .ShowPrizes(ElevenResultDataFullList.Select(
                    drawn => PrizeRow.Footballer(RowOf(drawn), GachaTexts.Outcome(drawn, "_SHORT"))));
        }
    }

    /// <summary>After any other failure the standard dialogs lead to the sign-in.</summary>
    internal static void LeaveWithoutLine(Message failed)
    {
        if (failed.ErrorType == ErrorType.Connect) GameStateManager.GotoScene(GameScene.Top);
    }

    protected override void OnStart()
    {
        var lastMachine = GameStateManager.SceneDeliveryData as ItemGachaData;
        // Taken once, so a later start does not scroll to the same machine again.
        GameStateManager.SceneDeliveryData = null;
        setButtonNameForTutorial("");
        if (IsAlone) Open();
        else mGachaMessenger.Fetch(Open, LeaveWithoutLine);

        void Open()
        {
            // The cards must exist before BringIntoView can look for one, and before the tutorial
            // starts, since building the tutorial's card sets the button name that was cleared
            // above.
            ShowList();
            if (lastMachine is not null) List.BringIntoView(lastMachine);
            isPushButton = false;
            if (isTutorial) TutorialManager.StartTutorialEasy();
        }
    }

    private static void exitTutorial(TutorialState state)
    {
        if (TutorialManager.IsTutorialStateEasy(state)) TutorialManager.EndTutorialStateEasy(state);
    }

    private static void pauseTutorial()
    {
        if (isTutorial) TutorialManager.GetInstance().ResetMask();
    }

    private static IEnumerator syncTutorialState(TutorialState state, Action callback)
    {
        while (isTutorial && !TutorialManager.IsTutorialStateEasy(state)) yield return null;
        // Outside a tutorial this is reached without a wait; within one the state is tested again
        // after each yield, and the end of the tutorial also lets it through.
        callback();
    }

    private static void LogInTutorial(TutorialState state, string deed)
    {
        if (GameStateManager.UserData.Value?.tutorial == state) FlurryEvent.Log(FirstLoginEvent.EVENT_NAME, deed);
    }

    private static bool TellsLimit(int limit, int left)
    {
        // A limit below 1 means none: limit 0 with 0 left passes, while limit 3 with 0 left is
        // told and returns true.
        if (limit < 1 || left > 0) return false;
        Dialogs.CallDefaultFailureDialog(TextDataManager.Change(LimitReached));
        return true;
    }

    private void ShowList()
    {
        BringIn(Panel.CATEGORY);
        List.Setup();
    }

    /// <summary>A presentation has the whole window, and between those of one play nothing leads elsewhere.</summary>
    private void BringIn(Panel panel, bool isMasked = false)
    {
        Page.ActiveSelf = panel != Panel.GACHAPON;
        Tabs.Object.ActiveSelf = !isMasked;
        if (isMasked) GameStateManager.SetScreenForRepresentationGame(false);
        else GameStateManager.SetUseFullScreen(panel == Panel.GACHAPON);
        mPanelManager.BringIn((int)panel);
        // Follows the change, since Current is read from the panel manager.
        MarkTab();
    }

    private void MarkTab() => Tabs.Selected = Current == Panel.HISTORY ? 1 : 0;
}

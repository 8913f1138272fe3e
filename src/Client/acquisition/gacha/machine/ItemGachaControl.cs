using Zel.Engine;
using Zel.Network;
using static Zel.TextManagerBase<Zel.TextDataManager, Zel.TextData>;

namespace Zel.Acquisition;

/// <summary>A machine that draws an item. The lever asks the server, once a visit; then the reel spins and stops on its answer.</summary>
internal sealed class ItemGachaControl(ItemGachaData machine) : Component
{
    /// <summary>The glow behind the reel grows, and at this size the flash begins.</summary>
    private const float GrowthTime = 1.3f, Growth = 8, FlashAt = 3.5f, m_fadeSpeed = 1, PopupDelay = 1;

    private List<ItemGachaRewardData> lst_itemGachaRewardData = [];
    private bool m_isFadeStart, m_isPush;

    public ItemGachaReel Reel { get; } =
        new(ItemGachaRewardDataManager.MakeList(machine.id), machine.type == ItemGachaData.ITEMGACHA_TYPE_PACKAGE);

    public ItemGachaLever Lever { get; } = new();
    public ItemGachaResultGUI Lamps { get; } = new();
    public SceneObject m_BlueEffectObj { get; } = new("Glow");
    public Fill m_fade { get; } = new() { Tint = Colour.White with { A = 0 } };
    public SceneObject m_backButtonPanel { get; } = new("Holdings");
    public SceneObject m_ItemSlotScreenMask { get; } = new("Screen mask") { ActiveSelf = false };

    private static DialogManager Dialogs => DialogManager.Instance;

    /// <summary>How many plays the club can pay for.</summary>
    public static long CountPlays(ItemGachaData machine) =>
        machine.type == ItemGachaData.ITEMGACHA_TYPE_SINGLE_ADS ? GachaPurse.AdvertPlays
        : machine.payment_item_count > 0 ? GachaPurse.Held(machine.payment_item_id) / machine.payment_item_count : 0;

    public void OnReturnButtonClick()
    {
        if (m_isPush) return;
        m_isPush = true;
        Leave();
    }

    /// <summary>Shows the prize.</summary>
    public void OnButtonClick()
    {
        if (m_isPush) return;
        m_isPush = true;
        SceneObject? myResultPopup = null;
        myResultPopup = PopupManager.Instance.ShowGachaPopup(Change("C_ITEM_GACHA_GET_ITEMS"), lst_itemGachaRewardData, _ =>
        {
            Leave();
            PopupManager.Instance.HidePopup(myResultPopup!);
        });
    }

    /// <summary>Spins the reel and stops it on the first of these rewards.</summary>
    public void Spin(params int[] rewards)
    {
        lst_itemGachaRewardData = [.. rewards.Select(id => ItemGachaRewardDataManager.Find(id)).OfType<ItemGachaRewardData>()];
        Reel.SetWinningItem(rewards.FirstOrDefault());
        Reel.Spin();
        Lamps.LightFrame();
        m_BlueEffectObj.AlphaTo(1, GrowthTime / 2);
        m_BlueEffectObj.ScaleTo(new(Growth, Growth, 1), GrowthTime, EaseType.InCirc).EachStep(scaleCheck);
    }

    protected override void OnCreate() => (Lever.Pulled, Lever.Returned) = (() => m_backButtonPanel.ActiveSelf = false, StartRoulette);

    private static void Warn(string text, Action then) => Dialogs.CallDefaultFailureDialog(text, (_, _) => then());

    private void Leave() => GameStateManager.GotoScene(GameScene.Gachapon, delivery: machine, force: true);

    private void StartRoulette()
    {
        if (CountPlays(machine) < 1) ShowErrorDialog();
        else if (machine is { limit_count: > 0, myRemain_count: < 1 }) Warn(Change("C_ADS_LIMIT_REACH"), ShowBack);
        // No adverts are shown here, so nothing follows for a machine that one would pay.
        else if (machine.type == ItemGachaData.ITEMGACHA_TYPE_SINGLE_ADS) ShowBack();
        else PlayItemGacha();

        void ShowBack() => m_backButtonPanel.ActiveSelf = true;
    }

    private void PlayItemGacha() => new RequestGuard(this).Send(
        done => new MessagePlayItemGacha(done, machine.id, "", null),
        CallBackGetItemGacha,
        failed: GachaScene.LeaveWithoutLine);

    private void ShowErrorDialog() => Warn(GachaPurse.ShortageText(machine.payment_item_id), Leave);

    private void CallBackGetItemGacha(MessagePlayItemGacha reply)
    {
        switch (reply.StatusCode)
        {
            // An open machine without a limit is closed only to a club that has all its kits.
            case StatusCode.ITEM_GACHA_CAMPAIGN_NOT_OPEN:
                var isOpen = machine.limit_count == 0 && machine.isOpening(ClientState.Current.Now);
                Warn(Change(isOpen ? "C_ITEM_GACHA_ERROR_ALL_OWNED" : "C_ITEM_GACHA_ERROR_CAMPAIGN_NOT_OPEN"), Leave);
                return;
            case StatusCode.ITEM_GACHA_NO_DATA: Warn(Change("C_ITEM_GACHA_ERROR_NO_ITEM_DATA"), GameStateManager.GotoLogin); return;
            case StatusCode.ITEM_GACHA_NOT_ENOUGH_POINT: ShowErrorDialog(); return;
        }
        if (machine.limit_count > 0) machine.myRemain_count = reply.myRemain_Count;
        GameStateManager.DecItemStack(machine.payment_item_id, machine.payment_item_count);
        GameStateManager.AdoptUser(reply.userData);
        Spin(reply.item_gacha_reward_id > 0 ? [reply.item_gacha_reward_id] : reply.item_gacha_reward_ids);
    }

    private void scaleCheck()
    {
        if (m_isFadeStart || m_BlueEffectObj.LocalScale.X < FlashAt) return;
        m_isFadeStart = true;
        m_fade.Object.AlphaTo(1, m_fadeSpeed, EaseType.InQuad).Then(CompleteHandlerMainFinish);
    }

    /// <summary>Under the flash the reel is put to its prize; it is never slowed.</summary>
    private void CompleteHandlerMainFinish()
    {
        Reel.reposPanels();
        m_BlueEffectObj.ActiveSelf = false;
        m_fade.Object.AlphaTo(0, Theme.MaskTime);
        m_ItemSlotScreenMask.ActiveSelf = true;
        Lamps.callOnMaskActive();
        new StepMachine().Wait(PopupDelay).Do(OnButtonClick).Play(this);
    }
}

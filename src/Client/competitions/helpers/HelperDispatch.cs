using Zel.Club;
using Zel.Engine;
using Zel.Footballers;
using Zel.Network;
using Zel.Social;

namespace Zel.Competitions;

/// <summary>The choice of the one footballer whom the club lends to its friends.</summary>
internal sealed class HelperDispatch(HelperScene scene)
{
    private const int mPresentCountPerRequest = 100;

    private static readonly Refusals refusals = new() { [StatusCode.USER_FOOTBALLER_NOT_FOUND] = "C_CUP_FRIEND_AUTO_WARNING_POPUP" };

    /// <summary>The ids of the man chosen here and of the one whom the server lends; 0 leaves it to the game, null is unknown.</summary>
    private (long Chosen, long? Saved) lent;

    public FootballerFilterAndSort<OwnedFootballerData> Pager { get; } = new();

    private HelperPage Page => scene.Page;
    private OwnedFootballerData? dispatchFootballerData => GameStateManager.OwnedFootballerData.Value!.GetValueOrDefault(lent.Chosen);

    public void GetDispatchPlayer()
    {
        Pager.SetPerPageWithGameConstant();
        scene.Guard.Fetch(
            done => scene.Kind.GetLent(new([ClientState.Current.UserId], Pager.GetPerPage()), done),
            TakeLentMan,
            failed: OfferReload);
    }

    public void UpdatePlayerList() => UpdatePlayerList(keepPlace: false);

    public void onClickDisPatchPlayerDeci()
    {
        var man = dispatchFootballerData;
        scene.Guard.Send(
            done => scene.Kind.Lend(man?.id ?? 0, done),
            _ =>
            {
                lent.Saved = lent.Chosen;
                UpdateView();
                DialogManager.Instance.CallDefaulSuccesseDialog(
                    TextDataManager.Change(man is null ? "C_CUP_FRIEND_AUTO_SAVE_POPUP" : "C_CUP_DISPATCH_SAVE_POPUP"));
            },
            refusals,
            TextDataManager.Format(man is null ? "C_CUP_FRIEND_SELECT_CONFIRM_POPUP" : "C_CUP_DISPATCH_SELECT_POPUP", man?.GetName() ?? ""),
            failed: reply =>
            {
                if (reply.StatusCode == StatusCode.USER_FOOTBALLER_NOT_FOUND) Reload();
                else lent.Saved = null;
            });
    }

    private void Reload() => scene.Load(HelperScene.State.DISPATCH);

    private void OfferReload(Message failure) => scene.ShowTrouble(Page.playerList, Reload);

    private void TakeLentMan(LentFootballersMessage reply)
    {
        var id = reply.Helpers is [{ user_footballer: { } man }, ..] && scene.Kind.IsLent(man) ? man.id : 0;
        lent = (id, id);
        new PresentMessenger(scene.Guard).sendGetGifts(mPresentCountPerRequest, TakeSquad, OfferReload);
    }

    private void TakeSquad(Dictionary<int, ItemGift> gifts)
    {
        Pager.SetFootballerList(gifts.Values.Select(PresentMessenger.FindFootballer).OfType<OwnedFootballerData>());
        Page.playerList.Empty.Say("users", "C_COMMON_LABEL_NOBODY");
        UpdatePlayerList();
    }

    private void UpdatePlayerList(bool keepPlace)
    {
        Page.playerList.Show(
            Pager.GetCurrentPageProcessFootballerList(),
            man => CupPlayerListPanel.Create(Renew(man), () => Toggle(man.id), () => OpenProfile(Renew(man))),
            keepPlace);
        UpdateView();
    }

    /// <summary>Spending a man's points gives him a new record.</summary>
    private static OwnedFootballerData Renew(OwnedFootballerData man) =>
        GameStateManager.OwnedFootballerData.Value!.GetValueOrDefault(man.id, man);

    private void OpenProfile(OwnedFootballerData man)
    {
        if (scene.Guard.IsBusy) return;
        var hadPoints = man.bonus_point > 0;
        PlayerInformationWindow.Open(man, () =>
        {
            if (hadPoints) UpdatePlayerList(keepPlace: true);
        });
    }

    private void Toggle(long id)
    {
        if (scene.Guard.IsBusy) return;
        lent.Chosen = lent.Chosen == id ? 0 : id;
        UpdateView();
    }

    private void UpdateView()
    {
        var man = dispatchFootballerData;
        foreach (var row in Page.playerList.Object.GetAllInChildren<CupPlayerListPanel>()) row.Show(isChosen: row.Id == lent.Chosen);
        Page.dispatchTitleLabel.SetText(
            man is null ? "C_CUP_DISPATCH_AUTO_SETTING" : "C_CUP_DISPATCH_SELECT_FOOTBALLER", man?.GetName() ?? "");
        Page.ShowLentMan(man ?? Pager.GetFootballerList().Select(Renew).MaxBy(one => one.GetTotal()));
        Page.Hint.SetText(man is null ? "C_HELPER_LABEL_STRONGEST" : "C_HELPER_LABEL_STAYS");
        Page.Offer(lent.Chosen != lent.Saved, "C_HELPER_BUTTON_SAVE");
    }
}

using Zel.Acquisition;
using Zel.Engine;
using Zel.Footballers;
using Zel.Network;
using Zel.Social;
using static Zel.Competitions.HelperScene.State;

namespace Zel.Competitions;

/// <summary>The choice of the friends whose footballers help: by the game, or by hand.</summary>
internal sealed class HelperChoice(HelperScene scene)
{
    private static readonly Refusals whenManual = new() { [StatusCode.INVALID_REQUEST_PARAMETER] = "C_CUP_FRIEND_SELECT_WARNING_POPUP" };
    private static readonly Refusals whenAuto = new() { [StatusCode.INVALID_REQUEST_PARAMETER] = "C_CUP_FRIEND_AUTO_WARNING_POPUP" };

    private readonly int FRIEND_SELECT_MAX = GameConstantDataManager.Get("MAX_RENTAL_SELECT_FRIEND").intValue;

    /// <summary>In the order of choice.</summary>
    private List<int> friendSelectUserIdList = [];

    /// <summary>Null until the friends have come.</summary>
    private int[]? friendUserList;

    /// <summary>What the server holds; no mode when it holds nothing.</summary>
    private (RADIO_STATE? Mode, int[] Lenders) saved;
    private RADIO_STATE currentRadioState;
    private bool RadioInit;

    public enum RADIO_STATE
    {
        AUTO,
        MANUAL,
    }

    public FriendFootballerFilterAndSort Pager { get; } = new();

    private HelperPage Page => scene.Page;
    private bool IsManual => currentRadioState == RADIO_STATE.MANUAL;

    /// <summary>The order of the friends does not count.</summary>
    private bool IsChanged =>
        saved.Mode != currentRadioState || !saved.Lenders.Where(id => id != 0).ToHashSet().SetEquals(friendSelectUserIdList);

    public void MoveFriendSelect()
    {
        friendUserList = null;
        scene.Guard.Fetch(scene.Kind.GetSetting, reply => TakeSetting(reply.Setting), failed: _ => OfferReload());
    }

    public void ClickMode(RADIO_STATE mode)
    {
        if (!scene.Guard.IsBusy && mode != currentRadioState)
        {
            Sound.PlaySe(ItemConstants.SE_ITEM_TAB_CHANGE);
            currentRadioState = mode;
        }
        BackFriendSelect();
    }

    public void BackFriendSelect()
    {
        scene.BringIn(FRIEND_SELECT);
        UpdateView();
    }

    /// <summary>Fetches the page that the pager stands on.</summary>
    public void FetchCandidates()
    {
        if (friendUserList is not { Length: > 0 } friends)
        {
            Pager.Reset();
            ShowCandidates([], 0);
            return;
        }
        LentPage page = new(friends, Pager.GetPerPage(), Pager.GetPageStartIndex(), Pager.SortType, Pager.SortOrder, (int)Pager.FilterType);
        scene.Guard.Fetch(
            done => scene.Kind.GetLent(page, done),
            reply => ShowCandidates(Meet(reply), reply.TotalCount),
            failed: _ => scene.ShowTrouble(Page.friendList, FetchCandidates));
    }

    public void onClickPlayerDeci()
    {
        var isAnybody = friendSelectUserIdList.Count > 0;
        if (!IsManual) Save(saved.Lenders, "C_CUP_FRIEND_SELECT_CONFIRM_POPUP", "C_CUP_FRIEND_AUTO_SAVE_POPUP");
        else if (scene.Current == FRIEND_DECI)
        {
            Save(
                [.. friendSelectUserIdList.Concat(new int[IHelperSetting.Places]).Take(IHelperSetting.Places)],
                isAnybody ? "C_CUP_FRIEND_SELECT_FOOTBALLER_CONFIRM_POPUP" : "C_CUP_FRIEND_SELECT_FOOTBALLER_CONFIRM_ZERO_POPUP",
                !isAnybody ? "C_HELPER_LABEL_NONE_CHOSEN"
                : scene.IsFromNightCup ? "C_HELPER_MESSAGE_SAVED_FOR_OTHER_CUPS" : "C_CUP_FRIEND_SELECT_SAVE_POPUP");
        }
        else if (!isAnybody) ShowChosen([]);
        else scene.Guard.Fetch(
            done => scene.Kind.GetLent(new(friendSelectUserIdList, Pager.GetPerPage()), done), reply => ShowChosen(Meet(reply)));
    }

    private static List<HelperFootballer> Meet(LentFootballersMessage reply)
    {
        reply.Helpers!.ForEach(helper => helper.Setup());
        return reply.Helpers;
    }

    private void OfferReload() => scene.ShowTrouble(Page.friendList, () => scene.Load(FRIEND_SELECT));

    private void TakeSetting(IHelperSetting? setting)
    {
        saved = ((RADIO_STATE?)setting?.Mode, setting?.Lenders ?? new int[IHelperSetting.Places]);
        friendSelectUserIdList = [.. saved.Lenders.Where(id => id != 0)];
        // Only the first setting decides: after that the mode on show is the player's.
        if (!RadioInit || setting is null) currentRadioState = saved.Mode ?? RADIO_STATE.AUTO;
        RadioInit |= setting is not null;
        FD_FriendDataManager.GetInstance().GetFriendships(TakeFriends);
    }

    private void TakeFriends(FD_FriendDataManager.RESULT result)
    {
        if (scene.Current != FRIEND_SELECT) return;
        if (result != FD_FriendDataManager.RESULT.SUCCESS)
        {
            OfferReload();
            return;
        }
        friendUserList =
        [
            .. from club in FD_FriendDataManager.GetInstance().friendDataList
            where club.friendState is not (FriendData.STATE.STATUS_INVITING or FriendData.STATE.STATUS_INVITED)
            select club.userData.id,
        ];
        Pager.SetPerPageWithGameConstant();
        Pager.Reset();
        FetchCandidates();
    }

    private void ShowCandidates(List<HelperFootballer> helpers, int total)
    {
        Pager.TotalRecord = total;
        Page.friendList.Empty.Say("users", friendUserList is [] ? "C_HELPER_LABEL_NO_FRIENDS" : "C_COMMON_LABEL_NOBODY");
        Page.friendList.Show(helpers, helper => CupFriendPanel.Create(helper, () => Toggle(helper.user!.id), () => OpenProfile(helper)));
        UpdateView();
    }

    private void Toggle(int friend)
    {
        if (!friendSelectUserIdList.Remove(friend)) friendSelectUserIdList.Add(friend);
        UpdateView();
    }

    private void OpenProfile(HelperFootballer helper)
    {
        if (!scene.Guard.IsBusy) PlayerInformationWindow.Open(helper);
    }

    private void UpdateView()
    {
        var (chosen, hasFriends) = (friendSelectUserIdList.Count, friendUserList is not []);
        foreach (var row in Page.friendList.Object.GetAllInChildren<CupFriendPanel>().ToArray())
            row.Show(friendSelectUserIdList.IndexOf(row.FriendId) + 1, hasRoom: chosen < FRIEND_SELECT_MAX, isByHand: IsManual);
        Page.ShowMode(currentRadioState, hasList: hasFriends || IsManual);
        Page.Hint.SetText(IsManual ? scene.Kind.Chosen : "C_HELPER_LABEL_AUTOMATIC", chosen, FRIEND_SELECT_MAX);
        var isSavedMode = saved.Mode == currentRadioState;
        if (!IsManual) Page.Offer(!isSavedMode, "C_CUP_FRIEND_SELECT_DECI_BUTTON", "C_CUP_FRIEND_AUTO_NOW_BUTTON");
        else Page.Offer(hasFriends || !isSavedMode, "C_CUP_FRIEND_SELECT_CONFIRM_BUTTON");
    }

    private void ShowChosen(List<HelperFootballer> helpers)
    {
        var inOrder = helpers.OrderBy(helper => friendSelectUserIdList.IndexOf(helper.user!.id)).Index();
        Page.ListSelectFriend.Show(inOrder, entry => CupFriendPlayerPanel.Create(
            entry.Item, () => OpenProfile(entry.Item), row => row.Put(Edge.Right, 56, 0, new ChoiceNumber { Number = entry.Index + 1 })));
        scene.BringIn(FRIEND_DECI);
        Page.RentalTitleLabel.SetText(IsChanged ? "C_CUP_FRIEND_SELECT_CONFIRM" : "C_CUP_DISPATCH_MANUAL_USED_SETTING");
        Page.Offer(IsChanged, "C_HELPER_BUTTON_SAVE");
    }

    /// <param name="question">The key of what is asked before.</param>
    /// <param name="thanks">The key of what is said afterwards.</param>
    private void Save(int[] lenders, string question, string thanks) => scene.Guard.Send(
        done => scene.Kind.SaveSetting((int)currentRadioState, lenders, done),
        _ =>
        {
            saved = (currentRadioState, lenders);
            DialogManager.Instance.CallDefaulSuccesseDialog(TextDataManager.Change(thanks), (_, _) => BackFriendSelect());
        },
        IsManual ? whenManual : whenAuto,
        TextDataManager.Change(question),
        failed: reply =>
        {
            if (reply.StatusCode == StatusCode.INVALID_REQUEST_PARAMETER) scene.Load(FRIEND_SELECT);
        });
}

using Zel.Engine;
using static Zel.Social.FD_UserSearchView;

namespace Zel.Social;

/// <summary>What the friends' screen and the friendlies' have in common: the counts, the friends, and a search for other clubs.</summary>
public abstract class ClubListScene : Component
{
    private const string TabSound = "17_gamen";

    public enum PANEL_TYPE
    {
        PANEL_FRIEND,
        PANEL_SEARCH,
        PANEL_HISTORY,
        PANEL_SPREAD,
        PANEL_SPREAD2,
    }

    public PANEL_TYPE currentPanelType { get; private set; }

    internal ClubListPage Page { get; set; } = null!;

    protected static FD_FriendDataManager Manager => FD_FriendDataManager.GetInstance();

    protected static UserData Club => GameStateManager.UserData.Value!;

    /// <summary>The code that was looked up last; null after any other search.</summary>
    protected string? searchInvitation { get; private set; }

    /// <summary>Something is on its way, or stands in front of the screen.</summary>
    protected bool IsBusy => DialogManager.Instance.IsModal || World.FindAll<GameWindow>().Any(window => window.IsOpen);

    /// <summary>The friends' own tab brings them anew: another club may have sent a request meanwhile.</summary>
    public void ClickTab(int tab)
    {
        if (IsBusy)
        {
            Page.Show(currentPanelType);
            return;
        }
        if (ChangePanel((PANEL_TYPE)tab)) Sound.PlaySe(TabSound);
        if (currentPanelType == PANEL_TYPE.PANEL_FRIEND) FetchFriends();
    }

    public void ClickSearchButton(SEARCH_TYPE type)
    {
        if (IsBusy) return;
        Page.Mark.ActiveSelf = false;
        FD_UserSearchView.Open(type, code =>
        {
            searchInvitation = code;
            SetupSearchList(keepPlace: false);
        });
    }

    /// <summary>False for the panel that is shown already.</summary>
    public bool ChangePanel(PANEL_TYPE type)
    {
        if (type == currentPanelType) return false;
        Page.Show(currentPanelType = type);
        return true;
    }

    public void SetSearchListData(IEnumerable<FriendData>? list)
    {
        if (list is null) return;
        Manager.SetSearchList(list);
        SetupSearchList();
    }

    public void RemoveSearchListUser(int id)
    {
        Manager.RemoveSearchDataFromID(id);
        SetupSearchList();
    }

    /// <summary>For the league records of the clubs that were found.</summary>
    public void CallbackSearchMatchStats(FD_FriendDataManager.RESULT result)
    {
        CallbackSearch(result);
        SetupSearchList();
    }

    protected abstract SceneObject CreateFriendRow(FriendData entry);

    protected abstract SceneObject CreateSearchRow(FriendData entry);

    protected virtual void OnFriendsFetched()
    {
    }

    protected override void OnStart()
    {
        Page.Counts.Show(Club);
        SetupSearchList();
        FetchFriends();
    }

    protected void FetchFriends() => Manager.GetFriendships(result =>
    {
        if (result == FD_FriendDataManager.RESULT.SUCCESS)
        {
            SetupFriendList();
            OnFriendsFetched();
        }
        else if (Manager.friendDataList.Count == 0) ShowNotFetched(Page.friendList, FetchFriends);
    });

    protected static void ShowNotFetched(ListPane list, Action again)
    {
        list.Empty.SayFailure(again);
        list.ShowNothing();
    }

    protected void SetupFriendList()
    {
        Page.Counts.Show(Club);
        Page.friendList.Empty.Say(
            "users", "C_FRIEND_MESSAGE_NO_FRIENDS", "C_FRIEND_BUTTON_FIND", () => ClickTab((int)PANEL_TYPE.PANEL_SEARCH));
        Page.friendList.Show(Manager.friendDataList, CreateFriendRow, keepPlace: true);
    }

    protected void SetupSearchList(bool keepPlace = true)
    {
        Page.searchList.Show(Manager.searchDataList, CreateSearchRow, keepPlace);
        Page.SearchHeading.SetVisible(Manager.searchDataList.Count == 0);
    }
}

/*
 * Exchanges friend requests, greetings, searches and histories with the server and holds the
 * resulting lists. The public methods build a message and pass it to Send, which notes the waiting
 * caller; the replies come back to CallbackMessage. There Judge turns the reply into a RESULT,
 * Keep stores what a successful one brought, EndGreeting reports on greetings, and the caller is
 * told last, so it finds the lists already up to date. League records go into rows of whichever
 * list was asked about, remembered in statsList.
 */
using Zel.Engine;
using Zel.Network;

namespace Zel.Social;

/// <summary>
/// Sends all requests about friends, and keeps their last answers until the level ends. It knows one waiting caller: a second request
/// takes the first one's place.
/// </summary>
public sealed class FD_FriendDataManager : Component
{
    /// <summary>
    /// The filter type of a lookup by code; Keep uses it to tell such a reply from one with the
    /// club's own friends.
    /// </summary>
    private const int ByCode = 1;

    /// <summary>
    /// Sort keys are seconds since this moment, held as float. At around 400,000,000 seconds
    /// neighbouring float values lie 32 apart, so clubs closer than that can get equal keys, and
    /// the stable sort leaves them as they came.
    /// </summary>
    private static readonly DateTime epoch = new(2012, 1, 1);

    /// <summary>
    /// Judge consults this only for replies to requests that change a friendship; a status that is
    /// not listed becomes ERROR.
    /// </summary>
    private static readonly Dictionary<StatusCode, RESULT> refusals = new()
    {
        [StatusCode.ALREADY_FRIEND] = RESULT.ALREADY_FRIEND,
        [StatusCode.NOT_FRIEND] = RESULT.NOT_FRIEND,
        [StatusCode.ALREADY_INVITING] = RESULT.ALREADY_INVITING,
        [StatusCode.ALREADY_INVITED] = RESULT.ALREADY_INVITED,
        [StatusCode.TARGET_REACHED_MAX_NUM_FRIEND] = RESULT.TARGET_OVER,
        [StatusCode.INVITER_REACHED_MAX_NUM_FRIEND] = RESULT.INVITER_OVER,
        [StatusCode.INVALID_FRIEND_STATE] = RESULT.INVALID_STATE,
    };

    /// <summary>
    /// Not cleared after a reply, because UpdateFriendList passes it on to its own request.
    /// </summary>
    private Callback? callback;
    /// <summary>
    /// Kept apart from the other callback because it also takes points; a greeting sets the other
    /// one to null, so its caller is told once.
    /// </summary>
    private CallbackGreeting? callbackGreeting;

    /// <summary>The list that the league records on their way belong to.</summary>
    private List<FriendData> statsList = [];

    public delegate void Callback(RESULT _result);

    /// <summary>
    /// Both point values are 0 unless the greeting was sent.
    /// </summary>
    public delegate void CallbackGreeting(RESULT _result, int _old_point, int _new_point);

    /// <summary>The club's list of greeted clubs has changed.</summary>
    public event Action? Greeted;

    public enum RESULT
    {
        SUCCESS,
        NOT_FOUND,
        ALREADY_SEARCH,
        ALREADY_SEND,
        ALREADY_FRIEND,
        NOT_FRIEND,
        ALREADY_INVITING,
        ALREADY_INVITED,

        /// <summary>The other club's slots are full.</summary>
        TARGET_OVER,

        /// <summary>The player's own are.</summary>
        INVITER_OVER,
        INVALID_STATE,

        /// <summary>Anything else; the standard dialogs follow.</summary>
        ERROR,
    }

    /// <summary>Clubs that wait for an answer, then those that were asked, then friends.</summary>
    public List<FriendData> friendDataList { get; } = [];
    public List<FriendData> searchDataList { get; } = [];
    public List<ActivityData> historyDataList { get; } = [];

    /// <summary>
    /// Counts as 0 while no user data is loaded.
    /// </summary>
    private static int FriendPoints => GameStateManager.UserData.Value?.greeting_point ?? 0;

    /// <summary>The level's manager; the first to ask brings it into being.</summary>
    public static FD_FriendDataManager GetInstance() => World.Current.Find<FD_FriendDataManager>() is { IsAlive: true } manager
        ? manager
        : World.Current.Add(Piece.At(0, 0, new FD_FriendDataManager())).Get<FD_FriendDataManager>()!;

    /// <summary>Last played first. Clubs that played within some seconds of each other keep their order.</summary>
    public static UserData[] SortUserList_Played_At(IEnumerable<UserData> _list) =>
    [
        .. from club in _list
        where club.played_at is not null
        let key = (float)(ServerTime.ToDevice(club.played_at!) - epoch).TotalSeconds
        where key >= 0
        orderby key descending
        select club,
    ];

    public void GetFriendships(Callback? _callback) => Send(new MessageGetFriendships(CallbackMessage), _callback);

    /// <summary>Looks a club up by its code, into the search list.</summary>
    public void GetFriendships_Invite(Callback? _callback, string _filter_value) =>
        Send(new MessageGetFriendships(CallbackMessage, ByCode, _filter_value), _callback);

    public void GetFriendCandidates(Callback? _callback, int _type, string _value) =>
        Send(new MessageGetFriendCandidates(CallbackMessage, _type, _value), _callback);

    public void ProposeFriendships(int _id, Callback? _callback) => Send(new MessageProposeFriendships(CallbackMessage, _id), _callback);

    public void ProposeCancelFriendships(int _id, Callback? _callback) =>
        Send(new MessageWithdrawFriendshipProposals(CallbackMessage, _id), _callback);

    public void CancelFriendships(int _id, Callback? _callback) => Send(new MessageCancelFriendships(CallbackMessage, _id), _callback);

    public void AcceptFriendshipProposals(int _id, Callback? _callback) =>
        Send(new MessageAcceptFriendshipProposals(CallbackMessage, _id), _callback);

    public void DeclineFriendshipProposals(int _id, Callback? _callback) =>
        Send(new MessageDeclineFriendshipProposals(CallbackMessage, _id), _callback);

    /// <summary>
    /// The caller goes into its own field and Send gets null, which also drops whoever waited for
    /// an earlier request.
    /// </summary>
    public void Greeting(int _id, int _commentid, CallbackGreeting? _callback)
    {
        callbackGreeting = _callback;
        Send(new MessageGreeting(CallbackMessage, _id, _commentid), null);
    }

    public void GetActivities(Callback? _callback) => Send(new MessageGetActivity(CallbackMessage), _callback);

    public void GetFriendMatchStats(Callback? _callback) => GetMatchStats(friendDataList, _callback);

    public void GetSearchMatchStats(Callback? _callback) => GetMatchStats(searchDataList, _callback);

    /// <summary>Fetches the friends anew, and tells whoever asked for anything last.</summary>
    public void UpdateFriendList() => GetFriendships(callback);

    /// <summary>
    /// A copy, so later replies do not change it under the caller.
    /// </summary>
    public FriendData[] GetFriendDataArray() => [.. friendDataList];

    /// <summary>
    /// Copies the rows before the list is cleared, so even a sequence drawn from the search list
    /// itself survives.
    /// </summary>
    public void SetSearchList(IEnumerable<FriendData> _list) => Replace(searchDataList, [.. _list]);

    public void RemoveFriendDataFromID(int id) => friendDataList.RemoveAll(row => row.userData.id == id);

    public void RemoveSearchDataFromID(int id) => searchDataList.RemoveAll(row => row.userData.id == id);

    /// <summary>
    /// Refills the same list object, so whoever holds it sees the new rows. The rows must not be
    /// read lazily from that list, as it is emptied first.
    /// </summary>
    private static void Replace<T>(List<T> list, IEnumerable<T> rows)
    {
        list.Clear();
        list.AddRange(rows);
    }

    /// <summary>
    /// The cases are tried in order: success comes first, then a greeting that was sent before,
    /// then the table of refusals, and whatever remains is an ERROR.
    /// </summary>
    private static RESULT Judge(Message reply) => reply switch
    {
        { IsSuccess: true } => RESULT.SUCCESS,
        MessageGreeting { IsAlreadySend: true } => RESULT.ALREADY_SEND,
        FriendStateMessage => refusals.GetValueOrDefault(reply.StatusCode, RESULT.ERROR),
        _ => RESULT.ERROR,
    };

    private void Send(Message message, Callback? waiting)
    {
        // Stored before sending, so the reply finds its caller.
        callback = waiting;
        message.Send();
    }

    private void GetMatchStats(List<FriendData> list, Callback? _callback)
    {
        // An empty list needs no request: the caller hears SUCCESS at once, and neither the
        // waiting callback nor statsList changes.
        if (list.Count == 0) _callback?.Invoke(RESULT.SUCCESS);
        else Send(new MessageGetLeagueMatchStatsOfUsers(CallbackMessage, statsList = list), _callback);
    }

    /// <summary>
    /// Returns false only for ERROR, which leaves the reply to the standard dialogs; refusals with
    /// a RESULT of their own count as handled.
    /// </summary>
    private bool CallbackMessage(Message reply)
    {
        // The points have to be read before Keep adopts the new user data, or a greeting would
        // show no difference.
        var (result, before) = (Judge(reply), FriendPoints);
        // The server may have done what nobody here has booked.
        if (reply is FriendshipMessage or MessageGreeting && (!IsAlive || result == RESULT.ERROR)) GameStateManager.IsClubInDoubt = true;
        // After the level has ended nothing is stored and nobody is told; only the verdict goes
        // back.
        if (!IsAlive) return result != RESULT.ERROR;
        if (reply.IsSuccess) Keep(reply);
        if (reply is MessageGreeting) EndGreeting(result, before);
        callback?.Invoke(result);
        return result != RESULT.ERROR;
    }

    private void Keep(Message reply)
    {
        switch (reply)
        {
            case MessageGetFriendships { filter_type: ByCode } found:
                // Takes the first list that is not empty: a code of a present friend yields
                // Friends, while for a stranger all three are empty and Initial is shown.
                SetSearchList(new[] { found.Friends!, found.Inviting!, found.Invited! }
                    .FirstOrDefault(list => list.Count > 0, found.Initial!));
                break;
            case MessageGetFriendships lists:
                // Copied into a new list first and then swapped in whole, so rows from an earlier
                // fetch do not linger.
                Replace(friendDataList, [.. lists.Invited!, .. lists.Inviting!, .. lists.Friends!]);
                GameStateManager.AdoptUser(lists.MyData);
                break;
            case MessageGetFriendCandidates search:
                // The sort also drops clubs that have no time of play, so they do not appear among
                // the results.
                SetSearchList(SortUserList_Played_At(search.Candidates!)
                    .Select(club => new FriendData(club, FriendData.STATE.STATUS_INITIAL, null, false)));
                break;
            case FriendshipMessage change:
                // Only the player's own data is taken over; the friend list stays as it was until
                // it is fetched again.
                GameStateManager.AdoptUser(change.MyData);
                break;
            case MessageGreeting greeting:
                GameStateManager.AdoptUser(greeting.MyData);
                break;
            case MessageGetActivity history:
                Replace(historyDataList, history.Activities!);
                break;
            case MessageGetLeagueMatchStatsOfUsers stats:
                // Ids and records are paired by position, and a club that has left the list
                // meanwhile is skipped.
                foreach (var (id, records) in stats.UserIDs!.Zip(stats.States))
                    statsList.Find(row => row.userData.id == id)?.MacthState = records;
                break;
        }
    }

    /// <summary>
    /// Runs after Keep, so FriendPoints already holds the new value: with 100 points before and 105
    /// now, the caller gets 100 and 105. For any other result it gets 0 and 0.
    /// </summary>
    private void EndGreeting(RESULT result, int pointsBefore)
    {
        var isSent = result == RESULT.SUCCESS;
        // Raised before the caller is told, so listeners have reacted by then.
        if (isSent) Greeted?.Invoke();
        // The answer to the first greeting was lost, and its points with it.
        if (result == RESULT.ALREADY_SEND) GameStateManager.UserData.GetServer(_ => Greeted?.Invoke(), force: true);
        callbackGreeting?.Invoke(result, isSent ? pointsBefore : 0, isSent ? FriendPoints : 0);
    }

    /// <summary>
    /// Lets go of the callers and listeners, so the manager does not keep them alive after the
    /// level.
    /// </summary>
    protected override void OnDestroy() => (callback, callbackGreeting, Greeted) = (null, null, null);
}

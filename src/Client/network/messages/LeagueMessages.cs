/*
 * Fetches opponents and league records, for this club, for several clubs or for a friend. The
 * parsing of states and histories lives in static methods of the single-club request, which the
 * request for several clubs calls once for each id. Both therefore give a record for every league
 * that LeagueDataManager knows, so its data must be loaded before a reply is read.
 */
using System.Globalization;

namespace Zel.Network;

/// <summary>Proposes clubs to play a league match against.</summary>
/// <param name="getCount">0 leaves the number to the server.</param>
public class MessageGetLeagueMatchOpponents(Message.Callback? callback, int getCount = 0)
    : RestMessage(Command.GetLeagueMatchOpponents, callback)
{
    public int GetCount { get; } = getCount;
    public List<OpponentData>? Opponents { get; private set; }

    protected override string Query => GetCount == 0 ? "" : UrlText.Piece(Key.cnt, GetCount);

    protected override void Read(Payload reply) => Opponents = reply.Records<OpponentData>(Key.opponents);
}

/// <summary>Fetches the club's record in every league and its matches, the latest first.</summary>
public class MessageGetLeagueMatchStats(Message.Callback? callback, Message.CallbackErrorDialog? callbackErrorDialog)
    : RestMessage(Command.GetLeagueMatchStats, callback, callbackErrorDialog)
{
    public Dictionary<int, LeagueMatchState>? States { get; private set; }
    public List<LeagueMatchHistory>? Histories { get; private set; }

    protected override void Read(Payload reply)
    {
        States = ReadStates(reply);
        Histories = ReadHistories(reply);
    }

    /// <summary>One record a league, also for those that the club never played in.</summary>
    internal static Dictionary<int, LeagueMatchState> ReadStates(Payload reply)
    {
        var states = reply.Records<LeagueMatchState>(Key.league_match_stats).ToDictionary(state => state.league_id);
        // TryAdd fills only the gaps. With leagues 1, 2 and 3 and a reply that has just 2, the
        // record of 2 stays and 1 and 3 get new ones.
        foreach (var league in LeagueDataManager.AllData) states.TryAdd(league.id, new LeagueMatchState(league.id));
        return states;
    }

    internal static List<LeagueMatchHistory> ReadHistories(Payload reply) =>
        reply.Records<LeagueMatchHistory>(Key.league_match_histories);
}

/// <summary>Fetches the same of several clubs; the results are in the order of the ids.</summary>
public class MessageGetLeagueMatchStatsOfUsers(Message.Callback? callback, List<int>? userIDs)
    : RestMessage(Command.GetLeagueMatchStatsOfUsers, callback)
{
    public MessageGetLeagueMatchStatsOfUsers(Callback? callback, int userID) : this(callback, [userID])
    {
    }

    /// <summary>
    /// The ids are taken from the friends now and in their order, so States and Histories line up
    /// with the list as it was at this moment.
    /// </summary>
    public MessageGetLeagueMatchStatsOfUsers(Callback? callback, List<FriendData> friends)
        : this(callback, friends.ConvertAll(friend => friend.userData.id))
    {
    }

    public List<int>? UserIDs { get; } = userIDs;
    public List<Dictionary<int, LeagueMatchState>> States { get; } = [];
    public List<List<LeagueMatchHistory>> Histories { get; } = [];

    protected override string Query => UserIDs == null ? "" : UrlText.Piece(Key.user_ids, string.Join(',', UserIDs));

    protected override void Read(Payload reply)
    {
        var users = reply.Object(Key.users);
        // Walks the ids that were asked for, not the clubs in the reply, so that index i means the
        // same club in all three lists. For ids 12 and 5, States[0] belongs to 12 whatever the
        // reply's order. Null ids add nothing.
        foreach (var id in UserIDs ?? [])
        {
            // The clubs are keyed by their id as text, and the invariant culture keeps that text
            // the same on every device.
            var user = users.Object(id.ToString(CultureInfo.InvariantCulture));
            States.Add(MessageGetLeagueMatchStats.ReadStates(user));
            Histories.Add(MessageGetLeagueMatchStats.ReadHistories(user));
        }
    }
}

/// <summary>Fetches a friend's club as an opponent.</summary>
public class MessageGetFriendMatchOpponent(int user_id, Message.Callback? callback) : RestMessage(Command.GetFriendMatchOpponents, callback)
{
    public int user_id { get; } = user_id;
    public OpponentData? Opponent { get; private set; }

    protected override string Query => UrlText.Piece(Key.user_id, user_id);

    /// <summary>
    /// May be null after a reply has been read, so check it before starting a match.
    /// </summary>
    protected override void Read(Payload reply) => Opponent = reply.RecordOrNull<OpponentData>(Key.opponent);
}

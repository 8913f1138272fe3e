/*
 * Answers a club's lists of friends and of open proposals, and searches the open clubs for new
 * ones. The lists come from Relations, which tells how each other club stands to the asking one. A
 * search first picks clubs by level, town or name, then Strangers drops those that can't be asked.
 * Neighbours uses Strangers too, when computer-run clubs look for someone to ask.
 */
using Zel.Network;
using static Zel.FriendData;

namespace Zel.Server;

/// <summary>Lists a club's friends, and finds clubs that could become some.</summary>
internal static class FriendLists
{
    private const int ByCode = 1, ByLevel = 1, ByTown = 2, ByName = 3;
    private const int MostFound = 50, LevelReach = 5;

    /// <summary>
    /// One list of the answer for each state. Relations.Of never yields STATUS_INITIAL, so the last
    /// list is filled only by a search for a code.
    /// </summary>
    private static readonly (string Key, STATE State)[] Lists =
    [
        (Key.friends, STATE.STATUS_FRIEND), (Key.inviting, STATE.STATUS_INVITING), (Key.invited, STATE.STATUS_INVITED),
        (Key.initial, STATE.STATUS_INITIAL),
    ];

    [Answers(Command.GetFriendships, Reads = true)]
    public static void GetFriendships(Call call)
    {
        var (own, listed) = (Clubs.Get(call, call.UserId), Relations.Of(call, call.UserId));
        if (call.Query(Key.filter_type) == ByCode)
        {
            var id = Invitations.FindClub(call, call.QueryText(Key.filter_value));
            // The club found replaces the whole listing and lands in the list of its state. The
            // club's own code gives NONE, which belongs to no list, so all of them stay empty, as
            // they do for an unknown code.
            listed = id == 0 ? [] : new() { [id] = Relations.Between(call, own.id, id) };
        }
        foreach (var (key, state) in Lists)
        {
            var clubs = listed.In(state).Select(id => Clubs.Show(call, id))
                .OrderByDescending(club => club.played_at, StringComparer.Ordinal);
            call.Answer(key, clubs.Select(club => new JsonObject
            {
                [Key.user] = Call.ToTree(club), [Key.time] = club.played_at, [Key.is_greeting] = own.IsGreeting(club.id) ? 1 : 0,
            }));
        }
        call.Answer(Key.user, own);
    }

    [Answers(Command.GetFriendCandidates, Reads = true)]
    public static void GetCandidates(Call call)
    {
        // Strangers is lazy, so room is checked only until enough clubs are found. A count of 0
        // becomes 1, and one of 200 becomes 50.
        var found = Strangers(call, call.UserId, Search(call)).Take(Math.Clamp(call.Query(Key.cnt, MostFound), 1, MostFound));
        call.Answer(Key.friend_candidates, found.Select(id => Clubs.Show(call, id)));
    }

    /// <summary>Those of some clubs with which a friendship could begin.</summary>
    public static IEnumerable<int> Strangers(Work work, int userId, List<int> clubs)
    {
        var known = Relations.Of(work, userId);
        // Relations in either direction rule a club out, also proposals not yet answered. HasRoom
        // queries the database for each club, so it comes last.
        return clubs.Where(id => id != userId && !known.ContainsKey(id) && Relations.HasRoom(work, id));
    }

    /// <summary>
    /// Clubs of players come before computer-run ones, then the nearest level, latest visit or
    /// shortest name. Level 20 finds levels 15 to 25. An unknown level or town, or a blank name,
    /// fails its guard and falls through to the refusal.
    /// </summary>
    private static List<int> Search(Call call) => call.Query(Key.type) switch
    {
        ByLevel when call.Query(Key.value) is var level && ClubLevelDataManager.ContainsId(level) => call.Sql.All<int>(
            $"""
            select id from open_clubs where abs(level - {level}) <= {LevelReach}
            order by is_computer, abs(level - {level}), played_at desc
            """),
        ByTown when call.Query(Key.value) is var town && HometownDataManager.ContainsId(town) => call.Sql.All<int>(
            $"select id from open_clubs where hometown_id = {town} order by is_computer, played_at desc"),
        ByName when call.QueryText(Key.value).Trim() is { Length: > 0 } text => call.Sql.All<int>(
            $"select id from open_clubs where holds(club_name, {text}) order by is_computer, length(club_name)"),
        _ => throw new Refusal(StatusCode.INVALID_REQUEST_PARAMETER),
    };
}

/*
 * Ties the club to the computer-run clubs nearest to it in level, taking them as one list in which
 * the place decides each one's part.
 */
namespace Zel.Server;

/// <summary>The seasoned club's friends, proposals in both directions, greetings from yesterday and some guests.</summary>
internal static class SeasonedFriends
{
    private const int Friends = 12, Asking = 2, Asked = 1, Greeting = 6, Guests = 4, Hour = 3600;

    [Seasoning(Order = -1)]
    private static void Befriend(Work work, Club club)
    {
        // Places 0 to 11 become friends, 12 and 13 stay proposers, and 14 is asked by the club.
        // The id settles equal distances, so the choice is repeatable.
        var near = work.Sql.All<int>(
            $"select id from clubs where is_computer = 1 order by abs(level - {club.level}), id limit {Friends + Asking + Asked}");
        foreach (var (place, id) in near.Index())
        {
            var isAsked = place >= Friends + Asking;
            Relations.Propose(work, isAsked ? club.id : id, isAsked ? id : club.id);
            if (place < Friends) work.Sql.Run($"update relations set is_accepted = 1 where proposer_id = {id} and asked_id = {club.id}");
        }
        foreach (var id in near.Take(Guests)) work.Sql.Run($"insert into invitations (user_id, inviter_id) values ({id}, {club.id})");
        club.invitation_point = Guests;
        foreach (var (place, id) in near.Take(Greeting).Index())
        {
            // Place 0 goes 40 hours back and place 5 goes 35, so the entries are written from old
            // to new.
            var then = work.At(work.Time - ((40 - place) * Hour));
            if (place == 0) Activity.Write(then, club.id, id, Activity.Invited);
            else Activity.Write(then, club.id, id, $"{place * 3}", ActivityDataMessageType.GREETING_COMMENT);
        }
    }
}

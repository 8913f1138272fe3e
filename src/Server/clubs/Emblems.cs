/*
 * Compares a club's achievements with the emblem table and puts the item of each newly earned
 * emblem into the club's in-box. Merits maps a condition to the number that counts for it, and
 * Send takes the emblems through it.
 */
using Zel.Network;

namespace Zel.Server;

/// <summary>Sends clubs the emblems that they have earned.</summary>
internal static class Emblems
{
    /// <summary>What an emblem's value is compared with.</summary>
    private static readonly Dictionary<EmblemConditionId, Func<Work, Club, long>> Merits = new()
    {
        [EmblemConditionId.LeagueClear] = (_, club) => club.league_id - 1,
        [EmblemConditionId.SupporterCount] = (_, club) => club.supporter_cnt,
        [EmblemConditionId.LoginCount] = (work, club) => Clubs.CountDays(work, club.id),
        [EmblemConditionId.GreetingCount] = (work, club) => Greetings.CountSent(work, club.id),
        [EmblemConditionId.FriendCount] = (_, club) => club.friend_count,
        [EmblemConditionId.TotalGameCount] = (work, club) => League.CountMatches(work, club.id),
        [EmblemConditionId.GamePoint] = (_, club) => club.game_point,
        [EmblemConditionId.Representative1Rank] = (work, club) => Seats.CountGreatFinals(work, club.id, rank: 1),
        [EmblemConditionId.Representative2Rank] = (work, club) => Seats.CountGreatFinals(work, club.id, rank: 2),
        [EmblemConditionId.Representative3Rank] = (work, club) => Seats.CountGreatFinals(work, club.id, rank: 3),
    };

    public static void Send(Work work, Club club)
    {
        if (club.is_computer != 0) return;
        // Worked out once before the loop, as several of these numbers cost a query.
        var merits = Merits.ToDictionary(merit => merit.Key, merit => merit.Value(work, club));
        // The in-box rows are the record of what was sent before; without them each call would
        // send the same emblems again.
        var sent = work.Sql.All<int>($"select target_id from box where user_id = {club.id} and reason_id = {InBoxReason.EMBLEM}");
        foreach (var emblem in EmblemDataManager.AllData)
        {
            // Conditions without an entry in Merits send nothing. A club in league 3 has a
            // LeagueClear merit of 2, enough for a value of 2 but not of 3.
            if (merits.TryGetValue(emblem.condition_id, out var merit) && merit >= emblem.condition_value && !sent.Contains(emblem.item_id))
                InBox.Put(work, club.id, InBoxReason.EMBLEM, ItemType.ITEM, emblem.item_id, 1);
        }
    }
}

using Zel.Network;

namespace Zel.Server;

/// <summary>What the clubs take home from a tournament.</summary>
internal static class LivePrizes
{
    /// <summary>The stakes go to the champion, whoever he is; coins and tickets on top only to those who have played.</summary>
    /// <param name="champion">null for a club of the tables</param>
    public static void Award(Work work, LiveRoom room, List<RoomMember> members, RoomMember? champion)
    {
        var (pot, terms) = (members.Sum(member => member.staked), room.Terms);
        foreach (var member in members)
        {
            member.staked = 0;
            RoomMembers.Save(work, member);
            if (member.is_computer) continue;
            var (club, isChampion) = (Clubs.Get(work, member.user_id), member == champion);
            var (coins, tickets) = LiveRules.GetPrize(terms, room.size, IsRewarded(member, isChampion), isChampion, pot);
            Items.Give(work, club, LiveRules.Coin, coins);
            if (tickets == 0) continue;
            Items.Give(work, club, LiveRules.Ticket, tickets);
            LiveCampaigns.Count(work, club.id, LiveCampaigns.Goal.Trophies, 1);
        }
    }

    /// <summary>A champion's last opponent may have left in the middle of his only match.</summary>
    public static bool IsRewarded(RoomMember member, bool isChampion) => member.has_saved || (isChampion && member.has_started);
}

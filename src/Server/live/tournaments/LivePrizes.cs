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
            var coins = (IsRewarded(member, isChampion) ? terms.award_coin_participant : 0) + (isChampion ? pot : 0);
            Items.Give(work, club, LiveRules.Coin, coins);
            if (!isChampion || !member.has_started) continue;
            Items.Give(work, club, LiveRules.Coin, terms.award_coin_champion);
            // One for each round.
            Items.Give(work, club, LiveRules.Ticket, (int)room.size);
            LiveCampaigns.Count(work, club.id, LiveCampaigns.Goal.Trophies, 1);
        }
    }

    /// <summary>A champion's last opponent may have left in the middle of his only match.</summary>
    public static bool IsRewarded(RoomMember member, bool isChampion) => member.has_saved || (isChampion && member.has_started);
}

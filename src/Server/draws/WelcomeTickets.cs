using Zel.Network;

namespace Zel.Server;

/// <summary>The tickets for draws that only new clubs may play.</summary>
internal static class WelcomeTickets
{
    /// <summary>Once a club isn't new any more, those that it has left become silver ones: in the in-box, where they are told of.</summary>
    public static void Redeem(Work work, Club club)
    {
        if (!Clubs.IsEstablished(work, club)) return;
        var silver = Work.Constant("SILVER_TICKET_ITEM_ID");
        foreach (var ticket in GachaGroupDataManager.TicketsOfNewClubs)
        {
            work.Sql.Run(
                $"""
                update box set target_id = {silver}
                where user_id = {club.id} and target_type = {ItemType.ITEM} and target_id = {ticket} and received_at is null
                """);
            var left = (int)Items.Count(work, club, ticket);
            if (left > 0 && Items.Take(work, club, ticket, left)) InBox.Put(work, club.id, InBoxReason.REWARD, silver, left);
        }
    }
}

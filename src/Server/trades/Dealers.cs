/*
 * Plays the computer-run clubs' part in trading and sends their presents. BeginDay may make a
 * player an offer; a player's own proposal or answer goes through Hear, which books a Turn in the
 * agenda. When the Turn comes due, it loads the trade afresh and either answers it as partner or
 * decides on it as proposer. DealerStock finds and weighs the goods, and Trades carries out the
 * step.
 */
using Zel.Network;

namespace Zel.Server;

/// <summary>Computer-run friends give presents, answer offers and make some of their own.</summary>
internal static class Dealers
{
    private const int Thinking = 60, DaysPerPresent = 3, DaysPerOffer = 7, FirstRarity = 3, LevelOfBetterOffers = 20;
    private const int TrainingDrink = 1, MatchDrink = 2;

    /// <summary>A player has come on a new day.</summary>
    /// <param name="friends">His computer-run friends, shuffled.</param>
    public static void BeginDay(Work work, Club club, int[] friends)
    {
        // The empty case must leave here, because the present below comes from the last friend in
        // the array.
        if (friends.Length == 0 || Clubs.IsBlacklisted(work, club.id)) return;
        var day = Clubs.CountDays(work, club.id);
        if (day % DaysPerPresent == 0 && !PresentRules.IsTooNew(club))
        {
            int[] presents = [TrainingDrink, MatchDrink, Work.Constant("BRONZE_TICKET_ITEM_ID")];
            InBox.Send(work, friends[^1], club, InBoxReason.PRESENT, new(ItemType.ITEM, presents[work.Dice.Next(presents.Length)]));
        }
        // Day 21 divides by both 3 and 7, so a present and an offer can fall together.
        if (day % DaysPerOffer == 0 && club.IsEstablished && Trades.FindLive(work, club.id) == null) Offer(work, club, friends);
    }

    /// <summary>A player has taken his step in a trade.</summary>
    public static void Hear(Call call, Trade trade)
    {
        if (Clubs.Get(call, trade.OtherThan(call.UserId).ClubId).is_computer != 0) Agenda.After(call, Thinking, new Turn(trade.id));
    }

    private static void Offer(Work work, Club club, int[] friends)
    {
        // Find gives 0 when each friend is already in a trade, hence the test for an id above 0.
        if (Array.Find(friends, id => Trades.FindLive(work, id) == null) is not (> 0 and var dealerId)) return;
        var rarity = club.level < LevelOfBetterOffers ? FirstRarity : FirstRarity + 1;
        if (new DealerStock(work, dealerId, club.id, work.Dice).Sign([rarity]) is { } men)
            Trades.Propose(work, Clubs.Get(work, dealerId), club.id, new(men, []));
    }

    private static void Answer(Work work, Trade trade)
    {
        // Counts completed trades that the player proposed; in one that a dealer proposed, the
        // player is to_user_id.
        var hasDealtToday = work.Sql.Find<bool>(
            $"""
            select 1 from trades join clubs on clubs.id = to_user_id
            where from_user_id = {trade.from_user_id} and done_on = {work.Day} and is_computer = 1
            """);
        if (!hasDealtToday && DealerStock.Match(work, trade) is { } answer) Trades.Answer(work, trade, answer);
        else Trades.CallOff(work, trade, trade.to_user_id);
    }

    private static void Decide(Work work, Trade trade)
    {
        // An answer worth 80 against an offer worth 100 is accepted, one worth 79 is not.
        if (DealerStock.IsFair(Goods.Of(work, trade.Partner).Worth, Goods.Of(work, trade.Proposer).Worth)) Trades.Complete(work, trade);
        else Trades.CallOff(work, trade, trade.from_user_id);
    }

    [Deed("take turn in trade")]
    internal sealed record Turn(int Trade) : IDeed
    {
        public void Do(Work work)
        {
            // Ending a trade drops its Lapse but not its Turn, so the trade may be over by now.
            if (Trades.Find(work, Trade) is not { alive: 1 } trade) return;
            if (trade.IsAnswered) Decide(work, trade);
            else Answer(work, trade);
        }
    }
}

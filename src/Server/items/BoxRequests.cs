/*
 * Handles the requests that empty the in-box. The three for a single entry run through Take, which
 * loads the club and the waiting entry, lets a callback use it, charges the cost of receiving,
 * closes the entry and answers; footballers go to BoxSigning, items to GiveWhole. ReceiveAll and
 * Sell have paths of their own, without that charge. Entries are closed only after they have been
 * used, so a refusal on the way never reaches the closing.
 */
using System.Globalization;
using Zel.Network;

namespace Zel.Server;

/// <summary>Takes entries out of the in-box: to keep them, or to sell them.</summary>
internal static class BoxRequests
{
    [Answers(Command.ReceiveUserBoxItem)]
    public static void Receive(Call call) => Take(call, (club, entry) =>
    {
        if (entry.IsFootballer()) return new BoxSigning(call, club, entry).Receive(toCenter: call.Body.Find(Key.send_to_center, 0) != 0);
        GiveWhole(call, club, entry.target_id, entry.cnt);
        return null;
    });

    [Answers(Command.MessageReceiveUserBoxItemWithLevelup)]
    public static void LevelUp(Call call) => Take(call, (club, entry) => new BoxSigning(call, club, entry).LevelUp());

    [Answers(Command.MessageReceiveUserBoxItemWithExceedLimit)]
    public static void ExceedLimit(Call call) => Take(call, (club, entry) => new BoxSigning(call, club, entry).LevelUpBeyondTop());

    /// <summary>Items only, the oldest first, and each entry whole or not at all: footballers need a decision.</summary>
    [Answers(Command.ReceiveMultiUserBoxItem)]
    public static void ReceiveAll(Call call)
    {
        var (club, wanted) = (Clubs.Get(call, call.UserId), call.Body.Ints(Key.id));
        // Distinct keeps an id that was sent twice from being given twice. GetWaiting throws for
        // an id that does not wait, and that refuses the whole request.
        var entries = wanted.Count > 0
            ? [.. wanted.Distinct().Order().Select(id => InBox.GetWaiting(call, id))]
            : call.Sql.All<BoxEntry>(
                $"select id, target_type, target_id, cnt from box where user_id = {club.id} and received_at is null order by id");
        var (taken, counts) = (new List<int>(), new Dictionary<int, int>());
        foreach (var ofItem in entries.Where(entry => entry.target_type == ItemType.ITEM).GroupBy(entry => entry.target_id))
        {
            var (room, count) = (Items.Room(call, club, ofItem.Key), 0);
            // Where is lazy and reads count anew for each entry, so this must not be turned into a
            // list beforehand. With room for 10 and entries of 4, 7 and 5, the 4 is taken, the 7
            // exceeds the 6 left and is passed over, and the 5 still fits, which makes 9.
            foreach (var entry in ofItem.Where(entry => entry.cnt <= room - count))
            {
                count += entry.cnt;
                taken.Add(entry.id);
            }
            if (count > 0) Items.Give(call, club, ofItem.Key, counts[ofItem.Key] = count);
        }
        InBox.Close(call, taken);

        call.Answer(Key.user, Clubs.Get(call, club.id));
        call.Answer(Key.received_count, taken.Count);
        // The ids were gathered item by item, so they are sorted again before they get their
        // numbered keys, which count from 0.
        foreach (var (place, id) in taken.Order().Index())
            call.Answer(Key.received_id + place.ToString(CultureInfo.InvariantCulture), id.ToString(CultureInfo.InvariantCulture));
        call.Answer(Key.total_Point, counts.GetValueOrDefault(Items.ClubMoney));
        call.Answer(Key.total_Money, counts.GetValueOrDefault(Work.Constant("ZEL_POINT_ITEM_ID")));
        call.Answer(Key.received_items, counts.Select(item => new JsonObject { [Key.item_id] = item.Key, [Key.count] = item.Value }));
        // The entries still include footballers, so a single one left waiting makes this true even
        // if every item fitted.
        call.Answer(Key.has_item_cannot_receive, taken.Count < entries.Count);
    }

    [Answers(Command.SellUserBoxItem)]
    public static void Sell(Call call)
    {
        var (club, entry) = (Clubs.Get(call, call.UserId), InBox.GetWaiting(call, call.Body.Get<int>(Key.id)));
        var reward = call.Body.Find(Key.sale_return_type, 0);
        if (entry.Item() is { can_sell: 0 } || entry.Person() is { can_sell: 0 }) throw new Refusal(StatusCode.ITEM_CANNOT_SELL);
        // Reward 0 stands for club money at the sale price. Any other must be among the person's
        // sale items, so an entry without a person can only be sold for money.
        var chosen = entry.Person()?.GetSaleItem(reward);
        if (reward != 0 && chosen == null) throw new Refusal(StatusCode.INVALID_REQUEST_PARAMETER);
        GiveWhole(call, club, chosen?.Item.id ?? Items.ClubMoney, chosen?.Count ?? entry.SalePrice());
        InBox.Close(call, [entry.id], isSold: true);

        call.Answer(Key.game_point, club.game_point);
        call.Answer(Key.item_id, chosen?.Item.id ?? 0);
        call.Answer(Key.item_count, chosen?.Count ?? 0);
        call.Answer(Key.user, Clubs.Get(call, club.id));
    }

    /// <param name="use">Makes use of the entry, and says which footballer it has brought or changed.</param>
    private static void Take(Call call, Func<Club, BoxEntry, OwnedFootballerData?> use)
    {
        var (club, entry) = (Clubs.Get(call, call.UserId), InBox.GetWaiting(call, call.Body.Get<int>(Key.id)));
        var footballer = use(club, entry);
        Items.Charge(call, club, entry.ReceiveCost());
        InBox.Close(call, [entry.id]);

        call.Answer(Key.user_team, Teams.Find(call, club.id));
        call.Answer(Key.user_footballer, footballer);
        // Null for an item, since its callback returns no footballer.
        call.Answer(Key.pitchwright, footballer == null ? null : Footballers.Pitchwrights(call, [footballer]).FirstOrDefault());
        call.Answer(Key.user, Clubs.Get(call, club.id));
    }

    private static void GiveWhole(Work work, Club club, int itemId, long count)
    {
        // The check sees the full long count before it is narrowed to int for Give.
        if (!Items.Fits(work, club, itemId, count)) throw new Refusal(StatusCode.INCONSISTENT);
        Items.Give(work, club, itemId, (int)count);
    }
}

/*
 * Lists what a club can give away and sends gifts to friends. Send and PassOn differ only in how
 * they take the gift from the sender, from his possessions or from his in-box; each hands that
 * step to Give as a callback returning a Parcel. Give first checks friendship, both clubs'
 * standing and the blacklist, then runs the callback and puts the parcel into the friend's in-box.
 */
using Zel.Network;

namespace Zel.Server;

internal static class GiftRequests
{
    /// <summary>The whole squad, each man with what ties him, and then the items that may be given away.</summary>
    [Answers(Command.GetGifts, Reads = true)]
    public static void List(Call call)
    {
        var (limit, offset) = (call.Query(Key.limit), call.Query(Key.offset));
        if (limit < 0 || offset < 0) throw new Refusal(StatusCode.INVALID_REQUEST_PARAMETER);

        var ties = new Ties(call, call.UserId);
        // Only what an entry needs: a squad is read anew for each page.
        var squad = call.Sql.All<OwnedFootballerData>(
            $"""
            select id, footballer_type, footballer_id, trade, can_gift from footballers
            where user_id = {call.UserId} and footballer_type <> {OwnedFootballerType.Center} order by id
            """);
        // A state of 0 means that nothing ties the man; TakeFootballer refuses any other.
        var footballers = squad.Select(man => Entry(Parcel.Of(man).Type, man.footballer_id, ties.StateOf(man)));
        var items = Items.All(call, call.UserId).Select(stack => stack.item_id).Order()
            .Where(id => ItemDataManager.Find(id) is { can_gift: not 0 }).Select(id => Entry(ItemType.ITEM, id, 0));
        // One offset runs over both lists. With 12 footballers, offset 10 and limit 5 give the
        // last two of them and the first three items. A limit of 0 means no limit.
        call.Answer(Key.gifts, footballers.Concat(items).Skip(offset).Take(limit == 0 ? int.MaxValue : limit));
    }

    [Answers(Command.SendGift)]
    public static void Send(Call call) => Give(call, (club, id) =>
    {
        var label = call.Body.Get<string>(Key.type);
        // The label is compared with GetLabel, the same text that Entry puts into the list, so a
        // client can send back what it was given.
        return Enum.GetValues<ItemType>().FirstOrDefault(type => type.GetLabel() == label) switch
        {
            ItemType.ITEM => TakeItem(call, club, id),
            ItemType.PC_FOOTBALLER => TakeFootballer(call, club, OwnedFootballerType.Pc, id),
            ItemType.BC_FOOTBALLER => TakeFootballer(call, club, OwnedFootballerType.Barcode, id),
            _ => throw new Refusal(StatusCode.ITEM_CANNOT_GIFT_STATE),
        };
    });

    [Answers(Command.SendGiftFromUserBox)]
    public static void PassOn(Call call) => Give(call, (club, id) =>
    {
        var entry = InBox.GetWaiting(call, id);
        if (entry.reason_id.IsRestricted()) throw new Refusal(StatusCode.CAMPAIGN_GACHA_CANT_GIFTING);
        if (!entry.MayBePassedOn()) throw new Refusal(StatusCode.ITEM_CANNOT_GIFT_STATE);
        Items.Charge(call, club, entry.SendCost());
        // The sender's entry is closed as given, and Give then makes a new one for the friend,
        // with the same count.
        InBox.Close(call, [id], isGiven: true);
        return new(entry.target_type, entry.target_id, entry.cnt);
    });

    /// <param name="take">Takes what the request names away from the sender, with its fee.</param>
    private static void Give(Call call, Func<Club, int, Parcel> take)
    {
        var (club, friendId) = (Clubs.Get(call, call.UserId), call.Body.Get<int>(Key.to_user_id));
        // These checks must stay ahead of the callback, which already takes goods and fees from
        // the sender.
        if (Relations.Between(call, club.id, friendId) != FriendData.STATE.STATUS_FRIEND) throw new Refusal(StatusCode.NOT_FRIEND);
        var friend = Clubs.Get(call, friendId);
        if (!club.IsEstablished) throw new Refusal(StatusCode.NEWBIE_CAN_NOT_GIFT);
        if (PresentRules.IsTooNew(friend)) throw new Refusal(StatusCode.NEWBIE_CAN_NOT_GIFT_TO);
        if (Clubs.IsBlacklisted(call, club.id)) throw new Refusal(StatusCode.PRESENT_BLACKLIST_USER_FROM);
        if (Clubs.IsBlacklisted(call, friendId)) throw new Refusal(StatusCode.PRESENT_BLACKLIST_USER_TO);

        // The argument is evaluated before Send runs, so if the taking is refused, nothing reaches
        // the friend.
        InBox.Send(call, club.id, friend, InBoxReason.PRESENT, take(club, call.Body.Get<int>(Key.id)));
        call.Answer(Key.user, Clubs.Get(call, club.id));
    }

    private static Parcel TakeItem(Work work, Club club, int id)
    {
        if (ItemDataManager.Find(id) is not { } item || !Items.Take(work, club, id)) throw new Refusal(StatusCode.GIFT_NOT_FOUND);
        // The count is read after Take, so 0 means that the piece just taken was the last. Of two
        // worn shirts one may go, as 1 remains; a single worn one may not.
        if (item.can_gift == 0 || (ClubItems.IsWorn(item, club) && Items.Count(work, club, id) == 0))
            throw new Refusal(StatusCode.ITEM_CANNOT_GIFT_STATE);
        return new(ItemType.ITEM, id);
    }

    private static Parcel TakeFootballer(Work work, Club club, OwnedFootballerType kind, int personId)
    {
        // The id is that of the person, not of the owned row, and the two kinds may share numbers,
        // so the kind has to match too.
        var footballer = Footballers.Meet(work, club.id).Values
            .FirstOrDefault(one => one.footballer_type == kind && one.footballer_id == personId)
            ?? throw new Refusal(StatusCode.GIFT_NOT_FOUND);
        if (new Ties(work, club.id).StateOf(footballer) != 0) throw new Refusal(StatusCode.ITEM_CANNOT_GIFT_STATE);
        Items.Charge(work, club, PresentRules.SendCostOf(footballer));
        Footballers.Remove(work, footballer);
        // The parcel is made from the object in memory, so it can still be built after the
        // removal.
        return Parcel.Of(footballer);
    }

    private static ItemGift Entry(ItemType type, int id, int state) => new() { type = type.GetLabel(), id = id, state = state };
}

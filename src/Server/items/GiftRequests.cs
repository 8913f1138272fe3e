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
        var footballers = squad.Select(man => Entry(
            man.footballer_type == OwnedFootballerType.Barcode ? ItemType.BC_FOOTBALLER : ItemType.PC_FOOTBALLER,
            man.footballer_id, ties.StateOf(man)));
        var items = Items.All(call, call.UserId).Select(stack => stack.item_id).Order()
            .Where(id => ItemDataManager.Find(id) is { can_gift: not 0 }).Select(id => Entry(ItemType.ITEM, id, 0));
        call.Answer(Key.gifts, footballers.Concat(items).Skip(offset).Take(limit == 0 ? int.MaxValue : limit));
    }

    private static ItemGift Entry(ItemType type, int id, int state) => new() { type = type.GetLabel(), id = id, state = state };
}

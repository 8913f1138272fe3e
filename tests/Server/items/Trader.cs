/*
 * Plays a club that is far enough along to send gifts, empty its in-box and trade with others.
 * Found prepares it once by direct statements, with known money and stock; from then on nearly
 * everything is done and read by requests, so tests see what a player would see. Most helpers
 * return just the status code, because refusals are tested as often as successes. Both sides of a
 * trade pass through Offer, which builds the query and body.
 */
using Zel.Network;
using Zel.Server;

namespace Zel.Tests;

/// <summary>An established club that gives, collects and trades request by request.</summary>
internal sealed class Trader(ServerStage stage, Player player) : IDisposable
{
    /// <summary>
    /// Till and Stock are the starting amounts that Found sets, so a test can work out what must be
    /// left.
    /// </summary>
    public const int Drink = 1, MatchDrink = 2, Book = 20, Till = 100_000, Stock = 20;

    public int Id => player.UserId;

    public Player Player => player;

    /// <param name="friends">Those whose friend it is from the start.</param>
    public static async Task<Trader> Found(ServerStage stage, params Trader[] friends)
    {
        var trader = new Trader(stage, await stage.NewClub());
        await stage.Open(trader.Player);
        // All is set in one work after the club has been opened, so these values replace whatever
        // it had by then.
        await stage.Change(work =>
        {
            work.Sql.Run($"update accounts set login_count = 10 where user_id = {trader.Id}");
            work.Sql.Run($"update clubs set level = 10, game_point = {Till} where id = {trader.Id}");
            // Entries from the founding are closed, so that later ones are the test's own.
            InBox.Close(work, work.Sql.All<int>($"select id from box where user_id = {trader.Id}"));
            // The values follow the order of the table's columns: owner, item, count. An existing
            // stack is replaced and not added to.
            foreach (var item in new[] { Drink, MatchDrink, Book })
                work.Sql.Run($"insert or replace into items values ({trader.Id}, {item}, {Stock})");
            foreach (var friend in friends) Befriend(work, trader.Id, friend.Id);
        });
        return trader;
    }

    /// <summary>
    /// One accepted row makes the friendship, with no proposal to be answered first.
    /// </summary>
    private static void Befriend(Work work, int one, int other) =>
        work.Sql.Run($"insert or replace into relations (proposer_id, asked_id, is_accepted) values ({one}, {other}, 1)");

    /// <summary>Men who may be given away, and whom no new club has.</summary>
    public static PcFootballerData Person(int rarity, int number = 0) => PcFootballerDataManager.AllData
        .Where(person => person is { can_gift: 1, legend: 0, can_sell: 1 } && person.rarity_id == rarity)
        .Where(person => person.category_id != PcFootballerData.FOOTBALLER_CATEGORY.DEFAULT).Reverse().ElementAt(number);

    /// <summary>
    /// Unlike ItemClub.Sign, this leaves a copy that the club already has, so two of the same
    /// person can stand side by side.
    /// </summary>
    public async Task<OwnedFootballerData> Sign(PcFootballerData person, Action<OwnedFootballerData>? change = null)
    {
        var man = Footballers.Make(person, Id);
        man.SetupCommon(person);
        change?.Invoke(man);
        await stage.Change(work => Footballers.Add(work, man));
        return man;
    }

    /// <summary>Says the number of the new entry.</summary>
    public async Task<int> Put(ItemType type, int id, int count = 1, InBoxReason reason = InBoxReason.REWARD)
    {
        await stage.Change(work => InBox.Put(work, Id, reason, type, id, count));
        // The request lists the newest entry first, so the one just put in is at the front.
        return (await Box())[0].id;
    }

    /// <summary>
    /// A FormattableString hands its values to Sql.Run apart from the text; a plain string isn't
    /// accepted here.
    /// </summary>
    public Task Set(FormattableString statement) => stage.Change(work => work.Sql.Run(statement));

    public async Task<long> Money() => (await player.GetClub()).game_point;

    /// <summary>
    /// A club without a stack of this item counts as having 0.
    /// </summary>
    public async Task<int> Count(int item) =>
        (await player.Ask(Command.GetUserItemStacks)).Data.Records<ItemStack>(Key.items).Find(stack => stack.item_id == item)?.cnt ?? 0;

    public async Task<List<InBoxItemData>> Box(string query = "") =>
        (await player.Ask(Command.GetUserBoxItems, query: query)).Data.Records<InBoxItemData>(Key.items);

    /// <summary>
    /// Sends the id and one more pair. A command that needs only the id gets a pair named "other"
    /// with 0.
    /// </summary>
    public async Task<StatusCode> Ask(Command command, int id, string key = "other", object? value = null) =>
        (await player.Ask(command, new() { [Key.id] = id, [key] = value ?? 0 })).Code;

    public Task<StatusCode> Receive(int id, bool toCenter = false) =>
        Ask(Command.ReceiveUserBoxItem, id, Key.send_to_center, toCenter ? 1 : 0);

    /// <summary>
    /// The list of ids is empty, so no single entry is named.
    /// </summary>
    public Task<Reply> ReceiveAll() => player.Ask(Command.ReceiveMultiUserBoxItem, new() { [Key.id] = new JsonArray() });

    /// <summary>
    /// The type travels as its label and not as its number.
    /// </summary>
    public async Task<StatusCode> Give(int to, ItemType type, int id) =>
        (await player.Ask(Command.SendGift, new() { [Key.to_user_id] = to, [Key.id] = id, [Key.type] = type.GetLabel() })).Code;

    /// <summary>
    /// Here the id is that of an in-box entry, so the gift goes on without being received first.
    /// </summary>
    public Task<StatusCode> PassOn(int to, int id) => Ask(Command.SendGiftFromUserBox, id, Key.to_user_id, to);

    public Task<StatusCode> Propose(int to, long[] men, params (int Item, int Count)[] items) =>
        Offer(Command.ProposeTrade, $"&to_user_id={to}", men, items);

    /// <summary>
    /// Without men and items the trade is accepted with nothing in return.
    /// </summary>
    public Task<StatusCode> Accept(int trade, long[]? men = null, params (int Item, int Count)[] items) =>
        Offer(Command.AcceptTrade, $"&trade_id={trade}", men ?? [], items);

    public async Task<StatusCode> Cancel(int trade) => (await player.Ask(Command.CancelTrade, query: $"&trade_id={trade}")).Code;

    /// <summary>
    /// Gives null when there is no trade, and throws if the club has more than one.
    /// </summary>
    public async Task<TradesData?> Trade() => (await player.Ask(Command.GetTrade)).Data.Records<TradesData>(Key.trades).SingleOrDefault();

    /// <summary>Reads them, so that they don't come again.</summary>
    public async Task<string> Notices()
    {
        var notices = (await player.Ask(Command.TradeNotify)).Data.Records<NotifyData>(Key.notifies);
        // Asking again with a trade's id marks that notice as read. The types are then joined in
        // order, so types 1 and 3 give "13".
        foreach (var notice in notices) await player.Ask(Command.TradeNotify, query: $"&trade_id={notice.id}");
        return string.Concat(notices.Select(notice => (int)notice.type));
    }

    /// <summary>All that the club has, for comparing.</summary>
    public async Task<string> Books() => string.Join(" | ",
        await Money(), await Count(Drink), await Count(Book), string.Join(' ', (await Box()).Select(entry => entry.id)),
        string.Join(' ', (await player.GetFootballers()).Select(man => $"{man.id}:{man.level}:{man.trade}")));

    public void Dispose() => player.Dispose();

    private async Task<StatusCode> Offer(Command command, string query, long[] men, (int Item, int Count)[] items)
    {
        var goods = new TradeItemSendParameter([.. items.Select(one => new TradeItemData { item_id = one.Item, item_count = one.Count })]);
        // The men are numbered from 1: ids 7 and 9 become user_footballer_id1=7 and
        // user_footballer_id2=9.
        query += string.Concat(men.Select((id, place) => $"&user_footballer_id{place + 1}={id}"));
        // With no items there is no body at all, rather than an empty list.
        return (await player.Ask(command, items.Length == 0 ? null : JsonHelper.ToJson(goods), query)).Code;
    }
}

/*
 * Fetches histories page by page: footballers drawn, items drawn, entries taken out of the in-box
 * and gifts sent. The paged base is given the command, the list's key and the page, and supplies
 * Entries, which each class exposes under its own name. The two draw histories also index their
 * entries by id.
 */
namespace Zel.Network;

/// <summary>The footballers that the club drew.</summary>
public class MessageGetGatyaHistory(Message.Callback? callback, int page)
    : PagedMessage<GatyaHistoryData>(Command.GetGachaListHistories, Key.gacha_footballer_histories, callback, page)
{
    public List<GatyaHistoryData>? listHistoryFootBaller => Entries;
    public Dictionary<int, GatyaHistoryData>? HistoryFootBaller { get; private set; }

    /// <summary>
    /// Adds a lookup by id beside the list; use the list where the order of the entries matters.
    /// </summary>
    protected override void Check(List<GatyaHistoryData> entries) => HistoryFootBaller = ById(entries, entry => entry.id);
}

/// <summary>The items that the club drew.</summary>
public class MessageGetItemGatyaHistory(Message.Callback? callback, int page)
    : PagedMessage<ItemGatyaHistoryData>(Command.GetItemGachaHistories, Key.item_gacha_histories, callback, page)
{
    public List<ItemGatyaHistoryData>? listHistoryItems => Entries;
    public Dictionary<int, ItemGatyaHistoryData>? HistoryItems { get; private set; }

    protected override void Check(List<ItemGatyaHistoryData> entries) => HistoryItems = ById(entries, entry => entry.id);
}

/// <summary>What the club took out of its in-box.</summary>
public class MessageGetUserBoxHistoryItems(Message.Callback? callback, int page)
    : PagedMessage<InBoxHistoryItemData>(Command.GetUserBoxHistoryItems, Key.user_box_histories, callback, page)
{
    public List<InBoxHistoryItemData>? listInBoxHistoryItemList => Entries;
}

/// <summary>What the club gave away.</summary>
public class MessageGetUserBoxSendHistoryItems(Message.Callback? callback, int page)
    : PagedMessage<InBoxSendHistoryItemData>(Command.GetUserBoxSendHistoryItems, Key.user_box_histories, callback, page)
{
    private const int Sent = 2;

    public List<InBoxSendHistoryItemData>? listInBoxSendHistoryItemList => Entries;

    /// <summary>
    /// Page 0 sends no query at all, so the type is left out too. Other pages add type 2 to the
    /// base's query.
    /// </summary>
    protected override string Query => TagetPage == 0 ? "" : base.Query + UrlText.Piece(Key.type, Sent);
}

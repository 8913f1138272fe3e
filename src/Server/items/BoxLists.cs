/*
 * Answers two read-only requests about the in-box table. ListWaiting returns the asker's entries
 * that are not yet received, narrowed by a filter and cut by offset and limit; ListHistory returns
 * one numbered page of what came to the asker or was sent by him. Both read BoxEntry rows and
 * share the look-ups for names, but waiting entries go out as they are, while history rows pass
 * through Describe, which writes their numbers as text.
 */
using System.Globalization;
using Zel.Network;

namespace Zel.Server;

/// <summary>Tells what waits in an in-box, and what has come and gone.</summary>
internal static class BoxLists
{
    private const int PerPage = 30, SentHistory = 2;

    /// <summary>
    /// ListWaiting refuses a filter that has no key here, so a new filter needs its entry before it
    /// can be asked for.
    /// </summary>
    private static readonly Dictionary<InBoxFilter, ItemType[]> Filters = new()
    {
        [InBoxFilter.ALL] = Enum.GetValues<ItemType>(),
        [InBoxFilter.ITEM] = [ItemType.ITEM],
        [InBoxFilter.PC_FOOTBALLER] = [ItemType.PC_FOOTBALLER],
        [InBoxFilter.PITCHWRIGHT] = [ItemType.BC_FOOTBALLER],
        [InBoxFilter.FOOTBALLER] = [ItemType.PC_FOOTBALLER, ItemType.BC_FOOTBALLER],
    };

    [Answers(Command.GetUserBoxItems, Reads = true)]
    public static void ListWaiting(Call call)
    {
        var (limit, offset) = (call.Query(Key.limit), call.Query(Key.offset));
        if (limit < 0 || offset < 0 || !Filters.TryGetValue((InBoxFilter)call.Query(Key.filter_type, (int)InBoxFilter.ALL), out var types))
            throw new Refusal(StatusCode.INVALID_REQUEST_PARAMETER);
        // The type filter runs before Skip and Take, so the offset counts entries of the chosen
        // types alone. A limit of 0 means no limit.
        var entries = call.Sql.All<BoxEntry>($"select * from box where user_id = {call.UserId} and received_at is null order by id desc")
            .Where(entry => types.Contains(entry.target_type)).Skip(offset).Take(limit == 0 ? int.MaxValue : limit).ToList();
        foreach (var entry in entries) (entry.name, entry.send_club_name) = (NameOf(call, entry), NameOfClub(call, entry.send_user_id));
        call.Answer(Key.items, entries);
        call.Answer(Key.user, Clubs.Get(call, call.UserId));
    }

    /// <summary>Both histories have one path. A page beyond the last is the last.</summary>
    [Answers(Command.GetUserBoxHistoryItems, Reads = true)]
    public static void ListHistory(Call call)
    {
        var (user, isSent) = (call.UserId, call.Query(Key.type) == SentHistory);
        // What was sent is listed only where it was a present. The other list also holds entries
        // that still wait, which Describe marks with received 0.
        var ids = isSent
            ? call.Sql.All<int>($"select id from box where send_user_id = {user} and reason_id = {InBoxReason.PRESENT} order by id desc")
            : call.Sql.All<int>($"select id from box where user_id = {user} order by id desc");
        // With 61 ids there are (61 + 29) / 30 = 3 pages, and a request for page 9 gets page 3.
        // With no ids both numbers are 0, and a Skip of -30 skips nothing, so the list is simply
        // empty.
        var pages = (ids.Count + PerPage - 1) / PerPage;
        var page = Math.Min(Math.Max(call.Query(Key.page), 1), pages);
        var entries = ids.Skip((page - 1) * PerPage).Take(PerPage)
            .Select(id => call.Sql.Find<BoxEntry>($"select * from box where id = {id}")!);

        call.Answer(Key.now_page, page);
        call.Answer(Key.max_page, pages);
        call.Answer(Key.count_per_page, PerPage);
        call.Answer(Key.user_box_histories, entries.Select(entry => Describe(call, entry, isSent)));
    }

    /// <summary>
    /// An entry that still waits has no received_at, so its updated_at falls back to the time it
    /// was stored.
    /// </summary>
    private static BoxHistoryData Describe(Work work, BoxEntry entry, bool isSent)
    {
        BoxHistoryData told = isSent
            ? new InBoxSendHistoryItemData { receive_user_id = Write(entry.user_id), receive_club_name = NameOfClub(work, entry.user_id) }
            : new InBoxHistoryItemData
            {
                send_user_id = Write(entry.send_user_id ?? 0), send_club_name = NameOfClub(work, entry.send_user_id),
                sell = Write(entry.sold), given = Write(entry.given),
            };
        (told.id, told.reason_id) = (Write(entry.id), Write((int)entry.reason_id));
        (told.target_type, told.target_id) = (Write((int)entry.target_type), Write(entry.target_id));
        (told.name, told.cnt, told.received) = (NameOf(work, entry), Write(entry.cnt), Write(entry.received_at == null ? 0 : 1));
        (told.created_at, told.updated_at) = (entry.stored_at, entry.received_at ?? entry.stored_at);
        return told;
    }

    /// <summary>
    /// Names of barcode footballers come from the database, the others from the data managers. A
    /// name that is not found becomes an empty string.
    /// </summary>
    private static string NameOf(Work work, BoxEntry entry) => entry.target_type switch
    {
        ItemType.ITEM => ItemDataManager.Find(entry.target_id)?.name,
        ItemType.BC_FOOTBALLER => work.Sql.Find<string>($"select name from pitchwrights where id = {entry.target_id}"),
        _ => PcFootballerDataManager.Find(entry.target_id)?.name,
    } ?? "";

    private static string NameOfClub(Work work, int? id) =>
        id == null ? "" : work.Sql.Find<string>($"select club_name from clubs where id = {id}")!;

    private static string Write(int number) => number.ToString(CultureInfo.InvariantCulture);
}

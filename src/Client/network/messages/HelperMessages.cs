/*
 * Fetches footballers whom other clubs lend, for cups and for legend missions. Two requests
 * propose helpers, building each from its entry in the reply and then calling its Setup. Two
 * others fetch lent footballers by page through a common base, which writes the query from a
 * LentPage and reads the total and the list. Their subclasses supply only the command, the key of
 * the list and property names of their own.
 */
namespace Zel.Network;

/// <summary>Proposes footballers whom other clubs lend for a cup.</summary>
/// <param name="limit">Negative for no limit.</param>
public class MessageGetHelpers(int schedule_id, int limit, Message.Callback? callback, Message.CallbackErrorDialog? callbackErrorDialog)
    : CupPhaseMessage(Command.GetCupHelpers, Key.cup_schedule_id, schedule_id, callback, callbackErrorDialog)
{
    public int limit { get; } = limit;
    public List<CupHelper>? CupHelperList { get; private set; }

    /// <summary>
    /// Extends the base's query instead of replacing it. A limit of -1 adds nothing, but 0 is sent
    /// as a real limit.
    /// </summary>
    protected override string Query => base.Query + (limit < 0 ? "" : UrlText.Piece(Key.limit, limit));

    protected override void Read(Payload reply) => CupHelperList = [.. reply.Objects(Key.helpers).Select(entry =>
    {
        var helper = entry.Helper<CupHelper>();
        helper.cup_result = CupResultInfo.From(entry.RecordOrNull<ResCupResultInfo>(Key.cup_result));
        helper.league_ranking = entry.OrZero(Key.league_ranking);
        // Called after the cup result and the league ranking are filled in, so Setup can see both;
        // keep it last.
        helper.Setup();
        return helper;
    })];
}

/// <summary>Proposes footballers whom other clubs lend for a legend mission.</summary>
public class MessageGetLegendHelpers(Message.Callback? callback, Message.CallbackErrorDialog? callbackErrorDialog)
    : RestMessage(Command.GetLegendHelpers, callback, callbackErrorDialog)
{
    public List<LegendHelper>? LegendHelperList { get; private set; }

    protected override void Read(Payload reply) => LegendHelperList = [.. reply.Objects(Key.helpers).Select(entry =>
    {
        var helper = entry.Helper<LegendHelper>();
        helper.Setup();
        return helper;
    })];
}

/// <summary>Which page of the footballers that some clubs lend is wanted.</summary>
/// <param name="userList">The clubs.</param>
public sealed record LentPage(
    IEnumerable<int> userList, int limit, int offset = 0, int sort_type = 0, int sort_order = 0, int filter_type = 0);

/// <summary>Fetches, page by page, whom other clubs lend.</summary>
public abstract class LentFootballersMessage(
    Command command, string listKey, LentPage page, Message.Callback? callback, Message.CallbackErrorDialog? callbackErrorDialog)
    : RestMessage(command, callback, callbackErrorDialog)
{
    /// <summary>
    /// Copied once at construction, so a lazy sequence is not run again at each use, and later
    /// changes to the caller's list do not alter the query.
    /// </summary>
    private readonly int[] clubs = [.. page.userList];

    public List<HelperFootballer>? Helpers { get; private set; }
    public int TotalCount { get; private set; }

    /// <summary>
    /// Without clubs the id piece is left out. Ids of 0 or less are dropped only after that test:
    /// 7, 0 and 9 give "7,9", while a lone 0 passes an empty text.
    /// </summary>
    protected override string Query =>
        (clubs.Length == 0 ? "" : UrlText.Piece(Key.user_id, string.Join(',', clubs.Where(id => id > 0))))
        + UrlText.Piece(Key.sort_type, page.sort_type)
        + UrlText.Piece(Key.sort_order, page.sort_order)
        + UrlText.Piece(Key.filter_type, page.filter_type)
        + UrlText.Piece(Key.limit, page.limit)
        + UrlText.Piece(Key.offset, page.offset);

    protected override void Read(Payload reply)
    {
        TotalCount = reply.Get<int>(Key.total_record);
        Helpers = [.. reply.Objects(listKey).Select(entry => entry.Helper<HelperFootballer>())];
    }
}

public class MessageGetUserCupHelperFootballer(
    LentPage page, Message.Callback? callback, Message.CallbackErrorDialog? callbackErrorDialog)
    : LentFootballersMessage(
        Command.GetUserCupHelperFootballer, Key.user_cup_helper_footballer_info, page, callback, callbackErrorDialog)
{
    public List<HelperFootballer>? CupHelperList => Helpers;
    public int CupHelperTotalCount => TotalCount;
}

public class MessageGetUserLegendHelperFootballer(
    LentPage page, Message.Callback? callback, Message.CallbackErrorDialog? callbackErrorDialog)
    : LentFootballersMessage(
        Command.GetUserLegendHelperFootballer, Key.user_legend_helper_footballer_info, page, callback, callbackErrorDialog)
{
    public List<HelperFootballer>? LegendHelperList => Helpers;
    public int LegendHelperTotalCount => TotalCount;
}

namespace Zel.Network;

/// <summary>Proposes footballers whom other clubs lend for a cup.</summary>
/// <param name="limit">Negative for no limit.</param>
public class MessageGetHelpers(int schedule_id, int limit, Message.Callback? callback, Message.CallbackErrorDialog? callbackErrorDialog)
    : CupPhaseMessage(Command.GetCupHelpers, Key.cup_schedule_id, schedule_id, callback, callbackErrorDialog)
{
    public int limit { get; } = limit;
    public List<CupHelper>? CupHelperList { get; private set; }

    protected override string Query => base.Query + (limit < 0 ? "" : UrlText.Piece(Key.limit, limit));

    protected override void Read(Payload reply) => CupHelperList = [.. reply.Objects(Key.helpers).Select(entry =>
    {
        var helper = entry.Helper<CupHelper>();
        helper.cup_result = CupResultInfo.From(entry.Record<ResCupResultInfo>(Key.cup_result));
        helper.league_ranking = entry.OrZero(Key.league_ranking);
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

/// <summary>Fetches, page by page, whom other clubs lend. Those who lend choose by sort, filter and list of clubs.</summary>
public abstract class LentFootballersMessage(
    Command command,
    string listKey,
    IEnumerable<int> _userList,
    int _sort_type,
    int _sort_order,
    int _filter_type,
    int _limit,
    int _offset,
    Message.Callback? callback,
    Message.CallbackErrorDialog? callbackErrorDialog) : RestMessage(command, callback, callbackErrorDialog)
{
    public int[] userList { get; } = [.. _userList];
    public int sort_type { get; } = _sort_type;
    public int sort_order { get; } = _sort_order;
    public int filter_type { get; } = _filter_type;
    public int limit { get; } = _limit;
    public int offset { get; } = _offset;

    public List<HelperFootballer>? Helpers { get; private set; }
    public int TotalCount { get; private set; }

    protected override string Query =>
        (userList.Length == 0 ? "" : UrlText.Piece(Key.user_id, string.Join(',', userList.Where(id => id > 0))))
        + UrlText.Piece(Key.sort_type, sort_type)
        + UrlText.Piece(Key.sort_order, sort_order)
        + UrlText.Piece(Key.filter_type, filter_type)
        + UrlText.Piece(Key.limit, limit)
        + UrlText.Piece(Key.offset, offset);

    protected override void Read(Payload reply)
    {
        TotalCount = reply.Get<int>(Key.total_record);
        Helpers = [.. reply.Objects(listKey).Select(entry => entry.Helper<HelperFootballer>())];
    }
}

public class MessageGetUserCupHelperFootballer(
    IEnumerable<int> _userList,
    int _sort_type,
    int _sort_order,
    int _filter_type,
    int _limit,
    int _offset,
    Message.Callback? callback,
    Message.CallbackErrorDialog? callbackErrorDialog)
    : LentFootballersMessage(
        Command.GetUserCupHelperFootballer,
        Key.user_cup_helper_footballer_info,
        _userList,
        _sort_type,
        _sort_order,
        _filter_type,
        _limit,
        _offset,
        callback,
        callbackErrorDialog)
{
    public List<HelperFootballer>? CupHelperList => Helpers;
    public int CupHelperTotalCount => TotalCount;
}

public class MessageGetUserLegendHelperFootballer(
    IEnumerable<int> _userList,
    int _sort_type,
    int _sort_order,
    int _filter_type,
    int _limit,
    int _offset,
    Message.Callback? callback,
    Message.CallbackErrorDialog? callbackErrorDialog)
    : LentFootballersMessage(
        Command.GetUserLegendHelperFootballer,
        Key.user_legend_helper_footballer_info,
        _userList,
        _sort_type,
        _sort_order,
        _filter_type,
        _limit,
        _offset,
        callback,
        callbackErrorDialog)
{
    public List<HelperFootballer>? LegendHelperList => Helpers;
    public int LegendHelperTotalCount => TotalCount;
}

/*
 * Manages the footballers whom clubs lend each other. A club names the man it lends and chooses
 * how its own helpers are picked; other requests browse the men on offer or fetch the helpers for
 * a match. Cups and legend missions have commands of their own, but these mostly pass a HelperKind
 * to shared private methods, which take from it the keys to read and answer with. Helpers does the
 * storing and choosing, while the checks on what a player sends are made here.
 */
using Zel.Network;

namespace Zel.Server;

/// <summary>The footballers that clubs lend and borrow, for cups and for legend missions.</summary>
internal static class HelperRequests
{
    private const int MostOnAPage = 100;

    /// <summary>What lent men are ranked by, for each kind of order.</summary>
    private static readonly Func<OwnedFootballerData, (int, int)>[] Orders =
        [_ => default, man => (man.GetRarity(), man.level), man => (man.level, man.GetRarity())];

    /// <summary>
    /// The record passed in fixes the type that is answered, as cups and legends have different
    /// ones. AnswerSetting fills in the rest.
    /// </summary>
    [Answers(Command.GetUserCupHelperSetting, Reads = true)]
    public static void GetCupSetting(Call call) => AnswerSetting(call, HelperKind.Cup, new CupHelperSettingData { user_id = call.UserId });

    [Answers(Command.GetUserLegendHelperSetting, Reads = true)]
    public static void GetLegendSetting(Call call) =>
        AnswerSetting(call, HelperKind.Legend, new LegendHelperSettingData { user_id = call.UserId });

    [Answers(Command.SaveCupHelperSetting)]
    public static void SaveCupSetting(Call call) => SaveSetting(call, HelperKind.Cup, call.Body.As<SaveCupHelperSettingData>());

    [Answers(Command.SaveUserLegendHelperSetting)]
    public static void SaveLegendSetting(Call call) => SaveSetting(call, HelperKind.Legend, call.Body.As<SaveLegendHelperSettingData>());

    [Answers(Command.GetUserCupHelperFootballer, Reads = true)]
    public static void ListForCups(Call call) => List(call, HelperKind.Cup);

    [Answers(Command.GetUserLegendHelperFootballer, Reads = true)]
    public static void ListForLegends(Call call) => List(call, HelperKind.Legend);

    [Answers(Command.SaveUserCupHelperFootballer)]
    public static void LendForCups(Call call) => Lend(call, HelperKind.Cup);

    [Answers(Command.SaveUserLegendHelperFootballer)]
    public static void LendForLegends(Call call) => Lend(call, HelperKind.Legend);

    /// <summary>Also for a club that has no match left: its page in the cup must still open.</summary>
    [Answers(Command.GetCupHelpers, Reads = true)]
    public static void GetForCupMatch(Call call)
    {
        var round = CupKind.Day.Get(call.Query(Key.cup_schedule_id));
        Seats.GetRunning(call, round);
        // The request can lower the number of helpers but not raise it above what the round
        // allows.
        var most = Math.Min(call.Query(Key.limit, round.MostHelpers), round.MostHelpers);
        call.Answer(Key.helpers, Helpers.For(call, call.UserId, HelperKind.Cup, most, round.MostStars).Select(man =>
        {
            // A cup helper gets two more entries than a legend one: how his own club does in this
            // cup and its rank in the league.
            var helper = Describe(call, man);
            helper[Key.cup_result] = CupKind.Day.Describe(call, man.user_id, round.Cup);
            helper[Key.league_ranking] = League.FindRank(call, Clubs.Get(call, man.user_id), isAtHome: true);
            return helper;
        }));
    }

    /// <summary>Also between two visits: the game asks whenever their page opens.</summary>
    [Answers(Command.GetLegendHelpers, Reads = true)]
    public static void GetForLegendMatch(Call call) => call.Answer(
        Key.helpers, Helpers.For(call, call.UserId, HelperKind.Legend, IHelperSetting.Places).Select(man => Describe(call, man)));

    /// <summary>
    /// Works on any record through IHelperSetting: mode and lenders are overwritten with the stored
    /// ones, so the caller needs to set only the user id.
    /// </summary>
    private static void AnswerSetting(Call call, HelperKind kind, IHelperSetting record)
    {
        (record.Mode, record.Lenders) = Helpers.GetSetting(call, call.UserId, kind);
        call.Answer(kind.SettingKey, record);
    }

    private static void SaveSetting(Call call, HelperKind kind, IHelperSetting setting)
    {
        // Zeros are places left empty. They are skipped for the check only; the setting is saved
        // as it was sent.
        var named = setting.Lenders.Where(id => id != 0).ToList();
        // Intersect drops both strangers and repeats, so a shorter result reveals either. Friends
        // 7 and 9 named as 7, 9 give 2 of 2; 7, 7 gives 1 of 2 and is refused. Naming nobody
        // passes with 0 of 0.
        var areFriendsOnceEach = named.Intersect(Relations.Friends(call, call.UserId)).Count() == named.Count;
        if (setting.Mode is not (IHelperSetting.Automatic or IHelperSetting.Manual) || !areFriendsOnceEach)
            throw new Refusal(StatusCode.INVALID_REQUEST_PARAMETER);
        Helpers.SaveSetting(call, call.UserId, kind, setting);
    }

    private static void Lend(Call call, HelperKind kind)
    {
        var id = call.Body.Get<long>(kind.LentKey);
        // An id of 0 names no footballer and goes on unchecked. Any other must belong to the
        // caller, or a club could lend a man it does not own.
        if (id != 0 && Footballers.Find(call, call.UserId, id) is null) throw new Refusal(StatusCode.USER_FOOTBALLER_NOT_FOUND);
        Helpers.Lend(call, call.UserId, kind, id);
    }

    /// <summary>
    /// Filters, ranks and then cuts out one page, in that order, so that pages fit together and the
    /// total covers all of them.
    /// </summary>
    private static void List(Call call, HelperKind kind)
    {
        var (order, filter) = (call.Query(Key.sort_type), (FootballerPositionType)call.Query(Key.filter_type));
        var (limit, offset) = (call.Query(Key.limit, MostOnAPage), call.Query(Key.offset));
        // The order is an index into Orders, so it must be 0 to 2 here. A filter of 0 stands for
        // every position.
        if (order < 0 || order >= Orders.Length || filter is < 0 or > FootballerPositionType.GK || limit < 0 || offset < 0)
            throw new Refusal(StatusCode.INVALID_REQUEST_PARAMETER);

        // Clubs that are neither the caller's own nor his friends are dropped silently by
        // FindKnown. The rest are put in order of id, which keeps the list steady from one page to
        // the next.
        var lent = Helpers.LentBy(call, FindKnown(call).Order(), kind)
            .Where(man => filter == 0 || man.commonData!.position_id == filter).ToList();
        // Order 1 puts rarity 5 at level 10 above rarity 4 at level 99; order 2 does the reverse.
        // Order 0 gives all men the same rank, and as LINQ sorts are stable, they stay as
        // Helpers.LentBy listed them in either direction.
        var ranked = call.Query(Key.sort_order) == 0 ? lent.OrderByDescending(Orders[order]) : lent.OrderBy(Orders[order]);
        call.Answer(Key.total_record, lent.Count);
        // A limit of 500 is cut to 100 without a refusal, and an offset past the end gives an
        // empty page.
        call.Answer(kind.ListKey, ranked.Skip(offset).Take(Math.Min(limit, MostOnAPage)).Select(man => Describe(call, man)));
    }

    /// <summary>Those of the clubs asked for whose men the asking one may know.</summary>
    private static IEnumerable<int> FindKnown(Call call) =>
        (call.QueryList(Key.user_id) ?? []).Intersect([call.UserId, .. Relations.Friends(call, call.UserId)]);

    /// <summary>
    /// The user shown is the lender, taken from the man himself. Each call builds a new object, so
    /// GetForCupMatch can add its own entries to it.
    /// </summary>
    private static JsonObject Describe(Call call, OwnedFootballerData man) => new()
    {
        [Key.user] = Call.ToTree(Clubs.Show(call, man.user_id)),
        [Key.user_footballer] = Call.ToTree(man),
        [Key.footballer_type] = (int)man.footballer_type,
        [Key.footballer_id] = man.footballer_id,
        [Key.footballer] = Call.ToTree(man.commonData as PitchwrightData),
    };
}

/*
 * Lists the men whom the player's own club and its friends lend, one for each club asked for. List
 * checks the query, lets Lenders narrow the clubs, picks each club's man, then filters, ranks and
 * cuts out the page. Describe adds the lending club to each man shown.
 */
using Zel.Network;

namespace Zel.Server;

/// <summary>The footballers that clubs lend.</summary>
internal static class HelperRequests
{
    private const int MostOnAPage = 100;

    /// <summary>What lent men are ranked by, for each kind of order.</summary>
    private static readonly Func<OwnedFootballerData, (int, int)>[] Orders =
        [_ => default, man => (man.GetRarity(), man.level), man => (man.level, man.GetRarity())];

    [Answers(Command.GetUserCupHelperFootballer, Reads = true)]
    public static void GetForCups(Call call) => List(call, Key.user_cup_helper_footballer_info, man => man.is_cup_helper != 0);

    /// <summary>A club that names nobody lends its strongest man.</summary>
    private static void List(Call call, string listKey, Func<OwnedFootballerData, bool> isNamed)
    {
        var (order, filter) = (call.Query(Key.sort_type), (FootballerPositionType)call.Query(Key.filter_type));
        var (limit, offset) = (call.Query(Key.limit, MostOnAPage), call.Query(Key.offset));
        if (order < 0 || order >= Orders.Length || filter is < 0 or > FootballerPositionType.GK || limit < 0 || offset < 0)
            throw new Refusal(StatusCode.INVALID_REQUEST_PARAMETER);

        // True sorts above false, so a named man of total 50 beats an unnamed one of 90. An empty
        // squad yields null, which OfType drops. The filter comes after the choice: a club whose
        // man plays elsewhere drops out instead of offering its next best.
        var lent = Lenders(call).Order()
            .Select(club => Footballers.Meet(call, club).Values.MaxBy(man => (isNamed(man), man.GetTotal())))
            .OfType<OwnedFootballerData>().Where(man => filter == 0 || man.commonData!.position_id == filter).ToList();
        // Sorting is stable, so sort type 0, where all keys are equal, keeps the order of club ids
        // in both directions.
        var ranked = call.Query(Key.sort_order) == 0 ? lent.OrderByDescending(Orders[order]) : lent.OrderBy(Orders[order]);
        // Counted before paging, so it can exceed the men sent; a limit above 100 is cut to 100,
        // not refused.
        call.Answer(Key.total_record, lent.Count);
        call.Answer(listKey, ranked.Skip(offset).Take(Math.Min(limit, MostOnAPage)).Select(man => Describe(call, man)));
    }

    /// <summary>Those of the clubs asked for whose men the asking one may know.</summary>
    private static IEnumerable<int> Lenders(Call call) =>
        (call.QueryList(Key.user_id) ?? []).Intersect([call.UserId, .. Relations.Friends(call, call.UserId)]);

    /// <summary>
    /// Only a man made from a barcode carries his record along; for one of the catalogue the cast
    /// gives null.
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

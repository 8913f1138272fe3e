/*
 * Moves footballers between a club's squad and its centre by changing their footballer_type, and
 * lists who is in the centre. Move hands the man to Store or BringBack, or to neither when he is
 * already where he is wished, and then answers with the state read afresh. Store stamps updated_at
 * and IsWaiting measures the wait from that stamp, so a write to it in between shifts the wait.
 */
using Zel.Network;

namespace Zel.Server;

/// <summary>The footballer centre, where men wait without taking a place in the squad.</summary>
internal static class CenterRequests
{
    /// <summary>A client whose clock runs a little ahead sees the wait end before the server does.</summary>
    private const int Grace = 10;

    [Answers(Command.GetFootballerCenter, Reads = true)]
    public static void Get(Call call) => call.Answer(Key.user_footballers_in_center, Footballers.InCenter(call, call.UserId));

    /// <summary>A man who is already where he is wished costs nothing, so a move may be asked for again.</summary>
    [Answers(Command.MoveFootballerFromToCenter)]
    public static void Move(Call call)
    {
        var (club, id) = (Clubs.Get(call, call.UserId), call.Body.Get<int>(Key.footballer_id));
        var (isWishedIn, usesPass) = (call.Body.Get<int>(Key.move_to_center) != 0, call.Body.Get<int>(Key.use_item) != 0);
        // The query asks for the owner too, so another club's man is answered as not found.
        var footballer = call.Sql.Find<OwnedFootballerData>($"select * from footballers where id = {id} and user_id = {club.id}")
            ?? throw new Refusal(StatusCode.USER_FOOTBALLER_NOT_FOUND);

        var isIn = footballer.footballer_type == OwnedFootballerType.Center;
        if (isWishedIn && !isIn) Store(call, club, footballer);
        // The default is (0, 0), so a move that spends nothing answers item 0 and count 0.
        var (item, count) = !isWishedIn && isIn ? BringBack(call, club, footballer, usesPass) : default;

        call.Answer(Key.user_team, Teams.Find(call, club.id));
        call.Answer(Key.user_footballers, Footballers.All(call, club.id));
        Get(call);
        call.Answer(Key.use_item_id, item);
        call.Answer(Key.use_item_cnt, count);
    }

    private static void Store(Work work, Club club, OwnedFootballerData footballer)
    {
        var ties = new Ties(work, club.id);
        // BringBack turns whoever returns into a Pc, so a man of any other type would lose it on
        // the way.
        if (footballer.footballer_type != OwnedFootballerType.Pc) throw new Refusal(StatusCode.USER_FOOTBALLER_NOT_FOUND);
        if (footballer.trade > 0) throw new Refusal(StatusCode.STILL_IN_TRADE_CANT_MOVE_TO_CENTER);
        if (ties.Hold(footballer) || ties.Bench.Contains(footballer.id)) throw new Refusal(StatusCode.STILL_IN_TEAM_CANT_MOVE_TO_CENTER);
        // He is not counted himself yet: with 5 places, 4 men inside let him in and 5 refuse him.
        if (Footballers.InCenter(work, club.id).Count >= FootballerCenter.PlacesOf(club))
            throw new Refusal(StatusCode.FOOTBALLER_CENTER_ALREADY_FULL);

        // This clears his helper flags in memory only; the Save below writes them along with type
        // and time.
        Footballers.Dismiss(work, footballer);
        (footballer.footballer_type, footballer.updated_at) = (OwnedFootballerType.Center, work.NowText);
        Footballers.Save(work, footballer);
    }

    /// <summary>Says what it cost.</summary>
    private static (int ItemId, int Count) BringBack(Work work, Club club, OwnedFootballerData footballer, bool usesPass)
    {
        // All leaves out the centre, so he is neither counted here nor taken for his own duplicate
        // below.
        var squad = Footballers.All(work, club.id);
        if (squad.Count >= club.max_footballer_cnt) throw new Refusal(StatusCode.TOO_MANY_USER_FOOTBALLERS);
        if (squad.Exists(one => one.footballer_type == OwnedFootballerType.Pc && one.footballer_id == footballer.footballer_id))
            throw new Refusal(StatusCode.HAS_SAME_FOOTBALLER);
        // A pass is spent only while he still waits, and only once squad size and duplicates have
        // been checked.
        var spent = IsWaiting(work, footballer) ? SpendPass(work, club, usesPass) : default;

        footballer.footballer_type = OwnedFootballerType.Pc;
        Footballers.Save(work, footballer);
        // FillBench reads the squad from the database, so he must be saved first to be considered
        // for a seat.
        Teams.FillBench(work, club.id);
        return spent;
    }

    /// <summary>
    /// A remaining wait of 10 counts as over, 11 does not; without updated_at there is none.
    /// </summary>
    private static bool IsWaiting(Work work, OwnedFootballerData footballer) => footballer.updated_at is { } since
        && FootballerCenter.WaitAfter(ServerTime.Between(ServerTime.ToDevice(since), work.Now)) > Grace;

    private static (int ItemId, int Count) SpendPass(Work work, Club club, bool isAllowed)
    {
        if (!isAllowed || FootballerCenter.Pass is not { } pass) throw new Refusal(StatusCode.EXISTING_CD_CANT_MOVE_FROM_CENTER);
        return Items.Take(work, club, pass.ItemId, pass.Count) ? pass : throw new Refusal(StatusCode.ITEM_COUNT_NOT_ENOUGH);
    }
}

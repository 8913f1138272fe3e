using Zel.Network;

namespace Zel.Server;

/// <summary>Finds the seats of clubs, each as it stands at this moment.</summary>
internal static class Seats
{
    public const string Table = "cup_seats";

    public static Seat? Find(Work work, int userId, CupRound round) =>
        InCup(work, userId, round.Kind, round.Cup).Find(seat => seat.phase == round.Phase);

    /// <summary>The first round first.</summary>
    public static List<Seat> InCup(Work work, int userId, CupKind kind, int cup) => work.Sql
        .All<Seat>($"select * from cup_seats where user_id = {userId} and kind = {kind.Number} and cup = {cup} order by phase")
        .ConvertAll(seat => seat.is_closed ? seat : GroupTable.Of(work, seat.group_id).Single(member => member.user_id == userId));

    /// <summary>All that a club ever had, cup by cup. Those of open rounds have no record yet.</summary>
    public static List<Seat> Stored(Work work, int userId, CupKind kind) =>
        work.Sql.All<Seat>($"select * from cup_seats where user_id = {userId} and kind = {kind.Number} order by cup, phase");

    /// <summary>The asking club's seat in a round that it can play in now, if it has matches left. Refuses every other club.</summary>
    public static Seat GetRunning(Call call, CupRound round)
    {
        if (!round.Runs(call) || Closing.IsDone(call, round)) throw new Refusal(StatusCode.CUP_NOT_OPEN);
        var seats = InCup(call, call.UserId, round.Kind, round.Cup);
        if (seats.Count == 0) throw new Refusal(StatusCode.USER_NOT_JOINED_CUP);
        var seat = seats.Find(seat => seat.phase == round.Phase) ?? throw new Refusal(StatusCode.USER_NOT_REACHED_PHASE);
        return seat.IsWalkover ? throw new Refusal(StatusCode.USER_PASSED_BY_DEFAULT) : seat;
    }

    /// <summary>The same for one more match.</summary>
    public static Seat GetForMatch(Call call, CupRound round) =>
        GetRunning(call, round) is var seat && round.AllowsMoreThan(seat.Games) ? seat : throw new Refusal(StatusCode.CUP_NOT_OPEN);

    /// <summary>How often a club has ended a final for emblems on a place.</summary>
    public static int CountGreatFinals(Work work, int userId, int rank) => work.Sql.Find<int>(
        $"""
        select count(*) from cup_seats join cup_rounds using (kind, round)
        where user_id = {userId} and has_emblems and ranking = {rank}
        """);
}

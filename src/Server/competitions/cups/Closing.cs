using Zel.Network;
using static Zel.CupResultBase;

namespace Zel.Server;

/// <summary>At its end a round is closed: the ranks are final, the best go through, and the prizes are sent.</summary>
[Deed("close cup round")]
internal sealed record Closing(int Kind, int Round) : IDeed
{
    /// <summary>Books it for a round that somebody has come to, and keeps what it will need of the tables.</summary>
    public static void Plan(Work work, CupRound round)
    {
        var closing = new Closing(round.Kind.Number, round.Id);
        if (closing.FindTerms(work) != null) return;
        (string, object?)[] key = [("kind", closing.Kind), ("round", closing.Round)];
        work.Sql.Save("cup_rounds", new Terms
        {
            least_games = round.Rules.min_games,
            last_passing = round.IsFinal ? 1 : round.Rules.next_phase_ranking,
            has_emblems = round.HasEmblems,
        }, key);
        foreach (var award in round.Kind.AwardsOf(round.Id)) work.Sql.Save("cup_prizes", award, key);
        Agenda.At(work, round.End, closing);
    }

    /// <summary>A round that nobody came to is closed by its end alone. One that was closed stays so when the clock is put back.</summary>
    public static bool IsDone(Work work, CupRound round) =>
        new Closing(round.Kind.Number, round.Id).FindTerms(work)?.is_closed ?? round.HasEnded(work);

    /// <summary>A world that was made by a clock far ahead begins anew, and its rounds get other dates.</summary>
    [SetsRight]
    public static void FollowCalendar(Work work)
    {
        foreach (var kind in new[] { CupKind.Day, CupKind.Night })
        {
            var open = work.Sql.All<int>($"select round from cup_rounds where kind = {kind.Number} and not is_closed");
            foreach (var round in open.Select(kind.Find).OfType<CupRound>()) Agenda.At(work, round.End, new Closing(kind.Number, round.Id));
        }
    }

    public void Do(Work work)
    {
        if (GroupTable.GroupsOf(work, Kind, Round).Count == 0 && CupKind.Of(Kind).Find(Round) is { } final)
            new Seating(work, final).FillFinal();
        var terms = FindTerms(work)!;
        var awards = work.Sql.All<CupAwardData>($"select * from cup_prizes where kind = {Kind} and round = {Round}");
        foreach (var group in GroupTable.GroupsOf(work, Kind, Round))
        {
            foreach (var seat in GroupTable.Of(work, group))
            {
                seat.passed ??= seat.ranking > 0 && seat.ranking <= terms.last_passing ? PASSED.WIN : PASSED.LOSE;
                seat.is_closed = true;
                work.Sql.Save(Seats.Table, seat);
                if (!seat.is_computer) Reward(work, seat, awards, terms);
            }
            work.Sql.Run($"delete from cup_matches where group_id = {group}");
        }
        work.Sql.Run($"delete from cup_prizes where kind = {Kind} and round = {Round}");
        work.Sql.Run($"update cup_rounds set is_closed = 1 where kind = {Kind} and round = {Round}");
    }

    private static void Reward(Work work, Seat seat, List<CupAwardData> awards, Terms terms)
    {
        foreach (var award in awards.Where(award => award.IsFor(seat.IsWalkover ? CupAwardBase.Walkover : seat.ranking)))
            InBox.Put(work, seat.user_id, award);
        if (terms.has_emblems) Emblems.Send(work, Clubs.Get(work, seat.user_id));
    }

    private Terms? FindTerms(Work work) => work.Sql.Find<Terms>($"select * from cup_rounds where kind = {Kind} and round = {Round}");

    private sealed class Terms
    {
        public int least_games;

        /// <summary>The last rank that goes through; in a final the winner's.</summary>
        public int last_passing;
        public bool has_emblems, is_closed;
    }
}

using Zel.Server;

namespace Zel.Balance;

/// <summary>A club plays a cup by the server's groups and tables until it is out.</summary>
internal static class CupRun
{
    /// <param name="play">plays one match against another club, and says by how many goals it was won</param>
    /// <returns>how many rounds it passed</returns>
    public static int Play(Work work, Server.Club club, CupRound[] rounds, Func<int, int> play) =>
        rounds.TakeWhile(round => PlayRound(work, club, round, play)).Count();

    private static bool PlayRound(Work work, Server.Club club, CupRound round, Func<int, int> play)
    {
        var end = work.At(work.ToTime(round.End));
        var evening = end.At(work.ToTime(round.End.AddHours(-4)));
        new Seating(evening, round).Welcome(club);
        var seat = Seats.Find(evening, club.id, round)!;
        for (var match = 0; match < round.Matches; match++)
            Fixtures.Book(evening, seat, play(Fixtures.FindOpponent(evening, seat).user_id));
        new Closing(round.Kind.Number, round.Id).Do(end);
        return Seats.Find(end, club.id, round)!.IsThrough;
    }
}

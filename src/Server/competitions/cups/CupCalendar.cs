namespace Zel.Server;

/// <summary>
/// The rounds that concern a club. Of cups that run side by side it follows the one that it is in, else the one that it has signed up for,
/// else that of its level.
/// </summary>
internal sealed class CupCalendar
{
    /// <summary>For so many days a result waits to be seen.</summary>
    private const int Patience = 28;

    public CupCalendar(Work work, Club club, CupKind kind)
    {
        var (seats, decks) = (Seats.Stored(work, club.id, kind), Teams.CupsOf(work, club.id));
        // A club that rose between two sign-ups may have a deck for each of two such cups.
        var signedUp = kind.Rounds.Where(round => round.NeedsDeck && decks.Contains(round.Cup));
        var joined = seats.Select(seat => kind.Find(seat.round)).OfType<CupRound>()
            .Concat(signedUp.OrderByDescending(round => round.Admits(club.level)))
            .DistinctBy(round => round.Family).ToDictionary(round => round.Family, round => round.Cup);
        var rounds = kind.Rounds
            .Where(round => joined.TryGetValue(round.Family, out var cup) ? cup == round.Cup : round.Admits(club.level)).ToList();
        Running = rounds.Find(round => round.Runs(work));
        Next = rounds.Where(round => !round.HasBegun(work)).MinBy(round => round.Row.start_at, StringComparer.Ordinal);

        var over = rounds.Where(round => round.HasEnded(work) && round.Cup != Running?.Cup)
            .OrderByDescending(round => round.Row.end_at, StringComparer.Ordinal).ToList();
        var unseen = seats.Where(seat => seat is { is_closed: true, HasPlayed: true, result_viewed: false }).Select(seat => seat.round)
            .ToHashSet();
        var waiting = over.Find(round => unseen.Contains(round.Id) && round.End.AddDays(Patience) > work.Now);
        Previous = over.Find(round => waiting == null || round.Cup == waiting.Cup);
    }

    public CupRound? Running { get; }

    public CupRound? Next { get; }

    /// <summary>The last ended round of an earlier cup: of the newest with a result that waits to be seen, else of the newest.</summary>
    public CupRound? Previous { get; }
}

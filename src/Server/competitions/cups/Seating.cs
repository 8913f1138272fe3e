namespace Zel.Server;

/// <summary>Puts clubs into the groups of a round.</summary>
internal sealed class Seating(Work work, CupRound round)
{
    /// <summary>Players share a group, and with it the first one's rivals, when they are no more unlike than this in strength.</summary>
    private const int Reach = 40;

    private int Size => round.Row.group_user_count;

    /// <summary>Gives a player's club its seat, if it has a right to one and none yet.</summary>
    public void Welcome(Club club)
    {
        if (!IsDue(club)) return;
        Closing.Plan(work, round);
        Closing.Plan(work, round.Final);
        var place = round.PlacesAround(club.hometown_id)[0];
        var strength = Strength.OfPlayer(work, club.id, round.MostStars, round.Rules.deck_cost);
        var group = FindRoom(place, strength) ?? Form(place, strength, new Rivals(work, round).Around(club, strength, Size - 1));
        Sit(club, group);
    }

    /// <summary>Makes the one group of a final that no player has reached.</summary>
    public void FillFinal()
    {
        if (new Rivals(work, round).Strongest(Size) is [var best, ..] clubs) Form(0, best.power, clubs);
    }

    private bool IsDue(Club club)
    {
        var seats = Seats.InCup(work, club.id, round.Kind, round.Cup);
        if (seats.Exists(seat => seat.phase >= round.Phase) || Closing.IsDone(work, round)) return false;
        if (round.Phase > 1) return seats.Exists(seat => seat.phase == round.Phase - 1 && seat.IsThrough);
        // Whoever has signed up keeps his place, however high his club has risen since.
        var isIn = round.NeedsDeck ? Teams.Find(work, club.id, TeamKind.Cup, round.Cup) != null : round.Admits(club.level);
        return isIn && Accounts.Get(work, club.id).founded_at != null;
    }

    /// <summary>A group of other players that can take one more; the last computer-run club of its table makes way.</summary>
    private int? FindRoom(int place, int strength)
    {
        var found = work.Sql.Find<int?>(
            $"""
            select id from cup_groups
            where kind = {round.Kind.Number} and round = {round.Id} and place = {place} and abs(strength - {strength}) <= {Reach}
                and 2 * (select count(*) from cup_seats where group_id = id and not is_computer) < {Size}
            order by id
            """);
        if (found is { } group && GroupTable.Of(work, group) is var table && table.Count >= Size)
        {
            var last = table.Last(seat => seat.is_computer).user_id;
            work.Sql.Run($"delete from cup_matches where group_id = {group} and user_id = {last}");
            work.Sql.Run($"delete from cup_seats where group_id = {group} and user_id = {last}");
        }
        return found;
    }

    private int Form(int place, int strength, List<Club> rivals)
    {
        var group = work.Sql.Find<int>(
            $"""
            insert into cup_groups (kind, round, place, strength) values ({round.Kind.Number}, {round.Id}, {place}, {strength})
            returning id
            """);
        foreach (var rival in rivals) Sit(rival, group);
        Fixtures.Draw(work, round, group, rivals);
        return group;
    }

    private void Sit(Club club, int group) => work.Sql.Save(Seats.Table, new Seat
    {
        user_id = club.id,
        kind = round.Kind.Number,
        cup = round.Cup,
        phase = round.Phase,
        round = round.Id,
        group_id = group,
        is_computer = club.is_computer != 0,
        level = club.level,
        hometown_id = club.hometown_id,
    });
}

namespace Zel.Server;

/// <summary>Chooses the computer-run clubs for a new group of a round.</summary>
internal sealed class Rivals(Work work, CupRound round)
{
    /// <summary>How many leagues above the player's the rivals are sought, round by round.</summary>
    private static readonly int[] Steps = [-1, 0, 1, 3];

    /// <summary>Those of the player's place, then of the wider ones; of too many the nearest to the league that the round asks for.</summary>
    public List<Club> Around(Club player, int count)
    {
        var (places, league) = (round.PlacesAround(player.hometown_id), player.league_id + (round.IsNationwide ? 0 : Steps[round.Phase - 1]));
        return Choose(count, club => (Distance(club), Math.Abs(club.league_id - league)));

        int Distance(Club club) => round.PlacesAround(club.hometown_id).Zip(places).Count(pair => pair.First != pair.Second);
    }

    public List<Club> Strongest(int count) => Choose(count, club => (-club.power, 0));

    private List<Club> Choose(int count, Func<Club, (int, int)> order) =>
        [.. FindFree().Where(club => round.Admits(club.level)).OrderBy(order).ThenBy(_ => work.Dice.Next()).Where(KeepsStars).Take(count)];

    /// <summary>Those who have no seat in the round yet, and have not gone out of the cup.</summary>
    private List<Club> FindFree() => work.Sql.All<Club>(
        $"""
        select id, is_computer, level, hometown_id, league_id, power from clubs
        where is_computer = 1 and id not in (
            select user_id from cup_seats
            where kind = {round.Kind.Number} and cup = {round.Cup} and (phase = {round.Phase} or passed = {CupResultBase.PASSED.LOSE}))
        order by id
        """);

    private bool KeepsStars(Club club)
    {
        if (round.Rules is { max_rarities: 0, deck_cost: 0 }) return true;
        var deck = Deck.Of(Teams.Find(work, club.id)!, Footballers.Meet(work, club.id));
        return IsWithin(deck.GetMaxRearity(), round.MostStars) && IsWithin(deck.GetMaxRearityCost(), round.Rules.deck_cost);

        static bool IsWithin(int stars, int limit) => limit == 0 || stars <= limit;
    }
}

namespace Zel.Server;

/// <summary>Chooses the computer-run clubs for a new group of a round.</summary>
internal sealed class Rivals(Work work, CupRound round)
{
    /// <summary>A neighbour further than so many leagues from the one sought would be no match, for better or worse.</summary>
    private const int Reach = 2;

    /// <summary>
    /// How many leagues above the player's the rivals are sought, round by round. The balance report tunes them: a usual club gets
    /// through the first round two times in three, and wins one cup in fifteen.
    /// </summary>
    private static readonly int[] Steps = [1, 0, 0, 1];

    /// <summary>The same for a cup of one round. Without it a usual club would win nearly every second one.</summary>
    private const int NationwideStep = 1;

    /// <summary>Of those within reach the ones of the player's place, then of the wider ones; of too many the nearest in league.</summary>
    public List<Club> Around(Club player, int count)
    {
        var places = round.PlacesAround(player.hometown_id);
        var league = player.league_id + (round.IsNationwide ? NationwideStep : Steps[round.Phase - 1]);
        return Choose(count, club => (Math.Max(Reach, Gap(club)), Distance(club), Gap(club)));

        int Gap(Club club) => Math.Abs(club.league_id - league);
        int Distance(Club club) => round.PlacesAround(club.hometown_id).Zip(places).Count(pair => pair.First != pair.Second);
    }

    public List<Club> Strongest(int count) => Choose(count, club => -club.power);

    private List<Club> Choose<TOrder>(int count, Func<Club, TOrder> order) =>
        [.. FindFree().Where(FitsLevels).OrderBy(order).ThenBy(_ => work.Dice.Next()).Where(KeepsStars).Take(count)];

    /// <summary>
    /// None is too young: a player outgrows the young clubs' cup three leagues below the weakest computer-run club of his level.
    /// The game shows those below the lowest level as wild cards.
    /// </summary>
    private bool FitsLevels(Club club) => round.Admits(Math.Max(club.level, round.Rules.min_level));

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

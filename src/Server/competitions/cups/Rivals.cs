namespace Zel.Server;

/// <summary>Chooses the computer-run clubs for a new group of a round.</summary>
internal sealed class Rivals(Work work, CupRound round)
{
    /// <summary>A neighbour who is so much stronger or weaker than the one sought would be no match.</summary>
    private const int Reach = 40;

    /// <summary>
    /// How much weaker than the player's eleven the rivals are, round by round. The balance report of a season tunes them: a club that is
    /// looked after wins about one cup in seven.
    /// </summary>
    private static readonly int[] Steps = [55, 47, 40, 17];

    /// <summary>
    /// The same for cups of one round. Few clubs that keep to a limit of stars are as strong as the one sought, so a stronger one is. Young
    /// clubs have equals enough there, and the cup of a weekend may be their first.
    /// </summary>
    private const int NightStep = 10, WeekendStep = 5, StarsStep = -34;

    private bool LimitsStars => round.Rules is not { max_rarities: 0, deck_cost: 0 };

    /// <summary>Of those within reach the ones of the player's place, then of the wider ones; of too many the better matches.</summary>
    public List<Club> Around(Club player, int strength, int count)
    {
        var places = round.PlacesAround(player.hometown_id);
        var power = strength - FindStep(player);
        return Choose(count, club => (Math.Max(Reach, Gap(club)), Distance(club), Math.Max(Strength.Close, Gap(club))));

        int Gap(Club club) => Math.Abs(club.power - power);
        int Distance(Club club) => round.PlacesAround(club.hometown_id).Zip(places).Count(pair => pair.First != pair.Second);
    }

    public List<Club> Strongest(int count) => Choose(count, club => -club.power);

    private int FindStep(Club player) => !round.IsNationwide ? Steps[round.Phase - 1]
        : round.Kind == CupKind.Night ? NightStep
        : LimitsStars && !IsYoung(player) ? StarsStep
        : WeekendStep;

    /// <summary>Whether the cups of the week have one for clubs of its level and below alone. Weekend cups may limit levels, too.</summary>
    private static bool IsYoung(Club club) => CupKind.Day.Rounds.Any(round => !round.IsNationwide && club.level <= round.Rules.max_level);

    private List<Club> Choose<TOrder>(int count, Func<Club, TOrder> order) =>
        [.. FindFree().Where(FitsLevels).OrderBy(order).ThenBy(_ => work.Dice.Next()).Where(KeepsStars).Take(count)];

    /// <summary>None is too young, or a weak club would find no match. The game shows those below the lowest level as wild cards.</summary>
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
        if (!LimitsStars) return true;
        var deck = Deck.Of(Teams.Find(work, club.id)!, Footballers.Meet(work, club.id));
        return IsWithin(deck.GetMaxRearity(), round.MostStars) && IsWithin(deck.GetMaxRearityCost(), round.Rules.deck_cost);

        static bool IsWithin(int stars, int limit) => limit == 0 || stars <= limit;
    }
}

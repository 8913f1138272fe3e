/*
 * For each number of stars, signs fresh elevens, lets them meet visiting legend clubs at several
 * stages, and prints the shares of wins and defeats, the goals and the mean power. Sign draws the
 * men; the same men then go to LineUpOwn for their own side and to LegendSide.LineUp, which fits
 * the legends to them. The draws for one number of stars come from one Random, so their order
 * decides the results.
 */
using Zel.Match;

namespace Zel.Balance;

/// <summary>Clubs that have not trained yet meet the legends, on the three stages of the first circle and on some later ones.</summary>
internal static class LegendReport
{
    private const int MostStars = 6, FourFourTwo = 1;

    private static readonly (int Circle, int Stage)[] stages = [(1, 1), (1, 2), (1, 3), (2, 1), (3, 3)];

    public static void Print(int count)
    {
        var visits = LegendScheduleDataManager.AllData.DistinctBy(visit => visit.name).ToArray();
        Console.WriteLine("stars of each man   power" + string.Concat(stages.Select(at => $"   circle {at.Circle}, stage {at.Stage}")));
        Console.WriteLine("                         " + string.Concat(stages.Select(_ => "    won  lost  goals")));
        foreach (var stars in Enumerable.Range(1, MostStars))
        {
            var (random, powers) = (new Random(stars), new List<int>());
            // The closing ToArray has to run the matches here: they fill powers, whose average is
            // read before shares when the row is printed.
            var shares = stages.Select(stage =>
            {
                // One after the other, as only one legend club can visit at a time.
                var matches = Enumerable.Range(0, count).Select(number =>
                {
                    var men = Sign(stars, random);
                    powers.Add(LegendPower.GetUserStrongestEleven(men));
                    // The visiting clubs take turns, so a count below their number leaves some of
                    // them out.
                    return Match.Play(LineUpOwn(men), LegendSide.LineUp(visits[number % visits.Length], stage, men, random), random);
                }).ToArray();
                return $"{matches.Share(match => match.Difference > 0),7:F0}{matches.Share(match => match.Difference < 0),6:F0}"
                    + $"{matches.Average(match => match.Goals),7:F1}";
            }).ToArray();
            Console.WriteLine($"{stars,4}{powers.Average(),21:F0}{string.Concat(shares)}");
        }
    }

    /// <summary>Eleven fresh men in their places, the keeper last.</summary>
    private static OwnedFootballerData[] Sign(int stars, Random random) =>
    [
        .. Enumerable.Range(0, Team.FIELD_PLAYER_NUM).Select(place => Formation.GetPositionType(FourFourTwo, place))
            .Append(FootballerPositionType.GK)
            .Select((position, place) =>
            {
                // At least one person must match stars and position, or the pick below fails on an
                // empty array.
                var all = PcFootballerDataManager.AllData.Where(person => person.rarity_id == stars && person.position_id == position
                    && person.category_id <= PcFootballerData.FOOTBALLER_CATEGORY.GACHA).ToArray();
                // Ids follow the place, 1 to 10 in the field and 11 for the keeper. They become
                // dictionary keys in LineUpOwn, so they must differ even when one person is drawn
                // for two places.
                var man = new OwnedFootballerData(place + 1, 0, OwnedFootballerType.Pc, all[random.Next(all.Length)].id) { level = 1 };
                man.SetupOtherTeam(null);
                return man;
            }),
    ];

    private static Team LineUpOwn(OwnedFootballerData[] men)
    {
        var ids = Array.ConvertAll(men, man => man.id);
        // Relies on Sign's order: the last id is the keeper's, the others are in the order of the
        // formation's places.
        var lineUp = new TeamData { formation_id = FourFourTwo, fieldPlayers = ids[..^1], goalKeeper = ids[^1] };
        var club = new OpponentData(new(), lineUp, men.ToDictionary(man => man.id), []);
        return LineUp.LoadOpposingTeam(new Team { teamSource = club, CoachSystem = new(TheGame.MatchType.LegendMission) }, leagueLevel: 1);
    }
}

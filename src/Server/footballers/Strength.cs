namespace Zel.Server;

/// <summary>
/// What a club can field, on the scale of the computer-run clubs' power. Whoever shall be a match for it is chosen by that: its league
/// tells little, and any line-up, signed up or not, could be changed before kick-off.
/// </summary>
internal static class Strength
{
    private const int FieldPlayers = 10, MostStars = 7;

    /// <param name="starsOfOne">the most that a competition admits, or 0 for no limit</param>
    /// <param name="starsInAll">the same for all eleven together</param>
    public static int OfBest(Work work, int userId, int starsOfOne, int starsInAll)
    {
        // The keeper has one at least.
        var stars = starsInAll > 0 ? starsInAll - 1 : FieldPlayers * MostStars;
        // The most that so many men with so many stars are worth together.
        var best = new int[FieldPlayers + 1, stars + 1];
        foreach (var man in Footballers.Meet(work, userId).Values)
        {
            var (own, worth) = (man.GetRarity(), WorthOf(man));
            if (man.IsGk() || (starsOfOne > 0 && own > starsOfOne)) continue;
            for (var count = FieldPlayers; count > 0; count--)
                for (var sum = own; sum <= stars; sum++)
                    best[count, sum] = Math.Max(best[count, sum], best[count - 1, sum - own] + worth);
        }
        return best[FieldPlayers, stars] / FieldPlayers;
    }

    /// <summary>What a man has learned counts less, spread or not: training has to pay, and to spread it well to pay more.</summary>
    private static int WorthOf(OwnedFootballerData man) => Abilities.PowerOf(man.commonData!) + (man.GetTotalBonus() * 3 / 4);
}

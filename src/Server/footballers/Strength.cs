namespace Zel.Server;

/// <summary>
/// What a club can field, on the scale of the computer-run clubs' power. Whoever shall be a match for it is chosen by that: its league
/// tells little, and its usual line-up could be changed before kick-off.
/// </summary>
internal static class Strength
{
    private const int FieldPlayers = 10;

    /// <param name="mostStars">of one footballer, where a competition sets a limit; otherwise 0</param>
    public static int OfBest(Work work, int userId, int mostStars) => Average(Footballers.Meet(work, userId).Values
        .Where(man => !man.IsGk() && (mostStars == 0 || man.GetRarity() <= mostStars)));

    public static int Of(Work work, TeamData deck) =>
        Average(Footballers.Meet(work, deck.user_id).Values.Where(man => deck.fieldPlayers.Contains(man.id)));

    /// <summary>What a man has learned counts by half, spread or not: training has to pay, and to spread it well to pay more.</summary>
    private static int Average(IEnumerable<OwnedFootballerData> men) =>
        men.Select(man => Abilities.PowerOf(man.commonData!) + (man.GetTotalBonus() / 2))
            .OrderDescending().Take(FieldPlayers).Sum() / FieldPlayers;
}

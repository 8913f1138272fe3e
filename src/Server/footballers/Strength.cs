namespace Zel.Server;

/// <summary>
/// What a club can field, on the scale of the computer-run clubs' power. Whoever shall be a match for it is chosen by that: its league
/// tells little, and any line-up, signed up or not, could be changed before kick-off.
/// </summary>
internal static class Strength
{
    private const int Eleven = 11, MostStars = 7;

    public static int Of(Work work, Club club) => club.is_computer != 0 ? club.power : OfBest(work, club.id);

    /// <param name="starsOfOne">the most that a competition admits, or 0 for no limit</param>
    /// <param name="starsInAll">the same for all eleven together</param>
    public static int OfBest(Work work, int userId, int starsOfOne = 0, int starsInAll = 0)
    {
        const int FieldPlayers = Eleven - 1;
        var stars = starsInAll > 0 ? starsInAll : Eleven * MostStars;
        // Whoever was sent to the footballer centre overnight is back for the match.
        var away = Footballers.InCenter(work, userId);
        foreach (var man in away) man.SetupCommon(PcFootballerDataManager.Get(man.footballer_id));
        var admitted = Footballers.Meet(work, userId).Values.Concat(away).Where(man => starsOfOne == 0 || man.GetRarity() <= starsOfOne)
            .ToLookup(man => man.IsGk(), man => (Stars: man.GetRarity(), Worth: WorthOf(man)));
        // The most that so many men with so many stars are worth together.
        var best = new int[Eleven, stars + 1];
        foreach (var man in admitted[false])
            for (var count = FieldPlayers; count > 0; count--)
                for (var sum = man.Stars; sum <= stars; sum++)
                    best[count, sum] = Math.Max(best[count, sum], best[count - 1, sum - man.Stars] + man.Worth);
        return admitted[true].Select(keeper => best[FieldPlayers, stars - keeper.Stars] + keeper.Worth)
            .DefaultIfEmpty(best[FieldPlayers, stars]).Max() / Eleven;
    }

    /// <summary>What he has learned or still can counts an eighth more: formations and tactics that the club has trained grow with it.</summary>
    private static int WorthOf(OwnedFootballerData man)
    {
        var worth = Abilities.PowerOf(man.commonData!) + (man.GetTotalBonus() * 9 / 8);
        return man.IsGk() ? (int)(worth / ComputerClub.KeeperShare) : worth;
    }
}

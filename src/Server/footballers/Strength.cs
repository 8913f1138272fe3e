namespace Zel.Server;

/// <summary>
/// How good a club is, on the scale of the computer-run clubs' power. Whoever shall be a match for it is chosen by that: its league tells
/// little, and any line-up, signed up or not, could be changed before kick-off.
/// </summary>
internal static class Strength
{
    /// <summary>
    /// Clubs no further than this from the strength sought are an equal match, and chance decides among them. Otherwise a player would meet
    /// the same ones every time, and some play better than their power tells, others worse.
    /// </summary>
    public const int Close = 20;

    private const int Eleven = 11, MostStars = 7;

    /// <summary>So many of a club's last league matches tell whether it plays better than its men are worth.</summary>
    private const int Seen = 100;

    /// <summary>What a victory or a defeat is worth in them. A draw shows equals.</summary>
    private const int Win = 140;

    /// <summary>
    /// So much weaker or stronger than its men a club counts at most: nobody shall win cups by losing in the league on purpose, or meet
    /// rivals for men whom he has sold.
    /// </summary>
    private const int LeastSurplus = -8, MostSurplus = 20;

    public static int Of(Work work, Club club) => club.is_computer != 0 ? club.power : OfPlayer(work, club.id);

    /// <param name="starsOfOne">the most that a competition admits, or 0 for no limit</param>
    /// <param name="starsInAll">the same for all eleven together</param>
    public static int OfPlayer(Work work, int userId, int starsOfOne = 0, int starsInAll = 0)
    {
        // Whoever was sent to the footballer centre overnight is back for the match.
        var away = Footballers.InCenter(work, userId);
        foreach (var man in away) man.SetupCommon(PcFootballerDataManager.Get(man.footballer_id));
        var men = Footballers.Meet(work, userId).Values.Concat(away).Select(man => (man.IsGk(), man.GetRarity(), WorthOf(man))).ToArray();
        var best = WorthOfBest(men, starsOfOne: 0, starsInAll: 0);
        var admitted = (starsOfOne, starsInAll) == (0, 0) ? best : WorthOfBest(men, starsOfOne, starsInAll);
        return admitted + FindSurplus(work, userId, best);
    }

    /// <summary>
    /// What a man was born with counts by what it decides in his line. The balance report of the abilities shows that; the weights were
    /// then fitted to the results of a few thousand computer-run clubs. Men of all lines are worth about the same, but every shot is the
    /// keeper's.
    /// </summary>
    public static int WorthOf(CommonFootballerData person) => person.position_id switch
    {
        FootballerPositionType.GK => Weigh((20, person.jump), (68, person.saving), (22, person.defense)),
        FootballerPositionType.DF => Weigh(
            (5, person.speed), (7, person.toughness), (13, person.control), (26, person.defense), (10, person.strategy),
            (11, person.stamina)),
        FootballerPositionType.MF => Weigh(
            (14, person.finish), (8, person.assist), (24, person.control), (27, person.defense), (8, person.strategy)),
        _ => Weigh((5, person.speed), (35, person.finish), (13, person.strategy), (21, person.stamina)),
    };

    /// <summary>What he has learned or still can counts alike, as his club chooses how to spread it.</summary>
    public static int WorthOf(OwnedFootballerData man)
    {
        var learned = man.GetTotalBonus() * 7 / 10;
        return WorthOf(man.commonData!) + (man.IsGk() ? learned * 5 / 2 : learned) + (2 * CountSkillLevels(man));
    }

    /// <summary>What the best eleven are worth that keep to the limits.</summary>
    private static int WorthOfBest((bool IsKeeper, int Stars, int Worth)[] men, int starsOfOne, int starsInAll)
    {
        const int FieldPlayers = Eleven - 1;
        var stars = starsInAll > 0 ? starsInAll : Eleven * MostStars;
        var admitted = men.Where(man => starsOfOne == 0 || man.Stars <= starsOfOne).ToLookup(man => man.IsKeeper);
        // The most that so many men with so many stars are worth together.
        var best = new int[Eleven, stars + 1];
        foreach (var man in admitted[false])
            for (var count = FieldPlayers; count > 0; count--)
                for (var sum = man.Stars; sum <= stars; sum++)
                    best[count, sum] = Math.Max(best[count, sum], best[count - 1, sum - man.Stars] + man.Worth);
        return admitted[true].Select(keeper => best[FieldPlayers, stars - keeper.Stars] + keeper.Worth)
            .DefaultIfEmpty(best[FieldPlayers, stars]).Max() / Eleven;
    }

    /// <summary>
    /// Half of what the league matches show beyond the worth of the men: formation, captain and tactics are the club's own. A few matches
    /// show little, and those against other players nothing.
    /// </summary>
    private static int FindSurplus(Work work, int userId, int worth)
    {
        var shown = work.Sql.Find<int?>(
            $"""
            select sum(power + {Win} * sign(user_score - opponent_score) - {worth})
            from (
                select opponent_id, user_score, opponent_score from league_matches
                where user_id = {userId} and opponent_type = {OpponentType.UserTeam} order by id desc limit {Seen})
            join clubs on clubs.id = opponent_id and is_computer = 1
            """);
        return Math.Clamp((shown ?? 0) / (2 * Seen), LeastSurplus, MostSurplus);
    }

    private static int Weigh(params ReadOnlySpan<(int Tenths, int Ability)> abilities)
    {
        var sum = 0;
        foreach (var (tenths, ability) in abilities) sum += tenths * ability;
        return sum / 10;
    }

    private static int CountSkillLevels(OwnedFootballerData man)
    {
        var levels = 0;
        foreach (var skill in (ReadOnlySpan<int>)[man.skill_id1, man.skill_id2, man.skill_id3])
            if (skill > 0) levels += SkillDataManager.Get(skill).level;
        return levels;
    }
}

/*
 * Turns the cup tables into pieces of HTML, which Pages puts where a mark bears the matching Fills
 * name. A cup is a group of phases that share a cup_number. Rounds, Rules and Prizes get theirs
 * from Find, which takes the cups of the given icon that are not yet over and picks the one that
 * begins first. WeekPrizes and Calendar group the whole table themselves. Dates are shown by the
 * reader's clock, while Find and WeekPrizes choose by the server's.
 */
namespace Zel.Server;

/// <summary>When cups are played, by which rules, and what there is to win.</summary>
internal static class CupParts
{
    private const int PrizeSide = 36;

    /// <summary>
    /// Indexed by phase_number - 1 when a cup has several phases, so their numbers must run from 1
    /// to 4.
    /// </summary>
    private static readonly string[] roundNames = ["Home town round", "Area round", "Regional round", "Final"];

    /// <summary>The rounds of the cup that runs or comes next.</summary>
    [Fills("cup-rounds")]
    public static string Rounds(PageWork work, string cup) => string.Concat(Find(work, cup).Select(phase =>
    {
        // Both are shifted before Html.Hours compares their dates: Saturday 18:00 to 23:59 reads
        // "20:00 to Sunday, 01:59" for a reader two hours ahead.
        var (start, end) = (work.ToReader(phase.start_at), work.ToReader(phase.end_at));
        // A phase that sends nobody on ends its cup; its number then tells whether others came
        // before it.
        var goesOn = phase.next_phase_ranking > 0 ? $"The top {phase.next_phase_ranking} in each group go through"
            : phase.phase_number > 1 ? "The last round" : "The only round";
        return Html.Row($"<b>{Html.Day(start)}</b>", Html.Hours(start, end), Html.Text(phase.description), goesOn);
    }));

    /// <summary>
    /// Only the first phase found is described. An empty array fails the pattern and gives the
    /// announcement instead.
    /// </summary>
    [Fills("cup-rules")]
    public static string Rules(PageWork work, string cup) => Find(work, cup) is [var phase, ..]
        ? string.Concat(ListRules(phase).Select(rule => $"<li>{rule}</li>"))
        : "<li>The next date is to be announced.</li>";

    [Fills("cup-prizes")]
    public static string Prizes(PageWork work, string cup) => PrizesOf(Find(work, cup));

    /// <summary>The prizes of all cups that end this week.</summary>
    [Fills("week-prizes")]
    public static string WeekPrizes(PageWork work, string argument)
    {
        // DayOfWeek counts from Sunday as 0, so adding 6 modulo 7 gives the days since Monday:
        // Wednesday is (3 + 6) % 7 = 2 days back, Sunday 6. Without the shift, Sunday would fall
        // into the week that follows.
        var monday = work.Now.Date.AddDays(-(((int)work.Now.DayOfWeek + 6) % 7));
        // A cup belongs to the week in which its last phase ends; an end at midnight of the next
        // Monday counts for the next week. Max compares the dates as text, so their form must sort
        // by time.
        return string.Concat(
            from phase in CupScheduleDataManager.AllData
            group phase by phase.cup_number into cup
            let end = ServerTime.ToDevice(cup.Max(phase => phase.end_at)!)
            where end >= monday && end < monday.AddDays(7)
            select $"<h2>{NameOf(cup.Last())}</h2>{PrizesOf([.. cup])}");
    }

    /// <summary>All cups of the coming weeks.</summary>
    [Fills("cup-calendar")]
    public static string Calendar(PageWork work, string argument) => string.Concat(
        from phase in CupScheduleDataManager.AllData
        group phase by phase.cup_number into cup
        let begin = work.ToReader(cup.Min(phase => phase.start_at)!)
        let end = work.ToReader(cup.Max(phase => phase.end_at)!)
        where end > work.ReaderNow && begin < work.ReaderNow.AddDays(28)
        orderby begin
        let last = cup.Last()
        select Html.Row(
            $"<b>{Html.Day(begin)}</b>", Html.Day(end), $"<a href=\"{last.icon}\">{NameOf(last)}</a>", Levels(last)));

    /// <summary>
    /// The reader's time difference is on both sides of each comparison, so it changes the times
    /// shown but not which cups are listed.
    /// </summary>
    [Fills("night-cup-calendar")]
    public static string NightCalendar(PageWork work, string argument) => string.Concat(
        from cup in NightCupScheduleDataManager.AllData
        let begin = work.ToReader(cup.start_at)
        let end = work.ToReader(cup.end_at)
        where end > work.ReaderNow && begin < work.ReaderNow.AddDays(28)
        orderby begin
        select Html.Row(
            $"<b>{Html.Day(begin)}</b>", Html.Hours(begin, end), $"<b>{Html.Text(cup.name)}</b>",
            Html.Text(cup.description), string.Join(", ", NightCupAwardDataManager.GetAwards(cup.id, 1).Select(Tell))));

    /// <summary>The phases of a cup, by the name that its page has; of several the one that ends first.</summary>
    private static CupScheduleData[] Find(Work work, string cup) => CupScheduleDataManager.AllData.Where(phase => phase.icon == cup)
        .GroupBy(phase => phase.cup_number)
        .Where(phases => phases.Any(phase => ServerTime.ToDevice(phase.end_at) > work.Now))
        .MinBy(phases => phases.Min(phase => phase.start_at))?.ToArray() ?? [];

    /// <summary>
    /// A limit of 0 means that there is none, and its line is left out; only matches and helpers
    /// have words for 0.
    /// </summary>
    private static IEnumerable<string> ListRules(CupScheduleData phase)
    {
        yield return Levels(phase) + ".";
        yield return $"Groups of {phase.group_user_count} clubs.";
        if (phase.min_level > 1) yield return "The association fills up the groups with younger clubs, which get a wild card.";
        var matches = phase.max_games > 0 ? $"Up to {phase.max_games} matches" : "As many matches as you like";
        yield return $"{matches} a round, {phase.match_point_cost} match stamina each.";
        if (phase.registration == 1) yield return "You sign up a line-up before the cup begins. You can still change it later.";
        if (phase.max_rarities > 0) yield return $"No footballer above {phase.max_rarities} stars.";
        if (phase.deck_cost > 0) yield return $"Your eleven starters may have {phase.deck_cost} stars between them.";
        yield return phase.max_friends > 0
            ? $"Up to {phase.max_friends} helpers may play."
            : "No helpers.";
        if (phase.max_legend > 0)
            yield return $"At most {phase.max_legend} {(phase.max_legend == 1 ? "legend" : "legends")} among your starters.";
    }

    /// <summary>
    /// The first arm that fits wins. A min_level of 1 shuts nobody out, so without an upper limit
    /// it reads as all levels.
    /// </summary>
    private static string Levels(CupScheduleData phase) => phase switch
    {
        { max_level: > 0 } => $"Clubs up to level {phase.max_level}",
        { min_level: > 1 } => $"Clubs from level {phase.min_level}, and wild cards",
        _ => "Clubs of all levels",
    };

    /// <summary>The name without number and round, which differ from club to club.</summary>
    private static string NameOf(CupScheduleData phase) => Html.Text(phase.name.Split(" no. ")[0].Replace(" final", ""));

    /// <summary>Each round has its own.</summary>
    private static string PrizesOf(CupScheduleData[] phases) => string.Concat(phases.Select(phase =>
        (phases.Length > 1 ? $"<h3>{roundNames[phase.phase_number - 1]}</h3>" : "") + $"<table>{PrizesOf(phase)}</table>"));

    /// <summary>
    /// Awards for the same span of ranks share one row, and the rows are sorted by first rank, then
    /// last. Footballers get no picture here, only their name from Tell.
    /// </summary>
    private static string PrizesOf(CupScheduleData phase) => string.Concat(
        from award in CupAwardDataManager.AllData
        where award.cup_schedule_id == phase.id && !award.IsEmpty
        group award by (award.rank_start, award.rank_end) into place
        orderby place.Key
        select Html.Row(
            $"<b class=\"number\">{Places(place.Key.rank_start, place.Key.rank_end)}</b>",
            string.Concat(
                from award in place
                where award.footballer_id == 0
                select Html.Picture(ItemDataManager.Get(award.item_id).Icon, PrizeSide)),
            string.Join(", ", place.Select(Tell))));

    private static string Places(int first, int last) => first == last ? Place(first) : $"{Place(first)} to {Place(last)}";

    private static string Place(int rank) => rank switch { CupAwardBase.Walkover => "Walkover", 0 => "Unranked", _ => $"#{rank}" };

    /// <summary>
    /// Takes the base type so that cups and night cups can share it. A footballer_id of 0 marks an
    /// item; otherwise the rarity gives the number of stars, 3 becoming "★★★".
    /// </summary>
    private static string Tell(CupAwardBase award)
    {
        if (award.footballer_id == 0) return Html.Item(award.item_id, award.cnt);
        var footballer = PcFootballerDataManager.Get(award.footballer_id);
        return $"<b>{Html.Text(footballer.name)}</b> {new string('★', footballer.rarity_id)}";
    }
}

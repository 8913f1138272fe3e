/*
 * Tells a club which cup and night cup is past, running or coming, with its results, ranks and
 * registration, and tells other code whether a deck may be registered or a cup is over. Both
 * requests pass their schedule to FindAround and look up results for the phases it returns. Any of
 * these may be null, and the helpers below accept that. All times are compared as texts through
 * IsBefore.
 */
using System.Globalization;
using Zel.Network;

namespace Zel.Server;

/// <summary>Where clubs stand in the cups and night cups.</summary>
internal static class Cups
{
    [Answers(Command.GetCupInfo, Reads = true)]
    public static void GetInfo(Call call)
    {
        var club = Clubs.Get(call, call.UserId);
        // A max_level of 0 means no upper limit.
        var open = CupScheduleDataManager.AllData
            .Where(phase => phase.min_level <= club.level && (phase.max_level == 0 || club.level <= phase.max_level));
        var (before, now, next) = FindAround(call, open, phase => phase.cup_number);
        call.Answer(Key.current_cup_schedule_id, now?.id ?? 0);
        call.Answer(Key.current_cup_result, FindResult(call, now));
        call.Answer(Key.previous_cup_schedule_id, before?.id ?? 0);
        call.Answer(Key.previous_cup_result, FindResult(call, before));
        call.Answer(Key.next_cup_schedule_id, next?.id ?? 0);
        AnswerRanks(call, club);
        call.Answer(Key.current_cup_schedule_registration_state, FindRegistration(call, now));
        call.Answer(Key.next_cup_schedule_registration_state, FindRegistration(call, next));
        call.Answer(Key.user, club);
    }

    /// <summary>
    /// Unlike the cups, night cups are not filtered by level and carry no registration state; each
    /// schedule row is a cup of its own.
    /// </summary>
    [Answers(Command.GetNightCupInfo, Reads = true)]
    public static void GetNightInfo(Call call)
    {
        var club = Clubs.Get(call, call.UserId);
        var (before, now, next) = FindAround(call, NightCupScheduleDataManager.AllData, cup => cup.id);
        call.Answer(Key.current_night_cup_schedule_id, now?.id ?? 0);
        call.Answer(Key.current_night_cup_result, FindNightResult(call, now));
        call.Answer(Key.previous_night_cup_schedule_id, before?.id ?? 0);
        call.Answer(Key.previous_night_cup_result, FindNightResult(call, before));
        call.Answer(Key.next_night_cup_schedule_id, next?.id ?? 0);
        AnswerRanks(call, club);
        call.Answer(Key.user, club);
    }

    /// <summary>Whether a club may register its deck: until the cup begins, and change it until the cup is over.</summary>
    public static bool TakesDeck(Work work, int userId, int cup)
    {
        var (phases, now) = (CupScheduleDataManager.MakeMatchList(cup), work.NowText);
        // Any is false for a cup without phases, so Max and Min never meet an empty list. Between
        // the first start and the last end only a club that already has a team for this cup gets
        // true.
        return phases.Any(phase => phase.registration == 1) && IsBefore(now, phases.Max(phase => phase.end_at)!)
            && (IsBefore(now, phases.Min(phase => phase.start_at)!) || Teams.Find(work, userId, TeamKind.Cup, cup) != null);
    }

    /// <summary>
    /// A pause between two phases isn't the end, as the later phase's end is still ahead. A cup
    /// without phases counts as over.
    /// </summary>
    public static bool IsOver(Work work, int cup) =>
        !CupScheduleDataManager.MakeMatchList(cup).Any(phase => IsBefore(work.NowText, phase.end_at));

    /// <summary>The phase that runs, the last one of an earlier cup, and the first one still to come.</summary>
    private static (T? Before, T? Now, T? Next) FindAround<T>(Work work, IEnumerable<T> phases, Func<T, int> cup) where T : ScheduledData
    {
        var (all, now) = (phases.ToList(), work.NowText);
        // A phase includes its start but not its end, so at the moment one ends and the next
        // begins only the next is running. Text order works only while the dates share one
        // fixed-width form: "09" sorts before "10", but "9" after it.
        var running = all.Find(phase => !IsBefore(now, phase.start_at) && IsBefore(now, phase.end_at));
        // Finished phases of the running cup are left out: while phase 2 of cup 5 runs, its phase
        // 1 isn't the previous cup, but the last phase of cup 4 may be. With nothing running,
        // every finished phase counts.
        var over = all.Where(phase => !IsBefore(now, phase.end_at) && (running == null || cup(phase) != cup(running)));
        var coming = all.Where(phase => IsBefore(now, phase.start_at));
        return (over.MaxBy(phase => phase.end_at), running, coming.MinBy(phase => phase.start_at));
    }

    /// <summary>A club's result, all phases of the cup side by side; null when it took no part.</summary>
    private static JsonObject? FindResult(Call call, CupScheduleData? schedule)
    {
        // Without a schedule the number is null, which equals nothing in SQL, so no rows come back
        // and the method returns before it uses schedule.
        var phases = call.Sql.All<CupPhaseResult>(
            $"select * from cup_results where user_id = {call.UserId} and cup_number = {schedule?.cup_number}");
        if (phases.Count == 0) return null;
        // The places in the result follow the club's home town of today, also for a past cup.
        var town = HometownDataManager.Get(call.Sql.Find<int>($"select hometown_id from clubs where id = {call.UserId}"));
        var result = JsonHelper.ToJson(new ResCupResultInfo
        {
            cup_number = schedule!.cup_number,
            user_id = call.UserId,
            region_id = (int)town.region_id,
            block_id = town.blockData.id,
            area_id = town.area_id,
            hometown_id = town.id,
        })!;
        // Flattens the rows into one object by prefixing each field with its phase: the point of
        // phase 2 becomes phase_2_point.
        foreach (var phase in phases)
            foreach (var (name, value) in JsonHelper.ToJson(phase)!)
                result[string.Create(CultureInfo.InvariantCulture, $"phase_{phase.phase}_{name}")] = value;
        return result;
    }

    private static ResNightCupResultInfo? FindNightResult(Call call, NightCupScheduleData? cup) => call.Sql.Find<ResNightCupResultInfo>(
        $"select * from night_cup_results where user_id = {call.UserId} and night_cup_schedule_id = {cup?.id}");

    private static void AnswerRanks(Call call, Club club)
    {
        call.Answer(Key.league_ranking_in_hometown, League.FindRank(call, club, isAtHome: true));
        call.Answer(Key.league_ranking, League.FindRank(call, club, isAtHome: false));
    }

    /// <summary>
    /// No schedule and a phase without registration give the same state, so schedule is known to be
    /// there when the team is looked up.
    /// </summary>
    private static CupInfo.CUP_RAGIST_STATE FindRegistration(Call call, CupScheduleData? schedule) =>
        schedule?.registration != 1 ? CupInfo.CUP_RAGIST_STATE.NOT_RAGIST
        : Teams.Find(call, call.UserId, TeamKind.Cup, schedule.cup_number) == null ? CupInfo.CUP_RAGIST_STATE.NOT_SIGNUP
        : CupInfo.CUP_RAGIST_STATE.SIGNUP;

    /// <summary>Dates of the tables are ordered as their texts are.</summary>
    private static bool IsBefore(string one, string other) => string.CompareOrdinal(one, other) < 0;
}

/*
 * Answers where a club stands in day and night cups: its rounds, rankings, history and opponent.
 * Each request comes in a day and a night form, and most pairs share one private method that takes
 * the CupKind, so a change there affects both. Asking for cup info is more than a reading: Arrive
 * has the club welcomed into the running round before its results are read. Rounds are closed
 * elsewhere, by Closing, and a result can be marked as viewed only once that is done.
 */
using Zel.Network;

namespace Zel.Server;

/// <summary>Where clubs stand in the cups and night cups.</summary>
internal static class CupRequests
{
    [Answers(Command.GetCupInfo, TakesRepeats = true)]
    public static void GetInfo(Call call)
    {
        // Must come first: Arrive has the club welcomed into the running round, and AnswerRound
        // then reads its seats.
        var calendar = Arrive(call, CupKind.Day);
        AnswerRound(call, calendar.Running, Key.current_cup_schedule_id, Key.current_cup_result);
        AnswerRound(call, calendar.Previous, Key.previous_cup_schedule_id, Key.previous_cup_result);
        call.Answer(Key.next_cup_schedule_id, calendar.Next?.Id ?? 0);
        call.Answer(Key.current_cup_schedule_registration_state, FindRegistration(call, calendar.Running));
        call.Answer(Key.next_cup_schedule_registration_state, FindRegistration(call, calendar.Next));
    }

    [Answers(Command.GetNightCupInfo, TakesRepeats = true)]
    public static void GetNightInfo(Call call)
    {
        var calendar = Arrive(call, CupKind.Night);
        AnswerRound(call, calendar.Running, Key.current_night_cup_schedule_id, Key.current_night_cup_result);
        AnswerRound(call, calendar.Previous, Key.previous_night_cup_schedule_id, Key.previous_night_cup_result);
        call.Answer(Key.next_night_cup_schedule_id, calendar.Next?.Id ?? 0);
    }

    [Answers(Command.GetCupCalculatedFlags, Reads = true)]
    public static void GetFlags(Call call)
    {
        var rounds = CupKind.Day.RoundsOf(call.Query(Key.cup_number));
        if (rounds.Length == 0) throw new Refusal(StatusCode.INVALID_REQUEST_PARAMETER);
        // One flag for each round of the cup, in order of phase, as RoundsOf sorts them; a night
        // cup has a single round and answers a plain 1 or 0 instead.
        call.Answer(Key.flags, rounds.Select(round => Closing.IsDone(call, round)));
    }

    [Answers(Command.GetNightCupCalculatedFlags, Reads = true)]
    public static void GetNightFlag(Call call) => call.Answer(Key.flags, Closing.IsDone(call, Asked(call, CupKind.Night)) ? 1 : 0);

    [Answers(Command.GetCupRankUsers, Reads = true)]
    public static void GetRanking(Call call) => AnswerRanking(call, CupKind.Day, Key.phase_ranking);

    [Answers(Command.GetNightCupRankUsers, Reads = true)]
    public static void GetNightRanking(Call call) => AnswerRanking(call, CupKind.Night, Key.ranking);

    [Answers(Command.GetUserCupResults, Reads = true)]
    public static void GetHistory(Call call) => AnswerHistory(call, CupKind.Day);

    [Answers(Command.GetUserNightCupResults, Reads = true)]
    public static void GetNightHistory(Call call) => AnswerHistory(call, CupKind.Night);

    [Answers(Command.SaveCupResultViewed, TakesRepeats = true)]
    public static void SaveViewed(Call call) => MarkViewed(call, CupKind.Day);

    [Answers(Command.SaveNightCupResultViewed, TakesRepeats = true)]
    public static void SaveNightViewed(Call call) => MarkViewed(call, CupKind.Night);

    [Answers(Command.GetCupMatchOpponent, TakesRepeats = true)]
    public static void GetOpponent(Call call) => AnswerOpponent(call, CupKind.Day);

    [Answers(Command.GetNightCupMatchOpponent, TakesRepeats = true)]
    public static void GetNightOpponent(Call call) => AnswerOpponent(call, CupKind.Night);

    private static CupRound Asked(Call call, CupKind kind) => kind.Get(call.Query(kind.RoundKey));

    /// <summary>Asking is how a club turns up for the round that runs.</summary>
    private static CupCalendar Arrive(Call call, CupKind kind)
    {
        var club = Clubs.Get(call, call.UserId);
        var calendar = new CupCalendar(call, club, kind);
        if (calendar.Running is { } round) new Seating(call, round).Welcome(club);
        call.Answer(Key.league_ranking_in_hometown, League.FindRank(call, club, isAtHome: true));
        call.Answer(Key.league_ranking, League.FindRank(call, club, isAtHome: false));
        call.Answer(Key.user, club);
        return calendar;
    }

    private static void AnswerRound(Call call, CupRound? round, string idKey, string resultKey)
    {
        // Without a round, or without a seat in its cup, the result is null; the id is 0 only
        // without a round. The round! below holds because a null round leaves seats empty.
        var seats = round == null ? [] : Seats.InCup(call, call.UserId, round.Kind, round.Cup);
        call.Answer(idKey, round?.Id ?? 0);
        call.Answer(resultKey, seats.Count == 0 ? null : round!.Kind.Describe(call.UserId, round.Cup, seats));
    }

    /// <summary>
    /// NOT_RAGIST covers both no round and a round that needs no deck; otherwise a team found for
    /// the cup decides between SIGNUP and NOT_SIGNUP.
    /// </summary>
    private static CupInfo.CUP_RAGIST_STATE FindRegistration(Call call, CupRound? round) =>
        round?.NeedsDeck != true ? CupInfo.CUP_RAGIST_STATE.NOT_RAGIST
        : Teams.Find(call, call.UserId, TeamKind.Cup, round.Cup) == null ? CupInfo.CUP_RAGIST_STATE.NOT_SIGNUP
        : CupInfo.CUP_RAGIST_STATE.SIGNUP;

    /// <summary>Everybody may see who won a final.</summary>
    private static void AnswerRanking(Call call, CupKind kind, string rankKey)
    {
        var (round, relations) = (Asked(call, kind), Relations.Of(call, call.UserId));
        // The club's own group comes first. Without a seat, a final shows its first group, and any
        // other round gives 0, which answers an empty ranking.
        var group = Seats.Find(call, call.UserId, round)?.group_id
            ?? (round.IsFinal ? GroupTable.GroupsOf(call, kind.Number, round.Id).FirstOrDefault() : 0);
        call.Answer(Key.ranking, (group == 0 ? [] : GroupTable.Of(call, group)).Select(seat =>
        {
            var club = Clubs.Show(call, seat.user_id);
            var relation = club.id == call.UserId
                ? FriendData.STATE.NONE
                : relations.GetValueOrDefault(club.id, FriendData.STATE.STATUS_INITIAL);
            // Describe gets this one seat, so the result tells of the asked round and not of the
            // cup's other phases.
            return new JsonObject
            {
                [Key.user] = Call.ToTree(club),
                [Key.cup_result] = kind.Describe(club.id, round.Cup, [seat]),
                [rankKey] = seat.ranking,
                // It is shown behind the name of the club's town.
                [Key.league_ranking] = League.FindRank(call, club, isAtHome: true),
                [Key.friend_status] = (int)relation,
            };
        }));
    }

    /// <summary>
    /// Seats are grouped by cup, and a cup is listed once its final has ended and the club has
    /// played in at least one round. A cup whose first stored round is not in the tables gives a
    /// null first and is dropped, so orderby can rely on it.
    /// </summary>
    private static void AnswerHistory(Call call, CupKind kind) => call.Answer(
        Key.cup_results,
        from seat in Seats.Stored(call, call.UserId, kind)
        group seat by seat.cup into cup
        let first = kind.Find(cup.First().round)
        where cup.Any(seat => seat.HasPlayed) && first?.Final.HasEnded(call) == true
        // A cup that came to the tables later has a high number for ever.
        orderby first.Start
        select kind.Describe(call.UserId, cup.Key, [.. cup]));

    private static void MarkViewed(Call call, CupKind kind)
    {
        var round = kind.Get(call.Body.Get<int>(kind.RoundKey));
        // A round that is not closed yet is refused, because its ranking can still change.
        if (!Closing.IsDone(call, round)) throw new Refusal(StatusCode.INVALID_REQUEST_PARAMETER);
        // Marks the earlier phases too: for phase 2, the seats of phases 1 and 2. CupCalendar then
        // no longer counts them as unseen results, which can keep an older cup as the previous
        // one.
        call.Sql.Run(
            $"""
            update cup_seats set result_viewed = 1
            where user_id = {call.UserId} and kind = {kind.Number} and cup = {round.Cup} and phase <= {round.Phase}
            """);
    }

    private static void AnswerOpponent(Call call, CupKind kind)
    {
        var round = Asked(call, kind);
        var other = Fixtures.FindOpponent(call, Seats.GetForMatch(call, round));
        // Where the round needs a deck, the opponent is shown with its team for the cup, else with
        // its usual one.
        call.Answer(Key.opponent, Opponents.Show(call, other.user_id, round.NeedsDeck ? TeamKind.Cup : TeamKind.Usual, round.Cup));
        call.Answer(Key.ranking, other.ranking);
        call.Answer(Key.win_count, other.win);
        call.Answer(Key.lose_count, other.lose);
        call.Answer(Key.draw_count, other.draw);
        call.Answer(Key.goal_diff, other.goal_diff);
    }
}

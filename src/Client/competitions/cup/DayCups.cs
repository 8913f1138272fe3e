/*
 * Serves the cup screen from the day cups' tables and requests, where one cup has several rounds,
 * each a schedule row of its own. GetCupState stores the server's reply in GameStateManager, and
 * Situation and OutlookAt read it from there, so it has to have been filled before they are used.
 * The other requests pass their replies on without storing them here.
 */
using Zel.Home;
using Zel.Match;
using Zel.Network;

namespace Zel.Competitions;

/// <summary>The cups of the week and of the weekend.</summary>
internal sealed class DayCups : CupSeries
{
    /// <summary>
    /// Both ends can be drawn for a final; DrawStadium adds one because Random.Next leaves out its
    /// upper bound. An earlier round takes its phase plus one, so phase 2 gives stadium 3.
    /// </summary>
    private const int FirstFinalStadium = 5, LastFinalStadium = 9;

    public override string Title => "C_MENUBAR_LABEL_REPRESENTATIONGAME";
    public override string NotEntered => "C_CUP_MESSAGE_NOT_ENTRY";
    public override string Cover => "cup_cover";
    public override TheGame.MatchType MatchType => TheGame.MatchType.RepresentationGame;

    public override CupSituation Situation => new(
        Find(Info.current_cup_schedule_id), Find(Info.next_cup_schedule_id),
        Info.current_cup_result, Info.previous_cup_result, Info.league_ranking);

    /// <summary>
    /// Read afresh at each use, so a Situation taken before an update goes on showing the former
    /// state.
    /// </summary>
    private static CupInfo Info => GameStateManager.CupInfo.Value!;

    public override CupOutlook OutlookAt(DateTime now) => CupOutlook.Of(Info, now);

    /// <summary>
    /// Sorted by phase because callers rely on it: Reached takes the last round that was entered,
    /// and the history takes the first and last elements as the cup's beginning and end.
    /// </summary>
    public override CupRound[] RoundsOf(int cup) =>
        [.. CupScheduleDataManager.MakeMatchList(cup).OrderBy(row => row.phase_number).Select(row => CupRound.Of(row)!)];

    /// <summary>
    /// Works only for a round made from a day cup's row, since Day must not be null.
    /// </summary>
    public override CupRound? After(CupRound round) => Find(round.Day!.next_cup_schedule_id);

    public override CupAwardBase[] GetAwards(CupRound round, int rank) => CupAwardDataManager.GetAwards(round.Id, rank);

    /// <summary>
    /// Finals share the texts stored under CupRound.Final, whatever their phase; other rounds look
    /// theirs up by phase.
    /// </summary>
    public override string? GetPraiseText(CupRound round, int rank) =>
        CupPraiseTextsDataManager.GetPraiseText(round.IsFinal ? CupRound.Final : round.Phase, rank);

    /// <summary>The grounds grow from round to round.</summary>
    public override int DrawStadium(CupRound round, Random random) =>
        round.IsFinal ? random.Next(FirstFinalStadium, LastFinalStadium + 1) : round.Phase + 1;

    /// <summary>The line-up that the club has signed up comes with it.</summary>
    public override void GetCupState(RequestGuard guard, Message.CallbackErrorDialog failed, Action done) => guard.Fetch(
        callback => new MessageGetCupInfo(callback, failed),
        reply =>
        {
            GameStateManager.CupInfo.UpdateData(reply.InfoData);
            GameStateManager.AdoptUser(reply.MyData);
            // The caller's done is handed on and runs only when the line-up is settled too, so a
            // screen that opens then finds both.
            GetCupTeam(guard, failed, done);
        });

    /// <summary>
    /// CupArrival reads the flag of a round at its phase minus one, so the array has to begin with
    /// phase 1.
    /// </summary>
    public override void GetCalculatedFlags(RequestGuard guard, int cup, Message.CallbackErrorDialog failed, Action<bool[]> done) =>
        guard.Fetch(callback => new MessageGetCupCalculatedFlags(cup, callback, failed), reply => done(reply.Flags!));

    public override Message SaveCupResultViewed(CupRound round, Message.Callback done, Message.CallbackErrorDialog failed) =>
        new MessageSaveCupResultViewed(round.Id, done, failed);

    public override void GetCupRanking(RequestGuard guard, CupRound round, Action<List<CupPlace>> done) => guard.Fetch(
        callback => new MessageGetCupRankUsers(round.Id, callback, null),
        reply => done(reply.RankingList!.ConvertAll(row => CupPlace.Of(row, round))));

    public override void GetUserCupResults(RequestGuard guard, Action<IEnumerable<CupResultBase>> done) =>
        guard.Fetch(callback => new MessageGetUserCupResults(callback, null), reply => done(reply.UserCupResultList!));

    public override CupOpponentMessage GetOpponentData(CupRound round, Message.Callback done) =>
        new MessageGetCupMatchOpponent(round.Id, done);

    private static CupRound? Find(int id) => CupRound.Of(CupScheduleDataManager.Find(id));

    private static void GetCupTeam(RequestGuard guard, Message.CallbackErrorDialog failed, Action done)
    {
        // Cleared before anything is asked, so that no earlier line-up remains when there is no
        // cup to ask for or the request fails.
        GameStateManager._CupTeamData = null;
        var cup = GameStateManager.getCupDeckCupNumber();
        // Without a cup number of at least 1 there is nothing to fetch, and done runs at once.
        if (cup < 1) done();
        else guard.Fetch(callback => new MessageGetUserTeam(callback, 0, cup, failed), reply =>
        {
            GameStateManager._CupTeamData = reply.TeamData;
            done();
        });
    }
}

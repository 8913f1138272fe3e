/*
 * Serves the cup screen from the night cups' tables and requests, where a cup is a single schedule
 * row and so a single round. GetCupState stores the reply in GameStateManager, from which
 * Situation and OutlookAt read, so it has to come before them. Single values are wrapped in arrays
 * where the shared screen expects one entry per round.
 */
using Zel.Home;
using Zel.Match;
using Zel.Network;

namespace Zel.Competitions;

/// <summary>The cups of one evening.</summary>
internal sealed class NightCups : CupSeries
{
    /// <summary>
    /// Both ends can be drawn, whatever the round: 4, 5, 6 or 7. DrawStadium adds one because
    /// Random.Next leaves out its upper bound.
    /// </summary>
    private const int FirstStadium = 4, LastStadium = 7;

    public override string Title => "C_MENUBAR_LABEL_NIGHTREPRESENTATIONGAME";
    public override string NotEntered => "C_NIGHT_CUP_MESSAGE_NOT_ENTRY";
    public override string Cover => "night_cup_cover";
    public override TheGame.MatchType MatchType => TheGame.MatchType.NightRepresentationGame;

    public override CupSituation Situation => new(
        Find(Info.current_night_cup_schedule_id), Find(Info.next_night_cup_schedule_id),
        Info.current_night_cup_result, Info.previous_night_cup_result, Info.league_ranking);

    /// <summary>
    /// Has to be filled before Situation or OutlookAt is read, as the null check is suppressed
    /// here.
    /// </summary>
    private static NightCupInfo Info => GameStateManager.NightCupInfo.Value!;

    public override CupOutlook OutlookAt(DateTime now) => CupOutlook.Of(Info, now);

    /// <summary>
    /// The cup's number is itself the key of the schedule row, so the result holds one round, or
    /// none when the table has no such row. Callers take the empty array to mean a cup that is
    /// gone.
    /// </summary>
    public override CupRound[] RoundsOf(int cup) => CupRound.Of(NightCupScheduleDataManager.Find(cup)) is { } only ? [only] : [];

    /// <summary>
    /// The cast demands a round made from a night cup's row; one of the day cups would throw.
    /// </summary>
    public override CupRound? After(CupRound round) => Find(((NightCupScheduleData)round.Row).next_night_cup_schedule_id);

    public override CupAwardBase[] GetAwards(CupRound round, int rank) => NightCupAwardDataManager.GetAwards(round.Id, rank);

    public override string? GetPraiseText(CupRound round, int rank) => NightCupPraiseTextsDataManager.GetPraiseText(round.Phase, rank);

    public override int DrawStadium(CupRound round, Random random) => random.Next(FirstStadium, LastStadium + 1);

    /// <summary>
    /// Unlike in the day cups no line-up is fetched afterwards, so done runs as soon as the reply
    /// is stored.
    /// </summary>
    public override void GetCupState(RequestGuard guard, Message.CallbackErrorDialog failed, Action done) => guard.Fetch(
        callback => new MessageGetNightCupInfo(callback, failed),
        reply =>
        {
            GameStateManager.NightCupInfo.UpdateData(reply.InfoData);
            GameStateManager.AdoptUser(reply.MyData);
            done();
        });

    /// <summary>
    /// The reply has one flag for the whole cup. Wrapped in an array it lies at index 0, where
    /// CupArrival looks for a round of phase 1.
    /// </summary>
    public override void GetCalculatedFlags(RequestGuard guard, int cup, Message.CallbackErrorDialog failed, Action<bool[]> done) =>
        guard.Fetch(callback => new MessageGetNightCupCalculatedFlags(cup, callback, failed), reply => done([reply.Flags]));

    public override Message SaveCupResultViewed(CupRound round, Message.Callback done, Message.CallbackErrorDialog failed) =>
        new MessageSaveNightCupResultViewed(round.Id, done, failed);

    public override void GetCupRanking(RequestGuard guard, CupRound round, Action<List<CupPlace>> done) => guard.Fetch(
        callback => new MessageGetNightCupRankUsers(round.Id, callback, null),
        reply => done(reply.RankingList!.ConvertAll(row => CupPlace.Of(row, round))));

    public override void GetUserCupResults(RequestGuard guard, Action<IEnumerable<CupResultBase>> done) =>
        guard.Fetch(callback => new MessageGetUserNightCupResults(callback, null), reply => done(reply.UserNightCupResultList!));

    public override CupOpponentMessage GetOpponentData(CupRound round, Message.Callback done) =>
        new MessageGetNightCupMatchOpponent(round.Id, done);

    /// <summary>
    /// Gives null for an id without a row, which Situation and After pass on as having no such
    /// round.
    /// </summary>
    private static CupRound? Find(int id) => CupRound.Of(NightCupScheduleDataManager.Find(id));
}

/*
 * Takes cup matches from opening through kick-off to the booked result, with one instance for day
 * cups and one for night cups that differ in transaction kind, cup kind and the parameters they
 * read. The requests pass straight to the inherited steps of MatchKind, for which this class
 * supplies Admit and Settle. Admit yields the round's id and cost; Settle takes a round id, checks
 * the reported score against the club's seat, then pays rewards and lenders and books the fixture.
 */
using Zel.Network;

namespace Zel.Server;

/// <summary>A match in a round of a cup or a night cup.</summary>
/// <param name="read">what the save of this kind tells</param>
internal sealed class CupMatch(TransactionKind transaction, CupKind cups, Func<Body, SaveAnyCupMatchParameter> read)
    : MatchKind(transaction)
{
    private static readonly CupMatch
        Day = new(TransactionKind.CupMatch, CupKind.Day, body => body.As<SaveCupMatchParameter>()),
        Night = new(TransactionKind.NightCupMatch, CupKind.Night, body => body.As<SaveNightCupMatchParameter>());

    [Answers(Command.BeginCupMatchTransaction)]
    public static void Begin(Call call) => Day.Open(call);

    [Answers(Command.StartCupMatch)]
    [Answers(Command.StartAndCheckCupMatch)]
    public static void Start(Call call) => Day.KickOff(call);

    [Answers(Command.SaveCupMatch)]
    public static void Save(Call call) => Day.Book(call);

    [Answers(Command.SaveAndCheckCupMatch)]
    public static void SaveAndCheck(Call call) => Day.BookAndTellTeam(call);

    [Answers(Command.BeginNightCupMatchTransaction)]
    public static void BeginAtNight(Call call) => Night.Open(call);

    [Answers(Command.StartNightCupMatch)]
    [Answers(Command.StartAndCheckNightCupMatch)]
    public static void StartAtNight(Call call) => Night.KickOff(call);

    [Answers(Command.SaveNightCupMatch)]
    public static void SaveAtNight(Call call) => Night.Book(call);

    [Answers(Command.SaveAndCheckNightCupMatch)]
    public static void SaveAndCheckAtNight(Call call) => Night.BookAndTellTeam(call);

    protected override (int About, int Cost) Admit(Call call, Club club)
    {
        var round = cups.Get(call.Body.Get<int>(cups.RoundKey));
        Seats.GetForMatch(call, round);
        return (round.Id, round.Row.match_point_cost);
    }

    protected override void Settle(Call call, Club club, int about)
    {
        var (round, match) = (cups.Get(about), read(call.Body));
        // The save names its round again, and a result for another round than about is refused
        // before anything is paid.
        if (call.Body.Get<int>(cups.RoundKey) != about) throw new Refusal(StatusCode.INCONSISTENT);
        var (seat, row) = (Seats.GetForMatch(call, round), round.Row);
        // An opponent_id of 0 in the seat means that no opponent is set, so nothing can be saved.
        // Half-time goals are part of the final score: 1 at half-time and 3 at the end passes, 2
        // and then 1 does not.
        var isPossible = seat.opponent_id != 0 && match.opponent_id == seat.opponent_id
            && match.user_score_half >= 0 && match.user_score_half <= match.user_score
            && match.opponent_score_half >= 0 && match.opponent_score_half <= match.opponent_score;
        if (!isPossible) throw new Refusal(StatusCode.INCONSISTENT);
        var lenders = new Lenders(call, club.id, match.helpers, round.MostHelpers, match.user_score);

        // Positive for a win, 0 for a draw, negative for a defeat: 1 to 3 gives -2. The prize and
        // the fixture both go by it.
        var margin = match.user_score - match.opponent_score;
        var prize = Prize.For(
            margin, row.award_game_point,
            win: (row.award_win_supporter_cnt, row.award_win_exp),
            draw: (row.award_draw_supporter_cnt, row.award_draw_exp),
            defeat: (row.award_lose_supporter_cnt, row.award_lose_exp));
        var extra = AnswerMastery(call, prize, match.tactical_training_id_1st, match.tactical_training_id_2nd);
        Reward(call, club, match, prize, extra, row.award_finish_exp, lenders);
        lenders.Pay(round.Rules.rental_incentive_point, round.Rules.rental_scored_incentive_point);
        Fixtures.Book(call, seat, margin);
    }
}

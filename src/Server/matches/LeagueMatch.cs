/*
 * Runs league matches from opening to booking. Kick-off stores the club's league of that moment in
 * the transaction, and Settle gets it back as its last argument, so that prize, opponent and
 * history refer to the same league. Settle changes the club only in memory or through its helpers;
 * Transactions saves it afterwards, together with the answers given here, which a repeated save
 * receives again.
 */
using Zel.Network;

namespace Zel.Server;

/// <summary>A match of the league that a club plays in.</summary>
internal sealed class LeagueMatch() : MatchKind(TransactionKind.LeagueMatch)
{
    private static readonly LeagueMatch Kind = new();

    [Answers(Command.BeginLeagueMatchTransaction)]
    public static void Begin(Call call) => Kind.Open(call);

    [Answers(Command.StartLeagueMatch)]
    [Answers(Command.StartAndCheckLeagueMatch)]
    public static void Start(Call call) => Kind.KickOff(call);

    [Answers(Command.SaveLeagueMatch)]
    public static void Save(Call call) => Kind.Book(call);

    [Answers(Command.SaveAndCheckLeagueMatch)]
    public static void SaveAndCheck(Call call) => Kind.BookAndTellTeam(call);

    protected override (int About, int Cost) Admit(Call call, Club club) =>
        (club.league_id, LeagueDataManager.Get(club.league_id).match_point_cost);

    protected override void Settle(Call call, Club club, int about)
    {
        var (league, match) = (LeagueDataManager.Get(about), call.Body.As<SaveLeagueMatchParameter>());
        var margin = match.user_score - match.opponent_score;
        var prize = Prize.For(
            margin, league.award_game_point,
            win: (league.award_win_supporter_cnt, league.award_win_exp),
            draw: (league.award_draw_supporter_cnt, league.award_draw_exp),
            defeat: (league.award_lose_supporter_cnt, league.award_lose_exp));
        // Refuses an opponent that was not on offer, before anything is given.
        var opponent = Opponents.FindInLeague(call, match.opponent_type, match.opponent_id, about);
        // The bonus is rounded up: of 30 supporters, one mastered half adds (30 + 19) / 20 = 2. It
        // is returned without the campaign factors, because Reward applies them itself.
        var extra = AnswerMastery(call, prize, match.tactical_training_id_1st, match.tactical_training_id_2nd);
        var own = Reward(call, club, match, prize, extra, league.award_finish_exp);
        var history = new LeagueMatchHistory
        {
            league_id = about,
            opponent_type = match.opponent_type,
            opponent_id = match.opponent_id,
            opponent_name = opponent.Name,
            opponent_emblem_id = opponent.EmblemId,
            user_score = match.user_score,
            opponent_score = match.opponent_score,
            user_scorer_footballer_name = match.user_score == 0 ? "" : own[match.user_scorer_footballer_id!.Value].commonData!.name,
            opponent_scorer_footballer_name = match.opponent_score == 0 ? "" : opponent.NameOf(match.opponent_scorer_footballer_id ?? 0),
            created_at = call.NowText,
        };
        call.Answer(Key.league_match_stats, League.Book(call, club, history));
        call.Answer(Key.league_match_history, history);
        call.Answer(Key.match_count, League.CountToday(call, club.id));
        // Has to follow the search for the opponent: once the offer's time is zero, a club is
        // accepted only if its league is at most one away from that of the match.
        Opponents.DrawAnew(call, club.id);
    }
}

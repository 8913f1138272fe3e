/*
 * Charges for friendlies, checks their results and pays them out. The answering methods pass each
 * request to one shared instance, whose base class keeps the order: open, kick off, book. Kick-off
 * asks Admit for the cost, and booking calls Settle; a save repeated after that gets the stored
 * answer instead.
 */
using Zel.Network;

namespace Zel.Server;

/// <summary>A match against any other club, for the fun of it.</summary>
internal sealed class FriendlyMatch() : MatchKind(TransactionKind.FriendMatch)
{
    /// <summary>Friend points for the day's first match against each friend.</summary>
    private const int PointsForFriend = 10;

    private static readonly FriendlyMatch Kind = new();

    private static FriendMatchData Rules => FriendMatchDataManager.Get(1);

    [Answers(Command.BeginFriendMatchTransaction)]
    public static void Begin(Call call) => Kind.Open(call);

    [Answers(Command.StartFriendMatch)]
    public static void Start(Call call) => Kind.KickOff(call);

    [Answers(Command.SaveFriendMatch)]
    public static void Save(Call call) => Kind.Book(call);

    protected override (int About, int Cost) Admit(Call call, Club club) => (Rules.id, Rules.match_point_cost);

    protected override void Settle(Call call, Club club, int about)
    {
        var (rules, match) = (Rules, call.Body.As<SaveFriendMatchParameter>());
        var prize = Prize.For(
            match.user_score - match.opponent_score, rules.award_game_point,
            win: (rules.award_win_supporter_cnt, rules.award_win_exp),
            draw: (rules.award_draw_supporter_cnt, rules.award_draw_exp),
            defeat: (rules.award_lose_supporter_cnt, rules.award_lose_exp));
        var opponent = match.opponent_id;
        if (match.opponent_type != OpponentType.UserTeam || opponent == club.id || !Clubs.IsOpen(call, opponent))
            throw new Refusal(StatusCode.INCONSISTENT);
        // With a lesson of 0 the Referee accepts only entries whose experience equals the prize's
        // exactly.
        Reward(call, club, match, prize, extra: default, lesson: 0);
        // The friendship is tested first, so that a match against a stranger doesn't use up the
        // day's claim for that opponent, who may become a friend later that day.
        if (Relations.Friends(call, club.id).Contains(opponent) && OnceADay.Claim(call, club.id, $"friendly against {opponent}"))
            FriendPoints.Give(call, club, PointsForFriend);
        Activity.Write(call, opponent, club.id, Activity.Played);
    }
}

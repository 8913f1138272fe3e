using Zel.Network;

namespace Zel.Server;

/// <summary>A player's own match in a pair of a tournament. Its transaction is about his slot.</summary>
internal sealed class LiveMatch() : MatchKind(TransactionKind.LiveMatch)
{
    private static readonly LiveMatch Kind = new();

    /// <summary>Opens the match and lets it kick off in one. Asked again, it names the same transaction.</summary>
    [Answers(Command.StartRealtimeMatch)]
    public static void Start(Call call)
    {
        var (member, room, bracket) = Meet(call);
        var slot = bracket.SlotOf(call.UserId);
        if (slot is { is_late: true, IsOut: true }) throw new Refusal(StatusCode.CUP_NOT_OPEN);
        if (!room.IsRunning && room.state != TournamentState.Ended) throw new Refusal(StatusCode.TOURNAMENT_NOT_FOUND);
        // The pair may have been decided while he chose his men. That is no reason to lose the room.
        if (slot is not ({ state: MatchState.Waiting } or { IsPlaying: true }) || bracket.PartnerOf(slot) is not { } opponent
            || !opponent.IsNamed((OpponentType)call.Body.Int(Key.opponent_type), call.Body.Int(Key.opponent_id)))
            throw new Refusal(StatusCode.CUP_NOT_OPEN);
        var last = FindLast(call);
        if (slot.IsPlaying)
        {
            if (last is not { state: TransactionState.Started }) throw new Refusal(StatusCode.CUP_NOT_OPEN);
            call.Answer(Key.transaction_id, last.id);
            return;
        }
        // One that was left unfinished in another tournament may have made the club champion.
        Kind.Open(call, isCredited: last != null && bracket.FindById(last.about) != null);
        Kind.KickOff(call, FindLast(call)!);
        slot.KickOff();
        bracket.Save(slot);
        member.has_started = true;
        RoomMembers.Save(call, member);
    }

    [Answers(Command.SaveRealtimeMatch, TakesRepeats = true)]
    public static void Save(Call call)
    {
        Kind.Book(call);
        // Clients take the code of a repeat for a failure here.
        call.Code = StatusCode.Success;
    }

    /// <summary>
    /// A player who is back without a result has lost his match on the way, or was sent on before its end. He gets its points back at once:
    /// his game lets nobody kick off who has too few.
    /// </summary>
    public static void BreakOff(Call call)
    {
        if (RoomMembers.FindPresent(call, call.UserId) is not { has_started: true } member) return;
        var bracket = new Bracket(call, LiveRooms.Get(call, member.room_id));
        if (bracket.SlotOf(call.UserId) is not { IsDecided: false } slot) return;
        if (slot.IsPlaying)
        {
            // Games do crash, but nobody shall play until he likes the score: once in a pair he may begin anew. After that the match stays
            // under way, and not as a rematch, which his game would not let him give up.
            slot.state = slot.has_broken_off ? MatchState.Playing : MatchState.Waiting;
            slot.has_broken_off = true;
            bracket.Save(slot);
            if (slot.IsPlaying) return;
        }
        // What has cost nothing earns no prize.
        member.has_started = member.has_saved;
        RoomMembers.Save(call, member);
        if (FindLast(call) is not { state: not TransactionState.Booked } match) return;
        var club = Clubs.Get(call, call.UserId);
        club.SpendMatch(-match.paid, call.Time);
        Clubs.Save(call, club);
        (match.state, match.paid) = (TransactionState.Left, 0);
        Transactions.Save(call, match);
    }

    protected override (int About, int Cost) Admit(Call call, Club club)
    {
        var (_, room, bracket) = Meet(call);
        var slot = bracket.SlotOf(club.id)!;
        return (slot.id, slot.rematches > 0 ? 0 : room.Terms.match_point_cost);
    }

    protected override void Settle(Call call, Club club, int about)
    {
        var (member, room, bracket) = Meet(call);
        var (terms, match) = (room.Terms, call.Body.As<SaveRealtimeMatchParameter>());
        var slot = bracket.FindById(about) ?? throw new Refusal(StatusCode.TOURNAMENT_NOT_FOUND);
        if (slot.is_late || call.Time >= slot.deadline) throw new Refusal(StatusCode.CUP_NOT_OPEN);
        if (!bracket.PartnerOf(slot)!.IsNamed(match.opponent_type, match.opponent_id)) throw new Refusal(StatusCode.INCONSISTENT);
        var margin = match.user_score - match.opponent_score;
        var prize = Prize.For(
            margin, terms.award_game_point,
            win: (terms.award_win_supporter_cnt, terms.award_win_exp),
            draw: (terms.award_draw_supporter_cnt, terms.award_draw_exp),
            defeat: (terms.award_lose_supporter_cnt, terms.award_lose_exp));
        // A rematch is free, and so brings nothing more.
        if (slot.rematches == 0) Reward(call, club, match, prize, extra: default, lesson: 0);
        else Referee.Check(match, Footballers.Meet(call, club.id), prize.Experience, lesson: 0, lenders: null);
        LiveCampaigns.Count(call, club.id, LiveCampaigns.Goal.Matches, 1);
        LiveCampaigns.Count(call, club.id, LiveCampaigns.Goal.Wins, margin > 0 ? 1 : 0);
        LiveCampaigns.Count(call, club.id, LiveCampaigns.Goal.Goals, match.user_score);
        member.has_saved = true;
        RoomMembers.Save(call, member);
        bracket.Report(slot, match.user_score, match.opponent_score);
    }

    private static Transaction? FindLast(Call call) => Transactions.Find(call, TransactionKind.LiveMatch);

    /// <summary>The caller in the tournament that he names.</summary>
    private static (RoomMember Member, LiveRoom Room, Bracket Bracket) Meet(Call call)
    {
        if (RoomMembers.FindNamed(call) is not ({ IsPresent: true } member, { HasStarted: true } room))
            throw new Refusal(StatusCode.TOURNAMENT_NOT_FOUND);
        var bracket = new Bracket(call, room);
        return (bracket.Members.Find(one => one.id == member.id)!, room, bracket);
    }
}

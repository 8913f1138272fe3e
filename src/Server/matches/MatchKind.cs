using Zel.Network;

namespace Zel.Server;

/// <summary>A kind of match. Clients open one, let it kick off, play it by themselves and have its result booked.</summary>
internal abstract class MatchKind(TransactionKind kind)
{
    private const string MoreSupporters = "CAMPAIGN_TYPE_SUPPORT_UP", MoreMoney = "CAMPAIGN_TYPE_MONEY_UP";

    protected void Open(Call call, bool isCredited = true) => Transactions.Begin(call, kind, isCredited);

    /// <summary>Lets the match begin, which costs the club its stamina.</summary>
    protected void KickOff(Call call) => KickOff(call, Transactions.Get(call, kind));

    /// <summary>The same for a match that the request does not name.</summary>
    protected void KickOff(Call call, Transaction match)
    {
        if (match.state != TransactionState.Begun)
        {
            call.Code = StatusCode.TRANSACTION_ALREADY_COMMITTED;
            return;
        }
        var club = Clubs.Get(call, call.UserId);
        (match.about, var cost) = Admit(call, club);
        Charge(call, club, Math.Max(0, cost - match.paid));
        Clubs.Save(call, club);
        (match.state, match.paid) = (TransactionState.Started, Math.Max(cost, match.paid));
        Transactions.Save(call, match);
    }

    protected void Book(Call call)
    {
        try
        {
            Transactions.Book(call, kind, TransactionState.Started, (match, club) => Settle(call, club, match.about));
        }
        catch (Refusal late) when (late.Code is StatusCode.CUP_NOT_OPEN or StatusCode.LEGEND_NOT_OPEN && kind != TransactionKind.LiveMatch)
        {
            // Nobody broke it off: the refusal, which comes before any change, is the end of it.
            var match = Transactions.Get(call, kind);
            match.state = TransactionState.Late;
            Transactions.Save(call, match);
            call.Code = late.Code;
        }
    }

    /// <summary>The combined save: it spares the client the request for its line-up.</summary>
    protected void BookAndTellTeam(Call call)
    {
        Book(call);
        call.Answer(Key.user_team, Teams.Find(call, call.UserId));
    }

    /// <summary>Refuses a club that may not play now. Says what the match is played for, and what it costs.</summary>
    protected abstract (int About, int Cost) Admit(Call call, Club club);

    protected virtual void Charge(Work work, Club club, int points)
    {
        if (!club.SpendMatch(points, work.Time)) throw new Refusal(StatusCode.NOT_ENOUGH_MATCH_POINT);
    }

    /// <summary>Works out what comes on top of a prize for mastered formations, and tells the client what that is in this week.</summary>
    /// <param name="halves">the trainings that teach the formations of both halves</param>
    protected static Prize AnswerMastery(Call call, Prize prize, params int[] halves)
    {
        var extra = prize.ForMastery(halves.Count(Trainings.Mastered(call, call.UserId).Contains));
        call.Answer(Key.bonus_supporter_count, extra.Supporters * Campaigns.Factor(call, MoreSupporters));
        call.Answer(Key.bonus_game_point, extra.Money * Campaigns.Factor(call, MoreMoney));
        call.Answer(Key.bonus_experience, extra.Experience);
        return extra;
    }

    /// <summary>
    /// Gives the club what a match against another one brought, more of it in a good week, and lets the footballers learn from it.
    /// </summary>
    /// <param name="extra">comes on top of the prize</param>
    /// <param name="lesson">experience for a duel won or a skill shown</param>
    /// <returns>the club's footballers by their ids</returns>
    protected static Dictionary<long, OwnedFootballerData> Reward(
        Work work, Club club, MatchResultParameter match, Prize prize, Prize extra, int lesson, Lenders? lenders = null)
    {
        var own = Footballers.Meet(work, club.id);
        Referee.Check(match, own, prize.Experience, lesson, lenders);
        Growth.Gain(
            club, (prize.Supporters + extra.Supporters) * Campaigns.Factor(work, MoreSupporters),
            (prize.Money + extra.Money) * Campaigns.Factor(work, MoreMoney));
        foreach (var entry in match.experiences)
        {
            var footballer = own[entry.user_footballer_id];
            Growth.Learn(footballer, entry.experience + extra.Experience);
            Footballers.Save(work, footballer);
        }
        return own;
    }

    /// <summary>Checks what the client says about the match, and gives the club what it has earned.</summary>
    protected abstract void Settle(Call call, Club club, int about);
}

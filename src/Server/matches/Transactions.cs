using Zel.Network;

namespace Zel.Server;

/// <summary>Sees to it that what clients play by themselves costs once and counts once, however often they have to ask.</summary>
internal static class Transactions
{
    /// <summary>Opens one in place of the last of its kind, whose cost may be credited.</summary>
    /// <param name="isCredited">false when the last one was for something that is over</param>
    public static void Begin(Call call, TransactionKind kind, bool isCredited = true)
    {
        var last = Find(call, kind);
        var next = new Transaction { user_id = call.UserId, kind = kind, id = Secret.Make() };
        // An unfinished one is credited: its player may never have learned that it began.
        if (isCredited && last is { state: not TransactionState.Booked }) (next.paid, next.paid_money) = (last.paid, last.paid_money);
        Save(call, next);
        call.Answer(Key.transaction_id, next.id);
    }

    /// <summary>The caller's last one of a kind.</summary>
    public static Transaction? Find(Call call, TransactionKind kind) =>
        call.Sql.Find<Transaction>($"select * from transactions where user_id = {call.UserId} and kind = {kind}");

    /// <summary>The one that a request names.</summary>
    public static Transaction Get(Call call, TransactionKind kind)
    {
        var id = call.Body.Get<string>(Key.transaction_id);
        var found = call.Sql.Find<Transaction>($"select * from transactions where user_id = {call.UserId} and kind = {kind} and id = {id}");
        return found is { state: not TransactionState.Left } ? found : throw new Refusal(StatusCode.TRANSACTION_NOT_FOUND);
    }

    /// <summary>What the session has brought to its end. Its client may have closed without having heard or shown it.</summary>
    public static List<string> Booked(Work work, int userId) =>
        work.Sql.All<string>($"select id from transactions where user_id = {userId} and state = {TransactionState.Booked}");

    /// <summary>
    /// Nothing that was under way can be finished any more. It is credited only once a day, or closing the game would undo every bad first
    /// half. A live pair has to be played to its end, and so has the match of the lessons: there it always is.
    /// </summary>
    /// <returns>the unfinished ones that the player has to know of</returns>
    public static List<BrokenMatch> EndSession(Work work, int userId)
    {
        work.Sql.Run(
            $"delete from transactions where user_id = {userId} and (state = {TransactionState.Booked} or paid + paid_money = 0)");
        var broken = new List<BrokenMatch>();
        foreach (var one in work.Sql.All<Transaction>($"select * from transactions where user_id = {userId}"))
        {
            var (isNews, isLate) = (one.state == TransactionState.Started, one.state == TransactionState.Late);
            one.state = TransactionState.Left;
            var isOwed = !isNews || one.kind == TransactionKind.LiveMatch || Tutorials.IsInLessons(Clubs.Get(work, userId));
            if (!isOwed && !OnceADay.Claim(work, userId, "credit")) one.paid = one.paid_money = 0;
            Save(work, one);
            // Whoever comes back to a live room is told there.
            if (one.kind == TransactionKind.LiveMatch) continue;
            broken.Add(new()
            {
                kind = one.kind, credit = one.paid, credit_money = one.paid_money, is_news = isNews ? 1 : 0, is_late = isLate ? 1 : 0,
            });
        }
        return broken;
    }

    public static void Save(Work work, Transaction transaction) => work.Sql.Save("transactions", transaction);

    /// <summary>Books what it brought, and tells what became of the club and its footballers. Asked again, it only tells.</summary>
    /// <param name="ready">the state from which it can be booked</param>
    public static void Book(Call call, TransactionKind kind, TransactionState ready, Action<Transaction, Club> book)
    {
        BookOnce(call, kind, ready, book);
        call.Answer(Key.user_footballers, Footballers.All(call, call.UserId));
    }

    /// <summary>The same, telling only of the club.</summary>
    public static void BookOnce(Call call, TransactionKind kind, TransactionState ready, Action<Transaction, Club> book)
    {
        var transaction = Get(call, kind);
        if (transaction.state == TransactionState.Booked)
        {
            call.Code = StatusCode.TRANSACTION_ALREADY_COMMITTED;
            foreach (var (key, value) in (JsonObject)JsonReader.Read(transaction.answer!)!) call.Reply.Add(key, value);
        }
        else
        {
            // One that was too late is told so again.
            if (transaction.state != ready && transaction.state != TransactionState.Late)
                throw new Refusal(StatusCode.INVALID_TRANSACTION_STATE);
            var club = Clubs.Get(call, call.UserId);
            var level = club.level;
            book(transaction, club);
            Clubs.Save(call, club);
            Neighbours.HearOfGrowth(call, club, level);
            Invitations.RewardInviter(call, club.id);
            WelcomeTickets.Redeem(call, club);
            Emblems.Send(call, club);
            (transaction.state, transaction.answer) = (TransactionState.Booked, JsonWriter.Write(call.Reply));
            Save(call, transaction);
        }
        call.Answer(Key.user, Clubs.Get(call, call.UserId));
    }
}

using Zel.Network;

namespace Zel.Server;

/// <summary>Sees to it that what clients play by themselves costs once and counts once, however often they have to ask.</summary>
internal static class Transactions
{
    /// <summary>
    /// Opens one in place of the last of its kind. What an unfinished one had cost is credited: its player never learned that it began.
    /// </summary>
    public static void Begin(Call call, TransactionKind kind)
    {
        var last = call.Sql.Find<Transaction>($"select * from transactions where user_id = {call.UserId} and kind = {kind}");
        var next = new Transaction
        {
            user_id = call.UserId, kind = kind, id = Secret.Make(), paid = last is { state: not TransactionState.Booked } ? last.paid : 0,
        };
        Save(call, next);
        call.Answer(Key.transaction_id, next.id);
    }

    /// <summary>The one that a request names.</summary>
    public static Transaction Get(Call call, TransactionKind kind)
    {
        var id = call.Body.Get<string>(Key.transaction_id);
        return call.Sql.Find<Transaction>($"select * from transactions where user_id = {call.UserId} and kind = {kind} and id = {id}")
            ?? throw new Refusal(StatusCode.TRANSACTION_NOT_FOUND);
    }

    public static void Save(Work work, Transaction transaction) => work.Sql.Save("transactions", transaction);

    /// <summary>Books what it brought, and tells what became of the club and its footballers. Asked again, it only tells.</summary>
    /// <param name="ready">the state from which it can be booked</param>
    public static void Book(Call call, TransactionKind kind, TransactionState ready, Action<Transaction, Club> book)
    {
        var transaction = Get(call, kind);
        if (transaction.state == TransactionState.Booked)
        {
            call.Code = StatusCode.TRANSACTION_ALREADY_COMMITTED;
            foreach (var (key, value) in (JsonObject)JsonReader.Read(transaction.answer!)!) call.Reply.Add(key, value);
        }
        else
        {
            if (transaction.state != ready) throw new Refusal(StatusCode.INVALID_TRANSACTION_STATE);
            var club = Clubs.Get(call, call.UserId);
            book(transaction, club);
            Clubs.Save(call, club);
            Emblems.Send(call, club);
            (transaction.state, transaction.answer) = (TransactionState.Booked, JsonWriter.Write(call.Reply));
            Save(call, transaction);
        }
        call.Answer(Key.user, Clubs.Get(call, call.UserId));
        call.Answer(Key.user_footballers, Footballers.All(call, call.UserId));
    }
}

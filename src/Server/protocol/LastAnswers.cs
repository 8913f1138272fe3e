using Zel.Network;

namespace Zel.Server;

/// <summary>
/// Keeps what each club was answered to its last change, in the same transaction. A game that lost the answer sends the same request again,
/// and gets it as if nothing had happened. More than one is not needed: the game changes nothing else before it knows.
/// </summary>
internal static class LastAnswers
{
    public static void Keep(Call call, string hash) => call.Sql.Run(
        $"""
        insert or replace into last_answers (user_id, hash, code, reply)
        values ({call.UserId}, {Convert.FromHexString(hash)}, {call.Code}, {JsonWriter.WriteBytes(call.Reply)})
        """);

    /// <summary>False when this club had no such answer, or another one since.</summary>
    public static bool Repeat(Call call, string hash)
    {
        var kept = call.Sql.Find<Answer>(
            $"select code, reply from last_answers where user_id = {call.UserId} and hash = {Convert.FromHexString(hash)}");
        if (kept == null) return false;
        call.Code = kept.code;
        foreach (var (name, value) in (JsonObject)JsonReader.Read(kept.reply)!) call.Reply.Add(name, value);
        return true;
    }

    private sealed class Answer
    {
        public StatusCode code;
        public byte[] reply = [];
    }
}

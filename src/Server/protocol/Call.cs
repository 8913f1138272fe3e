using System.Globalization;
using Zel.Network;

namespace Zel.Server;

/// <summary>A request that is being answered.</summary>
internal sealed class Call(Sql sql, Moment moment, IQueryCollection query, Body body) : Work(sql, moment)
{
    public Body Body => body;

    /// <summary>The session that the request names, and the club that it belongs to; 0 without a session.</summary>
    public string SessionId { get; init; } = "";
    public int UserId { get; init; }

    public required InstallationSettings Installation { get; init; }

    /// <summary>The game's tables as this client may have them.</summary>
    public required SentTables Tables { get; init; }

    /// <summary>The answer's code. What the request changed stays, unlike after a <see cref="Refusal"/>.</summary>
    public StatusCode Code { get; set; }
    /// <summary>The very same request was booked before.</summary>
    public bool IsRepeat { get; set; }

    public JsonObject Reply { get; } = [];

    /// <summary>An object that was written before, because many get it. Its fields follow those of the reply.</summary>
    public byte[] Common { get; set; } = [];

    /// <summary>A number of the address.</summary>
    public int Query(string key, int otherwise = 0) => query.TryGetValue(key, out var text) ? ToNumber(text.ToString()) : otherwise;

    /// <summary>A text of the address; empty when there is no such piece.</summary>
    public string QueryText(string key) => query[key].ToString();

    /// <summary>Numbers of the address, parted by commas; null when there is no such piece.</summary>
    public List<int>? QueryList(string key) => query.TryGetValue(key, out var text)
        ? [.. text.ToString().Split(',', StringSplitOptions.RemoveEmptyEntries).Select(ToNumber)]
        : null;

    public void Answer(string key, object? value) => Reply.Add(key, ToTree(value));

    /// <summary>Answers with the fields of a record beside what is there already.</summary>
    public void AnswerAll(object record) => JsonHelper.ToJson(record, Reply);

    /// <summary>The form of a value in a reply: numbers and texts as they are, lists as lists, records as objects.</summary>
    public static object? ToTree(object? value) => value switch
    {
        null or string or JsonObject or JsonArray => value,
        Enum number => Convert.ToInt32(number, CultureInfo.InvariantCulture),
        IConvertible => value,
        System.Collections.IEnumerable list => list.Cast<object?>().Aggregate(new JsonArray(), (array, element) =>
        {
            array.Add(ToTree(element));
            return array;
        }),
        _ => JsonHelper.ToJson(value),
    };

    private static int ToNumber(string text) => int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number)
        ? number
        : throw new Refusal(StatusCode.INVALID_REQUEST_PARAMETER);
}

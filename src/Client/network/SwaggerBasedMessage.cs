using System.Reflection;

namespace Zel.Network;

/// <summary>
/// A request of the second family: it tells its outcome in one value. Members of the enumeration that stand for a refusal name it
/// with <see cref="RefusalAttribute"/>.
/// </summary>
public abstract class SwaggerBasedMessage<TResult>(Command command, Message.Callback? callback) : Message(command, callback, null)
    where TResult : struct, Enum
{
    private static readonly Dictionary<StatusCode, TResult> Refusals = Enum.GetValues<TResult>()
        .Select(result => (result, Refusal: typeof(TResult).GetField(result.ToString())!.GetCustomAttribute<RefusalAttribute>()))
        .Where(member => member.Refusal != null)
        .ToDictionary(member => member.Refusal!.Status, member => member.result);

    public TResult ResultCode { get; private set; }

    /// <summary>Null for a GET.</summary>
    protected virtual JsonObject? Arguments => null;

    /// <summary>Takes the reply's content; false when it has another form than it should.</summary>
    protected virtual bool Take(JsonObject reply) => true;

    protected sealed override bool SendContent(out string url, out JsonObject? data)
    {
        (url, data) = (GetUrlWithBaseParam(Command), Arguments);
        return true;
    }

    protected override bool CallbackNetworkContent(bool success, JsonObject? data, StatusCode statusCode)
    {
        success = success && Take(data!);
        ResultCode = success ? Common("Success")
            : Refusals.TryGetValue(statusCode, out var refusal) ? refusal
            : Common(statusCode.IsNoAnswer() ? "ErrorNetwork" : "ErrorServer");
        return success;
    }

    private static TResult Common(string name) => Enum.Parse<TResult>(name);
}

/// <summary>Such a request whose reply is one record.</summary>
public abstract class SwaggerBasedMessage<TResult, TResponse>(Command command, Message.Callback? callback)
    : SwaggerBasedMessage<TResult>(command, callback)
    where TResult : struct, Enum
    where TResponse : class
{
    public TResponse? Response { get; private set; }

    protected override bool Take(JsonObject reply)
    {
        JsonHelper.FromJson<TResponse>(reply, out var response);
        Response = response;
        return response != null;
    }
}

/// <summary>Such a request with neither content in its reply nor refusals of its own.</summary>
public abstract class PlainSwaggerMessage(Command command, Message.Callback? callback)
    : SwaggerBasedMessage<PlainSwaggerMessage.Result>(command, callback)
{
    public enum Result
    {
        Non = 0,
        Success = 1,
        ErrorNetwork = 2,
        ErrorServer = 3,
    }
}

/// <summary>Such a request without refusals of its own.</summary>
public abstract class PlainSwaggerMessage<TResponse>(Command command, Message.Callback? callback)
    : SwaggerBasedMessage<PlainSwaggerMessage<TResponse>.Result, TResponse>(command, callback) where TResponse : class
{
    public enum Result
    {
        Non = 0,
        Success = 1,
        ErrorNetwork = 2,
        ErrorServer = 3,
    }
}

/// <summary>The server's result code that a member stands for.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class RefusalAttribute(StatusCode status) : Attribute
{
    public StatusCode Status => status;
}

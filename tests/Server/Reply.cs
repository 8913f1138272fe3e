/*
 * Reads one answer's JSON: Code casts its result_code, and Data wraps the same object.
 */
using Zel.Network;

namespace Zel.Tests;

/// <summary>What the server answered.</summary>
public sealed class Reply(JsonObject json)
{
    public StatusCode Code => (StatusCode)Data.Get<int>(Key.result_code);
    public JsonObject Json => json;
    public Payload Data => new(json);
}

using Zel.Network;

namespace Zel.Server;

/// <summary>Ends a request with a result code. Whatever the request had changed until then is taken back.</summary>
internal sealed class Refusal(StatusCode code) : Exception(code.ToString())
{
    public StatusCode Code => code;
}

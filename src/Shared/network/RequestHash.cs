using System.Security.Cryptography;
using System.Text;

namespace Zel.Network;

/// <summary>The digest that proves that a request comes from a client of this installation and arrived as it was sent.</summary>
public static class RequestHash
{
    public const string Header = "X-ZEL-RequestHash";
    public const string SessionHeader = "X-ZEL-SessionId";

    /// <summary>Comes with a request that is sent again because no answer came: it only asks for that answer.</summary>
    public const string AskingHeader = "X-ZEL-AnswerOnly";

    /// <summary>64 lower-case hexadecimal digits.</summary>
    /// <param name="target">Path and query exactly as they go over the wire.</param>
    /// <param name="body">Null for a request without one, which is not the same as an empty one.</param>
    public static string Calculate(string target, byte[]? body, string key)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        hash.AppendData(Encoding.UTF8.GetBytes(target + " "));
        if (body != null)
        {
            hash.AppendData(body);
            hash.AppendData(" "u8);
        }
        hash.AppendData(Encoding.UTF8.GetBytes(key));
        return Convert.ToHexStringLower(hash.GetHashAndReset());
    }
}

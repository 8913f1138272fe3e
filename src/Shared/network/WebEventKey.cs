using System.Security.Cryptography;
using System.Text;

namespace Zel.Network;

/// <summary>The check value by which a page shown in the game proves that the server wrote it.</summary>
public static class WebEventKey
{
    /// <param name="type">The path that the page asks for.</param>
    /// <param name="salt">Known to client and server.</param>
    public static string Calculate(string type, string salt)
    {
        var digest = Convert.ToBase64String(SHA256.HashData(Encoding.UTF8.GetBytes(Command.WebEventApi.GetUrl() + salt + type)));
        return digest[..8] + digest[16..24];
    }
}

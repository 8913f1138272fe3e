using System.Security.Cryptography;
using System.Text;

namespace Zel;

/// <summary>
/// The form in which a server of their own hands out the tables: compressed, then enciphered, each step written in Base64.
/// </summary>
public static class MasterDataUtility
{
    /// <param name="keyNetwork">The key by which requests are signed.</param>
    public static string Decrypt(string text, string keyNetwork)
    {
        using var cipher = MakeCipher(keyNetwork, out var vector);
        return Encoding.UTF8.GetString(cipher.DecryptCbc(Convert.FromBase64String(text), vector));
    }

    public static string Encrypt(string text, string keyNetwork)
    {
        using var cipher = MakeCipher(keyNetwork, out var vector);
        return Convert.ToBase64String(cipher.EncryptCbc(Encoding.UTF8.GetBytes(text), vector));
    }

    public static string Decompress(string text) => Encoding.UTF8.GetString(Lzf.Decompress(Convert.FromBase64String(text)));

    public static string Compress(string text) => Convert.ToBase64String(Lzf.Compress(Encoding.UTF8.GetBytes(text)));

    private static Aes MakeCipher(string keyNetwork, out byte[] vector)
    {
        var cipher = Aes.Create();
        cipher.Key = SHA256.HashData(Encoding.ASCII.GetBytes(keyNetwork + keyNetwork));
        vector = cipher.Key[..16];
        return cipher;
    }
}

using System.Security.Cryptography;
using System.Text;

namespace Zel.Server;

/// <summary>What only a player knows. The database holds no more than digests of it.</summary>
internal static class Secret
{
    private const int Rounds = 100_000;
    private const int Length = 32;

    /// <summary>A new name for a session.</summary>
    public static string Make() => RandomNumberGenerator.GetHexString(Length, lowercase: true);

    /// <summary>For identifiers that nobody can guess. Null when there is nothing.</summary>
    public static byte[]? Digest(string secret) => secret.Length == 0 ? null : SHA256.HashData(Encoding.UTF8.GetBytes(secret));

    /// <summary>For passwords: slow on purpose, and different for each salt.</summary>
    public static byte[] SlowDigest(string secret, byte[] salt) =>
        Rfc2898DeriveBytes.Pbkdf2(secret, salt, Rounds, HashAlgorithmName.SHA256, Length);

    public static byte[] MakeSalt() => RandomNumberGenerator.GetBytes(Length);
}

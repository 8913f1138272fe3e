/*
 * Seals a payload under a passphrase and opens it again. Encrypt and Decrypt both get their cipher
 * from MakeCipher, which derives key and vector from the passphrase and the salt, so only the salt
 * has to be stored. Decrypt checks the head, then the padding, then the digest, and reports each
 * failure as InvalidDataException.
 */
using System.Buffers.Binary;
using System.Security.Cryptography;

namespace Zel;

/// <summary>
/// The form of the client's own files: "DATA", the version, the length of the cipher text, a salt, and the cipher text, which holds
/// the payload's digest and the payload.
/// </summary>
public static class EncryptedContainer
{
    /// <summary>
    /// Written in little-endian order, this gives the bytes 44 41 54 41, which read "DATA".
    /// </summary>
    private const int Magic = 0x41544144;
    private const int Version = 1;
    private const int SaltStart = 12;
    private const int CipherStart = 20;
    private const int KeyLength = 32;
    private const int VectorLength = 16;
    /// <summary>
    /// Changing this changes the derived key, so existing containers could no longer be opened.
    /// </summary>
    private const int Rounds = 1000;

    public static byte[] Encrypt(ReadOnlySpan<byte> payload, string passphrase)
    {
        var salt = RandomNumberGenerator.GetBytes(CipherStart - SaltStart);
        using var cipher = MakeCipher(passphrase, salt, out var vector);
        byte[] plain = [.. SHA256.HashData(payload), .. payload];
        // Padding fills the last block: a payload of 10 bytes makes 42 with its digest, 48 as
        // cipher text and 68 as a container.
        var container = new byte[CipherStart + cipher.GetCiphertextLengthCbc(plain.Length)];
        BinaryPrimitives.WriteInt32LittleEndian(container, Magic);
        BinaryPrimitives.WriteInt32LittleEndian(container.AsSpan(4), Version);
        BinaryPrimitives.WriteInt32LittleEndian(container.AsSpan(8), container.Length - CipherStart);
        salt.CopyTo(container, SaltStart);
        cipher.EncryptCbc(plain, vector, container.AsSpan(CipherStart));
        return container;
    }

    /// <exception cref="InvalidDataException">The container is damaged, or was made with another passphrase.</exception>
    public static byte[] Decrypt(ReadOnlySpan<byte> container, string passphrase)
    {
        // The length is tested first, so that the reads after it stay within the head. A container
        // cut short or with bytes added fails the last test.
        if (container.Length < CipherStart
            || BinaryPrimitives.ReadInt32LittleEndian(container) != Magic
            || BinaryPrimitives.ReadInt32LittleEndian(container[4..]) != Version
            || BinaryPrimitives.ReadInt32LittleEndian(container[8..]) != container.Length - CipherStart)
            throw new InvalidDataException("DecodeData fail: wrong head");
        try
        {
            using var cipher = MakeCipher(passphrase, container[SaltStart..CipherStart], out var vector);
            var plain = cipher.DecryptCbc(container[CipherStart..], vector);
            var payload = plain[SHA256.HashSizeInBytes..];
            if (plain.AsSpan(0, SHA256.HashSizeInBytes).SequenceEqual(SHA256.HashData(payload))) return payload;
        }
        catch (Exception e) when (e is CryptographicException or ArgumentException)
        {
            // ArgumentException covers a plain text too short to hold a digest, where the slice
            // fails.
            throw new InvalidDataException("DecodeData fail: wrong cipher", e);
        }
        throw new InvalidDataException("DecodeData fail: wrong hash");
    }

    private static Aes MakeCipher(string passphrase, ReadOnlySpan<byte> salt, out byte[] vector)
    {
        // One derivation yields 48 bytes: the first 32 are the key, the last 16 the vector. The
        // caller disposes of the cipher.
        var derived = Rfc2898DeriveBytes.Pbkdf2(passphrase, salt, Rounds, HashAlgorithmName.SHA1, KeyLength + VectorLength);
        vector = derived[KeyLength..];
        var cipher = Aes.Create();
        cipher.Key = derived[..KeyLength];
        return cipher;
    }
}

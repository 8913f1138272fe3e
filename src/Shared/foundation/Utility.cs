using System.Globalization;
using System.Numerics;
using System.Security.Cryptography;
using System.Text;

namespace Zel;

/// <summary>Small functions that every subsystem uses.</summary>
public static partial class Utility
{
    private const int KeyLength = 32;

    /// <summary>One for every three digits.</summary>
    private static readonly string[] units = ["", "K", "M", "B", "T", "Quad", "Quin"];

    public static bool IsNullable(Type type) => Nullable.GetUnderlyingType(type) != null;

    /// <summary>Zero for a value type, null for a nullable one and for every reference type.</summary>
    public static object? GetDefaultValue(Type type) =>
        type.IsValueType && !IsNullable(type) ? Activator.CreateInstance(type) : null;

    /// <summary>Lower case, without separators.</summary>
    public static string BytesToHexString(byte[]? bytes) => bytes == null ? None : Convert.ToHexStringLower(bytes);

    public static byte[] CalcSha256(byte[] bytes) => SHA256.HashData(bytes);

    /// <summary>The smallest power of two that is not below the size.</summary>
    public static int CalcTextureSize(int size) => (int)BitOperations.RoundUpToPowerOf2((uint)Math.Max(size, 1));

    /// <summary>Whether a period in server time runs now; its end is no longer part of it.</summary>
    public static bool CheckInPeriod(string start_at, string end_at) =>
        ServerTime.IsWithin(start_at, end_at, ClientState.Current.Now);

    /// <summary>Whether barcodes may bring the footballer as an award.</summary>
    public static bool IsBarcodeAwards(int footballer_id) =>
        BarcodeAwardsDataManager.AllData.Any(award => award.footballer_id == footballer_id);

    /// <summary>Numbers of more than six characters in short, cut to two decimals: 1.23M.</summary>
    public static string getNumber(long num)
    {
        var text = num.ToString(CultureInfo.InvariantCulture);
        if (text.Length <= 6) return text;
        var thousands = (text.Length - 1) / 3;
        var hundredths = num * 100m;
        for (var i = 0; i < thousands; i++) hundredths /= 1000;
        return (Math.Floor(hundredths) / 100).ToString("0.##", CultureInfo.InvariantCulture) + units[thousands];
    }

    /// <summary>What a club has or pays: grouped up to 999,999, in short from there on.</summary>
    public static string getAmount(long num) => num < 1_000_000 ? num.ToString("N0", CultureInfo.InvariantCulture) : getNumber(num);

    /// <summary>A gain or loss as players read it: one value, or the smaller and the larger amount with their common sign.</summary>
    public static string MakeValueRangeLabel(int from, int to)
    {
        if (from == to) return Format("C_COMMON_LABEL_VALUE_VARIABLE_SINGLE", from);
        if (from != 0 && to != 0 && Math.Sign(from) != Math.Sign(to))
            throw new ArgumentException($"wrong value range not match sign from={from} to={to}");
        var (low, high) = (Math.Min(Math.Abs(from), Math.Abs(to)), Math.Max(Math.Abs(from), Math.Abs(to)));
        return Format("C_COMMON_LABEL_VALUE_VARIABLE_RANGE", low, high, Math.Sign(from != 0 ? from : to));
    }

    /// <summary>Picks the key that signs requests out of its text, whose last hexadecimal digits say where it begins.</summary>
    /// <exception cref="FormatException">The text is too short or doesn't end in hexadecimal digits.</exception>
    public static string GetKeyNetworkFromString(string text)
    {
        text = text.Trim();
        if (text.Length < KeyLength) throw new FormatException($"key text too short length={text.Length}");
        var digits = (text.Length - 1).ToString("X", CultureInfo.InvariantCulture).Length;
        var start = int.Parse(text[^digits..], NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture) % text.Length;
        return (text + text).Substring(start, KeyLength);
    }

    /// <summary>The enciphered form that QR codes carry.</summary>
    public static string EncryptToString(string text)
    {
        using var cipher = Aes.Create();
        cipher.Key = Encoding.UTF8.GetBytes(InstallationSettings.Current.QrKey.PadRight(32))[..32];
        var vector = Encoding.UTF8.GetBytes(InstallationSettings.Current.QrVector.PadRight(16))[..16];
        return Convert.ToBase64String(cipher.EncryptCbc(Encoding.Unicode.GetBytes(text), vector));
    }

    private static string Format(string key, params object[] values) =>
        string.Format(CultureInfo.InvariantCulture, TextDataManager.Change(key), values);
}

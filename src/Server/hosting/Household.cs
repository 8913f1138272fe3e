using System.Net;

namespace Zel.Server;

/// <summary>Those who share an internet connection: limits hold for all of them together.</summary>
internal static class Household
{
    /// <summary>One has all long addresses that begin with the same so many bytes.</summary>
    private const int LongPrefix = 8;

    public static string Of(IPAddress address)
    {
        if (address.IsIPv4MappedToIPv6) address = address.MapToIPv4();
        return Convert.ToHexString([.. address.GetAddressBytes().Take(LongPrefix)]);
    }
}

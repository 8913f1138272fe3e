using System.Diagnostics;

namespace Zel;

/// <summary>Pages that the system's browser shows.</summary>
public static class WebPage
{
    /// <summary>Hands an address to the system; set by tests.</summary>
    public static Action<string> OpenAddress { get; set; } =
        address => Process.Start(new ProcessStartInfo(address) { UseShellExecute = true });

    /// <summary>An address with more values in its query. No sign in a value has a meaning there.</summary>
    public static string WithQuery(string address, params (string Name, object? Value)[] values)
    {
        var query = values.Select(pair => $"{pair.Name}={Uri.EscapeDataString($"{pair.Value}")}");
        var end = address.Contains('#') ? address.IndexOf('#') : address.Length;
        return address.Insert(end, (address[..end].Contains('?') ? '&' : '?') + string.Join('&', query));
    }

    /// <summary>Only addresses of the web: the system would start programs too.</summary>
    public static void Open(string? address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri)) return;
        if (uri.Scheme != Uri.UriSchemeHttp && uri.Scheme != Uri.UriSchemeHttps) return;
        try
        {
            OpenAddress(uri.AbsoluteUri);
        }
        catch (Exception e) when (e is System.ComponentModel.Win32Exception or IOException or PlatformNotSupportedException)
        {
            Debug.LogError($"no browser for {uri} e={e.Message}");
        }
    }
}

using System.Net;
using System.Net.Sockets;

namespace Zel.Desktop;

/// <summary>The system's proxy, for other computers alone: it can't find the server that runs on this one.</summary>
internal sealed class OutwardProxy(IWebProxy system) : IWebProxy
{
    public ICredentials? Credentials
    {
        get => system.Credentials;
        set => system.Credentials = value;
    }

    public Uri? GetProxy(Uri destination) => system.GetProxy(destination);

    public bool IsBypassed(Uri host) =>
        host.IsLoopback || system.IsBypassed(host) || (IPAddress.TryParse(host.Host, out var address) && IsOwn(address));

    /// <summary>The way to an address of this computer begins where it ends. Nothing is sent for that.</summary>
    private static bool IsOwn(IPAddress address)
    {
        try
        {
            using var way = new UdpClient(address.AddressFamily);
            way.Connect(address, 9);
            return ((IPEndPoint)way.Client.LocalEndPoint!).Address.Equals(address);
        }
        catch (SocketException)
        {
            return false;
        }
    }
}

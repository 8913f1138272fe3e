/*
 * Checks that OutwardProxy bypasses the system's proxy for this computer's own names and addresses
 * and for hosts that proxy bypasses itself.
 */
using System.Net;
using System.Net.NetworkInformation;
using System.Net.Sockets;
using Zel.Desktop;

namespace Zel.Tests;

public class OutwardProxyTests
{
    [Fact]
    public void The_systems_proxy_is_asked_for_other_computers_alone()
    {
        var proxy = new OutwardProxy(new WebProxy("http://proxy.example") { BypassList = ["friend.example"] });
        // Read at run time, so the list differs between computers. IPv4 alone, since an IPv6
        // address would need brackets in the URLs below.
        var own = IPGlobalProperties.GetIPGlobalProperties().GetUnicastAddresses().Select(one => one.Address)
            .Where(address => address.AddressFamily == AddressFamily.InterNetwork).Select(address => $"{address}");
        foreach (var here in (string[])["localhost", "127.0.0.1", .. own, "friend.example"])
            Assert.True(proxy.IsBypassed(new($"http://{here}:8080/")), here);
        foreach (var elsewhere in (string[])["zel.example", "203.0.113.9"])
            Assert.False(proxy.IsBypassed(new($"http://{elsewhere}:8080/")), elsewhere);
    }
}

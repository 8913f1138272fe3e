/*
 * Hands single lines of output to FindComplaint. The reason after "can't start:" or after an
 * exception's type comes back; log lines, stack traces and empty lines give null.
 */
using Zel.Desktop;

namespace Zel.Tests;

public class LocalServerTests
{
    [Theory]
    [InlineData("Zel's server can't start: it can't listen: another program does.", "it can't listen: another program does.")]
    [InlineData("Unhandled exception. System.IO.FileNotFoundException: Could not load it.", "Could not load it.")]
    [InlineData("crit: zel-server[0]", null)]
    [InlineData("      The server can't open its world: no such table", null)]
    [InlineData("   at Program.<Main>(String[] args)", null)]
    [InlineData("", null)]
    public void The_player_reads_why_the_server_did_not_start_and_nothing_of_its_log(string line, string? complaint) =>
        Assert.Equal(complaint, LocalServer.FindComplaint(line));
}

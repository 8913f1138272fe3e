/*
 * Checks that FindIdleWord returns a word of the command line that no option takes up, or null:
 * names may differ in case and prefix, and a bare name counts only with "=".
 */
using Zel.Server;

namespace Zel.Tests;

public class ServerOptionsTests
{
    [Theory]
    [InlineData("", null)]
    [InlineData("--data here --urls=http://127.0.0.1:0 /AHEAD 2 address=http://zel.example", null)]
    [InlineData("help", "help")]
    [InlineData("--data here --dta there", "--dta")]
    [InlineData("--dta=here", "--dta=here")]
    [InlineData("--data", "--data")]
    [InlineData("data here", "data")]
    [InlineData("--data here there", "there")]
    public void A_word_that_nothing_reads_is_noticed(string line, string? idle) =>
        Assert.Equal(idle, ServerOptions.FindIdleWord(line.Split(' ', StringSplitOptions.RemoveEmptyEntries)));
}

using Zel.Server;

namespace Zel.Tests;

public class ServerOptionsTests
{
    [Theory]
    [InlineData("", false)]
    [InlineData("--data here --urls=http://127.0.0.1:0 --Logging:LogLevel:Default Error /environment Production", false)]
    [InlineData("help", true)]
    [InlineData("--foo", true)]
    [InlineData("--data here there", true)]
    public void A_word_that_nothing_reads_is_noticed(string line, bool isIdle) =>
        Assert.Equal(isIdle, ServerOptions.HasIdleWord(line.Split(' ', StringSplitOptions.RemoveEmptyEntries)));
}

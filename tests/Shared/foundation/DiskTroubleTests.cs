namespace Zel.Tests;

public class DiskTroubleTests
{
    [Fact]
    public void The_root_of_a_disk_is_named_when_nobody_may_write_there()
    {
        var root = Path.GetPathRoot(AppContext.BaseDirectory)!;
        Assert.Contains($"write to {root}.", DiskTrouble.Explain(new UnauthorizedAccessException(), root)!.Message);
    }
}

/*
 * Checks that a refusal to write at the root of a disk is answered with advice to choose another
 * folder.
 */
namespace Zel.Tests;

public class DiskTroubleTests
{
    [Fact]
    public void Nobody_is_told_to_make_a_whole_disk_his_own()
    {
        var root = Path.GetPathRoot(AppContext.BaseDirectory)!;
        Assert.Contains($"write to {root}. Choose another folder", DiskTrouble.Explain(new UnauthorizedAccessException(), root)!.Message);
    }
}

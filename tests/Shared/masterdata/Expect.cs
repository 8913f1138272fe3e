namespace Zel.Tests;

public static class Expect
{
    /// <summary>Fails with the faults themselves, so that each can be mended.</summary>
    public static void None(IEnumerable<string> faults)
    {
        var found = faults.Distinct().ToArray();
        if (found.Length > 0) Assert.Fail($"Faults: {found.Length}\n" + string.Join("\n", found.Take(50)));
    }
}

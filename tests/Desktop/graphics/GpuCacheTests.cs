/*
 * Checks that GpuCache forgets an unused entry by the time passed to Tidy and not by the number of
 * frames.
 */
using Zel.Desktop;

namespace Zel.Tests;

public class GpuCacheTests
{
    [Theory]
    [InlineData(15)]
    [InlineData(1)]
    public void Forgets_what_nobody_sees_as_soon_on_a_slow_computer_as_on_a_fast_one(int frame)
    {
        var gone = new List<string>();
        var cache = new GpuCache<string, string>(name => name, gone.Add, _ => 0);
        _ = cache["left behind"];
        // Both cases add up to 420: 28 steps of 15, or 420 steps of 1.
        for (var time = 0; time < 7 * 60; time += frame)
        {
            _ = cache["on the screen"];
            cache.Tidy(frame);
            if (time < 4 * 60) Assert.Empty(gone);
        }
        Assert.Equal(["left behind"], gone);
    }
}

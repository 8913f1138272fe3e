/*
 * Tests that Turns holds back one sender's flood without delaying another sender, by keeping the
 * first one's work unfinished.
 */
using Microsoft.AspNetCore.Connections;
using Microsoft.AspNetCore.Http;
using Zel.Server;

namespace Zel.Tests;

public class TurnTests
{
    [Fact]
    public async Task One_who_sends_a_hundred_requests_at_once_makes_only_himself_wait()
    {
        var (turns, context, work, begun) = (new Turns(), new DefaultHttpContext(), new TaskCompletionSource<int>(), 0);
        context.Features.Set(new Line(new DefaultConnectionContext()));
        var greedy = Enumerable.Range(0, 100).Select(_ => turns.Take("greedy", context, () =>
        {
            Interlocked.Increment(ref begun);
            return work.Task;
        })).ToList();
        // No work can end before SetResult, so begun counts those let in at once: at least one,
        // and fewer than ten of the hundred.
        Assert.InRange(begun, 1, 9);
        Assert.Equal(7, await turns.Take("other", context, () => Task.FromResult(7)));
        work.SetResult(0);
        await Task.WhenAll(greedy);
        Assert.Equal(100, begun);
    }
}

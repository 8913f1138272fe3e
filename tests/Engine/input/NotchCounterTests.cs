/*
 * Checks how NotchCounter makes whole notches of fractions of a turn, keeping its state from call
 * to call.
 */
using Zel.Engine;

namespace Zel.Tests;

public class NotchCounterTests
{
    [Theory]
    [InlineData(.01, new[] { 1f, 1, -1, -1, 1, 3 }, new[] { 1, 1, -1, -1, 1, 3 })]
    [InlineData(.01, new[] { .1f, .1f, .1f, .1f, .1f, .1f, .1f, .1f, .1f, .1f, .1f }, new[] { 1, 0, 0, 0, 0, 0, 0, 0, 0, 0, 1 })]
    [InlineData(.01, new[] { .7f, .7f, .7f, -.1f, -.5f, -.4f, -.5f, -.5f }, new[] { 1, 1, 1, 0, 0, -1, 0, -1 })]
    [InlineData(.3, new[] { .1f, .1f, -.1f, 1, 1 }, new[] { 1, 1, -1, 1, 1 })]
    public void A_notch_counts_when_it_begins_and_one_back_when_it_is_whole(double pause, float[] turns, int[] counts)
    {
        var counter = new NotchCounter();
        // Of eleven turns of .1, the first counts, nine complete that notch, and the eleventh
        // begins the next. With .3 seconds between turns, even -.1 counts at once.
        Assert.Equal(counts, turns.Select((notches, i) => counter.Count(notches, i * pause)));
    }
}

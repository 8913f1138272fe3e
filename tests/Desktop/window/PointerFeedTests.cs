/*
 * Checks that PointerFeed loses no press or release that falls between two frames. Press, Release
 * and Lose are collected; HandOn passes them to the world's input together with the pointer's
 * present place, and world.Step runs the frame. Look does this in that order for each frame.
 */
using System.Numerics;
using Zel.Desktop;
using Zel.Engine;

namespace Zel.Tests;

public class PointerFeedTests
{
    private static readonly Vector2 man = new(100, 100), place = new(300, 200), further = new(320, 200);

    private readonly World world = new(new());
    private readonly PointerFeed feed;

    public PointerFeedTests() => feed = new(world.Input);

    [Fact]
    public void A_drag_that_is_over_before_anybody_looks_counts_where_it_began_and_where_it_ended()
    {
        feed.Press(man);
        feed.Release(place);
        // The two places lie far apart, so press and release take a frame each, and the present
        // place has to wait for the third.
        Assert.Equal((man, true, false), Look(further));
        Assert.Equal((place, false, true), Look(further));
        Assert.Equal((further, false, false), Look(further));
    }

    [Fact]
    public void A_short_click_is_over_within_its_frame()
    {
        feed.Press(man);
        feed.Release(man + Vector2.One);
        Assert.Equal((man, true, true), Look(man + Vector2.One));
        Assert.Equal((further, false, false), Look(further));
    }

    [Fact]
    public void Nothing_is_dropped_when_another_program_comes_to_the_front()
    {
        feed.Press(man);
        Look(man);
        feed.Lose();
        feed.Release(place);
        Assert.Equal((place, false, false), Look(place));
    }

    /// <summary>What a frame knows of the pointer.</summary>
    private (Vector2 Place, bool IsPressed, bool IsReleased) Look(Vector2 pointer)
    {
        feed.HandOn(pointer);
        // Read before Step, so these are the values that the frame starts with.
        var seen = (world.Input.Pointer, world.Input.IsPressed, world.Input.IsReleased);
        world.Step(.02f);
        return seen;
    }
}

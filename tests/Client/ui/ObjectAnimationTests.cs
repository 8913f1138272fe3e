/*
 * Moves the tint and position of a sprite through CObjectAnimation and checks which channels
 * change and when the caller is told. The world advances only by the Step calls made here, so
 * elapsed time is exact. The listener sits on a separate object and is called by method name.
 */
using System.Numerics;
using Zel.Engine;

namespace Zel.Tests;

public class ObjectAnimationTests
{
    private readonly World world = new(new());
    private readonly Plate sprite = new() { Tint = new(0, .2f, .4f, .5f) };
    private readonly Hearer hearer = new();
    private readonly CObjectAnimation animation;

    public ObjectAnimationTests()
    {
        animation = new() { m_animationObj = sprite };
        world.Add(new("Sprite") { Components = { sprite, animation } });
        world.Add(new("Screen") { Components = { hearer } });
        world.Step(.01f);
    }

    [Fact]
    public void Only_the_chosen_channels_move_and_the_caller_hears_early()
    {
        animation.callAlphaAndColorAnimationStart(hearer.Object, nameof(Hearer.Done), EUSE_COLOR.RGB, 1);
        world.Step(.5f);
        // Halfway to 1, the channels 0, .2 and .4 stand at .5, .6 and .7. Alpha keeps its .5
        // because only RGB was chosen.
        Near(new(.5f, .6f, .7f, .5f));
        world.Step(.2f);
        // At .7 seconds nothing has been called, at .8 the call has come, although the tween lasts
        // a full second.
        Assert.Equal(0, hearer.Calls);
        world.Step(.1f);
        Assert.Equal(1, hearer.Calls);
        world.Step(.5f);
        Near(new(1, 1, 1, .5f));
        animation.resetColor(EUSE_COLOR.ALPHA, 0);
        Near(new(1, 1, 1, 0));
    }

    [Fact]
    public void One_value_moves_the_first_axis_and_a_vector_all_of_them()
    {
        animation.callPositionMoveTo(10, EUSE_POSITION.POS_YZ, 1, 0);
        world.Step(2);
        // The single value 10 goes to Y alone, though YZ was chosen. The vector below sets both Y
        // and Z and leaves X at 0.
        Assert.Equal(new(0, 10, 0), sprite.Object.LocalPosition);
        animation.callPositionMoveTo(hearer.Object, nameof(Hearer.Done), new Vector3(1, 2, 3), EUSE_POSITION.POS_YZ, 1, .5f);
        world.Step(1);
        world.Step(1);
        Assert.Equal(new(0, 2, 3), sprite.Object.LocalPosition);
        animation.callPositionMoveTo(7, EUSE_POSITION.NONE, 1, 0);
        Assert.False(sprite.Object.HasTweens());
        Assert.Equal(1, hearer.Calls);
    }

    /// <summary>
    /// Rounds to three places, since adding up float steps leaves small errors.
    /// </summary>
    private void Near(Colour expected)
    {
        var (r, g, b, a) = sprite.Tint;
        Assert.Equal(expected, new(MathF.Round(r, 3), MathF.Round(g, 3), MathF.Round(b, 3), MathF.Round(a, 3)));
    }

    public sealed class Hearer : Component
    {
        public int Calls { get; private set; }

        public void Done() => Calls++;
    }
}

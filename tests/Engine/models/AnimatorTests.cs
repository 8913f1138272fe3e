/*
 * Checks how Animator plays, mixes and ends clips. Figures.Tilt makes clips whose head tilt is
 * known, so the tilt of the pose tells which clip is at work and how strongly. Play and CrossFade
 * choose a clip, Step moves the time on, and pose, Moved and Turned are read afterwards. Every
 * test has its own animator with the same five clips.
 */
using System.Numerics;
using Zel.Engine;

namespace Zel.Tests;

public class AnimatorTests
{
    private readonly Animator animator = new(Figures.Skeleton);

    public AnimatorTests()
    {
        // The two numbers are the tilt at the beginning and at the end. "left" stays at 60 and
        // "walk" at 0, so a mix of them reads as a value between.
        animator.Add(Figures.Tilt("nod", 0, 40));
        animator.Add(Figures.Tilt("left", 60, 60, loops: true));
        animator.Add(Figures.Tilt("walk", 0, 0, loops: true, speed: 1));
        animator.Add(Figures.Tilt("run", 0, 0, loops: true, speed: 3));
        animator.Add(Figures.Tilt("shot", 0, 0, ahead: 2, heading: 90));
    }

    [Fact]
    public void A_clip_that_plays_once_ends_and_holds_its_last_pose()
    {
        animator.Play("nod");
        animator.Step(.5f);
        // Half of a clip of one second, so half of the way from 0 to 40.
        Assert.Equal(20, animator.HeadTilt(), 1f);
        animator.Step(.6f);
        Assert.False(animator.IsPlaying);
        Assert.Equal(40, animator.HeadTilt(), .01f);
        animator.Play("nod");
        // No Step in between: Play alone has to set the first pose.
        Assert.Equal(0, animator.HeadTilt(), .01f);
    }

    [Fact]
    public void A_cross_fade_goes_smoothly_from_one_clip_to_the_other()
    {
        animator.Play("left");
        animator.CrossFade("walk", .2f);
        var tilts = new List<float>();
        // Step stands in the loop's last part and runs after the reading, so tilts[0] is the pose
        // before any time has passed and tilts[4] the one after .2 seconds.
        for (var i = 0; i < 5; i++, animator.Step(.05f)) tilts.Add(animator.HeadTilt());
        Assert.Equal(60, tilts[0], .01f);
        Assert.Equal(30, tilts[2], .5f);
        Assert.Equal(0, tilts[4], .01f);
        Assert.Equal(tilts.OrderDescending(), tilts);
    }

    [Fact]
    public void A_fade_that_is_turned_back_goes_on_from_where_it_was()
    {
        animator.Play("left");
        animator.CrossFade("walk", .2f);
        animator.Step(.1f);
        var half = animator.HeadTilt();
        // Turned back halfway. The pose must not jump to either end, and another .2 seconds are
        // enough to arrive.
        animator.CrossFade("left", .2f);
        Assert.Equal(half, animator.HeadTilt(), .01f);
        animator.Step(.2f);
        Assert.Equal(60, animator.HeadTilt(), .01f);
    }

    [Fact]
    public void What_nobody_could_see_does_not_change_the_pose()
    {
        animator.Play("nod");
        animator.Fineness = .02f;
        var shown = new List<float>();
        for (var i = 0; i < 100; i++, animator.Step(.01f)) shown.Add(animator.HeadTilt());
        // A hundred steps may show 50 different poses at most, but at least 3, so the pose does
        // not simply stand still.
        Assert.InRange(shown.Distinct().Count(), 3, 50);
        // 40 degrees in a second make .4 for each step; the pose shown may lag up to 6 behind.
        Assert.All(shown, (tilt, i) => Assert.Equal(i * .4f, tilt, 6f));
    }

    [Fact]
    public void A_run_takes_over_the_foot_of_the_run_before()
    {
        animator.Play("walk");
        animator.Step(.3f);
        animator.CrossFade("run", .2f);
        // The walk was at .3 of its round, and the run starts there instead of at 0.
        Assert.Equal(.3f, animator["run"]!.NormalisedTime, .001f);
    }

    [Fact]
    public void Travel_is_handed_out_step_by_step_as_seen_from_where_he_faces()
    {
        animator.Play("shot");
        var (place, heading) = (Vector3.Zero, 0f);
        // Twelve steps of .1 go past the end of the clip, so travel handed out after it would show
        // in the sums.
        for (var i = 0; i < 12; i++)
        {
            animator.Step(.1f);
            // Moved is relative to where he faces, so it is turned by the heading from before this
            // step; only then is Turned added.
            place += Vector3.Transform(animator.Moved, Quaternion.CreateFromAxisAngle(Vector3.UnitY, float.DegreesToRadians(heading)));
            heading += animator.Turned;
        }
        Assert.Equal(90, heading, .01f);
        Assert.Equal(2, place.Z, .001f);
        Assert.Equal(0, place.X, .001f);
    }

    [Fact]
    public void Clips_of_another_layer_go_on_unless_all_are_stopped()
    {
        // On a layer of its own, "left" outlasts a plain Play of "walk", and only StopAll reaches
        // it.
        animator["left"]!.Layer = 1;
        animator.Play("left");
        animator.Play("walk");
        Assert.True(animator["left"]!.IsPlaying);
        animator.Play("run", PlayMode.StopAll);
        animator.Step(.01f);
        Assert.False(animator["left"]!.IsPlaying);
    }

    [Fact]
    public void Playing_and_fading_allocate_nothing()
    {
        float Play()
        {
            var sum = 0f;
            for (var i = 0; i < 100; i++)
            {
                // A new fade every 20 steps, or .6 seconds, so that each fade of .1 has ended
                // before the next begins.
                if (i % 20 == 0) animator.CrossFade(i % 40 == 0 ? "walk" : "left", .1f);
                animator.Step(.03f);
                sum += animator.Bones[0].X;
            }
            return sum;
        }
        // A first run, not measured, takes whatever is allocated only once.
        Play();
        var before = GC.GetAllocatedBytesForCurrentThread();
        Play();
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }
}

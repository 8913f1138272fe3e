/*
 * Goes through the converted clips and checks them against numbers. Steps poses the skeleton at
 * each moment and places its soles in the world, which the tests for sliding and sinking read; the
 * test for jumps compares the stored turns directly. Names hands over the clips found in the
 * sources, so a new one is checked without further code, apart from the fixed count.
 */
using System.Numerics;
using Zel.Engine;

namespace Zel.Tests;

/// <summary>What makes a clip look wrong at once: feet that slide, sink or float, joints that jump.</summary>
public class MovementTests
{
    /// <summary>
    /// A sole point lower than this counts as standing.
    /// </summary>
    private const float Grass = .005f;

    private readonly Skeleton skeleton = Content.Figure("player").Skeleton!;

    public static TheoryData<string> Names => [.. Content.Clips.Keys];

    [Fact]
    public void Every_movement_that_the_game_names_is_there() => Assert.Equal(61, Content.Clips.Count);

    [Theory, MemberData(nameof(Names))]
    public void Standing_feet_stay_where_they_are(string name)
    {
        // A movement marked with slides is let off. The space after the name keeps a longer name
        // with the same beginning from matching.
        if (File.ReadLines(Content.Movements).Any(line => line.StartsWith($"move {name} ") && line.Contains(" slides"))) return;
        var clip = Content.Clips[name];
        var slid = new float[2];
        // Two points for each foot, a foot's second one two places after its first; null means
        // that the point was in the air or there was no step before.
        var before = new Vector3?[4];
        foreach (var (time, points) in Steps(clip))
        {
            var spots = Array.ConvertAll(points, point => point.Y < Grass ? point : (Vector3?)null);
            for (var foot = 0; foot < 2; foot++)
            {
                // A foot may roll over heel or toes; the point that moves least shows whether it slides.
                var moves = new[] { foot, foot + 2 }.Where(i => spots[i] != null && before[i] != null)
                    .Select(i => (spots[i] - before[i])!.Value.Length());
                // Without a point that stood in both steps nothing is added. If the heel stays and
                // the toes move .02, the least is 0: he rolls, he doesn't slide.
                slid[foot] += moves.DefaultIfEmpty().Min();
            }
            before = spots;
        }
        // This is the sum over the whole clip, so many tiny slips fail as surely as one big one.
        Assert.InRange(slid.Max(), 0, .035f);
    }

    [Theory, MemberData(nameof(Names))]
    public void Nobody_sinks_into_the_grass(string name) =>
        Assert.All(Steps(Content.Clips[name]), step => Assert.InRange(step.Points.Min(point => point.Y), -.045f, 3));

    [Theory, MemberData(nameof(Names))]
    public void No_joint_jumps(string name)
    {
        var clip = Content.Clips[name];
        var joints = clip.JointCount;
        // Turns holds all joints of one moment, then those of the next, so going back by the joint
        // count finds the same joint a moment earlier. With 20 joints, 25 is compared with 5.
        for (var i = joints; i < clip.Turns.Length; i++)
        {
            if (skeleton.Names[i % joints].EndsWith("ToeBase")) continue;       // toes snap flat as a foot comes down
            Assert.InRange(Angle(clip.Turns[i - joints], clip.Turns[i]), 0, 45);
        }
        if (!clip.Loops) return;
        // Counted from the end, joints - i is joint i of the last moment; a loop must close to
        // within one degree there.
        for (var i = 0; i < joints; i++) Assert.InRange(Angle(clip.Turns[i], clip.Turns[^(joints - i)]), 0, 1);
        Assert.Equal(clip.Moments[0].Travel, clip.Moments[^1].Travel);
    }

    [Theory]
    [InlineData("stand", 0, "LeftToeBase", -.13, .03, .107)]
    [InlineData("stand", 2, "RightToeBase", .13, .03, .107)]
    [InlineData("select", 0, "LeftHand", -.196, 1.056, .02)]
    public void Poses_are_where_the_text_puts_them(string name, float time, string joint, float x, float y, float z)
    {
        var animator = new Animator(skeleton);
        animator.Add(Content.Clips[name]);
        animator.Play(name);
        animator.Step(time);
        Assert.InRange((animator.Joint(skeleton.IndexOf(joint)).Translation - new Vector3(x, y, z)).Length(), 0, .05f);
    }

    [Fact]
    public void A_shot_meets_the_ball_ahead_on_the_side_of_the_foot()
    {
        var right = Assert.Single(Content.Clips["directshotRight"].Contacts);
        var left = Assert.Single(Content.Clips["directshotLeft"].Contacts);
        Assert.Equal(("instepR", "instepL"), (right.With, left.With));
        Assert.InRange(right.Place.X, .05f, .2f);
        Assert.InRange(right.Place.Z, .4f, .6f);
        Assert.Equal(right.Place.X, -left.Place.X, .001f);
    }

    /// <summary>The points that he stands on, in the world, 60 times a second; a run moves on at its own speed.</summary>
    private IEnumerable<(float Time, Vector3[] Points)> Steps(Clip clip)
    {
        var animator = new Animator(skeleton);
        var state = animator.Add(clip);
        animator.Play(clip.Name);
        // The last moment is left out; it only serves to close the final interval. With 31 moments
        // in half a second the times are 1/60 apart.
        for (var i = 0; i < clip.Moments.Length - 1; i++)
        {
            state.Time = i * clip.Seconds / (clip.Moments.Length - 1);
            // The time is set by hand, so the step of 0 only works out the pose and moves nothing
            // on.
            animator.Step(0);
            var (moment, bones) = (clip.At(state.Time), animator.Bones.ToArray());
            var facing = Quaternion.CreateFromAxisAngle(Vector3.UnitY, float.DegreesToRadians(moment.Heading));
            var place = moment.Travel + Vector3.UnitZ * clip.Speed * state.Time;
            yield return (state.Time, Array.ConvertAll(skeleton.Soles.ToArray(), sole =>
            {
                var point = new Vector4(sole.Point, 1);
                var rows = bones.AsSpan(3 * sole.Joint, 3);
                var bent = new Vector3(Vector4.Dot(rows[0], point), Vector4.Dot(rows[1], point), Vector4.Dot(rows[2], point));
                // The bones know nothing of heading and travel. He is turned first and moved
                // afterwards; the other way round, his way would be turned as well.
                return Vector3.Transform(bent, facing) + place;
            }));
        }
    }

    private static float Angle(Quaternion a, Quaternion b) =>
        float.RadiansToDegrees(2 * MathF.Acos(Math.Clamp(MathF.Abs(Quaternion.Dot(a, b)), 0, 1)));
}

/*
 * Checks what lines, trails and particles give to be drawn. Each test puts an orthographic camera
 * and one effect into a world, steps it, and reads the MeshRenderer that the effect brings to its
 * object.
 */
using System.Numerics;
using Zel.Engine;

namespace Zel.Tests;

public class EffectTests
{
    private readonly World world = new(new() { Random = new(7) });

    [Theory]
    [InlineData(0)]
    [InlineData(60)]
    public void A_line_shows_its_full_width_wherever_the_camera_stands(float angle)
    {
        var turn = Angles.ToRotation(angle, 0, 0);
        var from = Vector3.Transform(new(0, 0, -10), turn);
        world.Add(new("camera") { LocalPosition = from, LocalRotation = turn, Components = { new Camera { IsOrthographic = true } } });
        var line = new Line { From = new(-1, 0, 0), To = new(3, 0, 0), Width = .5f };
        // Moved and doubled in size on purpose: the ends and the width of the line still have to
        // come out in world units.
        var place = world.Add(new("line") { LocalPosition = new(5, 6, 7), LocalScale = new(2), Components = { line } });
        world.Step(.02f);
        var corners = place.Get<MeshRenderer>()!.Mesh!.Vertices.Select(v => place.FromLocal(v.Position)).ToArray();
        // The first two corners are the two sides of the line's start, so their middle is From.
        Assert.Equal(new Vector3(-1, 0, 0), (corners[0] + corners[1]) / 2, (a, b) => Vector3.Distance(a, b) < 1e-4f);
        Assert.Equal(.5f, Vector3.Distance(corners[0], corners[1]), 1e-4f);
        // The camera looks from here at the origin, so a product of zero means that the width lies
        // square to its view.
        Assert.Equal(0, Vector3.Dot(corners[0] - corners[1], from), 1e-4f);
    }

    [Fact]
    public void A_trail_follows_and_is_gone_a_moment_after_the_last_move()
    {
        AddCamera();
        var ball = world.Add(new("ball") { Components = { new Trail { Seconds = .3f } } });
        var band = ball.Get<MeshRenderer>()!;
        ball.MoveTo(new(50, 0, 0), 1);
        Run(.5f);
        // Seen from the ball, the band lies behind it.
        Assert.InRange(band.Bounds.Min.X, -17, -13);
        Assert.InRange(band.Bounds.Max.X, -1, 1);
        Run(.9f);
        // 1.4 seconds have passed: the move ended at 1, and the trail ran out at 1.3.
        Assert.False(band.Enabled);
    }

    [Fact]
    public void Sparks_burn_out_begin_again_with_their_object_and_leave_the_worlds_chances_alone()
    {
        AddCamera();
        var fire = world.Add(new("fire") { Components = { new Particles(10) { Duration = .2f, Life = .5f } } });
        var drawn = fire.Get<MeshRenderer>()!;
        Run(.3f);
        Assert.True(drawn.Enabled);
        // Now at .8 seconds. The last spark flies off by .2 and lives for .5, so all are out by
        // .7.
        Run(.5f);
        Assert.False(drawn.Enabled);
        fire.ActiveSelf = false;
        fire.ActiveSelf = true;
        Run(.3f);
        Assert.True(drawn.Enabled);
        // The world began with the same seed, so an equal first number shows that the sparks drew
        // none from it.
        Assert.Equal(new Random(7).Next(), world.Random.Next());
    }

    private void AddCamera() =>
        world.Add(new("camera") { LocalPosition = new(0, 0, -100), Components = { new Camera { IsOrthographic = true } } });

    private void Run(float seconds)
    {
        for (var left = seconds; left > 0; left -= .02f) world.Step(.02f);
    }
}

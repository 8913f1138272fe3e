/*
 * Checks the stadium, its goal nets, the trigger box that changes stadiums and the shadows on the
 * pitch. A test puts components into a world of its own, moves things and advances time with Step,
 * then looks at the resulting scene objects. SetStadium or SetShipped has to come before Turn,
 * which acts on the stadium they have set up.
 */
using Zel.Engine;
using Zel.Match;

namespace Zel.Tests;

public class MatchStadiumTests
{
    private static readonly ClubColours colours = ClubColours.Of(new() { shirt_color_id = 1 }, new());

    private readonly World world;

    public MatchStadiumTests()
    {
        GameContent.Load();
        world = new(new() { Resources = GameContent.Resources, Catalogue = new(typeof(Theme).Assembly) });
    }

    [Fact]
    public void Each_number_has_a_stadium_of_its_own_and_others_have_none()
    {
        // The number of mesh indices serves as a fingerprint: Add returns false if two stadiums
        // have the same sum. It would also fail for two different stadiums that happen to match.
        var pieces = new HashSet<int>();
        for (var number = 1; number <= 9; number++)
        {
            var stadium = Add(new MatchStadium());
            stadium.SetStadium(number, colours, DayTime.Night);
            Assert.Equal(number > 2, stadium.isBigStadium);
            Assert.True(pieces.Add(stadium.stadium!.GetAllInChildren<MeshRenderer>().Sum(r => r.Mesh!.Indices.Length)));
        }
        foreach (var number in new[] { 0, 10, -1 })
        {
            var stadium = Add(new MatchStadium());
            stadium.SetStadium(number, colours, DayTime.Day);
            Assert.Null(stadium.stadium);
        }
    }

    /// <summary>
    /// The stadium is turned when both flags are equal. As the user changes ends at half-time, an
    /// attack of his in the second half and one of the opponent in the first go the same way.
    /// </summary>
    [Theory]
    [InlineData(true, false, false)]
    [InlineData(true, true, true)]
    [InlineData(false, false, true)]
    [InlineData(false, true, false)]
    public void The_player_attacks_one_end_in_each_half(bool isPlayerAttacking, bool is2ndHalf, bool isTurned)
    {
        var stadium = Add(new MatchStadium());
        stadium.SetStadium(1, colours, DayTime.Day);
        stadium.Turn(isPlayerAttacking, is2ndHalf);
        Assert.Equal(isTurned, stadium.stadium!.Forward.Z < 0);
    }

    /// <summary>
    /// The second load must keep the very same object, not build an equal one. After a level
    /// without a stadium the old one is destroyed, and the next level that asks gets a new one.
    /// </summary>
    [Fact]
    public void The_stadium_stays_while_levels_ask_for_it_and_goes_with_the_first_that_does_not()
    {
        world.Catalogue.AddLevel("Elsewhere", () => []);
        var seen = new List<SceneObject?>();
        foreach (var level in new[] { "Skill effects", "Skill effects", "Elsewhere", "Skill effects" })
        {
            world.LoadLevel(level);
            for (var i = 0; i < 3; i++) world.Step(.02f);
            seen.Add(world.Find<MatchStadium>()?.stadium);
        }
        Assert.Same(seen[0], seen[1]);
        Assert.Null(seen[2]);
        Assert.True(seen[0]!.IsDestroyed);
        Assert.False(seen[3]!.IsDestroyed);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_net_gives_to_the_ball_swings_back_and_comes_to_rest(bool isTurned)
    {
        var stadium = Add(new MatchStadium());
        stadium.SetShipped(colours, DayTime.Day);
        stadium.Turn(isPlayerAttacking: true, is2ndHalf: isTurned);
        var net = world.Find(isTurned ? "goal_b_net" : "goal_a_net")!;
        var knots = net.Get<MeshRenderer>()!.Mesh!.Vertices;
        // The net moves its vertices in place, so the shape at rest has to be copied before the
        // ball arrives.
        var rest = knots.ToArray();
        // The ball starts at the net's back, pressed into it at a height of 1.2, and leaves
        // towards the pitch within half a second.
        world.Add(new SceneObject("Ball") { LocalPosition = new(GoalNet.Back(1.2f) + GoalNet.Give - .11f, 1.2f, 2) })
            .MoveBy(new(-2, 0, 0), .5f);
        var moves = new List<float>();
        // 300 steps of .02 are 6 seconds, long enough for the net to settle after the ball has
        // left.
        for (var i = 0; i < 300; i++)
        {
            world.Step(.02f);
            // Measured along the world's X, since the local axes of the turned net point the other
            // way and would flip the sign.
            moves.AddRange(knots.Select((knot, k) => net.FromLocal(knot.Position).X - net.FromLocal(rest[k].Position).X));
        }
        Assert.InRange(moves.Max(), .3f, .6f);
        // A negative value proves that the net swings past its place at rest before it stops.
        Assert.InRange(moves.Min(), -.4f, -.05f);
        Assert.Equal(0, net.Get<GoalNet>()!.Bulge);
    }

    [Fact]
    public void A_change_box_goes_through_the_levels_and_begins_again()
    {
        var box = new StadiumChangeTrigger();
        world.Add(new SceneObject("Box") { Components = { new BoxCollider { IsTrigger = true }, box } });
        var runner = world.Add(new SceneObject("Runner") { Components = { new SphereCollider { Radius = .1f }, new Body() } });
        var seen = new List<string>();
        for (var round = 0; round < 5; round++)
        {
            // The runner must leave the box, with a step in between, before coming back counts as
            // a new entry. The fifth entry follows level 4 and starts again at 1.
            foreach (var x in new[] { 9, 0 })
            {
                runner.Position = new(x, 0, 0);
                world.Step(.1f);
            }
            seen.Add(box.stadium!.Name);
        }
        Assert.Equal([.. new[] { 1, 2, 3, 4, 1 }.Select(level => $"Stadium Level {level}(Clone)")], seen);
    }

    /// <summary>
    /// The rows fit a strength of .2 / height, at most 1, with a size of 2 + 3 * strength and its
    /// square as opacity. At .25 it is .8, so 4.4 and .64; at 2 it is .1, so 2.3 and .01. Higher up
    /// the shadow is switched off, which the size 0 stands for.
    /// </summary>
    [Theory]
    [InlineData(.1f, .001f, 5, 1)]
    [InlineData(.25f, .09f, 4.4f, .64f)]
    [InlineData(2, .09f, 2.3f, .01f)]
    [InlineData(2.1f, .09f, 0, 0)]
    public void The_balls_shadow_shrinks_and_fades_as_it_rises(float height, float shadowHeight, float size, float opacity)
    {
        world.Add(new SceneObject("Ball") { LocalPosition = new(3, height, -2) });
        Add(new BallShadowCreator());
        world.Step(.1f);
        world.Step(.1f);
        var shadow = world.Find("BallPlaneShadow")!;
        Assert.Equal((3, -2), (shadow.LocalPosition.X, shadow.LocalPosition.Z));
        Assert.Equal(shadowHeight, shadow.LocalPosition.Y, .0001f);
        var spot = shadow.Get<MeshRenderer>()!;
        Assert.Equal(size > 0, spot.Enabled);
        if (size == 0) return;
        Assert.Equal(size, shadow.LocalScale.X, .0001f);
        Assert.Equal(opacity, spot.Materials[0].Colour.A, .0001f);
    }

    [Fact]
    public void Shadows_follow_men_and_ball_on_the_ground_until_the_pitch_is_cleared()
    {
        var man = world.Add(new SceneObject("Man") { Layer = GameLayers.FieldPlayer });
        var ball = world.Add(new SceneObject("Ball"));
        PlaneShadow.setCaster(man);
        PlaneShadow.setBallCaster("Ball");
        // A name that no object has must be passed over: two shadows are expected below, not
        // three.
        PlaneShadow.setBallCaster("No ball");
        (man.Position, ball.Position) = (new(1, .8f, 2), new(3, 4, 5));
        world.Step(.1f);
        var shadows = world.FindAll<PlaneShadow>().Select(s => s.Object).ToArray();
        Assert.Equal([(1, 2, 1), (3, 5, PlaneShadow.BALL_SCALE_FACTOR)], shadows.Select(s => (s.Position.X, s.Position.Z, s.Scale.X)));
        // The casters are at heights of .8 and 4, yet both shadows lie at the same fixed height.
        Assert.All(shadows, shadow => Assert.Equal(PlaneShadow.DROP_COORD_Y, shadow.Position.Y, .0001f));
        PlaneShadow.terminate();
        world.Step(.1f);
        // Inactive shadows are searched too, so merely hiding them would not pass. The men who
        // cast them must survive.
        Assert.Empty(world.FindAll<PlaneShadow>(includeInactive: true));
        Assert.False(man.IsDestroyed);
    }

    private T Add<T>(T component) where T : Component
    {
        world.Add(new SceneObject(typeof(T).Name) { Components = { component } });
        return component;
    }
}

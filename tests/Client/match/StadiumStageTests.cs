/*
 * Runs the Stadium level without a cut scene take and checks that its trigger boxes are entered
 * once at different frame rates, and that two runs are identical. Open supplies a loaded world
 * with a fixed random seed; the tests then advance it by fixed steps.
 */
using Zel.Engine;

namespace Zel.Tests;

public class StadiumStageTests
{
    [Theory]
    [InlineData(60)]
    [InlineData(30)]
    public void In_a_minute_every_trigger_is_entered_once(int framesPerSecond)
    {
        var world = Open();
        var entries = new Dictionary<string, int>();
        foreach (var box in world.Find("Triggers")!.Children)
        {
            // Counts are kept by name, so boxes must have distinct names: two that share one would
            // add up to 2 and fail.
            entries[box.Name] = 0;
            box.Add(new Witness(() => entries[box.Name]++));
        }
        for (var i = 0; i < 60 * framesPerSecond; i++) world.Step(1f / framesPerSecond);
        Assert.Equal(22, world.FindAll<Body>().Count(b => b.Name != "Ball"));
        Assert.True(entries.Count > 30);
        Assert.All(entries, entry => Assert.Equal(1, entry.Value));
    }

    [Fact]
    public void The_same_clock_and_chance_give_the_same_world_step_for_step()
    {
        Assert.Equal(Play(), Play());

        static List<int> Play()
        {
            var world = Open();
            var steps = new List<int>();
            for (var i = 0; i < 25 * 60; i++)
            {
                world.Step(1f / 60);
                // Hashes the transforms and bones after each step, so the first differing entry
                // tells when two runs part. HashCode is seeded per process, so these numbers can't
                // be stored and compared with a later run.
                var sum = new HashCode();
                foreach (var thing in world.Roots.SelectMany(r => r.Tree())) sum.Add(thing.ToWorld);
                foreach (var figure in world.FindAll<Animation>()) sum.AddBytes(System.Runtime.InteropServices.MemoryMarshal.AsBytes(figure.Animator.Bones));
                steps.Add(sum.ToHashCode());
            }
            return steps;
        }
    }

    private static World Open()
    {
        var world = new World(new() { Random = new(1), Catalogue = new(typeof(Theme).Assembly), Resources = GameContent.Resources });
        GameLayers.SetUp(world.Layers);
        // Attached before the level loads, so that failures during loading count too.
        world.Failed += (path, error) => Assert.Fail($"{path}: {error}");
        world.LoadLevel("Stadium");
        world.Step(0);
        return world;
    }

    private sealed class Witness(Action entered) : Component
    {
        protected override void OnEnter(Collider own, Collider other) => entered();
    }
}

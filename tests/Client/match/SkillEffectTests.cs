/*
 * Checks the light effects of a match: how long they shine, which skill sets them off and how a
 * sparkle travels round a board. Each test has its own world, whose reported failures fail the
 * test. Effects are started directly or by a trigger box in an opened cut scene, then time is
 * moved on in steps of a sixtieth of a second and the scene tree is inspected for what is lit or
 * left behind.
 */
using System.Numerics;
using Zel.Engine;
using Zel.Match;

namespace Zel.Tests;

public class SkillEffectTests
{
    private readonly World world = new(new() { Resources = GameContent.Resources, Catalogue = new(typeof(Theme).Assembly) });

    public SkillEffectTests() => world.Failed += (path, error) => Assert.Fail($"{path}: {error}");

    [Theory]
    [InlineData(EffectLayout.Run)]
    [InlineData(EffectLayout.Pass)]
    [InlineData(EffectLayout.Shot)]
    [InlineData(EffectLayout.Defence)]
    [InlineData(EffectLayout.Intercept)]
    public void An_effect_shines_on_man_and_ball_for_its_time_and_leaves_nothing(string template)
    {
        world.Add(new SceneObject("Camera") { LocalPosition = new(0, 3, -12), Components = { new Camera() } });
        var (man, ball) = (world.Add(new("Man")), world.Add(new("Ball")));
        // The ball covers 20 along x within the second, so its effect is checked in motion while
        // the man's stands still.
        ball.MoveBy(new(20, 2, 0), 1);
        EffectEmitter.Light(template, man, isAttached: true).duration = 1;
        EffectEmitter.LightBall(template, ball).duration = 1;
        Play(.3f);
        foreach (var bearer in new[] { man, ball })
        {
            var shown = bearer.GetAllInChildren<MeshRenderer>().Where(renderer => renderer.IsSeen).ToArray();
            Assert.NotEmpty(shown);
            Assert.All(shown, renderer => Assert.True(float.IsFinite(renderer.Bounds.Size.Length())));
        }
        // Together with the first 0.3 this makes 1.05 seconds, just past the duration of 1, by
        // which time man and ball must have no children left.
        Play(.75f);
        Assert.Empty(man.Children.Concat(ball.Children));
    }

    [Theory]
    [InlineData(Player.SkillID.NULL, false, "")]
    [InlineData(Player.SkillID.ControlShot, false, "Shot on the ball, Shot on the man")]
    [InlineData(Player.SkillID.BusterChasing, false, "Shot on the ball, Shot on the man")]
    [InlineData(Player.SkillID.ControlShot, true, "")]
    [InlineData(Player.SkillID.Intercept, true, "Intercept on the ball, Intercept on the man")]
    public void A_box_lights_its_effect_once_for_a_skill_that_was_used(Player.SkillID skill, bool isForInterception, string expected)
    {
        GameLayers.SetUp(world.Layers);
        new Take { Skill = skill }.Open(world, "CtoC_Counter");
        Play(.1f);
        var scene = world.Find<CutScene>()!;
        // Removes the effects that the scene brought along, inactive ones too, so that only the
        // box below can light anything. The copy is needed because removing changes what is being
        // searched.
        foreach (var own in world.FindAll<SkillEffect>(includeInactive: true).ToArray()) own.Remove();
        // The shot box carries one component per base skill, yet a used skill may light only one
        // pair of effects. The interception box has a single component and must ignore a shot
        // skill.
        IEnumerable<Component> boxes = isForInterception
            ? [new SkillEffectForIntercept { effectTemplate = EffectLayout.Intercept, ballEffect = true }]
            : SkillBox.BaseSkills.Select(first =>
                new SkillEffect { skillID = first, effectTemplate = EffectLayout.Shot, ballEffect = true });
        // On the shooter's layer and 200 wide, so that he is inside it as soon as it is added.
        var box = new SceneObject("Box") { Layer = GameLayers.Shooter };
        box.Add(new BoxCollider { IsTrigger = true, Size = new(200) });
        foreach (var component in boxes) box.Add(component);
        world.Add(box);
        Play(.1f);
        // Lists the ball before the man, which fixes the order in the expected text. The name is
        // cut at its first bracket to leave the template's name.
        var lit = new[] { ("ball", scene.theBall!), ("man", scene.shooter!.Object) }.SelectMany(
            bearer => bearer.Item2.GetAllInChildren<EffectEmitter>(),
            (bearer, effect) => $"{effect.Name.Split('(')[0]} on the {bearer.Item1}");
        Assert.Equal(expected, string.Join(", ", lit));
    }

    [Fact]
    public void An_interception_loses_its_parts_before_it_goes()
    {
        // The parts end at 0.3 seconds and the whole at 0.6. The checks fall at 0.2 with parts
        // active, at 0.4 with the effect alive but its parts inactive, and at 0.7 with the effect
        // gone.
        var effect = (EffectEmitterKai)EffectEmitter.Light(EffectLayout.Intercept, world.Add(new("Man")), isAttached: false);
        (effect.subDuration, effect.mainDuration) = (.3f, .6f);
        Play(.2f);
        Assert.Contains(effect.Object.Children, part => part.IsActive);
        Play(.2f);
        Assert.True(effect.IsAlive);
        Assert.DoesNotContain(effect.Object.Children, part => part.IsActive);
        Play(.3f);
        Assert.False(effect.IsAlive);
    }

    /// <summary>
    /// The run starts at the top left of a board 345 by 54, whose centre is the origin. At 345 it
    /// reaches the top right and at 399 the bottom right; 744 is the bottom left, so 754 is 10 up
    /// the left side. A full round is 798, so 808 is 10 along the top again.
    /// </summary>
    [Theory]
    [InlineData(345, 172.5f, 27)]
    [InlineData(399, 172.5f, -27)]
    [InlineData(754, -172.5f, -17)]
    [InlineData(808, -162.5f, 27)]
    public void The_sparkle_runs_clockwise_round_its_board(float run, float x, float y)
    {
        var board = world.Add(new("Board") { LocalPosition = new(100, 50, 0) });
        var sparkle = world.Add(MoveKiraKira.Around(board, 345, 54), board);
        sparkle.Get<MoveKiraKira>()!.counter = run;
        // A step of no time places the sparkle without moving the counter on, so the position can
        // be compared exactly.
        world.Step(0);
        Assert.Equal(new Vector3(x, y, -1), sparkle.LocalPosition);
    }

    private void Play(float seconds)
    {
        // A fraction of a frame counts as a whole one, so at least the given time passes.
        for (var i = 0; i < seconds * 60; i++) world.Step(1f / 60);
    }
}

/*
 * Checks storyboards, the short scripts by which cut scenes are played. Some tests only parse a
 * script and plan its branches, then inspect the plan's touches, cues and shots. Others call Open,
 * which starts a Take in a world and steps it until the SceneDirector has a plan, and then run the
 * scene to see whether ball, men and trigger boxes keep to it. One test plays many simulated
 * halves to check the casting.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Zel.Engine;
using Zel.Match;
using Zel.Match.Directing;
using Zel.PlayerAvatar;

namespace Zel.Tests;

public class StoryboardTests
{
    private const string Start = "start P 20,0  S 30,5  s  K; camera T\n";

    [Theory]
    [InlineData("P passes to 34,4\nS shoots\nwhen goal\nK misses\nend 2\nwhen saved\nK holds", 8, "\"saved\" has no end")]
    [InlineData("P passes to 34,4\nS wanders to 3,3\nend 2", 3, "\"wanders\" is not a verb")]
    [InlineData("P passes to 34\nend 2", 2, "\"34\" is not a place")]
    [InlineData("P passes to 34,4 at 0\nend 2", 2, "above 0")]
    [InlineData("P passes to 34,4; say 2\nend 2", 2, "has no line 2")]
    [InlineData("start C 3,3\nP passes to 34,4\nend 2", 2, "casts nobody as C")]
    [InlineData("P passes to 34,4; a slides\nend 2", 2, "a has no start")]
    [InlineData("P drives to 30,-15\nS shoots\nK misses\nend 2", 3, "S can't be there in time")]
    [InlineData("P passes to 34,4\nS shoots; S jumps\nK misses\nend 2", 3, "S is still busy")]
    [InlineData("P passes to 34,4\nS shoots\nend 2", 3, "a shot is followed by")]
    [InlineData("P passes to 34,4\nwait 1\nS shoots\nK misses\nend 2", 3, "doesn't wait")]
    public void What_cannot_be_played_is_refused_with_file_and_line(string text, int line, string reason)
    {
        NewWorld();
        // A refusal may come from reading the text or only from planning a branch, so both happen
        // inside the check.
        var refusal = Assert.Throws<StoryboardException>(() =>
        {
            var storyboard = new Storyboard("CtoC_Counter", Start + text);
            foreach (var branch in storyboard.Branches) storyboard.Plan(branch);
        });
        Assert.StartsWith($"CtoC_Counter.scene:{line}: ", refusal.Message);
        Assert.Contains(reason, refusal.Message);
    }

    [Fact]
    public void An_ending_that_is_not_written_plays_as_the_stop_or_else_the_save()
    {
        NewWorld();
        var cross = Storyboards.Get("LtoC_Cross")!;
        // The foul falls back to the stop and keeps Direct but loses Second. In the next scene the
        // stop falls back to the save and loses Direct too.
        Assert.Equal(new(Ending.Stopped, Variant.Direct), cross.Fit(new(Ending.Foul, Variant.Direct | Variant.Second)));
        Assert.Equal(new(Ending.Saved), Storyboards.Get("CtoC_Middle")!.Fit(new(Ending.Stopped, Variant.Direct)));
    }

    [Fact]
    public void A_scene_that_is_shown_again_is_seen_from_elsewhere_as_it_begins()
    {
        NewWorld();
        // OfType drops the scenes that have no storyboard; those without a ball are left out as
        // well.
        foreach (var storyboard in SceneScripts.Names.Select(Storyboards.Get).OfType<Storyboard>().Where(board => board.HasBall))
        {
            var (first, again) = (Opening(Variant.None), Opening(Variant.Again));
            // Side A and side B are compared separately, because the opening shot has a camera way
            // for each and both must turn by more than 25.
            Assert.True(Turned(first.SideA, again.SideA) > 25 && Turned(first.SideB, again.SideB) > 25, storyboard.Scene);

            CameraShot Opening(Variant variant) => storyboard.Plan(storyboard.Fit(new(Ending.Goal, variant))).Shots[0];
        }

        static float Turned(CameraWay one, CameraWay other) => MathF.Abs(Pitch.Turn(Look(one), Look(other)));

        // The heading from eye to target at the start of the way, flattened so that camera height
        // plays no part.
        static float Look(CameraWay way) => (way.Target[0].Place - way.Eye[0].Place).Flat().Heading();
    }

    [Theory]
    [InlineData("K misses")]
    [InlineData("K rushes; say 9")]
    [InlineData("s blocks to 33,12; say 4")]
    public void The_line_for_a_shot_comes_with_the_kick_however_it_ends(string ending)
    {
        NewWorld();
        var plan = new Storyboard("CtoC_Counter", $"{Start}P passes to 34,4; say 0\nS shoots; say 6\n{ending}\nend 2").Plan(default);
        Assert.Equal(plan.Finish, plan.Cues.Find(cue => cue.Sentence is Sentence.Say { Slot: CutScene.Commentary.Shot })!.Time);
    }

    [Theory]
    [InlineData("CtoC_PostPlay", "stopped", "AttackerA Pass, Shooter Shot")]
    [InlineData("LtoC_Cross", "goal", "LastPasser Pass")]
    public void Only_crosses_long_balls_and_shots_with_the_foot_sound_hard(string scene, string take, string hard)
    {
        var world = Open(scene, take);
        var touches = world.Find<SceneDirector>()!.Plan!.Touches;
        // Keeps only boxes that sound a touch or a kick, to be paired by position with the planned
        // touches. This relies on both lists having the same order.
        var sounds = world.FindAll<MoveTrigger>()
            .Where(box => box is { playSE: true, se: CutScene.SE.BALL_TOUCH or CutScene.SE.BALL_KICK });
        Assert.Equal(hard, string.Join(", ", touches.Zip(sounds).Where(pair => pair.Second.se == CutScene.SE.BALL_KICK)
            .Select(pair => $"{pair.First.Role} {pair.First.Kind}")));
    }

    /// <summary>A man with two roles ends in the later one, and the ball would then be played by nobody.</summary>
    [Fact]
    public void Whoever_plays_the_ball_has_been_cast_and_has_no_later_role()
    {
        NewWorld();
        GameContent.Load();
        // The seed is fixed so that clubs, formations and skills are drawn alike in each run.
        var (random, skills) = (new Random(2), SkillDataManager.AllData.Select(skill => skill.id).ToArray());
        // The query is lazy and is run once, by the grouping below; running it again would draw
        // other matches.
        var chances = Enumerable.Range(0, 1500).SelectMany(_ => new MatchPlay(AnySide(), AnySide(), random).PlayHalf(is2ndHalf: false));
        foreach (var ofScene in chances.GroupBy(chance => SceneScripts.Get(SceneNames.Of(chance.FinishPatternID))))
        {
            // Free kick scenes and scenes without a storyboard are passed over.
            if (ofScene.Key.FreeKick is not null || Storyboards.Get(ofScene.Key.Scene) is not { } storyboard) continue;
            var (script, marked) = (ofScene.Key, storyboard.Marks().Select(mark => mark.Man).ToArray());
            // Touches are gathered over all branches, since who plays the ball can depend on the
            // ending.
            var players = storyboard.Branches.SelectMany(branch => storyboard.Plan(branch).Touches).Select(touch => touch.Role).ToHashSet();
            var extras = script.Attackers.Extras.Concat(script.Defenders.Extras).ToDictionary(extra => extra.Role);
            // Relies on the order of the Role enum: only roles before Keeper are checked.
            foreach (var role in players.Where(role => role < Role.Keeper))
            {
                // A role that marks nobody belongs to the attackers, any other to the defenders.
                var casting = role.Marks() is null ? script.Attackers : script.Defenders;
                // Either the script reserves this role's man, or no extra of his side has a mark
                // on the storyboard, so that he can't be taken away for a later role.
                Assert.True(casting.Taken.Contains(role) || !casting.Extras.Any(extra => marked.Contains(extra.Role)), script.Scene);
                foreach (var chance in ofScene)
                {
                    // Later means higher in the Role enum. If the same man were cast there as
                    // well, he would end in that role and be missing at the ball.
                    var later = marked.Where(other => other > role).Select(other => Cast(chance, other));
                    Assert.True(Cast(chance, role) is { } man && !later.Contains(man), $"{script.Scene}: {role}");
                }
            }

            // Finds who plays a role in a given chance. A previous shooter goes before the final
            // one, and a role not listed here is looked up among the script's extras, giving null
            // if it isn't there.
            Player? Cast(FinishPattern c, Role role) => role switch
            {
                Role.Initiator => c.initiator,
                Role.InitiatorOpponent => c.initiatorOpponent,
                Role.LastPasser => c.lastPasser,
                Role.LastPasserOpponent => c.lastPasserOpponent,
                Role.Shooter => c.previousShooter ?? c.shooter,
                Role.ShooterOpponent => c.shooterOpponent,
                _ => extras.GetValueOrDefault(role)?.Named?.Invoke(c),
            };
        }

        Team AnySide()
        {
            // Next starts at 0 while the ids of clubs and formations start at 1, hence the added 1
            // below.
            var (club, formation) = (random.Next(NpcClubDataManager.AllData.Count), random.Next(FormationDataManager.AllData.Count));
            var team = Squads.OfNpcClub(club + 1, formation + 1);
            // GetItems draws with replacement, so a starter can get the same skill twice.
            foreach (var player in team.Starters) player.ownedSkill = new OwnedSkill(random.GetItems(skills, 3));
            return team;
        }
    }

    [Theory]
    [InlineData(30, "goal")]
    [InlineData(144, "goal,mirrored")]
    public void Every_box_is_entered_once_and_lateness_does_not_add_up(int framesPerSecond, string take)
    {
        var world = Open("Stadium", take);
        var (director, ball) = (world.Find<SceneDirector>()!, world.Find("Ball")!);
        // A mirrored take flips z only, so planned places are flipped the same way before they are
        // compared with the ball.
        var mirror = new Vector3(1, 1, take.Contains("mirrored") ? -1 : 1);
        foreach (var touch in director.Plan!.Touches)
        {
            // Begins each stretch with one long frame of up to 0.1 seconds, then goes on at the
            // normal rate. The last step is shortened to end at the touch, so that the ball is
            // measured at the planned moment and any lag carried over from earlier boxes would
            // show.
            world.Step(Math.Min(.1f, touch.Time - director.Clock));
            while (touch.Time - director.Clock > 1e-4f) world.Step(Math.Min(1f / framesPerSecond, touch.Time - director.Clock));
            Assert.InRange(Vector3.Distance(ball.Position, touch.Place * mirror), 0, .02f);
        }
        while (director.Clock < director.Plan.End + .1f) world.Step(1f / framesPerSecond);
        Assert.True(SceneSkipButton.pushed);
        // A gate is disabled once its box has been entered, so one that is still enabled was
        // missed.
        var gates = world.FindAll<Gate>().ToList();
        Assert.True(gates.Count > 100);
        Assert.All(gates, gate => Assert.False(gate.Enabled, gate.Name));
    }

    [Fact]
    public void Nothing_moves_but_by_its_box()
    {
        var world = Open("CtoC_Counter", "goal");
        var scene = world.Find<CutScene>()!;
        // Takes away only the shooter's boxes. In the three seconds that follow he must stay
        // exactly where he was, while his marker, whose boxes remain, goes more than 5 away. The
        // copy allows children to be destroyed during the loop.
        foreach (var box in world.Find("Triggers")!.Children.Where(box => box.Layer == GameLayers.Shooter).ToArray()) box.DestroyNow();
        var (shooter, marker) = (scene.shooter!.Object.Position, scene.shooterOpponent!.Object.Position);
        for (var i = 0; i < 180; i++) world.Step(1f / 60);
        Assert.Equal(shooter, scene.shooter.Object.Position);
        Assert.True(Vector3.Distance(marker, scene.shooterOpponent.Object.Position) > 5);
    }

    [Fact]
    public void A_turning_box_turns_everybody_the_same_way_in_a_mirrored_scene()
    {
        var world = Open("LtoC_Cross", "mirrored");
        // The scene's own boxes go first, so that the turn below is the only one.
        world.Find("Triggers")!.DestroyNow();
        var scene = world.Find<CutScene>()!;
        var turn = new MoveTrigger { rotationOn = true, rotateTo = new(0, 40, 0), rotationTime = .1f };
        scene.Object.Children.Add(new SceneObject("Turn") { Components = { new BoxCollider { IsTrigger = true, Size = new(200) }, turn } });
        for (var i = 0; i < 30; i++) world.Step(1f / 60);
        // Mirrored, a turn to 40 becomes one to -40, which reads as 320. The 30 frames last half a
        // second, well beyond the rotation time of 0.1.
        Assert.All(scene.Cast, part => Assert.Equal(320, part.Man.Object.LocalAngles.Y, .1f));
    }

    [Fact]
    public void An_animation_box_raises_the_level_at_once_and_a_move_box_only_when_it_acts()
    {
        var world = Open("LtoC_Cross", "mirrored");
        world.Find("Triggers")!.DestroyNow();
        var scene = world.Find<CutScene>()!;
        var (level2, level3) = (CutScene.Progress.Level2, CutScene.Progress.Level3);
        // The two triggers wait for each other: this one starts at level 2 and raises the level to
        // 3 after 0.5 seconds, while the kick starts at level 3. It only works because the kick
        // raises the level to 2 on entry, before its own start.
        var move = new MoveTrigger { useFlag = true, whenStart = level2, waitTime = .5f, changeFlag = true, changeTo = level3 };
        var kick = new AnimationTrigger { changeFlag = true, changeTo = level2, useFlag = true, whenStart = level3 };
        (kick.useReverseAnimation, kick.animationID, kick.revAnimationID) = (true, AnimationId.F_PathRight, AnimationId.F_PathLeft);
        var box = new BoxCollider { IsTrigger = true, Size = new(200) };
        scene.Object.Children.Add(new SceneObject("Box") { Layer = GameLayers.Shooter, Components = { box, move, kick } });
        var shooter = scene.shooter!.Get<AvatarController>()!;

        // After 20 frames, a third of a second, the move is still waiting; after 40, two thirds,
        // it has acted and the kick plays.
        for (var i = 0; i < 20; i++) world.Step(1f / 60);
        Assert.Equal((level2, false), (scene.progress, shooter.IsPlayingAnimation(AnimationId.F_PathLeft)));
        for (var i = 0; i < 20; i++) world.Step(1f / 60);
        Assert.Equal((level3, true), (scene.progress, shooter.IsPlayingAnimation(AnimationId.F_PathLeft)));
    }

    [Fact]
    public void The_same_clock_and_chance_give_the_same_world_step_for_step()
    {
        Assert.Equal(Play(), Play());

        static List<int> Play()
        {
            var world = Open("Stadium", "goal");
            var steps = new List<int>();
            for (var i = 0; i < 10 * 60; i++)
            {
                world.Step(1f / 60);
                var sum = new HashCode();
                // Covers the place of everything in the scene tree, and the next line the bones of
                // the figures, so a difference in pose alone is noticed too.
                foreach (var thing in world.Roots.SelectMany(r => r.Tree())) sum.Add(thing.ToWorld);
                foreach (var figure in world.FindAll<Animation>()) sum.AddBytes(MemoryMarshal.AsBytes(figure.Animator.Bones));
                steps.Add(sum.ToHashCode());
            }
            return steps;
        }
    }

    private static World NewWorld()
    {
        // The fixed seed is what lets two worlds run alike step for step.
        var world = new World(new() { Random = new(1), Catalogue = new(typeof(Theme).Assembly), Resources = GameContent.Resources });
        GameLayers.SetUp(world.Layers);
        world.Failed += (path, error) => Assert.Fail($"{path}: {error}");
        return world;
    }

    /// <summary>Up to the moment when the boxes are laid out.</summary>
    private static World Open(string level, string take)
    {
        var world = NewWorld();
        // Steps of no time let the components start and the director make its plan while the clock
        // stands still, so callers can change boxes before any time has passed.
        Take.Read(take)!.Open(world, level);
        while (world.Find<SceneDirector>()?.Plan is null) world.Step(0);
        return world;
    }
}

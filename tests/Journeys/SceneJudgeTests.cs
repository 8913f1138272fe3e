/*
 * Checks that the judge of filmed match scenes passes sound ones and names what is wrong with
 * spoiled ones. A scene is spoiled in two ways: by a wrong piece in its storyboard text, or by a
 * Spoiler that meddles with the running scene in each frame. Both go through Try, which has
 * FilmCrew shoot the scene and Judge measure the film, and AssertFinds then looks for the expected
 * measures. The storyboard in use is static state, which Dispose resets after each case.
 */
using System.Numerics;
using Zel.Engine;
using Zel.Match;
using Zel.Match.Directing;

namespace Zel.Tests;

public sealed class SceneJudgeTests : IDisposable
{
    private const string Scene = "CtoC_Counter";

    /// <summary>
    /// Each entry of Mistakes replaces a piece of this text, so the pieces must stand here word for
    /// word. If one no longer matches, Replace changes nothing, the film stays sound and the case
    /// fails because nothing is found.
    /// </summary>
    private const string Sound = """
        start P 20,-4  S 29,4  s 34,7  p 26,-9  K
        P carries to 26,-3 at 3.4; say 0; camera T
        P passes to 33,3 at 11; boards S Speed s Speed
        S carries to 40,1 at 4; camera B
        S shoots low right; say 6
        when goal
        K misses
        when saved stopped
        K holds; say 9
        always
        end 2
        """;

    /// <summary>What an author can write wrongly: a piece of the text, what stands there instead, and what the judge must find.</summary>
    public static TheoryData<string, string, string> Mistakes { get; } = new()
    {
        { "camera T", "camera from 0,2,-30 on -40,0,-30", "in picture,lost,touch unseen" },
        { "camera T", "camera from 20,9,-36.9 to 21,9,-45 on P", "size,place" },
        { "camera T", "camera from 26,3,12 on P", "line" },
        { "camera T", "camera from 19,.5,-5.2 to 29,.5,-4.5 on P", "height,near" },
        { "camera T", "boards P Speed +0.3; camera from 20,3,-15 on 27,-3,0", "covered" },
        { "camera T", "boards P Speed +0.9; camera from 20,3,-15 on 28.7,.6,-2.8", "covered man" },
        { "camera T", "camera from 20,3,-15 on 26,2.65,-4", "covered man" },
        { "camera T", "camera from 20,3,-15 on 18,2.65,-4", "covered man" },
        { "camera T", "camera from 20,3,-15 on 23.5,-3.4,-3", "covered" },
        { "camera T", "camera from 12,3,-5.3 to 22,3,-3.7 on P", "behind legs" },
        { "camera T", "boards s Speed; camera from 30,3,-14 on 18,0,-4", "board" },
        { "camera T", "camera from 24,2,-9 on 27,-1.2,-3", "cut off" },
        { "camera B", "camera close S", "finish" },
        { "boards S Speed", "boards S Header", "ability" },
        { "camera B", "camera from 31,3,0 to 42,3,0 on 52,1,0", "after save" },
        { "at 11", "at 40", "ball speed" },
        { "end 2", "end 9", "length" },
        { "end 2", "end 30", "end" },
        { "say 0", "say 0; s runs to 22,12 in 3; p waits", "offside" },
    };

    /// <summary>What the machine never does by itself is done to the running scene, in each frame; the time is the film's.</summary>
    private static readonly Dictionary<string, Action<CutScene, float>> faults = new()
    {
        ["touch"] = (scene, _) => scene.theBall!.Position += new Vector3(0, 0, .6f),
        ["hold"] = (scene, _) => scene.theBall!.Position += new Vector3(0, .15f, 0),
        ["grass"] = (scene, _) => scene.theBall!.Position -= new Vector3(0, .1f, 0),
        ["through"] = (scene, _) => scene.theBall!.Position = scene.shooterOpponent!.Object.Position + Vector3.UnitY * 1.1f,
        ["post"] = (scene, time) => scene.theBall!.Position = new(50 + time, 1, 3.7f),
        ["net"] = (scene, time) => scene.theBall!.Position = new(53, 1, 6 - time),
        ["goal"] = (scene, _) => scene.theBall!.Position = new(53, 1, 0),
        ["feet"] = (scene, _) => Figure(scene.lastPasser!).Current!.Speed *= .7f,
        ["rate"] = (scene, _) => Figure(scene.lastPasser!).Current!.Speed = 1.6f,
        ["facing"] = (scene, _) => scene.lastPasser!.Object.LocalAngles = default,
        ["glide"] = (scene, time) => scene.theKeeper!.Object.Position = new(51, 0, time),
        ["pace"] = (scene, time) => scene.lastPasserOpponent!.Object.Position = new(time * 9, 0, 20),
        ["jump"] = (scene, time) => scene.lastPasserOpponent!.Object.Position = new(MathF.Floor(time), 0, 20),
        ["turn"] = (scene, time) => scene.lastPasserOpponent!.Object.LocalAngles = new(0, time * 800, 0),
        ["getting up"] = (scene, time) => scene.shooter!.Object.Position -= Vector3.UnitY * (time % 1 < .5f ? .7f : 0),
        ["bodies"] = (scene, _) => scene.shooterOpponent!.Object.Position = scene.shooter!.Object.Position + new Vector3(0, 0, .3f),
        ["let by"] = (scene, _) => scene.lastPasserOpponent!.Object.Position = new(29.8f, 0, -.4f),
        ["idle"] = (scene, _) => Figure(scene.shooter!).Play("stand"),
        ["frozen"] = (scene, _) => Finish(Figure(scene.shooter!)),
        ["hidden"] = (scene, _) => scene.shooterOpponent!.Object.Position =
            Vector3.Lerp(scene.theBall!.Position, scene.SceneCamera.Position, .3f) - Vector3.UnitY * 1.2f,
        ["head"] = (scene, _) => scene.lastPasserOpponent!.Object.Position =
            (scene.SceneCamera.Position + scene.SceneCamera.Forward * 4.5f) with { Y = 0 },
        ["empty"] = (scene, _) => scene.Cast.ToList().ForEach(part => part.Man.Object.Position = new(-40, 0, 0)),
        ["pan"] = (scene, time) => scene.SceneCamera.LocalAngles = new(0, time * 70, 0),
        ["shots,shot length,cut"] = (scene, time) => scene.SceneCamera.Position = new(30, 3, -20 - (int)(time * 3) % 2 * 5),
        ["words"] = (scene, time) => scene.commentary.Text = $"Line {(int)(time * 2)}",
        ["old words"] = (scene, _) => scene.commentary.Text = "Here he comes",
        ["key"] = (scene, _) => scene.commentary.Text = "C_GAME_DIALOGUE_NONE",
    };

    private readonly Venue venue = new();

    public SceneJudgeTests() => GameContent.Load();

    /// <summary>
    /// Names without a scene file in the content folder are left out, so a new scene is judged as
    /// soon as its file is there.
    /// </summary>
    public static TheoryData<string> Scenes =>
        [.. SceneScripts.Names.Where(scene => File.Exists(Path.Combine(Repository.Content, "scenes", scene + ".scene")))];

    /// <summary>
    /// Only the keys are handed to the theory, and the test looks the action up again. A key is at
    /// once the name of the case and the list of measures it must set off, parted by commas.
    /// </summary>
    public static TheoryData<string> Faults => [.. faults.Keys];

    /// <summary>
    /// Without this, a later case that judges the scene from the content would get the text of this
    /// one.
    /// </summary>
    public void Dispose() => Storyboards.Use(Scene, null);

    [Theory]
    [MemberData(nameof(Scenes))]
    public void The_judge_finds_nothing_in(string scene) => AssertNothing(Judge.Try(venue, scene));

    [Fact]
    public void The_storyboard_that_is_spoiled_here_is_sound_before() => AssertNothing(Try(Sound));

    [Theory]
    [MemberData(nameof(Mistakes))]
    public void A_spoiled_storyboard_is_found_out(string piece, string mistake, string measures) =>
        AssertFinds(measures, Try(Sound.Replace(piece, mistake, StringComparison.Ordinal)));

    /// <summary>
    /// An example is the fault for shots, shot length and cut: at 0.4 seconds (int)(0.4 * 3) % 2 is
    /// 1 and the camera stands at z -25, at 0.7 it is 0 and the camera is back at -20. So it jumps
    /// three times a second.
    /// </summary>
    [Theory]
    [MemberData(nameof(Faults))]
    public void A_spoiled_performance_is_found_out(string measures) => AssertFinds(measures, Try(Sound, faults[measures]));

    /// <summary>
    /// The ending has to be a goal, since the measure of joy is about what follows one. The last
    /// passer is put one unit behind the scorer as the camera sees it, with the height left out of
    /// the direction, and is kept in a pose that shows no joy.
    /// </summary>
    [Fact]
    public void A_goal_that_leaves_a_team_mate_cold_is_found_out() => AssertFinds("four legs,joy", Try(Sound, (scene, _) =>
    {
        var (scorer, camera) = (scene.shooter!.Object.Position, scene.SceneCamera.Position);
        scene.lastPasser!.Object.Position = scorer + Vector3.Normalize((scorer - camera) with { Y = 0 });
        Figure(scene.lastPasser!).Play("alert");
    }, FinishPattern.Result.Goaled));

    /// <summary>
    /// The keeper's x hangs on the camera's, so a cut moves him too: from camera x 10 to 30 he goes
    /// from 7.8 to 27.8. This scene is shot with its own storyboard, not with Sound.
    /// </summary>
    [Fact]
    public void A_man_who_stands_elsewhere_after_a_cut_is_found_out() => AssertFinds("jump", Try(new Take(), "LeaguePromotion",
        (scene, _) => scene.theKeeper!.Object.Position = new(scene.SceneCamera.Position.X - 2.2f, 0, -6)));

    private static void AssertNothing(List<Finding> findings) => Assert.True(findings.Count == 0, string.Join('\n', findings));

    /// <summary>
    /// Further findings are allowed, because one mistake often upsets several measures; a failure
    /// lists them all.
    /// </summary>
    private static void AssertFinds(string measures, List<Finding> findings) =>
        Assert.All(measures.Split(','), measure => Assert.True(findings.Exists(f => f.Measure == measure), string.Join('\n', findings)));

    private static Animator Figure(Match.Player man) => man.Object.GetInChildren<Animation>()!.Animator;

    private static void Finish(Animator figure)
    {
        // Speed is set to 1 so that the step of 9 is not scaled by the pace the scene gave the
        // figure.
        figure.Play("pathRight");
        figure.Current!.Speed = 1;
        figure.Step(9);
    }

    /// <summary>
    /// Unless told otherwise the shot is saved, so of the two endings in the storyboard the film
    /// shows the one under "when saved stopped".
    /// </summary>
    private List<Finding> Try(
        string storyboard, Action<CutScene, float>? fault = null, FinishPattern.Result ending = FinishPattern.Result.ShotSaved)
    {
        Storyboards.Use(Scene, storyboard);
        return Try(new Take { Ending = ending }, Scene, fault);
    }

    private List<Finding> Try(Take take, string scene, Action<CutScene, float>? fault) =>
        [.. Judge.Try(FilmCrew.Shoot(venue, scene, take, (world, frame) =>
        {
            // The spoiler is added once, at the first frame, and takes the world's time along as
            // its zero. Without a fault the film runs untouched.
            if (frame == 0 && fault is not null) world.Find<CutScene>()!.Object.Add(new Spoiler(fault, world.Time));
        }))];

    private sealed class Spoiler(Action<CutScene, float> fault, double since) : Component
    {
        /// <summary>
        /// Runs late in the frame, so that the scene's own placing does not undo the fault before
        /// the picture is taken. The fault gets the time since the film began: after half a second
        /// the pan has turned the camera to 35 degrees.
        /// </summary>
        protected override void OnLateFrame() => fault(Get<CutScene>()!, (float)(World.Time - since));
    }
}

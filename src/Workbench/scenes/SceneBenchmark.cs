using System.Diagnostics;
using Zel.Engine;
using Zel.Match;
using Zel.Workbench.Journeys;

namespace Zel.Workbench;

/// <summary>
/// Times the scenes in a window: the level "Stadium" as a yardstick for the machine, the fullest scene with every man using a skill,
/// and five real matches, for the wait between scenes and for what they leave in memory.
/// </summary>
public sealed class SceneBenchmark(Venue venue)
{
    private const int Matches = 5, YardstickFrames = 400, WarmUp = 30;

    /// <summary>After so many pictures the window has let go of what is no longer seen.</summary>
    private const int Forgetting = 700;

    // After the first match only memory is asked for, and for that some pictures of each scene will do.
    private const int SparseDrawing = 12;

    private readonly List<double> frames = [], loads = [];

    public void Run(Bench bench)
    {
        var game = bench.StartGame(venue);
        game.Open("League");
        for (var match = 1; match <= Matches; match++)
        {
            Play(game, match == 1 ? 1 : SparseDrawing);
            if (match == 1) Console.WriteLine($"a whole match: {Tell(frames)}\nfrom a scene's load to its first picture: {Tell(loads)}");
            MemoryUtility.Release();
            var (objects, all) = (GC.GetTotalMemory(forceFullCollection: true) / 1e6, Environment.WorkingSet / 1e6);
            Console.WriteLine($"after match {match}: {objects:0.0} MB of objects, {all:0} MB in all");
        }
        game.World.Quit();
        MeasureAlone();
    }

    private static string Tell(List<double> times) => times.Order().ToArray() is [.., var longest] all
        ? $"{all[all.Length / 2]:0.0} ms median, {all[(int)(all.Length * .95)]:0.0} ms at 95 %, {longest:0.0} ms at most, of {all.Length}"
        : "nothing";

    private void MeasureAlone()
    {
        var fullest = SceneScripts.All.Where(script => script.Kind is SceneKind.Attack or SceneKind.SetPiece)
            .MaxBy(script => MenInView(FilmCrew.Shoot(venue, script.Scene, new())))!.Scene;
        foreach (var (level, take) in new (string, Take)[] { (fullest, new() { Skill = Player.SkillID.ControlShot }), ("Stadium", new()) })
        {
            var world = new SteppedGame(venue, seed: 0).World;
            take.Open(world, level);
            frames.Clear();
            Step(world);
            if (level == fullest) Watch(world, 1);
            else frames.AddRange(Enumerable.Range(0, YardstickFrames).Select(_ => Step(world)).ToArray()[WarmUp..]);
            Console.WriteLine($"{level}: {Tell(frames)}");
            world.Quit();
        }
    }

    private static double MenInView(Film film) =>
        film.Stills.Select(still => still.Men.Count(man => still.Lens.Shows(man.Hips, Lens.Wide))).DefaultIfEmpty().Average();

    private void Play(GameClient game, int drawEvery)
    {
        game.Press("C_LEAGUE_BUTTON_PLAY");
        foreach (var start in new[] { "C_GAME_LABEL_START", "C_GAME_LABEL_SECOND" })
        {
            TeamJourney.WaitForTheScreen(game);
            game.Press(start);
            game.WaitFor("the scenes", () => game.World.Find<CutScene>() is not null);
            while (Watch(game.World, drawEvery) is { } load) loads.Add(load);
        }
        game.WaitFor("the result", () => game.World.Find<GameResultScreen>() is not null);
        LeagueJourney.ReadReports(game);
        game.Press("C_LEAGUE_LABEL_NEXTGAME");
        game.Rest();
        for (var frame = 0; frame < Forgetting; frame++) Step(game.World);
    }

    /// <summary>Plays the scene that has just been loaded.</summary>
    /// <returns>the milliseconds from the next one's load until its cast is drawn; nothing when none follows</returns>
    private double? Watch(World world, int drawEvery)
    {
        var (scene, since) = (world.Find<CutScene>()!, world.Time);
        var time = 0.0;
        while (scene.IsAlive && scene.gameMaster is not { IsAlive: false })
        {
            if (world.Time > since + 30) throw new JourneyFailure($"{world.Level} does not end");
            time = Step(world, world.Frame % drawEvery == 0);
            if (scene.IsAlive && scene.blackScreen.Alpha < 1) frames.Add(time);
        }
        if (world.Find<CutScene>() is not { } next || next == scene) return null;
        while (!next.IsPlaced) time += Step(world);
        return time;
    }

    private double Step(World world, bool isDrawn = true)
    {
        var start = Stopwatch.GetTimestamp();
        venue.BeforeStep();
        world.Step(Film.Step);
        if (isDrawn) venue.Show(world);
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
}

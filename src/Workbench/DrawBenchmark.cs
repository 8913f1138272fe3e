using Zel.Acquisition;
using Zel.Footballers;
using Zel.Network;
using Zel.Workbench.Journeys;

namespace Zel.Workbench;

/// <summary>
/// Neither a step of the scouting's carousel nor the start of a presentation should cost a frame over 30 ms, and fifty presentations
/// should leave no more than 10 MB behind.
/// </summary>
public sealed class DrawBenchmark(Venue venue)
{
    private const int Presentations = 50, TimedEvery = 12, Steps = 30, StarDraw = 2;

    /// <summary>In frames: a slide of the carousel, a look at a picture, and the time after which the window lets go of one.</summary>
    private const int Slide = 24, Glance = 2, Forgetting = 400;

    public void Run(Bench bench)
    {
        var game = bench.StartGame(venue);
        game.Open(DrawsJourney.Level);
        DrawsJourney.Choose(game, $"GachListItem{StarDraw}");
        var (scene, timer) = (game.World.Find<GachaScene>()!, new FrameTimer(venue, game));
        Watch(game, Slide);
        timer.Time("the candidates at rest, for comparison", () => { }, 1);
        timer.Time($"{Steps} steps of the carousel", Steps * Slide, frame =>
        {
            if (frame % Slide == 0) scene.mGachaCandidatePanel.selectPlayer(1);
        });
        foreach (var (before, man) in GachaDataManager.MakeList(StarDraw).Take(Presentations).Index())
        {
            List<ElevenData> drawn = [new() { gacha_result = GachaStatus.JOINED_TEAM, pc_footballer_id = man.pc_footballer_id }];
            // The second one comes after a long look at the result.
            if (before > 1 && before % TimedEvery != 0) scene.Present(drawn);
            else timer.Time($"start of presentation {before + 1}", Slide, frame =>
            {
                if (frame == 0) scene.Present(drawn);
            });
            SeeToTheEnd(game);
            if (before is 0 or Presentations - 1) TellMemory(game, before + 1);
        }
    }

    private void SeeToTheEnd(GameClient game)
    {
        while (game.World.Find<PlayerGetScene>() is not { step: > 0 }) Watch(game, 1);
        Watch(game, Glance);
        var presentation = game.World.Find<PlayerGetScene>()!;
        presentation.SkipAction();
        game.Wait(1);
        Watch(game, Glance);
        presentation.OnClickScreenButton();
        game.CloseDialog();
        Watch(game, Glance);
    }

    private void Watch(GameClient game, int frames)
    {
        for (var frame = 0; frame < frames; frame++)
        {
            game.Step();
            venue.Show(game.World);
        }
    }

    private void TellMemory(GameClient game, int presentations)
    {
        Watch(game, Forgetting);
        MemoryUtility.Release();
        var (objects, all) = (GC.GetTotalMemory(forceFullCollection: true) / 1e6, Environment.WorkingSet / 1e6);
        Console.WriteLine($"after {presentations}: {objects:0.0} MB of objects, {all:0} MB in all");
    }
}

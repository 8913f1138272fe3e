using System.Diagnostics;
using Zel.Home;

namespace Zel.Workbench;

/// <summary>Times the opening of the board of missions: until its first frame is drawn, and the slowest one after that.</summary>
public sealed class BoardBenchmark(Venue venue)
{
    private const float Frame = 1f / 60;

    public void Run(Bench bench)
    {
        var game = bench.StartGame(venue);
        game.SignIn();
        MissionBoard.State.status = 0;
        // Nothing was drawn on the way here.
        Time(game, null);
        // The first one also compiles the code, which a player waits for once.
        foreach (var opening in new[] { "first", "second", "third" })
        {
            var times = new List<double> { Time(game, () => MissionBoard.StartScene()) };
            var board = game.World.Find<Tutorial2Scene>()!;
            while (!board.isNormal) times.Add(Time(game, null));
            Console.WriteLine($"{opening} opening: first frame after {times[0]:0.0} ms, then {times.Skip(1).Max():0.0} ms at most");
            board.OnClick_Close();
            game.Rest();
        }
    }

    private double Time(GameClient game, Action? act)
    {
        var start = Stopwatch.GetTimestamp();
        act?.Invoke();
        venue.BeforeStep();
        game.World.Step(Frame);
        venue.Show(game.World);
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
}

/*
 * Plays the game in steps of a sixtieth of a second, takes the time of each with and without its
 * drawing, and prints one line per call.
 */
using System.Diagnostics;

namespace Zel.Workbench;

/// <summary>Prints how long the frames take, drawing included, after the player has done something.</summary>
internal sealed class FrameTimer(Venue venue, GameClient game)
{
    public const float Frame = 1f / Second;

    private const int Second = 60;

    public void Time(string what, Action act, int seconds) => Time(what, seconds * Second, frame =>
    {
        if (frame == 0) act();
    });

    /// <param name="act">Called before each frame, with its number.</param>
    public void Time(string what, int frames, Action<int> act)
    {
        var (times, longestStep) = (new List<double>(), 0.0);
        // While the game is waiting this goes on past the frames asked for, so act may get numbers
        // beyond them.
        for (var frame = 0; frame < frames || game.IsWaiting; frame++)
        {
            // Done before the clock starts, so that waiting for the server does not count.
            game.Wire.WaitForReplies();
            var start = Stopwatch.GetTimestamp();
            act(frame);
            venue.BeforeStep();
            game.World.Step(Frame);
            longestStep = Math.Max(longestStep, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            venue.Show(game.World);
            times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        // Of 60 frames this takes the 31st in order, the upper of the middle two.
        var median = times.Order().ElementAt(times.Count / 2);
        Console.WriteLine($"  {what}: {median:0.0} ms median, {times.Max():0.0} ms at most, {longestStep:0.0} ms without drawing");
    }
}

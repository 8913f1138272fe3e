/*
 * Reads options as typed on a command line, plays the script they describe in a bare world, and
 * checks what is said about wrong ones, in the last test by running the real program.
 */
using System.Diagnostics;
using System.Numerics;
using Zel.Desktop;
using Zel.Engine;
using Zel.Match;

namespace Zel.Tests;

public class OptionsTests
{
    [Fact]
    public void Plays_what_was_written_down_at_its_time()
    {
        var options =
            Options.Read(["--level", "Text", "--size", "960x640", "--tap", "100,40@0.5", "--type", "a@b.de@1", "--key", "enter@1.2"]);
        Assert.Equal(("Text", new Vector2(960, 640)), (options.Level, options.Size));
        var world = new World(new());
        var (presses, releases, text, keys) = (0, 0, "", new List<Key>());
        while (world.Time < 2)
        {
            // Played before the input is read and the world steps on. The tap at 40 from the top
            // arrives as 640 - 40 = 600, since the pointer counts from below.
            options.Script.Play(world);
            if (world.Input.IsPressed) presses++;
            if (world.Input.IsReleased) releases++;
            if (world.Input.IsPressed) Assert.Equal((new(100, 600), .55), (world.Input.Pointer, Math.Round(world.Time, 2)));
            text += world.Input.Text;
            keys.AddRange(world.Input.Keys.Select(k => k.Key));
            world.Step(.05f);
        }
        Assert.Equal((1, 1, "a@b.de"), (presses, releases, text));
        Assert.Equal([Key.Enter], keys);
    }

    [Theory]
    [InlineData("--bla", "--level")]
    [InlineData("--size 12", "WIDTHxHEIGHT")]
    [InlineData("--tap 1,2", "X,Y@SECONDS")]
    [InlineData("--picture", "FILE")]
    public void Says_what_would_have_been_right(string arguments, string hint) =>
        Assert.Contains(hint, Assert.Throws<ArgumentException>(() => Options.Read(arguments.Split(' '))).Message);

    /// <summary>
    /// Writing to /dev/full fails, and 2&gt;&amp;- closes the error output altogether; the exit
    /// code must still be 2.
    /// </summary>
    [Theory]
    [InlineData(">/dev/full 2>&1")]
    [InlineData("2>&-")]
    public void A_script_learns_of_a_mistake_even_when_nobody_takes_what_is_written(string output)
    {
        var program = Path.Combine(AppContext.BaseDirectory, "zel.dll");
        // The program's path is passed as $0, in quotes, so that spaces in it do no harm.
        using var run = Process.Start("sh", ["-c", $"exec dotnet \"$0\" --bla {output}", program]);
        run.WaitForExit();
        Assert.Equal(2, run.ExitCode);
    }
}

/*
 * Runs one sequence in two ways: by hand in small advances, and on a stage with skips. Its steps
 * write into the fields, from which the tests read how far it came.
 */
namespace Zel.Tests;

public class StepMachineTests
{
    private readonly List<string> log = [];
    private float slide = -1, flash = -1;
    private bool isClicked;

    [Theory]
    [InlineData(2)]
    [InlineData(30)]
    [InlineData(144)]
    public void A_sequence_stands_at_the_same_place_at_any_frame_rate(int framesPerSecond)
    {
        var steps = Sequence();
        // The advances add up to 1: .41 for the slide and .01 of waiting leave .58 of the flash's
        // 2, a share of .29. At two frames the first .5 must hand its spare .08 on to the flash.
        for (var i = 0; i < framesPerSecond; i++) steps.Advance(1f / framesPerSecond);
        Assert.Equal(["begin", "landed"], log);
        Assert.Equal(1, slide);
        Assert.Equal(.29f, flash, .001f);
    }

    [Fact]
    public void A_skip_shows_every_end_and_stops_where_the_player_is_asked()
    {
        var stage = new GameStage();
        var steps = Sequence().Play(stage.AddButton().Button);
        Assert.Equal(0, slide);
        steps.Skip();
        // The second skip must not get past the Until step, so the log stays at two entries.
        steps.Skip();
        stage.Wait(3);
        Assert.Equal((1, 1, true, 2), (slide, flash, steps.IsWaiting, log.Count));
        isClicked = true;
        stage.Wait();
        Assert.Equal(["begin", "landed", "end"], log);
        Assert.True(steps.IsDone);
    }

    private StepMachine Sequence() => new StepMachine()
        .Do(() => log.Add("begin"))
        .Over(.41f, share => slide = share)
        .Wait(.01f)
        .Do(() => log.Add("landed"))
        .Over(2, share => flash = share)
        .Until(() => isClicked)
        .Do(() => log.Add("end"));
}

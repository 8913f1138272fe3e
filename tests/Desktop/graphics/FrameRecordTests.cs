/*
 * Checks which areas FrameRecord reports as changed between one frame and the next. Show records a
 * whole frame, each piece as a number for its content and an area, and keeps it for comparison.
 * The calls in the test therefore form a chain, each judged against the one before.
 */
using Zel.Desktop;
using Zel.Engine;

namespace Zel.Tests;

public class FrameRecordTests
{
    private static readonly PixelArea left = new(0, 0, 10, 10), right = new(50, 0, 60, 10), beside = new(8, 0, 20, 10);

    private readonly FrameRecord record = new();
    private readonly Screen screen = new(100, 50);

    [Fact]
    public void OnlyWhatHasChangedIsDrawnAgain()
    {
        var all = PixelArea.Of(screen);
        Assert.Equal([all], Show((1, left), (2, right)));
        Assert.Empty(Show((1, left), (2, right)));
        Assert.Equal([right], Show((1, left), (3, right)));
        Assert.Equal([left, right], Show((2, left), (4, right)));
        // Where it was and where it is.
        Assert.Equal([left.With(beside)], Show((3, beside), (4, right)));
        // One piece fewer than before: the whole screen is due, not just the area that was left.
        Assert.Equal([all], Show((3, beside)));
        // Raising this static count makes even an equal frame count as changed.
        FrameRecord.Uploads++;
        Assert.Equal([all], Show((3, beside)));
        screen.Resize(90, 50);
        Assert.Equal([PixelArea.Of(screen)], Show((3, beside)));
    }

    private List<PixelArea> Show(params (int Number, PixelArea Area)[] pieces)
    {
        record.Begin(screen);
        foreach (var (number, area) in pieces)
        {
            record.Add(number);
            record.EndPiece(area);
        }
        record.End();
        record.Keep();
        return [.. record.Changed];
    }
}

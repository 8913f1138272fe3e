/*
 * Checks WindowPlace.Fitting, which moves or shrinks a window to suit a screen, both given as
 * corner and size. A new window keeps clear of margins that grow with the scale; an older one is
 * left alone while it fits the screen.
 */
using System.Numerics;
using Zel.Desktop;

namespace Zel.Tests;

public class WindowPlaceTests
{
    [Theory]
    [InlineData(1366, 768, 1, false)]
    [InlineData(1920, 1080, 1, true)]
    [InlineData(1920, 1080, 1.5f, false)]
    [InlineData(2880, 1800, 1.5f, true)]
    [InlineData(2880, 1800, 2, true)]
    [InlineData(3840, 2160, 2, true)]
    public void A_new_window_opens_whole_where_no_bar_can_cover_it(int width, int height, float scale, bool isWhole)
    {
        var (screen, size) = (new Vector2(width, height), new Vector2(1280, 720) * scale);
        var (corner, fitting) = WindowPlace.Fitting(((screen - size) / 2, size), (default, screen), scale, isNew: true);
        // 1920x1080 at scale 1.5 leaves 1080 - 60 - 72 = 948 in height for a window of 1080, so it
        // shrinks.
        Assert.Equal(isWhole, fitting == size);
        Assert.InRange(corner.Y, 40 * scale, height - 48 * scale - fitting.Y);
        Assert.InRange(corner.X, 0, width - 48 * scale - fitting.X);
    }

    [Fact]
    public void A_window_keeps_the_size_that_its_player_gave_it_until_it_hangs_out_of_the_screen()
    {
        var (left, right) = ((default(Vector2), new Vector2(1920, 1080)), (new Vector2(1920, 0), new Vector2(1366, 768)));
        var window = (new Vector2(960, 40), new Vector2(960, 1030));
        // Its lower edge is at 1070 of 1080, so nothing changes.
        Assert.Equal(window, WindowPlace.Fitting(window, left, 2, isNew: false));
        // The height becomes 768 - 40 - 48 = 680; the width of 960 fits and stays.
        Assert.Equal((new(1920, 40), new(960, 680)), WindowPlace.Fitting(window, right, 1, isNew: false));
    }
}

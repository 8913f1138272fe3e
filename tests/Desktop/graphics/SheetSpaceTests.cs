/*
 * Checks SheetSpace, which hands out rectangles of a sheet and takes them back, once with random
 * calls against a plain map of pixels and once by filling the sheet to the edge. Take returns a
 * corner, or null without room; Give wants the corner and the width.
 */
using Zel.Desktop;

namespace Zel.Tests;

public class SheetSpaceTests
{
    private const int Side = 256;

    private readonly SheetSpace space = new(Side, Side);

    [Fact]
    public void Never_hands_out_the_same_pixel_twice_and_takes_everything_back()
    {
        // The fixed seed repeats the same calls in every run.
        var random = new Random(7);
        var owner = new int[Side, Side];
        var taken = new List<(int X, int Y, int Wide, int High)>();
        // Counts from 1, because 0 marks a free pixel in owner.
        for (var i = 1; i < 5000; i++)
        {
            if (taken.Count > 0 && random.Next(2) == 0)
            {
                var given = taken[random.Next(taken.Count)];
                taken.Remove(given);
                Fill(given, 0);
                space.Give(given.X, given.Y, given.Wide);
                continue;
            }
            var (wide, high) = (random.Next(1, 90), random.Next(1, 40));
            if (space.Take(wide, high) is not var (x, y)) continue;
            Assert.True(x >= 0 && y >= 0 && x + wide <= Side && y + high <= Side);
            taken.Add((x, y, wide, high));
            Fill(taken[^1], i);
        }
        foreach (var (x, y, wide, _) in taken) space.Give(x, y, wide);
        Assert.True(space.IsEmpty);
        // Only works if the pieces given back have grown together into one again.
        Assert.Equal((0, 0), space.Take(Side, Side));

        void Fill((int X, int Y, int Wide, int High) place, int number)
        {
            for (var x = place.X; x < place.X + place.Wide; x++)
                for (var y = place.Y; y < place.Y + place.High; y++)
                {
                    // Taking a pixel that still has an owner fails here; clearing is allowed.
                    Assert.True(owner[x, y] == 0 || number == 0);
                    owner[x, y] = number;
                }
        }
    }

    [Fact]
    public void Says_when_there_is_no_room()
    {
        // Leaves a strip 8 high: too low for 10x10, just enough for 10x8.
        Assert.NotNull(space.Take(Side, Side - 8));
        Assert.Null(space.Take(10, 10));
        Assert.NotNull(space.Take(10, 8));
    }
}

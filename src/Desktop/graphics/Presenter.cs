using System.Runtime.InteropServices;
using Zel.Engine;

namespace Zel.Desktop;

/// <summary>Brings a world to the window. What would look like the frame before isn't drawn again.</summary>
internal sealed class Presenter(Statistics statistics)
{
    private readonly Graphics graphics = new();
    private readonly FrameRecord record = new();
    private readonly Exposure exposure = new();

    /// <summary>What was drawn for the frame on show is still there, and can be added to.</summary>
    private bool isDrawingKept;

    /// <summary>Draw calls of the last frame.</summary>
    public int Draws => graphics.Draws;

    public void Show(World world)
    {
        // Also while nobody sees the window: it may come back without its picture.
        var isExposed = exposure.IsRecent();
        if (Window.IsAway) return;
        Plan(world, isStill: false);
        if (record.Changed.Count == 0 && !isExposed) return;
        if (isExposed || !PartialShow.IsPossible)
        {
            DrawAll(world.Screen);
            Window.Show();
        }
        else
        {
            ReadOnlySpan<PixelArea> parts = [PixelArea.Of(world.Screen)];
            if (isDrawingKept) parts = CollectionsMarshal.AsSpan(record.Changed);
            graphics.Draw(world.Screen, parts);
            foreach (var part in parts) PartialShow.Show(part);
            isDrawingKept = true;
        }
        record.Keep();
    }

    /// <summary>Shows a frame, and says whether the window then has the picture that it would have if all had been drawn anew.</summary>
    public bool ShowsAll(World world)
    {
        Show(world);
        if (!isDrawingKept) return true;
        using var shown = Window.Sample(world.Screen);
        graphics.Draw(world.Screen, [PixelArea.Of(world.Screen)]);
        using var whole = Window.Sample(world.Screen);
        return shown.GetPixelSpan().SequenceEqual(whole.GetPixelSpan());
    }

    /// <summary>Draws a whole frame that can be read, but does not show it.</summary>
    public void Draw(World world)
    {
        Plan(world, isStill: true);
        DrawAll(world.Screen);
    }

    private void Plan(World world, bool isStill)
    {
        world.Screen.Resize((int)Window.Size.X, (int)Window.Size.Y);
        graphics.Plan(world, isStill);
        graphics.WriteTo(record, world.Screen);
        statistics.BeginDrawing();
    }

    private void DrawAll(Screen screen)
    {
        graphics.Draw(screen, [PixelArea.Of(screen)]);
        isDrawingKept = false;
    }
}

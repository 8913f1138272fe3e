/*
 * Times the top page on the first visit and again on return from another scene. Open steps the
 * world three frames and paints, through Skia, the drawings that were not painted before, so the
 * first visit bears the full cost and the return only that of new drawings. HelpRuns uses Open too
 * and shares its memory of what is painted.
 */
using System.Diagnostics;
using SkiaSharp;
using Zel.Engine;
using Zel.Home;

namespace Zel.Benchmarks;

/// <summary>How long the top page takes to stand when a session begins, everything painted, and when the player returns to it.</summary>
public static class PageRuns
{
    private const float Frame = 1f / 60, Scale = 720f / 640;

    public static void Measure()
    {
        var made = Path.Combine(Repository.Root, "artifacts", "content");
        BundleStore.Server = Path.Combine(made, "bundles");
        var world = new World(new()
        {
            Resources = new ResourceFolder(Path.Combine(made, "resources")), Catalogue = new(typeof(TopScene).Assembly),
            Screen = new(1280, 720),
        });
        GameLayers.SetUp(world.Layers);
        // An almost empty level takes the place of the league, so that the page can be left
        // without loading a real scene.
        world.Catalogue.AddLevel(GameScene.League.GetLabel(), () => [InterfaceCamera.Create()]);
        InventedClub.OpenTopPage(world);
        world.Step(Frame);

        Console.WriteLine($"first visit: {Open(world):F0} ms");
        GameStateManager.GotoScene(GameScene.League);
        world.Step(Frame);
        GameStateManager.GotoScene(GameScene.Top);
        Console.WriteLine($"return: {Open(world):F0} ms");
    }

    /// <summary>Steps until the page has had its first frames, and paints what has never been painted.</summary>
    internal static double Open(World world)
    {
        var start = Stopwatch.GetTimestamp();
        for (var i = 0; i < 3; i++) world.Step(Frame);
        // Add is true only for a drawing not yet in the set, so the filter also records it.
        foreach (var drawing in world.Renderers.OfType<Drawing>().Where(painted.Add))
        {
            var area = drawing.PaintedArea;
            if (area.Width < 1 || area.Height < 1) continue;
            // Scale is 720 / 640 = 1.125. An area 100 wide needs 112.5 pixels; the cast cuts this
            // to 112 and the added one makes room for the fraction.
            using var picture = new SKBitmap((int)(area.Width * Scale) + 1, (int)(area.Height * Scale) + 1);
            using var canvas = new SKCanvas(picture);
            canvas.Scale(Scale);
            // Called after Scale, so the shift is in the drawing's own units and brings the area's
            // corner to that of the bitmap.
            canvas.Translate(-area.Left, -area.Top);
            drawing.Paint(canvas);
        }
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    /// <summary>
    /// Compares by reference, so two drawings with equal contents are both painted.
    /// </summary>
    private static readonly HashSet<Drawing> painted = new(ReferenceEqualityComparer.Instance);
}

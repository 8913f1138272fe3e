/*
 * Opens each level that the catalogue counts as a stage, lets it run for a moment and paints its
 * working drawings, so that a stage with broken content fails under its own name.
 */
using SkiaSharp;
using Zel.Engine;

namespace Zel.Tests;

public class StageTests
{
    private static readonly Catalogue catalogue = new(typeof(Theme).Assembly);

    public static TheoryData<string> Stages => [.. catalogue.LevelNames.Where(catalogue.IsStage)];

    [Theory]
    [MemberData(nameof(Stages))]
    public void A_stage_opens_and_everything_on_it_can_be_painted(string level)
    {
        var stage = new GameStage();
        stage.World.LoadLevel(level);
        stage.Wait(1);
        using var canvas = new SKCanvas(new SKBitmap(64, 64));
        foreach (var drawing in stage.World.Renderers.OfType<Drawing>().Where(d => d.IsWorking)) drawing.Paint(canvas);
        Assert.Empty(stage.Errors);
        // A level without anything to draw would slip through the loop unnoticed.
        Assert.NotEmpty(stage.World.Renderers);
    }
}

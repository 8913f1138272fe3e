using Zel.Engine;
using Zel.Workbench;

namespace Zel.Desktop;

/// <summary>The real program as the place of a journey. Only the frames that are kept are drawn, and nothing is heard.</summary>
/// <param name="game">null without a window</param>
/// <param name="folder">where pictures go</param>
internal sealed class DesktopVenue(Game? game, string folder) : Venue
{
    private int kept;

    public override IResources Resources => Game.Resources;

    public override string Bundles => GameFiles.Own.Bundles;

    /// <summary>The journey whose pictures are numbered; null where each has a name of its own.</summary>
    public string? Series { get; init; }

    public override bool Keep(World world, string name)
    {
        var file = Series == null ? name : $"{Series} {++kept:00} {name}";
        return game?.Save(world, Path.Combine(folder, $"{Size.Width}x{Size.Height}", file + ".png")) ?? true;
    }

    public override SkiaSharp.SKImage? Look(World world) => game?.Look(world);

    /// <summary>The journey goes on, so that one run tells of all faults; each screen that has some is kept.</summary>
    public override void Report(World world, string findings)
    {
        Console.Error.WriteLine(findings);
        Keep(world, $"faults of {world.Level}");
    }

    public override void Show(World world) => game?.Show(world);

    public override bool ShowsAll(World world) => game?.ShowsAll(world) ?? true;

    public override void BeforeStep()
    {
        if (game is { IsEnding: true }) throw new OperationCanceledException();
    }
}

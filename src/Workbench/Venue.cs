using Zel.Engine;

namespace Zel.Workbench;

/// <summary>Where a journey takes place. This one has no window, and so keeps no pictures.</summary>
public class Venue
{
    private static readonly Lazy<string> built = new(FindBuiltContent);

    public static Catalogue Catalogue { get; } = new(typeof(Theme).Assembly);

    public virtual IResources Resources => field ??= new ResourceFolder(Path.Combine(built.Value, "resources"));

    /// <summary>For what is played without a server to download them from.</summary>
    public virtual string Bundles => Path.Combine(built.Value, "bundles");

    /// <summary>Without one, each game has an <see cref="Ear"/> of its own.</summary>
    public IAudio? Audio { get; init; }

    /// <summary>False on the way to a screen that somebody only wants to look at, faults and all.</summary>
    public bool IsInspected { get; init; } = true;

    public (int Width, int Height) Size { get; init; } = (1280, 720);

    /// <summary>Sees every frame that is played. A season's player then watches some of each match, too.</summary>
    public Action<SteppedGame>? Onlooker { get; set; }

    /// <summary>Keeps what the world shows under a name.</summary>
    /// <returns>false when that is next to nothing</returns>
    public virtual bool Keep(World world, string name) => true;

    /// <summary>What the world shows; nothing without a window.</summary>
    public virtual SkiaSharp.SKImage? Look(World world) => null;

    /// <summary>Hears what the inspector has found. Here that ends the journey.</summary>
    public virtual void Report(World world, string findings) => throw new JourneyFailure(findings);

    /// <summary>Draws a frame as a player gets it.</summary>
    public virtual void Show(World world)
    {
    }

    /// <summary>The same, and says whether nothing old is left in the picture, as only what has changed is drawn.</summary>
    public virtual bool ShowsAll(World world) => true;

    /// <summary>Called before every frame: here a venue can end what goes on.</summary>
    public virtual void BeforeStep()
    {
    }

    private static string FindBuiltContent()
    {
        var folder = AppContext.BaseDirectory;
        while (!File.Exists(Path.Combine(folder, "Zel.slnx"))) folder = Path.GetDirectoryName(folder)!;
        return Path.Combine(folder, "artifacts", "content");
    }
}

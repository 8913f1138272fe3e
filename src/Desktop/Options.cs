/*
 * Turns the command line into one object by means of a table, in which each option carries its
 * name, its help and a delegate that stores its value. Read finds the entry for each argument and
 * hands the value to that delegate; a refusal becomes an ArgumentException made of the same help.
 * What kind of run was asked for is not stored but worked out from the fields, so those properties
 * hold only once reading is over. The small parsers at the end share one rule: they say no instead
 * of throwing, and read numbers alike in every culture.
 */
using System.Globalization;
using System.Numerics;
using Zel.Engine;
using Zel.Workbench;

namespace Zel.Desktop;

/// <summary>What the player or a test asked for on the command line.</summary>
internal sealed class Options
{
    /// <summary>
    /// An empty Value marks an option that takes no argument. Read returns false to refuse what it
    /// was given.
    /// </summary>
    private sealed record Option(string Name, string Value, string Help, Func<Options, string, bool> Read);

    /// <summary>
    /// Help lists the options in this order. A delegate may store a value before it checks it, as
    /// --size does with 10x10: that does no harm, since a refusal throws and the half-filled object
    /// is never returned.
    /// </summary>
    private static readonly Option[] all =
    [
        new("--level", "NAME", "opens a stage alone, or a screen for a club in mid-career on a server of its own",
            (o, v) => (o.Level = v).Length > 0),
        new("--ahead", "TIME", "moves that server's clock: 2 (days), 1.06:00, or 'Saturday 18:30'",
            (o, v) => (o.Ahead = ClockShift.Read(v)) is not null),
        new("--size", "WIDTHxHEIGHT", "the size of the window in pixels",
            (o, v) => Pair(v, 'x') is { } size && (o.Size = size) is { X: >= 64, Y: >= 64 }),
        new("--picture", "FILE", "writes what the window shows as a PNG file, then ends", (o, v) => (o.Picture = v).Length > 0),
        new("--after", "SECONDS", "when the picture is taken; 1 by default", (o, v) => Number(v, out o.After)),
        new("--development", "", "development files of bundles and pages, and tools on the title", (o, _) => o.Development = true),
        new("--stats", "", "prints frame times, draw calls and memory at the end", (o, _) => o.Stats = true),
        new("--tap", "X,Y@SECONDS", "clicks on a pixel of the picture, counted from its upper left corner",
            (o, v) => At(v, out var time, out var place)
            && Pair(place, ',') is { } pixel && o.Script.Tap(time, pixel)),
        new("--drag", "X,Y,X,Y@SECONDS", "drags from one pixel to another", (o, v) => At(v, out var time, out var places)
            && places.Split(',') is [var a, var b, var c, var d]
            && Pair($"{a},{b}", ',') is { } from && Pair($"{c},{d}", ',') is { } to && o.Script.Drag(time, from, to)),
        new("--type", "TEXT@SECONDS", "types a text", (o, v) => At(v, out var time, out var text) && o.Script.Type(time, text)),
        new("--key", "NAME@SECONDS", "presses a key: " + string.Join(", ", Enum.GetNames<Key>()),
            (o, v) => At(v, out var time, out var name)
            && Enum.TryParse<Key>(name, ignoreCase: true, out var key) && o.Script.Press(time, key)),
        new("--journey", "NAME", "plays a written journey under the inspector's eyes and keeps its pictures",
            (o, v) => (o.Journey = v).Length > 0),
        new("--visit", "NAME,NAME", "the same for the way to some levels", (o, v) => (o.Visits = v.Split(',')).Length > 0),
        new("--walk", "SEED", "lets the random player loose on the top page, or on the --level", (o, v) => Count(v, out o.Walk)),
        new("--deeds", "COUNT", "how long he walks; 1000 by default", (o, v) => Count(v, out o.Deeds)),
        new("--walks", "COUNT", "so many walks side by side, from the seed of --walk on", (o, v) => Count(v, out o.Walks)),
        new("--season", "DAYS", "a new club plays half an hour a day, without a window; prints how far it gets",
            (o, v) => o.IsWindowless = Count(v, out o.Season)),
        new("--seed", "NUMBER", "country and luck of a season, the same every time without it", (o, v) => Count(v, out o.Seed)),
        new("--worlds", "FOLDER", "where a season keeps the server's world of each evening; the balance report \"season\" reads them",
            (o, v) => (o.Worlds = v).Length > 0),
        new("--guest", "FOLDER", "plays in another program's live room, by what it is told on the input; the journeys of rooms use it",
            (o, v) => o.IsWindowless = (o.Guest = v).Length > 0),
        new("--pictures", "FOLDER", "where these keep their pictures; artifacts/pictures by default",
            (o, v) => (o.Pictures = v).Length > 0),
        new("--windowless", "", "plays a journey without a window, and so without pictures", (o, _) => o.IsWindowless = true),
        new("--take", "WORD,WORD", $"how a scene of a match plays: {string.Join(", ", Match.Take.Words)}, or a skill",
            (o, v) => (o.Take = Match.Take.Read(v)) is not null),
        new("--judge", "SCENE,SCENE", "measures scenes of a match, or all, in every ending and view, and says what is wrong",
            (o, v) => (o.Judged = Scenes(v)).Length > 0),
        new("--sheets", "SCENE,SCENE", "writes their contact sheets to artifacts/scenes; both heed --take",
            (o, v) => (o.Sheets = Scenes(v)).Length > 0),
        Time("scenes", "frames, waits and memory over five real matches", (venue, bench) => new SceneBenchmark(venue).Run(bench)),
        Time("board", "the opening of the board of missions", (venue, bench) => new BoardBenchmark(venue).Run(bench)),
        Time("cup", "the frames and the garbage of the cup's screen", (venue, bench) => new CupBenchmark(venue).Run(bench)),
        Time("items", "the frames of the tabs of items, with all of them held", (venue, bench) => new ItemBenchmark(venue).Run(bench)),
        Time("draws", "the scouting's carousel and fifty presentations", (venue, bench) => new DrawBenchmark(venue).Run(bench)),
        Time("screens", "every screen: until it shows what it holds, its frames, and what it costs at rest",
            (venue, bench) => new ScreenBenchmark(venue).Run(bench)),
        Time("season", "an hour of the season in the window: the memory, every minute",
            (venue, bench) => new SeasonBenchmark(venue).Run(bench)),
        new("--tour", "FOLDER", "all journeys and levels in two sizes, short walks, and contact sheets", (o, v) => (o.Tour = v).Length > 0),
    ];

    /// <summary>
    /// Null means not asked for; IsTrial and IsWholeGame depend on that, so a default here would
    /// change what kind of run starts.
    /// </summary>
    public string? Level, Picture, Tour, Journey, Guest, Worlds;
    public string[] Visits = [], Judged = [], Sheets = [];
    public Match.Take? Take;
    public string Pictures = Path.Combine("artifacts", "pictures");
    public TimeSpan? Ahead;
    /// <summary>
    /// These are fields because the parsers fill them through out, which a property does not allow.
    /// Zero means not asked for, as Count refuses it as a value. Deeds has a real default and does
    /// not make a run a trial by itself.
    /// </summary>
    public int Season, Seed, Walk, Walks, Deeds = 1000;
    /// <summary>
    /// Set by --season and --guest as well as by its own option; the launcher then starts without
    /// looking for a screen.
    /// </summary>
    public bool IsWindowless;
    public Vector2 Size = new(1280, 720);
    public float After = 1;
    public bool Stats, Development;

    /// <summary>Nothing was asked for, as when a player starts his game.</summary>
    public bool IsPlain { get; private init; }

    /// <summary>
    /// Set by the --time- options, each of which turns on Stats too. When several are given, the
    /// last one wins.
    /// </summary>
    public Action<Venue, Bench>? Benchmark;

    /// <summary>The game as players have it, with a server and a folder of its own; otherwise levels are only looked at.</summary>
    public bool IsWholeGame => Level is null && !IsTrial;

    /// <summary>The game is played by a machine, which says how it went.</summary>
    public bool IsTrial => (Tour ?? Journey ?? Guest) is not null || Visits.Length > 0 || Walk > 0 || Walks > 0
        || Season > 0 || IsAboutScenes || Benchmark is not null;

    public bool IsAboutScenes => Judged.Length + Sheets.Length > 0;

    /// <summary>
    /// All taps, drags, texts and keys of one command line gather here. Their seconds count from
    /// the Start that the game sets when play begins.
    /// </summary>
    public ScriptedPlayer Script { get; } = new();

    /// <summary>
    /// Name and value are padded to 24 characters so that the help lines up; a longer pair would
    /// not be cut, but push its help to the right.
    /// </summary>
    public static string Help => "Options:\n" + string.Join('\n', all.Select(o => $"  {o.Name + " " + o.Value,-24} {o.Help}"));

    /// <summary>Reads the arguments; throws an <see cref="ArgumentException"/> whose message can be shown as it is.</summary>
    public static Options Read(IReadOnlyList<string> arguments)
    {
        var options = new Options { IsPlain = arguments.Count == 0 };
        for (var i = 0; i < arguments.Count; i++)
        {
            // Names must match exactly, capitals included.
            var option = Array.Find(all, o => o.Name == arguments[i])
                ?? throw new ArgumentException($"There is no option {arguments[i]}.\n{Help}");
            // Taking the value moves i on, so that the loop does not read it as an option: in
            // "--after 3 --stats", 3 is consumed and the loop goes on at --stats. Null means that
            // the arguments ended before the value.
            var value = option.Value.Length == 0 ? "" : i + 1 < arguments.Count ? arguments[++i] : null;
            // Null is tested first, so no delegate ever gets it.
            if (value is null || !option.Read(options, value))
                throw new ArgumentException($"{option.Name} wants {option.Value}: {option.Help}.");
        }
        return options;
    }

    /// <summary>
    /// The comparison is true for every benchmark in the table; it lets one expression store the
    /// benchmark, turn on Stats and accept the option.
    /// </summary>
    private static Option Time(string what, string help, Action<Venue, Bench> benchmark) =>
        new("--time-" + what, "", "measures " + help, (o, _) => o.Stats = (o.Benchmark = benchmark) is not null);

    /// <summary>None when one of them is unknown.</summary>
    private static string[] Scenes(string value) => value == "all" ? [.. Match.SceneScripts.Names]
        : value.Split(',') is var names && names.All(Match.SceneScripts.Names.Contains) ? names : [];

    /// <summary>
    /// Splits at the last @, so a text may hold others: "a@b@2" is "a@b" at 2 seconds. Without any
    /// @ the whole value is tried as the time, but the empty rest makes it fail.
    /// </summary>
    private static bool At(string value, out float time, out string what)
    {
        var at = value.LastIndexOf('@');
        what = at < 0 ? "" : value[..at];
        return Number(value[(at + 1)..], out time) && what.Length > 0;
    }

    /// <summary>
    /// Null unless there are exactly two numbers, neither below zero: "1280x720" gives (1280, 720),
    /// "1,2,3" nothing.
    /// </summary>
    private static Vector2? Pair(string value, char between) =>
        value.Split(between) is [var first, var second] && Number(first, out var x) && Number(second, out var y) ? new(x, y) : null;

    /// <summary>
    /// Whole numbers from 1 up; zero, signs of minus and what overflows an int are refused.
    /// </summary>
    private static bool Count(string text, out int count) => int.TryParse(text, CultureInfo.InvariantCulture, out count) && count > 0;

    /// <summary>
    /// Takes a point for decimals and no separators of thousands, so "1,5" is refused and not read
    /// as 15. The comparison also turns away NaN.
    /// </summary>
    private static bool Number(string text, out float number) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out number) && number >= 0;
}

using System.Collections.Concurrent;

namespace Zel.Engine;

/// <summary>The fonts that stand beside the program, by name. Each is loaded when it is first needed.</summary>
public static class Fonts
{
    /// <param name="Next">the font that helps out with signs that this one lacks</param>
    /// <param name="IsThickened">there is no bold file: its strokes are drawn thicker</param>
    private sealed record Entry(string File, string? Next, bool IsThickened = false);

    private static readonly Dictionary<string, Entry> entries = new()
    {
        ["Kanit"] = new("Kanit_400Regular.ttf", "M PLUS Rounded 1c"),
        ["Kanit Bold"] = new("Kanit_700Bold.ttf", "M PLUS Rounded 1c Bold"),
        ["Anton"] = new("Anton_400Regular.ttf", "Kanit Bold"),
        ["M PLUS Rounded 1c"] = new("MPLUSRounded1c_500Medium.ttf", "Noto Sans SC"),
        ["M PLUS Rounded 1c Bold"] = new("MPLUSRounded1c_500Medium.ttf", "Noto Sans SC Bold", IsThickened: true),
        ["Noto Sans SC"] = new("NotoSansSC_500Medium.ttf", "Noto Emoji"),
        ["Noto Sans SC Bold"] = new("NotoSansSC_500Medium.ttf", "Noto Emoji", IsThickened: true),
        ["Noto Emoji"] = new("NotoEmoji_500Medium.ttf", null),
    };

    private static readonly ConcurrentDictionary<string, Font> loaded = [];

    public static IEnumerable<string> Names => entries.Keys;

    /// <summary>The font of that name; bold where there is such a form of it.</summary>
    public static Font Get(string name, bool bold = false)
    {
        if (bold && entries.ContainsKey(name + " Bold")) name += " Bold";
        if (loaded.TryGetValue(name, out var font)) return font;
        var entry = entries.GetValueOrDefault(name)
            ?? throw new KeyNotFoundException($"There is no font \"{name}\", only {string.Join(", ", Names)}.");
        var file = Path.Combine(AppContext.BaseDirectory, "fonts", entry.File);
        return loaded.GetOrAdd(name, _ => new(name, file, entry.IsThickened, entry.Next is { } next ? () => Get(next) : null));
    }
}

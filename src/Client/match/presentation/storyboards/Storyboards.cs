using Zel.Engine;

namespace Zel.Match.Directing;

/// <summary>The storyboards that ship with the game, each read once.</summary>
public static class Storyboards
{
    private static readonly Dictionary<string, Storyboard> known = [];

    /// <summary>The scenes that have one.</summary>
    public static IEnumerable<string> Names => SceneScripts.Names.Where(scene => known.ContainsKey(scene) || TextOf(scene) is not null);

    /// <summary>Nothing where none is written.</summary>
    public static Storyboard? Get(string scene)
    {
        if (!known.ContainsKey(scene) && TextOf(scene) is { } text) known[scene] = new(scene, text);
        return known.GetValueOrDefault(scene);
    }

    /// <summary>Lets a scene play another text; without one, its own again.</summary>
    public static void Use(string scene, string? text)
    {
        if (text is null) known.Remove(scene);
        else known[scene] = new(scene, text);
    }

    /// <summary>For a scene whose storyboard is missing: its cast stands in a row for a moment, and the match goes on.</summary>
    internal static Storyboard LineUp(string scene) => new(scene, $"""
        start {string.Join(' ', SceneScripts.Get(scene).Roles.Select((role, i) => $"{role.Letter()} {i - 6},0"))}
        camera from 0,2,18 on 0,1,0
        end 3
        """);

    public static string? TextOf(string scene) => World.Current.Resources.Text($"Scenes/{scene}.scene");
}

/*
 * Ties each stadium level to a template: StadiumChangeTrigger asks Name for the text and hands it
 * to World.Create, and the template builds its ground by day through the shared Create.
 */
using Zel.Engine;

namespace Zel.Match;

/// <summary>The four steps from a village ground to the great bowl, in neutral colours.</summary>
internal static class StadiumLevels
{
    public const int Count = 4;

    private static readonly ClubColours neutral = new(Theme.Accent, Colour.White, Colour.White, Theme.Accent);

    /// <summary>
    /// Level 2 gives "Stadium/Stadium Level 2", the text in the attribute on Town, so both must
    /// change together.
    /// </summary>
    public static string Name(int level) => $"Stadium/Stadium Level {level}";

    [Template("Stadium/Stadium Level 1")]
    private static SceneObject Village() => Create("stadium1", isBig: false);

    [Template("Stadium/Stadium Level 2")]
    private static SceneObject Town() => Create("stadium3", isBig: true);

    [Template("Stadium/Stadium Level 3")]
    private static SceneObject City() => Create("stadium7", isBig: true);

    [Template("Stadium/Stadium Level 4")]
    private static SceneObject Capital() => Create("stadium9", isBig: true);

    private static SceneObject Create(string name, bool isBig)
    {
        var resources = World.Current.Resources;
        // Without a model the level is an empty object, not null.
        return resources.Model("Stadium/" + name) is { } model ? StadiumModel.Create(model, resources, DayTime.Day, neutral, isBig) : new();
    }
}

using Zel.Engine;
using Zel.Match;

namespace Zel;

/// <summary>
/// Where the pictures behind the screens are taken: the grounds that a club has on its way up, each for a second, first with the
/// people of the club in white, then in black. They lie in the game's content as files.
/// </summary>
internal static class ClubhousePictures
{
    private static readonly (string Model, bool IsBig)[] grounds =
        [("stadium1", false), ("stadium3", true), ("stadium7", true), ("stadium9", true)];

    [Level("Clubhouse pictures", IsStage = true)]
    private static IEnumerable<SceneObject> Build() =>
    [
        new("Camera")
        {
            LocalPosition = new(-24, 9, -40),
            LocalAngles = new(3.5f, 34, 0),
            Components = { new Camera { CullingMask = GameLayers.Match, FieldOfView = 46, Near = .25f, Far = 900 } },
        },
        new("Studio") { Components = { new Studio(2 * grounds.Length, Show) } },
    ];

    private static void Show(SceneObject studio, int number)
    {
        var (name, isBig) = grounds[number % grounds.Length];
        var colours =
            new ClubColours(number < grounds.Length ? Colour.White : Colour.Black, Colour.White, Colour.Hex("8A9AA0"), Colour.White);
        var (world, resources) = (World.Current, World.Current.Resources);
        if (resources.Model("Stadium/" + name) is { } model)
            world.Add(StadiumModel.Create(model, resources, DayTime.Night, colours, isBig), studio);
    }
}

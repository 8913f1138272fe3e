using Zel.Engine;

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
        new("Studio") { Components = { new Studio() } },
    ];

    private sealed class Studio : Component
    {
        private int shown = -1;

        protected override void OnFrame()
        {
            var number = (int)World.Time % (2 * grounds.Length);
            if (number == shown) return;
            shown = number;
            foreach (var old in Object.Children) old.Destroy();
            var (name, isBig) = grounds[number % grounds.Length];
            var colours = new ClubColours(number < grounds.Length ? Colour.White : Colour.Black, Colour.White, Colour.Hex("8A9AA0"), Colour.White);
            if (World.Resources.Model("Stadium/" + name) is { } model)
                World.Add(StadiumModel.Create(model, World.Resources, DayTime.Night, colours, isBig), Object);
        }
    }
}

using Zel.Engine;

namespace Zel;

/// <summary>
/// Where the pictures behind the screens are taken: the grounds that a club has on its way up, each for a second. They lie in the
/// game's content as files.
/// </summary>
internal static class ClubhousePictures
{
    private static readonly (string Model, bool IsBig)[] grounds = [("stadium1", false), ("stadium3", false), ("stadium5", true), ("stadium9", true)];

    private static readonly ClubColours colours = new(Colour.Hex("1B43D8"), Colour.White, Colour.Hex("1B43D8"), Colour.Hex("F2C230"));

    [Level("Clubhouse pictures", IsStage = true)]
    private static IEnumerable<SceneObject> Build() =>
    [
        new("Camera")
        {
            LocalPosition = new(-54, 15, -35),
            LocalAngles = new(14, 62, 0),
            Components = { new Camera { CullingMask = GameLayers.Match, FieldOfView = 50, Near = .25f, Far = 900 } },
        },
        new("Studio") { Components = { new Studio() } },
    ];

    private sealed class Studio : Component
    {
        private int shown = -1;

        protected override void OnFrame()
        {
            var number = (int)World.Time % grounds.Length;
            if (number == shown) return;
            shown = number;
            foreach (var old in Object.Children) old.Destroy();
            var (name, isBig) = grounds[number];
            if (World.Resources.Model("Stadium/" + name) is { } model)
                World.Add(StadiumModel.Create(model, World.Resources, DayTime.Night, colours, isBig), Object);
        }
    }
}

/*
 * Stages the ninth stadium at night, with the boards of the big leagues, before a camera that
 * stands still.
 */
using Zel.Engine;
namespace Zel;
internal static class StadiumStage
{
    [Level("Stadium", IsStage = true)]
    public static IEnumerable<SceneObject> Create()
    {
        var world = World.Current;
        var model = world.Resources.Model("Stadium/stadium9")!;
        yield return StadiumModel.Create(model, world.Resources, DayTime.Night, new(Colour.Hex("1B4FD8"), Colour.White, Colour.Hex("C8102E"), Colour.White), true);
        var c = new SceneObject("Camera") { LocalPosition = new(10, 6, -35), Components = { new Camera { CullingMask = GameLayers.Match, Near = .25f, Far = 900, FieldOfView = 40 } } };
        // From (10, 6, -35) this looks 30 along the pitch, 35 across and 5 down.
        c.LookAt(new(40, 1, 0));
        yield return c;
    }
}

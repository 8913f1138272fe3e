/*
 * Builds the objects that a scene begins with, as a lazy sequence that makes a new set each time
 * it is enumerated. A scene's name is first turned into its storyboard, or into a generated
 * line-up where none is written, and the storyboard then decides the markers and whether there is
 * a ball. CreateStill runs the same sequence and drops the object that carries the director.
 */
using Zel.Engine;
using Zel.Match.Directing;

namespace Zel.Match;

/// <summary>What a scene has before its chance is known: markers, ball and camera, and the director who lays out the rest.</summary>
internal static class SceneSet
{
    public static IEnumerable<SceneObject> Create(string scene) => Create(Storyboards.Get(scene) ?? Storyboards.LineUp(scene));

    /// <summary>Without a director, for a script that moves men and camera itself.</summary>
    public static IEnumerable<SceneObject> CreateStill(string scene) => Create(scene).Where(thing => thing.Get<SceneDirector>() is null);

    public static IEnumerable<SceneObject> Create(Storyboard storyboard)
    {
        // Made before it is yielded because the director below needs the same instance that goes
        // into the scene.
        var boxes = new SceneObject(CutScene.BoxesName);
        yield return new(CutScene.MarkersName)
        {
            Children =
            {
                storyboard.Marks().Select(mark =>
                    new SceneObject(mark.Man.ToString()) { LocalPosition = mark.Place.Up(), Components = { new StartPosition() } }),
            },
        };
        yield return boxes;
        yield return new("Paths") { Components = { new SceneDirector(storyboard, boxes) } };
        if (storyboard.HasBall) yield return Ball();
        yield return new(CutScene.CameraName)
        {
            Components =
            {
                new Camera { CullingMask = GameLayers.Match, Near = .25f, Far = 900, FieldOfView = Framing.Lens },
                new CutSceneCamera(),
            },
        };
    }

    private static SceneObject Ball()
    {
        var ball = new SceneObject(CutScene.BallName)
        {
            Layer = GameLayers.Ball,
            LocalPosition = new(0, Pitch.BallRadius, 0),
            Components = { new SphereCollider { Radius = Pitch.BallRadius }, new Body(), new Rolling() },
        };
        // Without a model the ball still has its collider, body and rolling, and only the visible
        // child is left out.
        if (BallModel.Create() is { } look)
            ball.Children.Add(new SceneObject("Look") { Layer = ball.Layer, Components = { look, new BallFromAfar(), new BallWake() } });
        return ball;
    }
}

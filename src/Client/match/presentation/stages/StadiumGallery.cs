/*
 * Lays out nine stadiums in a line and shows them together as a grid of three by three pictures.
 * Create gives each stadium its own camera with a ninth of the screen, and its Opening sets
 * number, colours and time of day at the start.
 */
using System.Numerics;
using Zel.Engine;

namespace Zel.Match;

/// <summary>All nine stadiums at once, by day, at dusk and at night.</summary>
internal static class StadiumGallery
{
    private const int Side = 3;
    /// <summary>
    /// Far beyond the cameras' Far of 900, so no picture shows the neighbour.
    /// </summary>
    private const float Distance = 2500;

    /// <summary>
    /// One entry per stadium, by index: it needs Side * Side of them.
    /// </summary>
    private static readonly ClubColours[] clubs =
    [
        .. new[] { (1, 0), (2, 3), (0, 1), (30, 7), (6, 8), (3, 10), (10, 9), (7, 2), (31, 4) }
            .Select(c => ClubColours.Of(new() { shirt_color_id = c.Item1 }, new() { shirt_color_id = c.Item2 })),
    ];

    [Level("Stadiums", IsStage = true)]
    private static IEnumerable<SceneObject> Create()
    {
        ShippedTables.Load();
        // The column is the time of day, and rows count down from the highest viewport y. For i =
        // 5 that is stadium 6 at x 12500, DayTime 2 and the viewport (2, 1, 1, 1) / 3.
        return Enumerable.Range(0, Side * Side).Select(i => new SceneObject($"Stadium {i + 1}")
        {
            LocalPosition = new(i * Distance, 0, 0),
            Components = { new MatchStadium(), new Opening(i + 1, clubs[i], (DayTime)(i % Side)) },
            Children = { Camera(new Vector4(i % Side, Side - 1 - i / Side, 1, 1) / Side) },
        });
    }

    private static SceneObject Camera(Vector4 viewport) => new("Camera")
    {
        LocalPosition = new(-14, 9, -50),
        LocalAngles = new(3, 14, 0),
        Components = { new Camera { CullingMask = GameLayers.Match, FieldOfView = 46, Near = .25f, Far = 900, Viewport = viewport } },
    };

    private sealed class Opening(int number, ClubColours clubs, DayTime time) : Component
    {
        /// <summary>
        /// Needs a MatchStadium on the same object.
        /// </summary>
        protected override void OnStart() => Get<MatchStadium>()!.SetStadium(number, clubs, time);
    }
}

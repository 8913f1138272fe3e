using System.Numerics;
using Zel.Engine;
using Zel.Match;

namespace Zel;

/// <summary>The village ground on which a club begins: the camera goes from the empty pitch to the kits, and to the team in them.</summary>
public sealed class FoundingGround : Component
{
    private const int Village = 1;
    private const float TravelTime = .9f, Patience = .3f;
    private const DayTime Hour = DayTime.Day;

    // By panel: where the camera stands, and its angles.
    private static readonly (Vector3 Place, Vector3 Angles)[] views =
    [
        (new(-.9f, .8f, 14f), new(-2.5f, 5, 0)),
        (new(0, 1.2f, 16), new(1, 0, 0)),
        (new(1.45f, 1.25f, 17), new(1, 0, 0)),
        (new(0, 1.55f, 15.2f), new(3, 0, 0)),
    ];

    private float waited;
    private UniformAvatarInfomation? wanted;

    public required SceneObject Camera { get; init; }

    public required MatchStadium Stadium { get; init; }

    public void Show(int panel)
    {
        var (place, angles) = views[panel];
        Camera.MoveTo(place, TravelTime, EaseType.InOutSine);
        Camera.RotateTo(angles, TravelTime, EaseType.InOutSine);
    }

    /// <summary>The people in the stands wear the colours of a kit as soon as the player stays with it.</summary>
    public void Dress(UniformAvatarInfomation kit) => (wanted, waited) = (kit, 0);

    protected override void OnStart()
    {
        Stadium.SetStadium(Village, ClubColours.Of(new() { shirt_color_id = 4 }, new() { shirt_color_id = 11 }), Hour);
        // All that one would see of the village is a church tower without its top.
        foreach (var piece in Stadium.stadium?.Children.Where(piece => piece.Name is "town" or "windows") ?? []) piece.ActiveSelf = false;
        (Camera.LocalPosition, Camera.LocalAngles) = views[0];
    }

    protected override void OnFrame()
    {
        if (wanted is null || (waited += World.Delta) < Patience) return;
        Stadium.Dress(ClubColours.Of(wanted, wanted));
        wanted = null;
    }
}

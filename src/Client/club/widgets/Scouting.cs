using System.Numerics;
using Zel.Engine;

namespace Zel.Club;

/// <summary>Moves a camera from the own half of a pitch to the opponent's, and back.</summary>
public sealed class Scouting(SceneObject camera) : Component
{
    private static readonly Vector3 own = new(21, 24, -7), opponents = new(-3, 24, -7);

    public bool scouting { get; private set; }

    public void ToggleScouting() => camera.Position = (scouting = !scouting) ? opponents : own;
}

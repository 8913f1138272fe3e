using System.Numerics;
using Zel.Engine;

namespace Zel.Match;

/// <summary>Lets the big letters of a goal fly in, each along its path and turning as it comes.</summary>
public sealed class GoalCharacter : Component
{
    /// <param name="Rotation">Degrees that it turns on its way.</param>
    public sealed record Letter(SceneObject Model, string Path, float Delay, Vector3 Rotation);

    private const float FlightTime = .45f, RotationTime = .7f;

    public required Letter[] Letters { get; init; }

    protected override void OnStart()
    {
        foreach (var letter in Letters)
        {
            letter.Model.FollowPath(letter.Path, FlightTime, EaseType.OutCubic, fromHere: false).After(letter.Delay);
            letter.Model.RotateBy(letter.Rotation, RotationTime, EaseType.OutBack).After(letter.Delay);
        }
    }
}

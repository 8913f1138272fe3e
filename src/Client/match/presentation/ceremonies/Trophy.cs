using System.Numerics;
using Zel.Engine;

namespace Zel.Match;

/// <summary>A trophy, whose object is at its foot. Once it is handed over, it rides between its bearer's palms.</summary>
internal sealed class Trophy(float height) : Component
{
    /// <summary>He holds it at this share of its height.</summary>
    private const float Grip = .14f, PalmOffset = .09f;

    private Animation? bearer;

    public Vector3 Middle => Object.Position + Vector3.UnitY * height / 2;

    public void HandTo(Player man)
    {
        bearer = man.Object.GetInChildren<Animation>();
        Object.StopTweens();
        Object.Rotation = man.Object.Rotation;
        // The plinth would stand between him and the camera.
        var plinth = Object.Parent!;
        Object.SetParent(plinth.Parent, keepWorldPlace: true);
        plinth.Destroy();
    }

    protected override void OnLateFrame()
    {
        if (bearer is { IsAlive: true }) Object.Position = (Palm("Left") + Palm("Right")) / 2 - Vector3.UnitY * height * Grip;
    }

    private Vector3 Palm(string side)
    {
        var skeleton = bearer!.Animator.Skeleton;
        var (hand, arm) = (skeleton.IndexOf(side + "Hand"), skeleton.IndexOf(side + "ForeArm"));
        var beyond = Vector3.Normalize(skeleton.Rest[hand] - skeleton.Rest[arm]) * PalmOffset;
        return bearer.Object.FromLocal(Vector3.Transform(beyond, bearer.Animator.Joint(hand)));
    }
}

using System.Numerics;
using Zel.Engine;
using Zel.PlayerAvatar;

namespace Zel.Match.Directing;

/// <summary>What the footballer's clips do, read from the clips themselves.</summary>
internal static class Repertoire
{
    private const float PalmLength = .09f, ChestDepth = .26f, Nod = .06f;

    private static readonly Dictionary<string, AnimationId> named = Enum.GetValues<AnimationId>()
        .Where(id => id != AnimationId.Kind).DistinctBy(id => id.GetLabel()).ToDictionary(id => id.GetLabel());

    private static Dictionary<AnimationId, Clip>? clips;

    public static AnimationId? Named(string name) => named.TryGetValue(name, out var id) ? id : null;

    /// <summary>The same with the other foot, or to the other side.</summary>
    public static AnimationId Mirror(AnimationId id) => id.GetLabel() is var name && name.Contains("Right", StringComparison.Ordinal)
        ? named[name.Replace("Right", "Left", StringComparison.Ordinal)]
        : named[name.Replace("Left", "Right", StringComparison.Ordinal)];

    public static Clip Clip(this AnimationId id) => (clips ??= World.Current.Resources.Clips(AvatarBuilder.Motion)
        .Where(clip => named.ContainsKey(clip.Name)).ToDictionary(clip => named[clip.Name]))[id];

    /// <summary>When and where a clip meets the ball. The keeper who rushes out takes it on his chest.</summary>
    public static Contact Contact(this AnimationId id)
    {
        const float Widest = .8f;
        // A header nods on after the touch, into a ball that leaves to the side.
        if (id.Clip().Contacts is [var contact, ..])
            return contact.With == "head" ? contact with { Place = contact.Place + Vector3.UnitZ * Nod } : contact;
        var chest = Pose(id, Widest).Joint(AvatarBuilder.Skeleton!.IndexOf("Spine2")).Translation;
        return new(Widest, "chest", Holds: false, chest + id.Clip().At(Widest).Travel + Vector3.UnitZ * ChestDepth);
    }

    /// <summary>Metres for two steps of a gait.</summary>
    public static float Round(this AnimationId gait) => gait.Clip().Speed * gait.Clip().Seconds;

    /// <summary>The middle between his palms, seen from where he stood when the clip began.</summary>
    public static Vector3 Palms(AnimationId id, float time)
    {
        var (skeleton, pose) = (AvatarBuilder.Skeleton!, Pose(id, time));
        return (Palm("Left") + Palm("Right")) / 2 + id.Clip().At(time).Travel;

        Vector3 Palm(string side)
        {
            var (hand, elbow) = (skeleton.IndexOf(side + "Hand"), skeleton.IndexOf(side + "ForeArm"));
            return Vector3.Transform(Vector3.Normalize(skeleton.Rest[hand] - skeleton.Rest[elbow]) * PalmLength, pose.Joint(hand));
        }
    }

    private static Animator Pose(AnimationId id, float time)
    {
        var animator = new Animator(AvatarBuilder.Skeleton!);
        animator.Play(animator.Add(id.Clip()).Name);
        animator.Step(time);
        return animator;
    }
}

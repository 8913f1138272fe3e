/*
 * Takes a snapshot of a man's joints, place and clip while the constructor runs, so that the
 * measures can compare frames after the animator has moved on. Joints are carried into world space
 * and kept as bones, which the indexer looks up by Part.
 */
using System.Numerics;
using Zel.Engine;

namespace Zel.Workbench;

/// <summary>One man in one frame, read from his joints.</summary>
public sealed class Pose
{
    /// <summary>
    /// The order is that of the bones array in the constructor, and both must change together.
    /// TouchFinder tries the parts up to Chest only, so one put before it can also touch the ball.
    /// </summary>
    public enum Part { LeftFoot, RightFoot, LeftThigh, RightThigh, LeftHand, RightHand, Head, Chest, LeftShin, RightShin, Belly }

    private const float PalmOffset = .09f, HeadHeight = .2f;

    private readonly Bone[] bones;

    public Pose(SceneObject man, Animation figure)
    {
        var (animator, toWorld) = (figure.Animator, figure.Object.ToWorld);
        (Place, Facing) = (man.Position, figure.Object.Forward);
        (Clip, IsFading) = (animator.Current?.Clip, animator.IsFading);
        // With no current state, time and rate stay 0 and IsFinished stays false.
        if (animator.Current is { } state) (ClipTime, Rate, IsFinished) = (state.Time, state.Speed, !state.IsPlaying);
        // Turned as a direction, so the man's own position is not added to the step.
        ClipStep = Vector3.TransformNormal(animator.Moved, toWorld);
        bones =
        [
            Between("LeftFoot", "LeftToeBase"), Between("RightFoot", "RightToeBase"),
            Between("LeftUpLeg", "LeftLeg"), Between("RightUpLeg", "RightLeg"),
            Hand("LeftHand", "LeftForeArm"), Hand("RightHand", "RightForeArm"),
            new(At("Head"), At("Head", Vector3.UnitY * HeadHeight)), Between("Spine1", "Neck"),
            Between("LeftLeg", "LeftFoot"), Between("RightLeg", "RightFoot"), Between("Hips", "Spine1"),
        ];

        // The offset is in the joint's own space: first the joint's matrix applies, then the
        // figure's.
        Vector3 At(string joint, Vector3 beside = default) =>
            Vector3.Transform(Vector3.Transform(beside, animator.Joint(animator.Skeleton.IndexOf(joint))), toWorld);

        Vector3 Rest(string joint) => animator.Skeleton.Rest[animator.Skeleton.IndexOf(joint)];

        Bone Between(string from, string to) => new(At(from), At(to));

        // From the wrist on to the palm, PalmOffset further along the direction that the forearm
        // has in the rest pose.
        Bone Hand(string wrist, string elbow) => new(At(wrist), At(wrist, Vector3.Normalize(Rest(wrist) - Rest(elbow)) * PalmOffset));
    }

    public Vector3 Place { get; }

    public Vector3 Facing { get; }

    public Clip? Clip { get; }

    public float ClipTime { get; }

    public float Rate { get; }

    public bool IsFading { get; }

    public bool IsFinished { get; }

    /// <summary>How far his clip wanted to carry him in this frame.</summary>
    public Vector3 ClipStep { get; }

    public bool IsInGait => Clip is { Speed: > 0 };

    public Vector3 Hips => this[Part.Belly].From;

    /// <summary>From his place on the grass to his head.</summary>
    public Bone Upright => new(Place, this[Part.Head].To);

    public Vector3 BetweenPalms => (this[Part.LeftHand].To + this[Part.RightHand].To) / 2;

    public Bone this[Part part] => bones[(int)part];

    /// <summary>
    /// True if the clip's name begins with one of these, case included; false without a clip.
    /// </summary>
    public bool Plays(params ReadOnlySpan<string> beginnings)
    {
        foreach (var beginning in beginnings)
            if (Clip?.Name.StartsWith(beginning, StringComparison.Ordinal) ?? false)
                return true;
        return false;
    }
}

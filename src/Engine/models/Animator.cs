using System.Numerics;

namespace Zel.Engine;

/// <summary>Plays clips on one figure, fades between them, and says how its skin bends. Allocates nothing while it runs.</summary>
public sealed class Animator
{
    /// <summary>From a joint to the skin that it moves furthest.</summary>
    private static readonly Vector3 beside = new(.15f);

    private readonly Skeleton skeleton;
    private readonly Dictionary<string, ClipState> states = [];
    private readonly List<ClipState> active = [];                       // the newest last
    private readonly Quaternion[] turns;                                // in the figure's space
    private readonly Vector3[] places;
    private readonly Vector4[] bones;
    private readonly int chest, neck;
    private bool isOld = true;

    public Animator(Skeleton skeleton)
    {
        this.skeleton = skeleton;
        (chest, neck) = (skeleton.IndexOf("Spine2"), skeleton.IndexOf("Neck"));
        turns = new Quaternion[skeleton.Count];
        places = new Vector3[skeleton.Count];
        bones = new Vector4[skeleton.Count * 3];
        Array.Fill(turns, Quaternion.Identity);
        skeleton.Rest.CopyTo(places);
        WriteBones();
    }

    public IReadOnlyCollection<ClipState> States => states.Values;
    public ClipState? this[string clip] => states.GetValueOrDefault(clip);
    public bool IsPlaying => active.Exists(state => state.IsPlaying);

    /// <summary>The clip that was begun last, also when it has ended.</summary>
    public ClipState? Current => active.Count > 0 ? active[^1] : null;

    /// <summary>Earlier clips still have a part in the pose.</summary>
    public bool IsFading => active.Count > 1;

    public Skeleton Skeleton => skeleton;

    /// <summary>How far the newest clip moved him in the last step, seen from where he faced.</summary>
    public Vector3 Moved { get; private set; }

    /// <summary>How far it turned him, in degrees, positive to his right.</summary>
    public float Turned { get; private set; }

    /// <summary>Degrees by which he looks to his right of where his clips look. His shoulders take a quarter of it.</summary>
    public float Glance
    {
        get;
        set => (field, isOld) = (value, isOld || value != field);
    }

    /// <summary>
    /// How far, in metres, some of the skin has to move before anybody can see it. Until then the figure keeps its pose, and its picture.
    /// </summary>
    public float Fineness { get; set; }

    /// <summary>
    /// Three rows for each joint: a point p of the skin goes to the rows' products with (p, 1), its new x, y and z.
    /// Worked out when it is asked for, so a figure that nobody sees costs nothing.
    /// </summary>
    public ReadOnlySpan<Vector4> Bones
    {
        get
        {
            Refresh();
            return bones;
        }
    }

    /// <param name="rows">of the joint that bends the point of the skin</param>
    public static Vector3 Bend(Vector3 point, ReadOnlySpan<Vector4> rows)
    {
        var place = new Vector4(point, 1);
        return new(Vector4.Dot(rows[0], place), Vector4.Dot(rows[1], place), Vector4.Dot(rows[2], place));
    }

    /// <summary>Where a joint is and how it is turned, seen from the figure's origin.</summary>
    public Matrix4x4 Joint(int joint)
    {
        Refresh();
        return Matrix4x4.CreateFromQuaternion(turns[joint]) with { Translation = places[joint] };
    }

    /// <summary>Makes a clip known, by its own name or another one. A clip known by that name is replaced.</summary>
    public ClipState Add(Clip clip, string? name = null)
    {
        if (clip.JointCount != skeleton.Count)
            throw new ArgumentException($"{clip.Name} was made for {clip.JointCount} joints, not {skeleton.Count}");
        name ??= clip.Name;
        if (states.TryGetValue(name, out var old)) active.Remove(old);
        return states[name] = new ClipState(name, clip);
    }

    /// <summary>Plays a clip at once. One that plays already goes on; an unknown one is ignored.</summary>
    public void Play(string clip, PlayMode mode = PlayMode.StopSameLayer) => CrossFade(clip, 0, mode);

    /// <summary>Goes over to a clip. A run takes over the foot that the run before it is at.</summary>
    public void CrossFade(string clip, float seconds, PlayMode mode = PlayMode.StopSameLayer)
    {
        if (!states.TryGetValue(clip, out var next)) return;
        var last = Current;
        var isNew = !next.IsPlaying;
        next.Begin(last == null ? 0 : seconds);
        if (isNew && last is { Clip.Speed: > 0 } && next.Clip.Speed > 0) next.NormalisedTime = last.NormalisedTime;
        active.Remove(next);
        foreach (var other in active)
        {
            if (mode == PlayMode.StopAll || other.Layer == next.Layer) other.Fade(0, seconds);
        }
        active.RemoveAll(static state => state.IsGone);
        active.Add(next);
        isOld = true;
    }

    /// <summary>Stops one clip, or all. Without any other clip the figure keeps the pose that it is in.</summary>
    public void Stop(string? clip = null)
    {
        Refresh();
        foreach (var state in active)
        {
            if (clip == null || state.Name == clip) state.Stop();
        }
        isOld = active.RemoveAll(static state => state.IsGone) > 0;
    }

    public void Step(float seconds)
    {
        (Moved, Turned) = (default, 0);
        if (!active.Exists(static state => state.IsMoving)) return;
        isOld = true;
        var newest = active[^1];
        var before = newest.Clip.At(newest.Time);
        foreach (var state in active) state.Step(seconds);
        active.RemoveAll(static state => state.IsGone);
        if (newest.WrapMode == WrapMode.Loop) return;
        var now = newest.Clip.At(newest.Time);
        var facing = Quaternion.CreateFromAxisAngle(Vector3.UnitY, float.DegreesToRadians(-before.Heading));
        Moved = Vector3.Transform(now.Travel - before.Travel, facing);
        Turned = now.Heading - before.Heading;
    }

    private void Refresh()
    {
        if (!isOld || active.Count == 0) return;
        isOld = false;
        float total = 0, ground = 0;
        foreach (var state in active) total += state.Share;
        Array.Clear(turns);
        Vector3 hips = default;
        foreach (var state in active)
        {
            var share = state.Share / total;
            var moment = state.Clip.AddTo(turns, state.Time, share);
            hips += moment.Hips * share;
            ground += moment.Ground * share;
        }
        BendJoints(hips);
        // Mixed turns alone would let him sink into the grass: the lower foot keeps the mixed height.
        if (active.Count > 1) Raise(ground - skeleton.Ground(places, turns));
        if (HasMoved()) WriteBones();
    }

    private void BendJoints(Vector3 hips)
    {
        var parents = skeleton.Parents;
        var rest = skeleton.Rest;
        for (var i = 0; i < turns.Length; i++)
        {
            var (turn, parent) = (Quaternion.Normalize(turns[i]), parents[i]);
            turns[i] = parent < 0 ? turn : turns[parent] * turn;
            if (Glance != 0 && (i == chest || i == neck))
                turns[i] = Angles.ToRotation(0, Glance * (i == chest ? .25f : .75f), 0) * turns[i];
            places[i] = i == Skeleton.Hips ? hips : parent < 0 ? rest[i]
                : places[parent] + Vector3.Transform(rest[i] - rest[parent], turns[parent]);
        }
    }

    private void Raise(float height)
    {
        foreach (ref var place in places.AsSpan(1)) place.Y += height;
    }

    /// <summary>Whether a point beside any joint is elsewhere than the bones have it.</summary>
    private bool HasMoved()
    {
        if (Fineness == 0) return true;
        for (var i = 0; i < turns.Length; i++)
        {
            var shown = Bend(skeleton.Rest[i] + beside, bones.AsSpan(3 * i));
            if (Vector3.Distance(shown, places[i] + Vector3.Transform(beside, turns[i])) > Fineness) return true;
        }
        return false;
    }

    private void WriteBones()
    {
        var rest = skeleton.Rest;
        for (var i = 0; i < turns.Length; i++)
        {
            var turn = Matrix4x4.CreateFromQuaternion(turns[i]);
            var shift = places[i] - Vector3.TransformNormal(rest[i], turn);
            bones[3 * i] = new Vector4(turn.M11, turn.M21, turn.M31, shift.X);
            bones[3 * i + 1] = new Vector4(turn.M12, turn.M22, turn.M32, shift.Y);
            bones[3 * i + 2] = new Vector4(turn.M13, turn.M23, turn.M33, shift.Z);
        }
    }
}

/*
 * Works out one arm's directions from the written lines and later poses the arm at any time
 * between them. The constructor turns each relevant line into a key of directions relative to the
 * chest, whether it was written as a direction, a place for the hand or a spot to touch. Pose
 * interpolates the keys, turns them with the chest and hangs the four joints. Both need the trunk
 * posed for the same time: the constructor sees to that itself, while Pose relies on its caller.
 */
using System.Numerics;
using static Zel.ContentBuilder.Turns;

namespace Zel.ContentBuilder;

/// <summary>One arm through a whole clip: the directions of its bones and the axis of its elbow, seen from the chest.</summary>
internal sealed class Arm
{
    private static readonly string[] Ways = ["arm", "hand", "touch"];

    private readonly Side side;
    private readonly string shoulder, upperArm, foreArm, hand;
    private readonly Curve bones, wrist;

    public Arm(Side side, List<WrittenLine> lines, Body body, Trunk trunk, Way way)
    {
        this.side = side;
        (shoulder, upperArm, foreArm, hand) = (side.Name + "Shoulder", side.Name + "Arm", side.Name + "ForeArm", side.Name + "Hand");
        wrist = Curve.Through(lines, "wrist" + side.Letter, 0, 0);
        var keys = new List<(float, float[])>();
        string? now = null;
        float[] numbers = [];
        Vector3 touched = default;                                      // a spot on the ground or on himself, which stays
        foreach (var (time, fields) in lines)
        {
            var mine = fields.Of(side);
            var named = Ways.FirstOrDefault(mine.ContainsKey);
            var here = way[time];
            // The last way written stays in force with its numbers until a line names another.
            if (named != null) (now, numbers) = (named, mine[named]);
            // Kept in the space of the whole clip, not of the body, so the spot stays put while
            // the figure moves or turns.
            if (named == "touch") touched = here.Place + Vector3.Transform(side.Out(numbers), here.Facing);
            // A direction or a hand's place is relative to the chest and needs no new key. A touch
            // does: the body may have moved since, so the arm is solved again at each line.
            if (named == null && now != "touch") continue;
            trunk.Pose(body, time);
            keys.Add((time, now switch
            {
                "arm" => Directed(numbers),
                "hand" => Reaching(body, side.Out(numbers) + body.Bone("Spine2", "Neck"), numbers),
                _ => Reaching(body, SeenFromChest(body, Vector3.Transform(touched - here.Place, Quaternion.Inverse(here.Facing))), numbers)
            }));
        }
        // Pose reads nine numbers from a key, so at least one line has to place this arm.
        bones = new Curve(keys);
    }

    private static Vector3 SeenFromChest(Body body, Vector3 place) =>
        Vector3.Transform(place - body.Place("Spine2"), Quaternion.Inverse(body.Turn("Spine2")));

    /// <summary>The elbow of a straight arm.</summary>
    private Vector3 UsualAxis => new(-1, -.35f * side.Sign, .2f * side.Sign);

    /// <summary>The collar bone goes along with the upper arm.</summary>
    private Quaternion Collar(Vector3 upper) =>
        Spin(Vector3.UnitY, -14 * side.Sign * upper.Z) * Spin(Vector3.UnitZ, 24 * side.Sign * Math.Clamp(upper.Y, 0, 1));

    /// <summary>
    /// The joints are hung from the shoulder outwards, because Hang takes each joint's place from
    /// its parent's current place and turn.
    /// </summary>
    public void Pose(Body body, float time)
    {
        float[] now = bones[time], turn = wrist[time];
        Vector3 restUpper = body.Bone(upperArm, foreArm), restLower = body.Bone(foreArm, hand),
            restAxis = Vector3.Cross(restUpper, Vector3.UnitZ);
        // Blending two unit vectors gives a shorter one, hence the normalising.
        Vector3 upper = Vector3.Normalize(now.Vector()), lower = Vector3.Normalize(now.Vector(3)), elbow = now.Vector(6);
        var (chest, collar) = (body.Turn("Spine2"), Collar(upper));
        // Shoulder, elbow and wrist share the twist, or the sleeve of a raised arm would wring itself.
        var third = Twist(Vector3.Transform(restUpper, collar), Vector3.Transform(restAxis, collar), upper, elbow) / 3;
        (upper, lower, elbow) = (Vector3.Transform(upper, chest), Vector3.Transform(lower, chest), Vector3.Transform(elbow, chest));
        var untwisted = Aim(restLower, restAxis, lower, elbow);
        body.Hang(shoulder, chest * collar);
        // With a twist of 90 the upper arm is given -60, the fore arm -30 and the hand 0, which
        // leaves 30 for each joint between them.
        body.Hang(upperArm, Spin(upper, -2 * third) * Aim(restUpper, restAxis, upper, elbow));
        // The fore arm takes half of the written wrist turn and the hand all of it, so the turn is
        // spread along the sleeve.
        body.Hang(foreArm, Spin(lower, side.Sign * turn[0] / 2 - third) * untwisted);
        // The rightmost factor acts first: the hand bends about its rest axis before it is aimed
        // and turned.
        body.Hang(hand, Spin(lower, side.Sign * turn[0]) * untwisted * Spin(Vector3.Cross(restLower, restAxis), side.Sign * turn[1]));
    }

    private float[] Directed(float[] numbers)
    {
        // Three numbers give a straight arm; six give the fore arm a direction of its own.
        var upper = Vector3.Normalize(side.Out(numbers));
        return Key(upper, numbers.Length == 6 ? Vector3.Normalize(side.Out(numbers, 3)) : upper);
    }

    /// <summary>The directions that bring the hand to a place seen from the chest.</summary>
    private float[] Reaching(Body body, Vector3 end, float[] numbers)
    {
        var towards = numbers.Length > 3 ? side.Out(numbers, 3) : new Vector3(.7f * side.Sign, -.6f, -.4f);
        var upper = Vector3.Normalize(end);
        var lower = upper;
        for (var i = 0; i < 4; i++)                                     // the collar bone goes along: a few rounds settle it
        {
            var root = body.Bone("Spine2", shoulder) + Vector3.Transform(body.Bone(shoulder, upperArm), Collar(upper));
            var (elbow, palm) = TwoBones(root, end, towards, body.Bone(upperArm, foreArm).Length(), body.Bone(foreArm, hand).Length());
            (upper, lower) = (Vector3.Normalize(elbow - root), Vector3.Normalize(palm - elbow));
        }
        return Key(upper, lower);
    }

    /// <summary>
    /// A key's layout, which Pose relies on: upper arm at 0, fore arm at 3, elbow axis at 6.
    /// </summary>
    private float[] Key(Vector3 upper, Vector3 lower) => CurveNumbers.Flat(upper, lower, BendAxis(UsualAxis, upper, lower));
}

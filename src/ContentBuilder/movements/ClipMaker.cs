/*
 * Samples written clips into poses at a fixed rate, for the game's mirrored space. Make unrolls
 * the lines, builds curves for way, trunk, arms and legs, then poses one body for each sample and
 * records it. In each pose the trunk goes first, because the limbs start from the chest and hips
 * that it sets. The body is shared by these steps and by successive clips, so one maker can't make
 * two clips at once.
 */
using System.Numerics;
using Zel.Engine;

namespace Zel.ContentBuilder;

/// <summary>Makes sampled clips of written ones, for one skeleton.</summary>
/// <param name="skeleton">as its file has it: x is the figure's left, z the way it faces</param>
internal sealed class ClipMaker(Skeleton skeleton)
{
    private const float Rate = 60;

    private readonly Body body = new(skeleton);

    public Clip Make(WrittenClip written)
    {
        var lines = written.Unroll();
        var (way, trunk) = (new Way(written, lines), new Trunk(lines));
        Arm[] arms = [new(Side.Left, lines, body, trunk, way), new(Side.Right, lines, body, trunk, way)];
        Leg[] legs = [new(Side.Left, lines, body, trunk, way), new(Side.Right, lines, body, trunk, way)];

        Spot Pose(float time)
        {
            var here = way[time];
            trunk.Pose(body, time);
            foreach (var arm in arms) arm.Pose(body, time);
            foreach (var leg in legs) leg.Pose(body, time, here);
            return here;
        }

        // A clip of 1.5 s has 90 steps and 91 samples, since both ends are stored.
        var steps = (int)MathF.Round(written.Seconds * Rate);
        var moments = new Moment[steps + 1];
        var turns = new Quaternion[moments.Length * skeleton.Count];
        for (var i = 0; i <= steps; i++)
        {
            // Dividing by the steps, not the rate, puts the last sample at the clip's end even
            // when its length was rounded.
            var here = Pose(written.Seconds * i / steps);
            // A clip with a speed stores no place of its own. The turn changes its sign because
            // mirroring x reverses rotation about the upright axis.
            moments[i] = new Moment(Mirror(body.Place("Hips")), body.Ground(),
                written.Speed > 0 ? default : Mirror(here.Place), -here.Turn);
            WriteTurns(turns, i);
        }
        var contacts = written.Contacts.Select(contact => written.IsMirrored ? contact.Mirror() : contact).Select(contact =>
        {
            // Contacts get a pose at their exact time, which may lie between two samples.
            var here = Pose(contact.Time);
            var place = Vector3.Transform(BallPlaces.Of(body, contact.With), here.Facing) + (written.Speed > 0 ? default : here.Place);
            return new Contact(contact.Time, contact.With, contact.Holds, Mirror(place));
        });
        return new Clip(written.Name, written.Seconds, written.Loops, written.Speed, moments, turns, [.. contacts]);
    }

    /// <summary>The turns in the mirrored world, each on the short way from the sample before.</summary>
    private void WriteTurns(Quaternion[] turns, int sample)
    {
        var own = body.OwnTurns();
        for (var joint = 0; joint < own.Length; joint++)
        {
            var at = sample * own.Length + joint;
            // Mirroring x keeps a quaternion's x and w and negates y and z.
            var turn = own[joint] with { Y = -own[joint].Y, Z = -own[joint].Z };
            // A quaternion and its negative are the same turn; the sign nearer to the last sample
            // keeps blending from going the long way round.
            turns[at] = sample > 0 && Quaternion.Dot(turn, turns[at - own.Length]) < 0 ? -turn : turn;
        }
    }

    private static Vector3 Mirror(Vector3 v) => v * Handedness.Figure;
}

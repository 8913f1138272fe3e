/*
 * Poses hips, spine, neck and head for one moment, from curves laid through the clip's lines. Each
 * bone's turn builds on that of the bone before it, so the calls must run from the hips upwards.
 */
using static Zel.ContentBuilder.Turns;

namespace Zel.ContentBuilder;

/// <summary>Hips, spine, neck and head.</summary>
internal sealed class Trunk(List<WrittenLine> lines)
{
    private readonly Curve hips = Curve.Through(lines, "hips", 0, 0, 0);
    private readonly Curve body = Curve.Through(lines, "body", 0, 0, 0);
    private readonly Curve chest = Curve.Through(lines, "chest", 0, 0, 0);
    private readonly Curve head = Curve.Through(lines, "head", 0, 0, 0);

    public void Pose(Body figure, float time)
    {
        // Three spine bones share it: 30 degrees become 10 at each.
        var third = Attitude(chest[time], 1 / 3f);
        figure.MoveHips(hips[time].Vector(), Attitude(body[time]));
        figure.Hang("Spine", figure.Turn("Hips") * third);
        figure.Hang("Spine1", figure.Turn("Spine") * third);
        figure.Hang("Spine2", figure.Turn("Spine1") * third);
        // Split between neck and head: 50 degrees become 20 and 30.
        var look = head[time];
        figure.Hang("Neck", figure.Turn("Spine2") * Attitude(look, .4f));
        figure.Hang("Head", figure.Turn("Neck") * Attitude(look, .6f));
    }
}

using System.Numerics;
using static Zel.ContentBuilder.Turns;

namespace Zel.ContentBuilder;

/// <summary>
/// One leg through a whole clip. Legs are solved from the foot up, so that a standing foot stays where it is: a key holds the place
/// of the foot's ball, the directions of toes and instep, the knee's axis, whether he stands on it, and on which spot.
/// </summary>
internal sealed class Leg
{
    private const float Sole = .03f;                                    // from the toes' joint down to the ground
    private const float Foot = .18f;                                    // from the toes' joint back to the heel
    private const int Down = 12, SpotAt = 13;                           // where a key says that the foot stands, and on which spot

    private static readonly string[] Names = ["foot", "leg", "heel", "knee", "pivot"];

    private readonly Side side;
    private readonly string thigh, shin, foot, toe;
    private readonly Curve keys;
    private readonly bool steps;

    public Leg(Side side, List<WrittenLine> lines, Body body, Trunk trunk, Way way)
    {
        this.side = side;
        (thigh, shin, foot, toe) = (side.Name + "UpLeg", side.Name + "Leg", side.Name + "Foot", side.Name + "ToeBase");
        var found = new List<(float, float[])>();
        var now = new Dictionary<string, float[]>();
        Vector3 spot = default;
        float yaw = 0;
        foreach (var (time, fields) in lines)
        {
            var mine = fields.Of(side).Where(field => Names.Contains(field.Key)).ToDictionary();
            var here = way[time];
            if (mine.ContainsKey("leg")) now.Remove("foot");
            if (mine.TryGetValue("foot", out var placed))
            {
                mine.TryAdd("pivot", [0]);
                spot = here.Place + Vector3.Transform(side.Out(placed), here.Facing);
                yaw = here.Turn + side.Sign * (placed.Length > 3 ? placed[3] : 7);
            }
            foreach (var (name, numbers) in mine) now[name] = numbers;
            var isPlaced = now.TryGetValue("foot", out placed);
            if (mine.Count == 0 && !(isPlaced && placed![1] < .001f)) continue;
            trunk.Pose(body, time);
            found.Add((time, isPlaced ? Standing(body, now, spot, yaw, here.Facing) : Free(body, now.GetValueOrDefault("leg", []), here)));
        }
        keys = new Curve(found);
        steps = found.Count > 1;
    }

    /// <summary>The knee of a straight leg.</summary>
    private Vector3 UsualAxis => new(1, .3f * side.Sign, -.2f * side.Sign);

    public void Pose(Body body, float time, Spot here)
    {
        var now = keys[time];
        var back = Quaternion.Inverse(here.Facing);
        Vector3 Own(int from) => Vector3.Transform(now.Vector(from), back);
        var ball = Vector3.Transform(now.Vector() + Vector3.UnitY * Lift(time) - here.Place, back);
        Vector3 toes = Vector3.Normalize(Own(3)), instep = Own(6), axis = Own(9);
        var turn = FootTurn(toes, instep);
        var lowest = ball.Y - Sole + Math.Min(0, Vector3.Transform(-Vector3.UnitZ * Foot, turn).Y);
        ball.Y += Math.Max(0, .012f * (1 - now[Down]) - lowest);        // no foot in the grass
        var ankle = ball - Vector3.Transform(body.Bone(foot, toe), turn);
        Vector3 restThigh = body.Bone(thigh, shin), restShin = body.Bone(shin, foot);
        var hip = body.Beside("Hips", body.Bone("Hips", thigh));
        var (knee, end) = TwoBones(hip, ankle, Vector3.Cross(ankle - hip, axis), restThigh.Length(), restShin.Length());
        body.Hang(thigh, Aim(restThigh, Vector3.UnitX, knee - hip, axis));
        body.Hang(shin, Aim(restShin, Vector3.UnitX, end - knee, axis));
        body.Hang(foot, turn);
        // Near the ground the toes stay flat when the heel rises.
        var flat = instep.Y > 0
            ? float.RadiansToDegrees(MathF.Asin(Math.Clamp(-toes.Y, 0, 1))) * Math.Clamp(1 - (ball.Y - Sole) / .08f, 0, 1) : 0;
        body.Hang(toe, Spin(Vector3.Cross(Square(instep, toes), toes), -flat) * turn);
    }

    private float[] Standing(Body body, Dictionary<string, float[]> now, Vector3 spot, float yaw, Quaternion facing)
    {
        float heel = now.TryGetValue("heel", out var h) ? h[0] : 0, knee = now.TryGetValue("knee", out var k) ? k[0] : 4;
        var flat = Vector3.Transform(Vector3.UnitZ, Spin(Vector3.UnitY, yaw + side.Sign * now["pivot"][0]));
        var level = Vector3.Cross(Vector3.UnitY, flat);
        var pitch = Spin(level, heel);
        var (toes, ball) = (Vector3.Transform(flat, pitch), spot + Vector3.UnitY * Sole);
        if (heel < 0) ball += (toes - flat) * Foot;                     // toes up: he stands on the heel
        var axis = Vector3.Transform(Vector3.Transform(Vector3.UnitX, facing * body.Turn("Hips")) + level,
            Spin(Vector3.UnitY, side.Sign * knee));
        return [.. CurveNumbers.Flat(ball, toes, Vector3.Transform(Vector3.UnitY, pitch), Vector3.Normalize(axis)),
            spot.Y < .001f ? 1 : 0, spot.X, spot.Y, spot.Z];
    }

    /// <summary>A leg in the air, written as directions of thigh and shin seen from the hips, becomes the same.</summary>
    private float[] Free(Body body, float[] written, Spot here)
    {
        var leg = Curve.Fill(written, 0, -1, 0, 0, -1, 0, 25);
        Vector3 upper = Vector3.Normalize(side.Out(leg)), lower = Vector3.Normalize(side.Out(leg, 3)),
            axis = BendAxis(UsualAxis, upper, lower);
        var point = Spin(axis, leg[6]);
        var toes = Vector3.Transform(Vector3.Normalize(Vector3.Cross(lower, axis)), point);
        var instep = Vector3.Transform(-lower, point);
        var ball = body.Bone("Hips", thigh) + upper * body.Bone(thigh, shin).Length() + lower * body.Bone(shin, foot).Length()
            + Vector3.Transform(body.Bone(foot, toe), FootTurn(toes, instep));
        var world = here.Facing * body.Turn("Hips");
        Vector3 World(Vector3 v) => Vector3.Transform(v, world);
        return [.. CurveNumbers.Flat(
            World(ball) + Vector3.Transform(body.Place("Hips"), here.Facing) + here.Place,
            World(toes), World(instep), World(axis)), 0, 0, 0, 0];
    }

    /// <summary>A foot that leaves the ground, comes down or changes its place takes a step.</summary>
    private float Lift(float time)
    {
        if (!steps) return 0;
        var (from, to, share) = keys.Between(time);
        var way = (from.Vector(SpotAt) - to.Vector(SpotAt)).Length();   // a foot that only rolls over its heel stays down
        var height = (from[Down] + to[Down]) switch { 1 => .03f, 2 when way > .03f => Math.Min(.12f, .03f + .15f * way), _ => 0 };
        return height * MathF.Pow(4 * share * (1 - share), 2);
    }

    private Quaternion FootTurn(Vector3 toes, Vector3 instep) => Aim(new Vector3(side.Sign * .12f, 0, 1), Vector3.UnitY, toes, instep);
}

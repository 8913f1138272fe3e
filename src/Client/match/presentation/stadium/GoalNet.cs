/*
 * Simulates the back of a goal's net as a grid of knots that move only along x, each with a bulge
 * and a speed. OnCreate gives the renderer a finer mesh and remembers where its knots rest. In
 * each fixed step the ball may push knots out, Swing moves them like springs tied to their
 * neighbours, and the mesh gets rest plus bulge. This work is skipped while Bulge is 0 and nothing
 * pushes.
 */
using System.Numerics;
using Zel.Engine;

namespace Zel.Match;

/// <summary>The back of a goal's net: it gives where the ball pushes it, and waves run through it until it hangs still again.</summary>
public sealed class GoalNet : Component
{
    /// <summary>How far a good shot pushes it out.</summary>
    public const float Give = .4f;

    private const float HalfWidth = 3.72f, Height = 2.42f, Top = 54, Foot = 54.4f, Sag = .16f, BallRadius = .11f;
    /// <summary>
    /// The stiffest wave feels 8 * Tension + Pull = 1560, so Swing runs out of control with steps
    /// longer than about .05 seconds; more Tension needs shorter ones.
    /// </summary>
    private const float Reach = 1, Tension = 190, Pull = 40, Damping = 3.2f, Still = .002f;

    // The model has 9 knots by 5, which is too few for a round bulge.
    private const int ModelColumns = 9, ModelRows = 5, Columns = 25, Rows = 9;

    private readonly float[] bulge = new float[Columns * Rows], speed = new float[Columns * Rows];
    private Vector3[] rest = [];
    private Mesh mesh = null!;
    private SceneObject? ball;
    private string? level;
    private float outwards;

    /// <summary>How far its furthest knot is from where it hangs.</summary>
    public float Bulge { get; private set; }

    /// <summary>The x of the net's back at a height, in the middle of the goal.</summary>
    public static float Back(float height)
    {
        // The top gives 54 and the ground 54.4; halfway, at 1.21, it is 54.2 plus the full sag of
        // .16, so 54.36.
        var down = Math.Clamp(1 - height / Height, 0, 1);
        return float.Lerp(Top, Foot, down) + Sag * MathF.Sin(down * MathF.PI);
    }

    protected override void OnCreate()
    {
        var renderer = Get<MeshRenderer>()!;
        renderer.Mesh = mesh = Refine(renderer.Mesh!);
        rest = [.. mesh.Vertices.Take(bulge.Length).Select(knot => knot.Position)];
        outwards = MathF.Sign(rest[0].X);
    }

    protected override void OnFixedStep()
    {
        if (level != World.Level || ball is { IsDestroyed: true }) (level, ball) = (World.Level, World.Find("Ball"));
        var isPushed = ball is not null && Push(Object.ToLocal(ball.Position));
        if (!isPushed && Bulge == 0) return;
        Swing(World.FixedStep);
        Bulge = bulge.Max(MathF.Abs);
        // The speed counts too, because a swinging net passes through its rest at full speed.
        if (!isPushed && Bulge < Still && speed.Max(MathF.Abs) < Still * 10) Bulge = 0;
        for (var i = 0; i < rest.Length; i++) mesh.Vertices[i].Position = rest[i] + Vector3.UnitX * (outwards * bulge[i]);
        mesh.Changed();
    }

    private bool Push(Vector3 place)
    {
        // A ball at x 54.45 and height 1.21 gives 54.45 + .11 - 54.36 = .2. Deeper than .8, it no
        // longer pushes.
        var depth = place.X * outwards + BallRadius - Back(place.Y);
        if (depth is <= 0 or > 2 * Give || MathF.Abs(place.Z) > HalfWidth || place.Y > Height) return false;
        for (var i = 0; i < rest.Length; i++)
        {
            var away = new Vector2(rest[i].Y - place.Y, rest[i].Z - place.Z).LengthSquared() / (Reach * Reach);
            // The push fades with distance: a depth of .2 asks for .027 one unit away. Knots
            // already further out are left alone.
            var least = depth * MathF.Exp(-2 * away);
            if (away < 2 && !IsTied(i) && bulge[i] < least) (bulge[i], speed[i]) = (least, MathF.Max(speed[i], least * 3));
        }
        return true;
    }

    private void Swing(float seconds)
    {
        // All speeds come first, from bulges of the same moment; moving knots in this loop would
        // make the waves depend on their order.
        for (var i = 0; i < bulge.Length; i++)
        {
            if (IsTied(i)) continue;
            var around = bulge[i - 1] + bulge[i + 1] + bulge[i - Columns] + bulge[i + Columns];
            speed[i] += (Tension * (around - 4 * bulge[i]) - Pull * bulge[i] - Damping * speed[i]) * seconds;
        }
        for (var i = 0; i < bulge.Length; i++) bulge[i] += speed[i] * seconds;
    }

    /// <summary>
    /// The fixed rim also keeps the four neighbours that Swing reads inside the array.
    /// </summary>
    private static bool IsTied(int knot) => knot / Columns is 0 or Rows - 1 || knot % Columns is 0 or Columns - 1;

    /// <summary>A copy whose back has more knots; they come first, from the top down.</summary>
    private static Mesh Refine(Mesh net)
    {
        const int ModelKnots = ModelColumns * ModelRows, More = Columns * Rows - ModelKnots;
        var knots = Enumerable.Range(0, Columns * Rows).Select(i => Between(
            net.Vertices, i % Columns * (ModelColumns - 1f) / (Columns - 1), i / Columns * (ModelRows - 1f) / (Rows - 1)));
        // Seen from both sides.
        int[] cell = [0, 1, Columns + 1, 0, Columns + 1, Columns];
        var back = Enumerable.Range(0, Columns * (Rows - 1)).Where(i => i % Columns < Columns - 1)
            .SelectMany(_ => cell.Concat(cell.Reverse()), (i, corner) => i + corner);
        // Drops the triangles of the model's first 45 knots and moves the other indices up by 180,
        // so 45 becomes 225. It tests single indices, so no triangle may join the back to the
        // rest.
        ushort[] indices = [.. back.Concat(net.Indices.Where(i => i >= ModelKnots).Select(i => i + More)).Select(i => (ushort)i)];
        return new(net.Name, [.. knots, .. net.Vertices.Skip(ModelKnots)], indices, [net.SubMeshes[0] with { Count = indices.Length }]);
    }

    private static Vertex Between(Vertex[] knots, float column, float row)
    {
        var (left, top) = (Math.Min((int)column, ModelColumns - 2), Math.Min((int)row, ModelRows - 2));
        return Mix(Along(top), Along(top + 1), row - top);

        Vertex Along(int line) => Mix(knots[line * ModelColumns + left], knots[line * ModelColumns + left + 1], column - left);

        static Vertex Mix(Vertex a, Vertex b, float share) =>
            a with { Position = Vector3.Lerp(a.Position, b.Position, share), Uv = Vector2.Lerp(a.Uv, b.Uv, share) };
    }
}

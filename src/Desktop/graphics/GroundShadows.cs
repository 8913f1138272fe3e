/*
 * Darkens the ground under meshes with flat quads, in two passes. Add projects the limbs of a mesh
 * along the light and stores a spot quad for each, then one cover quad around them all. Draw lets
 * the spots write only alpha, then lets the covers multiply the colour by it. A group must be
 * begun before it is filled, and Upload must come between the last Add and Draw.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;
using Zel.Engine;

namespace Zel.Desktop;

/// <summary>
/// Soft shadows on the ground, y = 0. Each limb leaves a soft spot in the picture's alpha channel, where the darkest one wins; then
/// the ground is darkened by it once, however many spots overlap.
/// </summary>
internal sealed class GroundShadows
{
    private const string Vertex = """
        #version 330
        layout(location = 0) in vec4 vertexPlace;
        layout(location = 1) in vec4 vertexSpot;
        out vec4 spot;
        void main()
        {
            spot = vertexSpot;
            gl_Position = vertexPlace;
        }
        """;

    /// <summary>
    /// The distance is measured in radii from the middle line of the limb, with round caps beyond
    /// its ends. At darkness .5, alpha is .5 up to .35 radii and rises to 1, which is no shadow, at
    /// one radius. A cover has only zeros as its spot and so gives alpha 1 throughout.
    /// </summary>
    private const string Fragment = """
        #version 330
        in vec4 spot;
        out vec4 result;
        void main()
        {
            float away = length(vec2(max(abs(spot.x) - spot.z, 0.0), spot.y));
            result = vec4(0.0, 0.0, 0.0, 1.0 - spot.w * (1.0 - smoothstep(0.35, 1.0, away)));
        }
        """;

    /// <param name="Spot">along and across the limb in radii, half its length in radii, and how dark it is</param>
    [StructLayout(LayoutKind.Sequential, Pack = 4)]
    private readonly record struct Corner(Vector4 Place, Vector4 Spot);

    // Where the light comes from: how far a shadow moves for each unit of height.
    private static readonly Vector2 slope = new(.34f, .22f);

    /// <summary>
    /// These hold before the object's scale is applied. At height 1, a limb of radius .1 gets a
    /// radius of .125 + .07 + .12 = .315 and, when opaque, a darkness of .66 / 1.3, about .51.
    /// </summary>
    private const float Darkness = .66f, Softness = .07f, SoftnessByHeight = .12f, FadeByHeight = .3f;
    private const float Lift = .01f;

    private readonly GpuProgram program = new(Vertex, Fragment);
    private readonly QuadBuffer<Corner> spots = new((4, false), (4, false)), covers = new((4, false), (4, false));
    private readonly GpuCache<Mesh, ShadowShape> shapes = new(static m => new(m), static _ => { }, static m => m.Version);

    // Where the shadows of each camera begin.
    private readonly List<(int Spot, int Cover)> groups = [];

    /// <summary>Whatever is added from now on belongs to a new group, whose number is returned.</summary>
    public int Begin()
    {
        // Only the start is kept, as the next group's start or the present counts give the end; so
        // only the newest group can grow.
        groups.Add((spots.Count, covers.Count));
        return groups.Count - 1;
    }

    public void Clear()
    {
        groups.Clear();
        spots.Clear();
        covers.Clear();
    }

    public void Tidy(int passed) => shapes.Tidy(passed);

    /// <summary>
    /// Only the covers count towards the area, as they enclose the visible part of the spots.
    /// </summary>
    public PixelArea WriteTo(FrameRecord record, int group, (int X, int Y, int Width, int Height) pixels)
    {
        var (spot, cover) = groups[group];
        var (lastSpot, lastCover) = EndOf(group);
        record.Add(spots.Corners(spot, lastSpot - spot));
        var area = default(PixelArea);
        for (; cover < lastCover; cover++)
        {
            var corners = covers.Corners(cover, 1);
            record.Add(corners);
            area = area.With(PixelArea.Between([corners[0].Place, corners[1].Place, corners[2].Place, corners[3].Place], pixels));
        }
        return record.EndPiece(area);
    }

    public void Upload()
    {
        spots.Upload();
        covers.Upload();
    }

    /// <summary>Has the shape ready of one who is not seen yet.</summary>
    public void Expect(Mesh mesh) => _ = shapes[mesh];

    public void Add(MeshRenderer mesh, in CameraView view)
    {
        var joints = mesh.Joints;
        var place = mesh.Object.ToWorld;
        var size = Vector3.TransformNormal(Vector3.UnitY, place).Length();
        var opacity = mesh.GroupOpacity * (mesh.Materials.Length > 0 ? mesh.Materials[0].Colour.A : 1);
        Vector2 low = new(float.MaxValue), high = new(float.MinValue);
        foreach (var limb in shapes[mesh.Mesh!].Limbs)
        {
            Vector3 from = limb.From, to = limb.To;
            // A joint takes three rows; a limb whose rows are missing stays as it was modelled.
            if (limb.Joint * 3 + 2 < joints.Length)
                (from, to) = (Animator.Bend(from, joints[(limb.Joint * 3)..]), Animator.Bend(to, joints[(limb.Joint * 3)..]));
            (from, to) = (Vector3.Transform(from, place), Vector3.Transform(to, place));
            var height = Math.Max((from.Y + to.Y) / 2 / size, 0);
            var radius = (limb.Radius * 1.25f + Softness + height * SoftnessByHeight) * size;
            var darkness = Darkness * opacity / (1 + height * FadeByHeight);
            Vector2 a = Fall(from), b = Fall(to), middle = (a + b) / 2, along = b - a;
            var half = along.Length() / 2;
            // A limb that points along the light falls onto a single point. It has no direction to
            // divide out, so any will do, and its spot is round.
            along = half < 1e-5f ? Vector2.UnitX : along / (half * 2);
            // With half = .6 and radius = .3, length is 2 and the corners lie 3 radii from the
            // middle, which leaves one radius for each cap.
            var (reach, aside, length) = (along * (half + radius), new Vector2(-along.Y, along.X) * radius, half / radius);
            spots.Add(
                new(Clip(middle - reach - aside, view), new(-length - 1, -1, length, darkness)),
                new(Clip(middle + reach - aside, view), new(length + 1, -1, length, darkness)),
                new(Clip(middle + reach + aside, view), new(length + 1, 1, length, darkness)),
                new(Clip(middle - reach + aside, view), new(-length - 1, 1, length, darkness)));
            // The corners of a slanted quad may stick out of this square, but the shade has
            // already faded to nothing there.
            var room = new Vector2(half + radius);
            (low, high) = (Vector2.Min(low, middle - room), Vector2.Max(high, middle + room));
        }
        if (low.X > high.X) return;
        covers.Add(new(Clip(low, view), default), new(Clip(new(high.X, low.Y), view), default),
            new(Clip(high, view), default), new(Clip(new(low.X, high.Y), view), default));
    }

    /// <summary>Draws a shadow without area, so that the driver has its shaders ready.</summary>
    public void Rehearse(GpuState state)
    {
        var group = Begin();
        spots.Add(default, default, default, default);
        covers.Add(default, default, default, default);
        Upload();
        Draw(state, group);
    }

    public void Draw(GpuState state, int group)
    {
        var (spot, cover) = groups[group];
        var (lastSpot, lastCover) = EndOf(group);
        state.Set(Blending.Over, writesDepth: false);
        state.CullBacks(false);
        // Where spots of alpha .5 and .7 overlap, MIN keeps .5; multiplying would give .35. Alpha
        // must be 1 beforehand wherever no shadow lies.
        Rlgl.ColorMask(false, false, false, true);
        Rlgl.SetBlendFactorsSeparate(Rlgl.ZERO, Rlgl.ONE, Rlgl.ONE, Rlgl.ONE, Rlgl.FUNC_ADD, Rlgl.MIN);
        state.Mix(BlendMode.CustomSeparate);
        state.Use(program);
        spots.Draw(spot, lastSpot - spot);
        Rlgl.ColorMask(true, true, true, true);
        // The colour is multiplied by the stored alpha, and the cover's own alpha of 1 replaces
        // it, which leaves the ground ready for another group. New factors count only once the
        // blend mode is set again, hence the second Mix.
        Rlgl.SetBlendFactorsSeparate(Rlgl.ZERO, Rlgl.DST_ALPHA, Rlgl.ONE, Rlgl.ZERO, Rlgl.FUNC_ADD, Rlgl.FUNC_ADD);
        state.Mix(BlendMode.CustomSeparate);
        state.Use(program);
        covers.Draw(cover, lastCover - cover);
        state.Mix(BlendMode.AlphaPremultiply);
        state.Draws += 2;
    }

    private (int Spot, int Cover) EndOf(int group) => group + 1 < groups.Count ? groups[group + 1] : (spots.Count, covers.Count);

    /// <summary>
    /// A point 2 above the origin falls at (.68, .44). One below the ground counts as lying on it.
    /// </summary>
    private static Vector2 Fall(Vector3 point) => new Vector2(point.X, point.Z) + slope * Math.Max(point.Y, 0);

    private static Vector4 Clip(Vector2 ground, in CameraView view) =>
        Vector4.Transform(new Vector4(ground.X, Lift, ground.Y, 1), view.ToClip);
}

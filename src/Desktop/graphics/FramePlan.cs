/*
 * Turns the renderers of a world into draw commands, camera by camera, together with the quads and
 * shadows they refer to. For each camera, Make collects and sorts the visible pieces, drops
 * covered grounds, loads textures and then writes the commands. The item list is shared by these
 * steps and holds one camera's pieces at a time, while commands and quads grow over the whole
 * frame. What was painted for a drawing outlives the frame, until Tidy finds it unused.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Zel.Engine;

namespace Zel.Desktop;

/// <summary>Decides what is drawn, in which order and where, for all cameras, before the graphics card hears of it.</summary>
internal sealed class FramePlan
{
    /// <summary>Shadows fall on what is drawn before this queue, and everything else stands on them.</summary>
    private const int ShadowQueue = Material.Opaque - 5;
    /// <summary>
    /// Works at both ends: an opacity up to 1/512 is skipped, and one above 511/512 counts as full.
    /// </summary>
    private const float Invisible = 1f / 512;
    /// <summary>A picture that is shown smaller than this share of its size needs help.</summary>
    private const float Small = .7f;
    /// <summary>A list that comes with a dozen new pictures has them all smooth before it has slid in.</summary>
    private const int SmoothingsAFrame = 3;

    /// <summary>
    /// The whole picture of a camera as left, lower, right and upper edge, for what has no clip.
    /// </summary>
    private static readonly Vector4 all = new(-1, -1, 1, 1);

    private readonly PictureStore pictures = new();
    private readonly TextureStore textures;
    /// <summary>
    /// Keyed by the object itself, so each drawing keeps its own view from frame to frame.
    /// </summary>
    private readonly Dictionary<Drawing, DrawingView> drawings = new(ReferenceEqualityComparer.Instance);
    private readonly List<Camera> cameras = [];
    private readonly List<CameraPass> passes = [];
    private readonly List<DrawItem> items = [];
    private readonly List<DrawCommand> commands = [];
    private readonly List<MeshRenderer> offstage = [];
    /// <summary>
    /// The frame number counts calls of Make, not time.
    /// </summary>
    private int frame, smoothingsLeft, firstCommand;

    public FramePlan(TextureStore textures) => this.textures = textures;

    /// <summary>
    /// The spans look straight into the lists, so they must not be kept beyond the next Make.
    /// </summary>
    public ReadOnlySpan<CameraPass> Passes => CollectionsMarshal.AsSpan(passes);

    public ReadOnlySpan<DrawCommand> Commands => CollectionsMarshal.AsSpan(commands);

    /// <summary>What a camera would show if it looked that way, or came.</summary>
    public ReadOnlySpan<MeshRenderer> Offstage => CollectionsMarshal.AsSpan(offstage);

    public QuadList Quads { get; } = new();

    public GroundShadows Shadows { get; } = new();

    /// <param name="isStill">No frame follows that could finish what this one leaves.</param>
    public void Make(World world, bool isStill)
    {
        frame++;
        // With no frame to follow, the limit is lifted and all small pictures are smoothed now.
        smoothingsLeft = isStill ? int.MaxValue : SmoothingsAFrame;
        cameras.Clear();
        passes.Clear();
        commands.Clear();
        offstage.Clear();
        Quads.Clear();
        Shadows.Clear();
        // A picture without width or height is left out here, because DrawingView.Update divides
        // by its size.
        for (var i = 0; i < world.Cameras.Count; i++)
            if (world.Cameras[i] is { IsWorking: true, Pixels: { Width: > 0, Height: > 0 } } camera)
                cameras.Insert(PlaceOf(camera), camera);
        foreach (var camera in cameras)
        {
            var view = new CameraView(camera);
            // Marks where this camera begins, so that AddFlat never merges a quad into the pass
            // before.
            firstCommand = commands.Count;
            Collect(world, view);
            DropCoveredGrounds(view);
            // Must come before Add, which looks the textures up.
            LoadPictures(view);
            foreach (ref readonly var item in CollectionsMarshal.AsSpan(items)) Add(item, view);
            passes.Add(new(view, firstCommand, commands.Count));
        }
        // Awaited meshes are listed whether or not a camera sees them, so a mesh can appear here
        // more than once.
        for (var i = 0; i < world.Renderers.Count; i++)
            if (world.Renderers[i] is MeshRenderer { IsAwaited: true, Mesh: not null } awaited)
                offstage.Add(awaited);
        pictures.Finish();
    }

    /// <summary>Behind all cameras that are drawn earlier or as early.</summary>
    private int PlaceOf(Camera camera)
    {
        // With depths 0 and 2 in the list, a new camera of depth 0 goes to place 1: equal depths
        // keep the order of the world.
        var place = cameras.Count;
        while (place > 0 && cameras[place - 1].Depth > camera.Depth) place--;
        return place;
    }

    /// <summary>Forgets what is gone; to be called when nothing is being drawn.</summary>
    /// <param name="passed">what the <see cref="FrameClock"/> says</param>
    public void Tidy(int passed)
    {
        pictures.Tidy(passed);
        Shadows.Tidy(passed);
        // Looks only at every 60th frame. A drawing last seen in frame 100 stays at 660, being 560
        // frames old, and goes at 720. Removing entries while going through a dictionary is
        // allowed in .NET.
        if (frame % 60 != 0) return;
        foreach (var (drawing, view) in drawings)
            if (!drawing.IsAlive || frame - view.SeenIn > 600)
                drawings.Remove(drawing);
    }

    private void Collect(World world, in CameraView view)
    {
        items.Clear();
        var (shadows, hasShadows) = (Shadows.Begin(), false);
        for (var i = 0; i < world.Renderers.Count; i++)
        {
            var renderer = world.Renderers[i];
            if (!renderer.IsSeen || !view.Camera.Sees(renderer.Object.Layer)) continue;
            // The operator |= doesn't short-circuit, so each mesh is collected even after a shadow
            // was found.
            if (renderer is MeshRenderer mesh) hasShadows |= Collect(mesh, view, i);
            else if (renderer is FlatRenderer flat && flat.Tint.A * flat.GroupOpacity > Invisible)
                items.Add(new(DrawItem.Sort(Material.Transparent, Solidity.Clear, view.Distance(flat.Object.Position), flat.Order, i),
                    flat, Solidity.Clear));
        }
        // One item stands for all shadows of this camera. It has no renderer, by which Add knows
        // it, and carries the number from Shadows.Begin in First.
        if (hasShadows) items.Add(new(DrawItem.Sort(ShadowQueue, Solidity.Shadows, 0, 0, 0), null, Solidity.Shadows, shadows));
        // Runs of one mesh can have equal keys; CompareTo then goes by their first material.
        CollectionsMarshal.AsSpan(items).Sort();
    }

    /// <summary>Adds a mesh as runs of materials that are drawn together, and says whether it throws a shadow.</summary>
    private bool Collect(MeshRenderer mesh, in CameraView view, int index)
    {
        if (mesh.Mesh is null || mesh.GroupOpacity is var opacity && opacity <= Invisible) return false;
        var (bounds, place) = (mesh.Bounds, mesh.Object.ToWorld);
        // The sphere's radius is half the diagonal of the bounds times the length of the
        // transformed Y axis, which takes the mesh to be scaled evenly. A diagonal of 2 at scale 2
        // gives 2, or 3.2 with joints.
        var middle = Vector3.Transform(bounds.Centre, place);
        // Arms and legs reach further than the figure at rest.
        var radius = bounds.Size.Length() / 2 * Vector3.TransformNormal(Vector3.UnitY, place).Length() * (mesh.Joints.IsEmpty ? 1 : 1.6f);
        // Leaves before the shadow is added, so a mesh outside the view throws none into it.
        if (!view.Sees(middle, radius))
        {
            offstage.Add(mesh);
            return false;
        }
        var distance = view.Distance(middle);
        // Materials and submeshes go in pairs; what is left over on either side isn't drawn.
        var count = Math.Min(mesh.Materials.Length, mesh.Mesh.SubMeshes.Length);
        for (int i = 0, first = 0; i < count; first = i)
        {
            var (queue, solidity) = (mesh.Materials[i].Queue, SolidityOf(mesh.Materials[i], opacity));
            // Moves i to the end of the run. Two solid materials and a clear one, all of one
            // queue, give the runs 0 to 2 and 2 to 3, the end not included.
            while (++i < count && mesh.Materials[i].Queue == queue && SolidityOf(mesh.Materials[i], opacity) == solidity) { }
            // What fades needs everything behind it to be there.
            if (solidity == Solidity.Fading) queue = Math.Max(queue, Material.Transparent);
            items.Add(new(DrawItem.Sort(queue, solidity, distance, mesh.Order, index), mesh, solidity, first, i));
        }
        if (mesh.CastsShadow) Shadows.Add(mesh, view);
        return mesh.CastsShadow;
    }

    /// <summary>
    /// A material of alpha 1 in a group of opacity .5 is Fading, while .999 still passes as Solid.
    /// </summary>
    private static Solidity SolidityOf(Material material, float opacity) =>
        material.IsTransparent ? Solidity.Clear : material.Colour.A * opacity > 1 - Invisible ? Solidity.Solid : Solidity.Fading;

    /// <summary>A ground behind another is not drawn, nor painted; but what was painted of it is kept for when it is seen again.</summary>
    private void DropCoveredGrounds(in CameraView view)
    {
        var isCovered = false;
        // Goes from the last drawn to the first, so the cover is met before what it hides, and
        // removing an item moves none that is still to be visited.
        for (var i = items.Count - 1; i >= 0; i--)
        {
            if (items[i].Renderer is not Drawing ground || !(isCovered || ground.IsOpaque)) continue;
            if (!new FlatShape(ground, view.ToClip).FillsView) continue;
            if (!isCovered)
            {
                // A clipped or half faded ground stays in the list but hides nothing.
                isCovered = ground.Clip is null && ground.Tint.A * ground.GroupOpacity > 1 - Invisible;
                continue;
            }
            items.RemoveAt(i);
            if (!drawings.TryGetValue(ground, out var state)) continue;
            // Counts as seen, so that Tidy keeps the view although nothing is drawn.
            state.SeenIn = frame;
            if (state.Picture is { } picture) pictures.Touch(picture);
        }
    }

    private void LoadPictures(in CameraView view)
    {
        foreach (ref readonly var item in CollectionsMarshal.AsSpan(items))
            if (item.Renderer is Picture { Texture: { } texture } picture
                && Shows(picture, new(picture, view.ToClip), view.Window(picture.Clip)))
                textures.Expect(texture);
        textures.LoadExpected();
    }

    private static bool Shows(FlatRenderer flat, in FlatShape shape, Vector4? window) =>
        flat.Size is { X: > 0, Y: > 0 } && shape.IsWithin(window ?? all);

    private void Add(in DrawItem item, in CameraView view)
    {
        switch (item.Renderer)
        {
            case MeshRenderer mesh:
                commands.Add(new(item.Solidity, mesh, item.First, item.End - item.First, 0, mesh.GroupOpacity, view.Window(mesh.Clip)));
                break;
            case FlatRenderer flat:
                AddFlat(flat, view);
                break;
            default:
                commands.Add(new(Solidity.Shadows, null, item.First, 0, 0, 1, null));
                break;
        }
    }

    private void AddFlat(FlatRenderer flat, in CameraView view)
    {
        var shape = new FlatShape(flat, view.ToClip);
        var window = view.Window(flat.Clip);
        if (!Shows(flat, shape, window)) return;
        var (first, tint) = (Quads.Count, flat.Tint with { A = flat.Tint.A * flat.GroupOpacity });
        uint texture;
        if (flat is Drawing drawing)
        {
            ref var state = ref CollectionsMarshal.GetValueRefOrAddDefault(drawings, drawing, out _);
            state ??= new();
            state.SeenIn = frame;
            var (_, _, width, height) = view.Camera.Pixels;
            // May move the shape onto whole pixels, so the quad has to be added afterwards.
            state.Update(drawing, ref shape, new(width, height), pictures);
            if (state.Picture is not { } picture) return;
            texture = picture.Sheet.Texture;
            Quads.Add(shape, picture.PartOf(drawing.Size), picture.Uv, tint, window);
        }
        else if (flat is Picture { Texture: { } shown } still)
        {
            var (copy, part) = (textures[shown], still.Part);
            // Compares with the part that is shown: half of a texture 1000 high is 500, so it is
            // small below 350 pixels.
            var isSmall = shape.Pixels(view.Camera.Pixels.Height) < shown.Height * part.W * Small;
            // The counter is tested last, so only pictures that need smoothing use it up. The
            // others wait for a later frame.
            if (isSmall && !copy.IsSmooth && smoothingsLeft-- > 0) copy.Smooth();
            texture = copy.Id;
            Quads.Add(shape, new(0, 0, 1, 1), new(part.X, part.Y, part.X + part.Z, part.Y + part.W), tint, window);
        }
        else return;
        // Quads are only appended, so those of neighbouring commands adjoin and merging just adds
        // the counts: 2 from place 10 and 1 more become 3 from place 10.
        var count = Quads.Count - first;
        if (count == 0) return;
        // Neighbours with one texture become one step.
        if (commands.Count > firstCommand && commands[^1] is { Mesh: null, Solidity: Solidity.Clear } last && last.Texture == texture)
            commands[^1] = last with { Count = last.Count + count };
        else commands.Add(new(Solidity.Clear, null, first, count, texture, 1, null));
    }
}

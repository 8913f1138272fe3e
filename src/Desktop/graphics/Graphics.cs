/*
 * Draws the world in three steps that build on each other: Plan decides what is drawn and has
 * meshes and textures loaded, WriteTo puts the numbers behind each command into a FrameRecord, and
 * Draw paints the rectangles it is given. WriteTo and Draw walk the same passes and commands; the
 * area that WriteTo notes for a command has the command's index, and lets Draw skip what a
 * rectangle doesn't touch. Blending, culling, textures and programs go through one GpuState, which
 * must forget what it remembers whenever something else may have changed them.
 */
using System.Numerics;
using Raylib_cs;
using SkiaSharp;
using Zel.Engine;

namespace Zel.Desktop;

/// <summary>Draws a world as its cameras see it.</summary>
internal sealed class Graphics
{
    /// <summary>Pixels by which a figure on a page has to move before it is drawn anew. He breathes more slowly than frames pass.</summary>
    private const float Visible = .25f;

    /// <summary>
    /// Left, low, right and upper edge in clip space, where a view reaches from -1 to 1.
    /// </summary>
    private static readonly Vector4 wholeView = new(-1, -1, 1, 1);

    private readonly GpuState state = new();
    private readonly FrameClock clock = new();
    private readonly GpuCache<Mesh, MeshBuffers> meshes =
        new(static m => new(m), static b => b.Unload(), static m => m.Version, static (b, m) => b.Renew(m));
    private readonly GpuCache<Mesh, MeshReach> reaches = new(static m => new(m), static _ => { }, static m => m.Version);
    private readonly TextureStore pictures = new(isOnMesh: false), skins = new(isOnMesh: true);
    /// <summary>
    /// Indexed by the bits of MeshLook and filled at first use. LookOf joins four flags, which
    /// makes 16 combinations; a fifth flag would need a larger array.
    /// </summary>
    private readonly MeshProgram?[] programs = new MeshProgram?[16];
    private readonly FramePlan plan;
    private readonly uint white;

    /// <summary>Where each step of drawing may be seen.</summary>
    private readonly List<PixelArea> areas = [];

    /// <summary>Nothing is drawn outside.</summary>
    private PixelArea part;
    /// <summary>
    /// Goes up with each mesh drawn and is not reset between frames, so a program can tell whether
    /// the place it holds is that of the present mesh.
    /// </summary>
    private int subject;

    public unsafe Graphics()
    {
        plan = new(pictures);
        var pixel = uint.MaxValue;
        white = GpuTexture.Load(&pixel, 1, 1);
        RehearseTheUsual();
    }

    /// <summary>Draw calls of the last frame.</summary>
    public int Draws => state.Draws;

    /// <summary>Works out what is to be drawn; the graphics card hears of it only when pictures are new.</summary>
    public void Plan(World world, bool isStill)
    {
        // Tidying comes before planning, while nothing is being drawn. What the plan asks for
        // below counts as seen at the new time.
        var passed = clock.Next();
        plan.Tidy(passed);
        meshes.Tidy(passed);
        reaches.Tidy(passed);
        pictures.Tidy(passed);
        skins.Tidy(passed);
        plan.Make(world, isStill);
        foreach (ref readonly var command in plan.Commands)
        {
            if (command.Mesh is not { } seen) continue;
            Expect(seen.Materials.AsSpan(command.First, command.Count));
            // Read for its effect only: the cache loads or renews the buffers and marks them as
            // seen, so that they don't age out.
            _ = meshes[seen.Mesh!];
        }
        // A cut to six men who were out of sight would otherwise have to load them all in one frame.
        foreach (var renderer in plan.Offstage) Expect(renderer.Materials);
        pictures.LoadExpected();
        skins.LoadExpected();
        foreach (var renderer in plan.Offstage)
        {
            // Has must be asked before the next line puts the mesh into the cache; after it, no
            // mesh would count as new.
            if (!meshes.Has(renderer.Mesh!)) Rehearse(renderer.Materials, bends: !renderer.Joints.IsEmpty);
            _ = meshes[renderer.Mesh!];
            if (renderer.CastsShadow) plan.Shadows.Expect(renderer.Mesh!);
        }
    }

    /// <summary>
    /// Notes all that <see cref="Draw(Screen, ReadOnlySpan{PixelArea})"/> reads, after everything new has gone to the graphics card.
    /// </summary>
    public void WriteTo(FrameRecord record, Screen screen)
    {
        record.Begin(screen);
        areas.Clear();
        foreach (ref readonly var pass in plan.Passes)
        {
            var camera = pass.View.Camera;
            // The camera's numbers are a piece of their own: a new background or view changes its
            // whole rectangle, even where no command does.
            record.Add((camera.Pixels, camera.Clears, camera.Background, pass.View.ToClip, pass.View.ToLight));
            record.EndPiece(PixelArea.Of(camera.Pixels));
            foreach (ref readonly var command in plan.Commands[pass.First..pass.End])
            {
                // Exactly one area for each command, in the order of the plan, since Draw looks
                // them up by the command's index.
                areas.Add(command switch
                {
                    { Mesh: { } mesh } => Write(mesh, command, pass.View, record),
                    { Solidity: Solidity.Shadows } => plan.Shadows.WriteTo(record, command.First, camera.Pixels),
                    _ => plan.Quads.WriteTo(record, command, camera.Pixels),
                });
            }
        }
        record.End();
    }

    /// <param name="parts">All that is drawn anew; the rest stays as it is.</param>
    public void Draw(Screen screen, ReadOnlySpan<PixelArea> parts)
    {
        Begin();
        plan.Quads.Upload();
        plan.Shadows.Upload();
        foreach (var next in parts)
        {
            part = next;
            // Covers the whole screen but reaches only this part, as Limit cuts it. Parts of it
            // that no camera clears end up black.
            Clear(0, 0, screen.Width, screen.Height, Clears.Colour, Colour.Black);
            foreach (ref readonly var pass in plan.Passes)
            {
                var camera = pass.View.Camera;
                var (x, y, width, height) = camera.Pixels;
                // The viewport keeps its full size even for a small part, so everything falls on
                // the same pixels as before; only the scissor narrows.
                Rlgl.Viewport(x, y, width, height);
                Clear(x, y, width, height, camera.Clears, camera.Background);
                for (var i = pass.First; i < pass.End; i++)
                    if (!areas[i].Within(part).IsEmpty)
                        Draw(plan.Commands[i], pass.View);
            }
        }
        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
    }

    private void Begin()
    {
        state.Begin();
        Rlgl.EnableScissorTest();
        Rlgl.EnableDepthTest();
    }

    private void RehearseTheUsual()
    {
        Rehearse(Rehearsal.OfFigures, bends: true);
        Rehearse([Rehearsal.OfEffects], bends: false);
        plan.Shadows.Rehearse(state);
        foreach (var picture in Rehearsal.Pictures.Select(texture => pictures[texture]))
        {
            plan.Quads.Rehearse(state, picture.Id);
            picture.Smooth();
            // Making the shrunk copies leaves no texture in use, while the state still remembers
            // this one and would not bind it again. Begin makes it forget, and the picture is then
            // drawn once more with its new filter.
            Begin();
            plan.Quads.Rehearse(state, picture.Id);
        }
        Rlgl.DisableVertexArray();
    }

    /// <summary>Draws nothing with these materials, so that the driver has their shaders ready.</summary>
    private void Rehearse(ReadOnlySpan<Engine.Material> materials, bool bends)
    {
        foreach (var material in materials)
        {
            // Loading a texture leaves none in use.
            TextureOf(material);
            // Has to follow the loading above, so that the state no longer trusts the texture it
            // remembers.
            Begin();
            state.CullBacks(true);
            meshes[Rehearsal.Nothing].Use();
            Use(material, material.IsTransparent ? Blending.Over : Blending.None, bends);
            MeshBuffers.Draw(Rehearsal.Nothing.SubMeshes[0]);
        }
        Rlgl.DisableVertexArray();
    }

    /// <summary>
    /// The limit is set even when nothing is cleared, because the draw calls that follow rely on
    /// it.
    /// </summary>
    private void Clear(int x, int y, int width, int height, Clears clears, Colour colour)
    {
        Limit(new(x, y, x + width, y + height));
        if (clears == Clears.Nothing) return;
        // Clearing obeys the masks for colour and depth. Depth must be writable or it would keep
        // its old values; with Invisible the colours stay and only depth is emptied.
        state.Set(clears == Clears.Colour ? Blending.None : Blending.Invisible, writesDepth: true);
        SKColor paint = colour;
        Rlgl.ClearColor(paint.Red, paint.Green, paint.Blue, byte.MaxValue);
        Rlgl.ClearScreenBuffers();
    }

    private void Draw(in DrawCommand command, in CameraView view)
    {
        switch (command)
        {
            case { Mesh: { } mesh, Window: { } window }:
                SetWindow(window, view.Camera.Pixels);
                Draw(mesh, command, view);
                // Opens the scissor to the whole view again, or the next command would be cut by
                // this window.
                SetWindow(wholeView, view.Camera.Pixels);
                break;
            case { Mesh: { } mesh }:
                Draw(mesh, command, view);
                break;
            case { Solidity: Solidity.Shadows }:
                plan.Shadows.Draw(state, command.First);
                break;
            default:
                plan.Quads.Draw(state, command.Texture, command.First, command.Count);
                break;
        }
    }

    private void Expect(ReadOnlySpan<Engine.Material> materials)
    {
        foreach (var material in materials)
            if (material.Texture is { } texture)
                StoreOf(material).Expect(texture);
    }

    private uint TextureOf(Engine.Material material) => material.Texture is { } texture ? StoreOf(material)[texture].Id : white;

    /// <summary>Flat art on a mesh keeps all its colours, as pictures do: no shade of light would hide that some are missing.</summary>
    private TextureStore StoreOf(Engine.Material material) => material is { Shader: Shader.Unlit, IsTransparent: true } ? pictures : skins;

    private static MeshLook LookOf(Engine.Material material, bool bends) =>
        (material.Shader == Shader.Lit ? MeshLook.IsLit : 0) | (bends ? MeshLook.Bends : 0)
            | (material.Shader == Shader.GroundLine ? MeshLook.IsGroundLine : 0)
            | (!material.IsTransparent && material.Texture is { IsOpaque: false } ? MeshLook.IsCutOut : 0);

    /// <returns>where it may be seen</returns>
    private PixelArea Write(MeshRenderer renderer, in DrawCommand command, in CameraView view, FrameRecord record)
    {
        var (mesh, place) = (renderer.Mesh!, renderer.Object.ToWorld);
        // A quarter of a pixel in the object's own units: at 100 pixels per unit, .25 / 100 =
        // .0025. Without an orthographic camera the scale depends on distance, so it is 0. It is
        // set before the joints are read.
        if (renderer.Animator is { } animator) animator.Fineness = view.Camera.IsOrthographic ? Visible / PixelsPerMetre(place, view) : 0;
        var joints = renderer.Joints;
        record.Add((meshes[mesh].Id, command.Solidity, command.First, command.Opacity, command.Window ?? wholeView, place));
        record.Add(joints);
        // The number of materials isn't noted itself, but another count makes the piece longer or
        // shorter, and so different.
        foreach (var material in renderer.Materials.AsSpan(command.First, command.Count))
            record.Add((LookOf(material, bends: !joints.IsEmpty), TextureOf(material), material.WritesDepth ? 1 : 0,
                material.Colour, material.TextureScale, material.TextureOffset));
        // A rigid mesh is placed by its bounds; one with joints needs its reach, since a pose can
        // leave those bounds.
        return record.EndPiece(
            // All is drawn anew, as always where the camera moves, and nobody asks for the place.
            record.IsAllNew ? PixelArea.Of(view.Camera.Pixels)
            : joints.IsEmpty ? MeshReach.Of(mesh.Bounds, view, place) : reaches[mesh].In(view, place, joints));
    }

    /// <summary>
    /// The second row of the product is how far one step along the object's y axis goes in clip
    /// space. That is 2 wide, hence the half: M22 = .2 at a height of 1000 gives 100 pixels.
    /// Nothing is divided by w, so it holds for orthographic views only.
    /// </summary>
    private static float PixelsPerMetre(in Matrix4x4 place, in CameraView view)
    {
        var up = place * view.ToClip;
        return new Vector2(up.M21 * view.Camera.Pixels.Width, up.M22 * view.Camera.Pixels.Height).Length() / 2;
    }

    private MeshProgram Use(Engine.Material material, Blending blending, bool bends)
    {
        state.Set(blending, material.WritesDepth);
        var look = LookOf(material, bends);
        var program = programs[(int)look] ??= new(look);
        program.Use(state);
        state.Use(TextureOf(material));
        return program;
    }

    /// <summary>
    /// Cuts without squeezing, as the viewport stays. At a width of 800 an edge of -.5 lies at
    /// pixel (-.5 + 1) / 2 * 800 = 200. Edges are rounded rather than sizes, so windows that share
    /// an edge neither overlap nor leave a gap.
    /// </summary>
    private void SetWindow(Vector4 edges, (int X, int Y, int Width, int Height) pixels)
    {
        edges = Vector4.Clamp(edges, -Vector4.One, Vector4.One);
        int left = Pixel(edges.X, pixels.Width), low = Pixel(edges.Y, pixels.Height);
        Limit(new(pixels.X + left, pixels.Y + low, pixels.X + Pixel(edges.Z, pixels.Width), pixels.Y + Pixel(edges.W, pixels.Height)));

        static int Pixel(float edge, int length) => (int)MathF.Round((edge + 1) / 2 * length);
    }

    private void Limit(PixelArea area)
    {
        var seen = area.Within(part);
        Rlgl.Scissor(seen.Left, seen.Low, seen.Width, seen.Height);
    }

    private void Draw(MeshRenderer renderer, in DrawCommand command, in CameraView view)
    {
        var (mesh, place) = (renderer.Mesh!, renderer.Object.ToWorld);
        var joints = renderer.Joints;
        subject++;
        // A negative determinant means that the object is mirrored, which turns its triangles
        // round.
        state.CullBacks(true, place.GetDeterminant() < 0);
        meshes[mesh].Use();
        var isFading = command.Solidity == Solidity.Fading;
        // Depth first, then colour: only the outermost skin of a fading thing is seen.
        for (var round = isFading ? 0 : 1; round < 2; round++)
        {
            for (var i = command.First; i < command.First + command.Count; i++)
            {
                var material = renderer.Materials[i];
                // Only a fading mesh has a round 0. In round 1 whatever isn't solid is blended.
                var blending = round == 0 ? Blending.Invisible : command.Solidity == Solidity.Solid ? Blending.None : Blending.Over;
                var program = Use(material, blending, bends: !joints.IsEmpty);
                // Submeshes with the same look share a program, so place and joints are sent once
                // for each program and mesh, not for each submesh or round.
                if (program.Subject != subject)
                {
                    program.Subject = subject;
                    program.SetPlace(place, view, joints);
                }
                // Over expects colours multiplied with alpha: red .8 with alpha .5 at an opacity
                // of .5 gives alpha .25 and red .2.
                var colour = material.Colour;
                var alpha = colour.A * command.Opacity;
                program.SetSurface(new(colour.R * alpha, colour.G * alpha, colour.B * alpha, alpha),
                    new(material.TextureScale, material.TextureOffset.X, material.TextureOffset.Y));
                MeshBuffers.Draw(mesh.SubMeshes[i]);
                state.Draws++;
            }
        }
    }
}

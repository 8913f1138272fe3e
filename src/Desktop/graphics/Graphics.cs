using System.Numerics;
using Raylib_cs;
using SkiaSharp;
using Zel.Engine;

namespace Zel.Desktop;

/// <summary>Draws a world as its cameras see it.</summary>
internal sealed class Graphics
{
    private readonly GpuState state = new();
    private readonly FrameClock clock = new();
    private readonly GpuCache<Mesh, MeshBuffers> meshes =
        new(static m => new(m), static b => b.Unload(), static m => m.Version, static (b, m) => b.Renew(m));
    private readonly TextureStore pictures = new(isOnMesh: false), skins = new(isOnMesh: true);
    private readonly MeshProgram?[] programs = new MeshProgram?[16];
    private readonly FramePlan plan;
    private readonly uint white;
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
        var passed = clock.Next();
        plan.Tidy(passed);
        meshes.Tidy(passed);
        pictures.Tidy(passed);
        skins.Tidy(passed);
        plan.Make(world, isStill);
        foreach (ref readonly var command in plan.Commands)
            if (command.Mesh is { } seen)
                Expect(seen.Materials.AsSpan(command.First, command.Count));
        // A cut to six men who were out of sight would otherwise have to load them all in one frame.
        foreach (var renderer in plan.Offstage) Expect(renderer.Materials);
        pictures.LoadExpected();
        skins.LoadExpected();
        foreach (var renderer in plan.Offstage)
        {
            if (!meshes.Has(renderer.Mesh!)) Rehearse(renderer.Materials, bends: !renderer.Joints.IsEmpty);
            _ = meshes[renderer.Mesh!];
            if (renderer.CastsShadow) plan.Shadows.Expect(renderer.Mesh!);
        }
    }

    public void Draw(Screen screen)
    {
        Begin();
        plan.Quads.Upload();
        plan.Shadows.Upload();
        Clear(0, 0, screen.Width, screen.Height, Clears.Colour, Colour.Black);
        foreach (ref readonly var pass in plan.Passes)
        {
            var camera = pass.View.Camera;
            var (x, y, width, height) = camera.Pixels;
            Rlgl.Viewport(x, y, width, height);
            Clear(x, y, width, height, camera.Clears, camera.Background);
            foreach (ref readonly var command in plan.Commands[pass.First..pass.End]) Draw(command, pass.View);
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
            Begin();
            state.CullBacks(true);
            meshes[Rehearsal.Nothing].Use();
            Use(material, material.IsTransparent ? Blending.Over : Blending.None, bends);
            MeshBuffers.Draw(Rehearsal.Nothing.SubMeshes[0]);
        }
        Rlgl.DisableVertexArray();
    }

    private void Clear(int x, int y, int width, int height, Clears clears, Colour colour)
    {
        Rlgl.Scissor(x, y, width, height);
        if (clears == Clears.Nothing) return;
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
                SetWindow(new(-1, -1, 1, 1), view.Camera.Pixels);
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

    private MeshProgram Use(Engine.Material material, Blending blending, bool bends)
    {
        state.Set(blending, material.WritesDepth);
        var look = (material.Shader == Shader.Lit ? MeshLook.IsLit : 0) | (bends ? MeshLook.Bends : 0)
            | (material.Shader == Shader.GroundLine ? MeshLook.IsGroundLine : 0)
            | (!material.IsTransparent && material.Texture is { IsOpaque: false } ? MeshLook.IsCutOut : 0);
        var program = programs[(int)look] ??= new(look);
        program.Use(state);
        state.Use(TextureOf(material));
        return program;
    }

    private static void SetWindow(Vector4 edges, (int X, int Y, int Width, int Height) pixels)
    {
        edges = Vector4.Clamp(edges, -Vector4.One, Vector4.One);
        int left = Pixel(edges.X, pixels.Width), low = Pixel(edges.Y, pixels.Height);
        Rlgl.Scissor(pixels.X + left, pixels.Y + low, Pixel(edges.Z, pixels.Width) - left, Pixel(edges.W, pixels.Height) - low);

        static int Pixel(float edge, int length) => (int)MathF.Round((edge + 1) / 2 * length);
    }

    private void Draw(MeshRenderer renderer, in DrawCommand command, in CameraView view)
    {
        var (mesh, place) = (renderer.Mesh!, renderer.Object.ToWorld);
        var joints = renderer.Joints;
        subject++;
        state.CullBacks(true, place.GetDeterminant() < 0);
        meshes[mesh].Use();
        var isFading = command.Solidity == Solidity.Fading;
        // Depth first, then colour: only the outermost skin of a fading thing is seen.
        for (var round = isFading ? 0 : 1; round < 2; round++)
        {
            for (var i = command.First; i < command.First + command.Count; i++)
            {
                var material = renderer.Materials[i];
                var blending = round == 0 ? Blending.Invisible : command.Solidity == Solidity.Solid ? Blending.None : Blending.Over;
                var program = Use(material, blending, bends: !joints.IsEmpty);
                if (program.Subject != subject)
                {
                    program.Subject = subject;
                    program.SetPlace(place, view, joints);
                }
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

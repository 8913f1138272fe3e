/*
 * Builds the mesh shader in the form that a MeshLook asks for and sets its uniforms. The
 * constructor puts one #define for each flag ahead of the shared source, then looks up where the
 * uniforms are. A form lacks the uniforms that its code does not read, so SetPlace skips those
 * whose place is negative. Use comes before SetPlace and SetSurface, as uniforms go to the program
 * in use.
 */
using System.Numerics;

namespace Zel.Desktop;

[Flags]
internal enum MeshLook
{
    Plain = 0,
    /// <summary>Warm light from the front, cool light from behind.</summary>
    IsLit = 1,
    /// <summary>Bent by joints.</summary>
    Bends = 2,
    /// <summary>Nothing is drawn where the texture is clear.</summary>
    IsCutOut = 4,
    /// <summary>Never thinner than a pixel, with soft edges.</summary>
    IsGroundLine = 8,
}

/// <summary>The shader of meshes in one of its forms.</summary>
internal sealed class MeshProgram
{
    /// <summary>
    /// Three rows for each joint make the 225 vectors of the shader's array; the two numbers must
    /// change together.
    /// </summary>
    public const int MostJoints = 75;

    /// <summary>
    /// Vectors stand left of the matrices, as in System.Numerics. Joint 2 reads rows 6 to 8, and
    /// the four joints are blended by their shares before the vertex is bent. For a ground line the
    /// place is its middle and the normal reaches to its edge. If half the width is 2 pixels, span
    /// is .5 and the edge moves out to 1.625 half widths, or 3.25 pixels, which leaves 1.25 pixels
    /// for the soft edge. The fragment shader finds span in uv.y.
    /// </summary>
    private const string Vertex = """
        layout(location = 0) in vec3 vertexPlace;
        layout(location = 1) in vec3 vertexNormal;
        layout(location = 2) in vec2 vertexUv;
        layout(location = 3) in vec4 vertexColour;
        uniform mat4 toClip;
        uniform vec4 colour;
        uniform vec4 uvShape;
        out vec2 uv;
        out vec4 tint;
        #ifdef LIT
        uniform mat4 toLight;
        out vec3 normal;
        #endif
        #ifdef BENDS
        layout(location = 4) in vec4 vertexJoints;
        layout(location = 5) in vec4 vertexShares;
        uniform vec4 joints[225];
        #endif
        #ifdef LINE
        uniform vec4 pixels;

        // How many half widths of the line one pixel spans. Along a straight line that grows evenly, so its ends are enough to ask.
        float pixelSpan(vec4 middle, vec3 across)
        {
            vec3 scale = vec3(pixels.xy * 0.5, 1.0);
            vec3 c = (middle * toClip).xyw * scale;
            vec3 a = (vec4(across, 0.0) * toClip).xyw * scale;
            vec3 l = (vec4(across.z, 0.0, -across.x, 0.0) * toClip).xyw * scale;
            vec3 line = cross(c, l);
            return c.z * length(line.xy) / max(abs(dot(line, a)), 1e-3);
        }
        #endif

        void main()
        {
            vec4 place = vec4(vertexPlace, 1.0);
            vec3 way = vertexNormal;
        #ifdef BENDS
            ivec4 j = ivec4(vertexJoints) * 3;
            vec4 s = vertexShares;
            vec4 x = joints[j.x] * s.x + joints[j.y] * s.y + joints[j.z] * s.z + joints[j.w] * s.w;
            vec4 y = joints[j.x + 1] * s.x + joints[j.y + 1] * s.y + joints[j.z + 1] * s.z + joints[j.w + 1] * s.w;
            vec4 z = joints[j.x + 2] * s.x + joints[j.y + 2] * s.y + joints[j.z + 2] * s.z + joints[j.w + 2] * s.w;
            place = vec4(dot(x, place), dot(y, place), dot(z, place), 1.0);
            way = vec3(dot(x.xyz, way), dot(y.xyz, way), dot(z.xyz, way));
        #endif
        #ifdef LIT
            normal = (vec4(way, 0.0) * toLight).xyz;
        #endif
        #ifdef LINE
            float span = pixelSpan(place, way);
            place.xyz += way * (1.0 + 1.25 * span);
            uv = vec2(vertexUv.x * (1.0 + 1.25 * span), span);
        #else
            uv = vertexUv * uvShape.xy + uvShape.zw;
        #endif
            tint = vec4(vertexColour.rgb * vertexColour.a, vertexColour.a) * colour;
            gl_Position = place * toClip;
        }
        """;

    // The light stands still as the viewer sees it: x right, y up, z away from him.
    private const string Fragment = """
        in vec2 uv;
        in vec4 tint;
        uniform sampler2D picture;
        out vec4 result;
        #ifdef LIT
        in vec3 normal;
        const vec3 key = vec3(-0.404, 0.606, -0.686);
        const vec3 right = vec3(0.762, 0.381, 0.524);
        const vec3 left = vec3(-0.812, 0.334, 0.478);

        vec3 light()
        {
            vec3 n = normalize(normal);
            return mix(vec3(0.42, 0.40, 0.42), vec3(0.58, 0.59, 0.62), n.y * 0.5 + 0.5)
                + vec3(0.56, 0.50, 0.41) * max(dot(n, key), 0.0)
                + vec3(0.36, 0.46, 0.54) * (max(dot(n, right), 0.0) + max(dot(n, left), 0.0));
        }
        #endif

        void main()
        {
        #ifdef LINE
            // What is thinner than a pixel is drawn a pixel wide, and paler for it.
            float span = max(uv.y, 1e-4), halfWidth = 1.0 / span;
            float cover = clamp(max(halfWidth, 0.55) - abs(uv.x) / span + 0.5, 0.0, 1.0);
            vec4 paint = tint * cover * min(0.5 + halfWidth, 1.0);
        #else
            vec4 paint = texture(picture, uv) * tint;
        #endif
        #ifdef CUT
            if (paint.a < 0.5 * tint.a) discard;
            paint = vec4(paint.rgb / paint.a, 1.0) * tint.a;
        #endif
        #ifdef LIT
            paint.rgb *= light();
        #endif
            result = paint;
        }
        """;

    /// <summary>
    /// The names must match the #ifdef lines exactly, as a wrong one would leave its part out
    /// without an error. CUT compares with half of tint.a, so that fading a mesh does not widen its
    /// holes, and divides by alpha to undo the premultiplied texture.
    /// </summary>
    private static readonly (MeshLook Look, string Name)[] switches =
        [(MeshLook.IsLit, "LIT"), (MeshLook.Bends, "BENDS"), (MeshLook.IsCutOut, "CUT"), (MeshLook.IsGroundLine, "LINE")];

    private readonly GpuProgram program;
    private readonly int toClip, toLight, colour, uvShape, joints, pixels;

    public MeshProgram(MeshLook look)
    {
        // GLSL wants #version ahead of everything else, so it cannot stand in the shared source.
        // IsLit with Bends gives that line, then #define LIT and #define BENDS.
        var head = "#version 330\n" + string.Concat(switches.Where(s => look.HasFlag(s.Look)).Select(s => $"#define {s.Name}\n"));
        program = new(head + Vertex, head + Fragment);
        (toClip, toLight, colour) = (program.Place("toClip"), program.Place("toLight"), program.Place("colour"));
        (uvShape, joints, pixels) = (program.Place("uvShape"), program.Place("joints"), program.Place("pixels"));
    }

    /// <summary>Belongs to the mesh that its uniforms were last set for.</summary>
    public int Subject { get; set; }

    public void Use(GpuState state) => state.Use(program);

    /// <summary>
    /// The joints are three rows each, in the order of the joint numbers in the vertices. They are
    /// read only by a form that bends.
    /// </summary>
    public void SetPlace(in Matrix4x4 place, in CameraView view, ReadOnlySpan<Vector4> joints)
    {
        GpuProgram.Set(toClip, place * view.ToClip);
        if (toLight >= 0) GpuProgram.Set(toLight, place * view.ToLight);
        if (pixels >= 0) GpuProgram.Set(pixels, new Vector4(view.Camera.Pixels.Width, view.Camera.Pixels.Height, 0, 0));
        // More rows than the shader's array holds are cut off, so a vertex must not refer to joint
        // 75 or beyond.
        if (this.joints >= 0) GpuProgram.Set(this.joints, joints[..Math.Min(joints.Length, MostJoints * 3)]);
    }

    /// <summary>
    /// The colour multiplies a vertex colour that already carries its own alpha, and nothing
    /// multiplies the uniform's red, green and blue by its alpha. The first two numbers of uvShape
    /// stretch the texture coordinates and the last two move them: (.5, .5, .5, 0) takes (1, 1) to
    /// (1, .5). Ground lines do not read it.
    /// </summary>
    public void SetSurface(Vector4 colour, Vector4 uvShape)
    {
        GpuProgram.Set(this.colour, colour);
        GpuProgram.Set(this.uvShape, uvShape);
    }
}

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
}

/// <summary>The shader of meshes in one of its forms.</summary>
internal sealed class MeshProgram
{
    public const int MostJoints = 75;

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
            uv = vertexUv * uvShape.xy + uvShape.zw;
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
            vec4 paint = texture(picture, uv) * tint;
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

    private readonly GpuProgram program;
    private readonly int toClip, toLight, colour, uvShape, joints;

    public MeshProgram(MeshLook look)
    {
        var head = "#version 330\n" + (look.HasFlag(MeshLook.IsLit) ? "#define LIT\n" : "") + (look.HasFlag(MeshLook.Bends) ? "#define BENDS\n" : "")
            + (look.HasFlag(MeshLook.IsCutOut) ? "#define CUT\n" : "");
        program = new(head + Vertex, head + Fragment);
        (toClip, toLight, colour) = (program.Place("toClip"), program.Place("toLight"), program.Place("colour"));
        (uvShape, joints) = (program.Place("uvShape"), program.Place("joints"));
    }

    /// <summary>Belongs to the mesh that its uniforms were last set for.</summary>
    public int Subject { get; set; }

    public void Use(GpuState state) => state.Use(program);

    public void SetPlace(in Matrix4x4 toClip, in Matrix4x4 toLight, ReadOnlySpan<Vector4> joints)
    {
        GpuProgram.Set(this.toClip, toClip);
        if (this.toLight >= 0) GpuProgram.Set(this.toLight, toLight);
        if (this.joints >= 0) GpuProgram.Set(this.joints, joints[..Math.Min(joints.Length, MostJoints * 3)]);
    }

    public void SetSurface(Vector4 colour, Vector4 uvShape)
    {
        GpuProgram.Set(this.colour, colour);
        GpuProgram.Set(this.uvShape, uvShape);
    }
}

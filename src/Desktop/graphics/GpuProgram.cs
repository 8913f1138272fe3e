/*
 * Turns two shader sources into one program on the graphics card and sets its uniforms. The static
 * Set methods name no program: they write to the one in use, so Use has to come before them.
 */
using System.Numerics;
using Raylib_cs;

namespace Zel.Desktop;

/// <summary>A compiled shader.</summary>
internal sealed unsafe class GpuProgram
{
    private readonly uint id;

    public GpuProgram(string vertex, string fragment)
    {
        using var first = vertex.ToUtf8Buffer();
        using var second = fragment.ToUtf8Buffer();
        id = Rlgl.LoadShaderCode(first.AsPointer(), second.AsPointer());
    }

    public void Use() => Rlgl.EnableShader(id);

    /// <summary>The number of a uniform; to be asked for once.</summary>
    public int Place(string uniform)
    {
        using var name = uniform.ToUtf8Buffer();
        return Rlgl.GetLocationUniform(id, name.AsPointer());
    }

    public static void Set(int place, in Matrix4x4 value) => Rlgl.SetUniformMatrix(place, value);

    public static void Set(int place, Vector4 value) => Rlgl.SetUniform(place, &value, (int)ShaderUniformDataType.Vec4, 1);

    public static void Set(int place, ReadOnlySpan<Vector4> values)
    {
        // An empty span gives a null pointer and a count of 0, so nothing is written.
        fixed (Vector4* first = values) Rlgl.SetUniform(place, first, (int)ShaderUniformDataType.Vec4, values.Length);
    }
}

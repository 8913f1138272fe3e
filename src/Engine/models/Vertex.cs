using System.Numerics;
using System.Runtime.InteropServices;

namespace Zel.Engine;

/// <summary>One corner of a mesh, laid out as the graphics card reads it (44 bytes).</summary>
/// <param name="Colour">red, green, blue, alpha from the lowest byte up; baked shade, to be multiplied with the texture</param>
/// <param name="Joints">up to four joints that move this corner, the first in the lowest byte</param>
/// <param name="Weights">their shares, which add up to 255; all 0 when the mesh has no skeleton</param>
[StructLayout(LayoutKind.Sequential, Pack = 4)]
public record struct Vertex(Vector3 Position, Vector3 Normal, Vector2 Uv, uint Colour = uint.MaxValue, uint Joints = 0, uint Weights = 0)
{
    public const int Size = 44;
}

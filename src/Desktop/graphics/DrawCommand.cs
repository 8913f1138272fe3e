using System.Numerics;
using Zel.Engine;

namespace Zel.Desktop;

/// <summary>One step of drawing a frame: some rectangles with one texture, or some materials of a mesh, or all shadows.</summary>
internal readonly record struct DrawCommand(
    Solidity Solidity, MeshRenderer? Mesh, int First, int Count, uint Texture, float Opacity, Vector4? Window);

/// <summary>The steps that belong to one camera.</summary>
internal readonly record struct CameraPass(CameraView View, int First, int End);

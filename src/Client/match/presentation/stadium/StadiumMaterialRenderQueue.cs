using Zel.Engine;

namespace Zel.Match;

/// <summary>Puts materials into the order in which a scene wants them drawn.</summary>
public sealed class StadiumMaterialRenderQueue : Component
{
    public Material[] materials { get; init; } = [];

    /// <summary>A place for each of them.</summary>
    public int[] renderQueue { get; init; } = [];

    protected override void OnCreate()
    {
        foreach (var (material, queue) in materials.Zip(renderQueue)) material.Queue = queue;
    }
}

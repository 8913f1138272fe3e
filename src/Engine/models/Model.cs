namespace Zel.Engine;

/// <summary>What a model file holds: one mesh for each of its objects, in drawing order.</summary>
public sealed class Model(string name, Mesh[] meshes)
{
    public string Name { get; } = name;
    public IReadOnlyList<Mesh> Meshes { get; } = meshes;

    /// <summary>The mesh of that name, or nothing.</summary>
    public Mesh? this[string mesh] => meshes.FirstOrDefault(m => m.Name == mesh);
}

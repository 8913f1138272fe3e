namespace Zel.Engine;

/// <summary>The range of a mesh's indices that one material covers.</summary>
public readonly record struct SubMesh(string Material, int First, int Count);

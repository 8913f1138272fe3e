namespace Zel.Engine;

/// <summary>What ships with the game, found by name without an ending ("GUI/ClubhouseBack/bgGrid"); null when missing.</summary>
public interface IResources
{
    string? Text(string name);

    Texture? Texture(string name);

    Model? Model(string name);

    /// <summary>All clips of a file; empty when it is missing.</summary>
    IReadOnlyList<Clip> Clips(string name);

    /// <summary>Any other file, by its name with the ending.</summary>
    Stream? Open(string file);
}

public sealed class NoResources : IResources
{
    public string? Text(string name) => null;
    public Texture? Texture(string name) => null;
    public Model? Model(string name) => null;
    public IReadOnlyList<Clip> Clips(string name) => [];
    public Stream? Open(string file) => null;
}

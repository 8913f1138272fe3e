namespace Zel.Engine;

/// <summary>What ships with the game, found by name without an ending ("GUI/ClubhouseBack/bgGrid"); null when missing.</summary>
public interface IResources
{
    string? Text(string path);

    Texture? Texture(string path);

    Mesh? Mesh(string path);

    Clip? Clip(string name);

    Stream? Open(string path);
}

public sealed class NoResources : IResources
{
    public string? Text(string path) => null;
    public Texture? Texture(string path) => null;
    public Mesh? Mesh(string path) => null;
    public Clip? Clip(string name) => null;
    public Stream? Open(string path) => null;
}

namespace Zel.ContentBuilder;

/// <summary>A file of the content folder, and the name under which the game finds it (with the ending that it has after its conversion).</summary>
internal sealed record Source(string Path, string Name);

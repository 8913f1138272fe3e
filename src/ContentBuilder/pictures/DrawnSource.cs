namespace Zel.ContentBuilder;

/// <summary>A picture that takes a while to draw, so the build keeps it for the next time.</summary>
internal abstract record DrawnSource(string Path, string Name) : Source(Path, Name);

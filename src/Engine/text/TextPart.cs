namespace Zel.Engine;

/// <summary>A stretch of a text that has a style of its own.</summary>
public readonly record struct TextPart(string Text, TextStyle Style);

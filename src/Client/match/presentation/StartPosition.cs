using Zel.Engine;

namespace Zel.Match;

/// <summary>Marks where somebody stands, and which way he looks, when a scene begins.</summary>
public sealed class StartPosition : Component;

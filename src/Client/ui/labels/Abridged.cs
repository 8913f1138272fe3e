using Zel.Engine;

namespace Zel;

/// <summary>
/// Says that the texts on and below its object may end with "…": a name that a player chose, or the beginning of what stands whole
/// elsewhere. Any other text that is cut counts as a fault.
/// </summary>
public sealed class Abridged : Component;

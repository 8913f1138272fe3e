namespace Zel.Engine;

/// <summary>Which other clips end when one begins.</summary>
public enum PlayMode
{
    StopSameLayer,
    StopAll
}

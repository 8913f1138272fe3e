namespace Zel.Engine;

/// <summary>Something that cameras can see. It is drawn while it works and a camera looks at its object's layer.</summary>
public abstract class Renderer : Component
{
    /// <summary>Its box in its own coordinates.</summary>
    public abstract Bounds Bounds { get; }

    /// <summary>Among equally deep neighbours the higher one lies on top.</summary>
    public int Order { get; set; }
}

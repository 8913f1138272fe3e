namespace Zel.Engine;

/// <summary>Something that cameras can see. It is drawn while it works and a camera looks at its object's layer.</summary>
public abstract class Renderer : Component
{
    private NearestAbove<ClipArea> clip;
    private NearestAbove<Opacity> opacity;

    /// <summary>It works, or did until a moment ago and still fades.</summary>
    public bool IsSeen => IsListed && IsAlive;

    /// <summary>Its box in its own coordinates.</summary>
    public abstract Bounds Bounds { get; }

    /// <summary>Among equally deep neighbours the higher one lies on top.</summary>
    public int Order { get; set; }

    /// <summary>The window that it shows through, null when nothing cuts it.</summary>
    public ClipArea? Clip => clip.Of(Object);

    /// <summary>How much the groups it belongs to let through, from 0 to 1.</summary>
    public float GroupOpacity => opacity.Of(Object)?.Total ?? 1;

    internal bool IsLingering { get; set; }

    internal override bool IsListed => IsOn || IsLingering;

    /// <summary>What takes a colour: the piece itself or each of its materials.</summary>
    public virtual IEnumerable<IColoured> ColouredParts => this is IColoured own ? [own] : [];
}

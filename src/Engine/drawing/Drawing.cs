using System.Numerics;
using SkiaSharp;

namespace Zel.Engine;

/// <summary>
/// Flat art drawn as vectors. It is painted at the window's real resolution when it is first seen, and again only after
/// <see cref="Repaint"/>, a new size or another resolution; between those it is a plain textured rectangle.
/// </summary>
public abstract class Drawing : FlatRenderer
{
    public override Vector2 Size
    {
        get => base.Size;
        set
        {
            if (base.Size == value) return;
            base.Size = value;
            Repaint();
        }
    }

    /// <summary>Units painted beyond each edge, for shadows and edges that stand out.</summary>
    public virtual float Bleed => 0;

    /// <summary>
    /// All that <see cref="Paint"/> may touch, in units, y down: the rectangle and its bleed, or the part of them that is used.
    /// </summary>
    public virtual SKRect PaintedArea => new(-Bleed, -Bleed, Size.X + Bleed, Size.Y + Bleed);

    /// <summary>Rises with every change of what is painted.</summary>
    public int Version { get; private set; }

    /// <summary>
    /// Drawings with equal keys look alike and share one painted picture: a record of everything that
    /// <see cref="Paint"/> depends on besides the size. Null when the drawing is one of its kind.
    /// </summary>
    public virtual object? Key => null;

    /// <summary>It fills its rectangle, and nothing shows through.</summary>
    public virtual bool IsOpaque => false;

    /// <summary>Text must lie on whole pixels to be sharp; large surfaces need not.</summary>
    public virtual bool SnapsToPixels => false;

    public void Repaint()
    {
        Version++;
        OnRepaint();
    }

    /// <summary>For what a drawing works out once and keeps until something changes.</summary>
    protected virtual void OnRepaint() { }

    /// <summary>Paints in units, y down, from (0, 0) to <see cref="FlatRenderer.Size"/>.</summary>
    public abstract void Paint(SKCanvas canvas);
}

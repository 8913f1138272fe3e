using Zel.Engine;

namespace Zel;

/// <summary>Tells the selected row from the one under the pointer, where it has no position plate to do so.</summary>
public sealed class SelectionMark : Component, IFace
{
    private const float Width = 4, Height = 36;

    private readonly Plate bar = new() { IsSlanted = false, Tint = Theme.Accent, Size = new(Width, Height), Enabled = false };

    public FaceState State
    {
        get;
        set => bar.Enabled = (field = value).HasFlag(FaceState.Selected);
    }

    public static Area PutInto(Area row)
    {
        var mark = new SelectionMark();
        return row.Put(Edge.Left, Width / 2, 0, mark.bar, mark);
    }
}

using System.Numerics;
using SkiaSharp;
using Zel.Engine;

namespace Zel;

/// <summary>One of several choices: a tab, an item of a menu. The chosen one lies on a slanted accent plate.</summary>
public sealed class TabFace : Face
{
    public const float UsualInset = 2;

    /// <summary>The space between its edges and the plate.</summary>
    public float Inset { get; set; } = UsualInset;

    /// <summary>The one beside it that moves from choice to choice; without it the chosen one has its own.</summary>
    public Plate? SharedPlate { get; init; }

    /// <summary>The colour of its words while nobody looks at it.</summary>
    public Colour Rest { get; init; } = Theme.Muted;

    /// <summary>The current choice; its words are bold.</summary>
    public bool IsChosen => IsSelected;

    public override Colour LabelColour =>
        IsDisabled ? Theme.Faint
        : IsOnPlate && IsSelected ? Theme.OnAccent
        // Under the pointer its own ground covers a plate that leaves.
        : Colour.Mix(IsOnPlate ? Theme.OnAccent : Rest, Theme.Text, Hover);

    public override object? Key => (base.Key, Inset, SharedPlate is null);

    public override float Bleed => Slant.Overhang(Size.Y) + 8;

    /// <summary>A shared plate is still on its way when the choice changes: words are dark where it lies, and only there.</summary>
    private bool IsOnPlate => SharedPlate is null ? IsSelected : IsBehind(SharedPlate.Object.LocalPosition - Object.LocalPosition);

    public override void Paint(SKCanvas canvas)
    {
        var fill = IsSelected && !IsDisabled
            ? Theme.Accent with { A = SharedPlate is null ? 1 : 0 }
            : Theme.Raised with { A = IsSelected ? 1 : Hover };
        using var paint = Slant.Paint(fill);
        if (fill.A > 0) canvas.DrawSlanted(SKRect.Inflate(new(0, 0, Size.X, Size.Y), -Inset, -Inset), Theme.ControlRadius, paint);
        PaintFocus(canvas, Theme.ControlRadius, isSlanted: true);
    }

    private bool IsBehind(Vector3 way) => MathF.Abs(way.X) < Size.X / 2 && MathF.Abs(way.Y) < Size.Y / 2;
}

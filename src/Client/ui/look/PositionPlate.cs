/*
 * Draws a position's letters centred on a plate, which is straight and dark at rest, and slanted
 * on accent when selected. Selection can be set directly or through IFace.State, and both ways end
 * in IsSelected, which repaints.
 */
using SkiaSharp;
using Zel.Engine;

namespace Zel;

/// <summary>The letters of a footballer's position; slanted and lit when he is chosen.</summary>
public sealed class PositionPlate : Drawing, IFace
{
    private string position = "";
    private bool isSelected;

    public PositionPlate() => Size = new(48);

    /// <summary>"GK", "DF", "MF" or "FW".</summary>
    public string Position
    {
        get => position;
        set
        {
            position = value;
            Repaint();
        }
    }

    public bool IsSelected
    {
        get => isSelected;
        set
        {
            isSelected = value;
            Repaint();
        }
    }

    /// <summary>Follows the row that it lies on.</summary>
    FaceState IFace.State
    {
        get => isSelected ? FaceState.Selected : FaceState.Normal;
        set
        {
            // Only the Selected flag counts; hover, press and focus are dropped. It toggles just
            // when the flag differs, so a row that is merely hovered causes no repaint.
            if (value.HasFlag(FaceState.Selected) != isSelected) IsSelected = !isSelected;
        }
    }

    /// <summary>Lets the picture below shine through a little.</summary>
    public bool IsOn3D { get; set; }

    public override object? Key => (typeof(PositionPlate), position, isSelected, IsOn3D);

    public override bool SnapsToPixels => true;

    /// <summary>
    /// Room for the leaning corners is kept even when the plate is straight, so selecting does not
    /// change it; at a height of 48 it is about 6.1.
    /// </summary>
    public override float Bleed => Slant.Overhang(Size.Y) + 1;

    public override void Paint(SKCanvas canvas)
    {
        var plate = new SKRect(0, 0, Size.X, Size.Y);
        using var fill = Slant.Paint(isSelected ? Theme.Accent : IsOn3D ? Theme.WellOn3D : Theme.Well);
        if (isSelected) canvas.DrawSlanted(plate, Theme.PlateRadius, fill);
        else canvas.DrawRoundRect(plate, Theme.PlateRadius, Theme.PlateRadius, fill);
        // The letters take .38 of the height within limits: 48 gives about 18.2, while 30 would
        // give 11.4 and is raised to 13.
        var style = TextStyles.Position with
        {
            Size = Math.Clamp(Size.Y * .38f, 13, 30),
            Colour = isSelected ? Theme.OnAccent : Theme.Position(position),
        };
        canvas.DrawCentred(position, style, Size / 2);
    }
}

/*
 * Dresses a label button as an input well: creation adds the face and a chevron child, state
 * changes tint the chevron, and Arrange divides the width between the two.
 */
using Zel.Engine;

namespace Zel;

/// <summary>A well with a value on the left and, on the right, the sign that there is more to choose from.</summary>
public sealed class DropDownButton : LabelButton
{
    private const float SignSize = 20;

    private readonly Icon sign = new() { Symbol = "chevron-down", Size = new(SignSize) };

    public DropDownButton() => Style = TextStyles.Choice;

    protected override void OnCreate()
    {
        Object.GetOrAdd<InputFace>();
        // Attached before the base class runs, because Arrange moves the object that the sign gets
        // here.
        Object.Children.Add(new SceneObject("Sign") { Layer = Object.Layer, Components = { sign } });
        base.OnCreate();
    }

    protected override void OnState()
    {
        base.OnState();
        sign.Tint = controlIsEnabled ? Theme.Muted : Theme.Faint with { A = Theme.UnavailableAlpha };
    }

    protected override void Arrange()
    {
        sign.Object.LocalPosition = new(Size.X / 2 - Theme.RowPadding - SignSize / 2, 0, 0);
        if (view is null) return;
        (view.drawAlign, view.VerticalAlign) = (Label.Align.Left, VerticalAlign.Middle);
        (view.textWidth, view.textHeight) = (Size.X - 3 * Theme.RowPadding - SignSize, Size.Y);
        // Half of what the sign and one padding take, to the left: the text then starts one
        // padding from the left edge and ends one before the sign.
        view.Object.LocalPosition = new(-(SignSize + Theme.RowPadding) / 2, 0, 0);
    }
}

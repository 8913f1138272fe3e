using Zel.Engine;

namespace Zel.Competitions;

/// <summary>The place of a helper among the chosen ones, on an accent plate.</summary>
internal sealed class ChoiceNumber : Composite
{
    private const float Side = 36;

    private readonly Plate plate = new() { Size = new(Side), Tint = Theme.Accent, Enabled = false };
    private readonly Label digit = TextLine.Centre("", TextStyles.Value with { Colour = Theme.OnAccent }, Side);

    /// <summary>0 shows nothing.</summary>
    public int Number
    {
        set => (plate.Enabled, digit.Text) = (value > 0, value > 0 ? $"{value}" : "");
    }

    protected override IEnumerable<SceneObject> Build() => [Piece.At(0, 0, plate), Piece.At(0, 0, -1, digit)];
}

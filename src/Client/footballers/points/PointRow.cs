/*
 * Draws one ability of a footballer with its value, the points added, a meter and the minus and
 * plus buttons. The row keeps no count of its own: a click asks the window to change Points, the
 * window raises Changed, and the layout's handler calls Show, which fetches the new count. Build
 * lays the pieces out, but the added points and the meter are filled by Show alone.
 */
using System.Globalization;
using Zel.Engine;
using static Zel.Piece;

namespace Zel.Footballers;

/// <summary>An ability with the points added to it, and the buttons that move them. It grows to the right of its object.</summary>
internal sealed class PointRow(PlayerStatusSetup window, Ability ability, float width) : Composite
{
    private const float Side = Theme.HitMinimum, Gap = 8, AddedWidth = 24, MeterLine = -15, TextLineY = 6;

    /// <summary>The meter goes on a little behind the cap, so that its mark is seen as one.</summary>
    private const float CapShare = .94f;

    private readonly Label added = TextLine.Left("", TextStyles.Value, AddedWidth + Gap);
    private readonly MeterFace meter = new();

    public Ability Ability => ability;
    public LabelButton Minus { get; } = Button("minus", () => window.UpdateFootballerParameter(ability, -1));
    public LabelButton Plus { get; } = Button("plus", () => window.UpdateFootballerParameter(ability, 1));

    /// <summary>
    /// The value without the points added here; Points leaves the footballer himself unchanged.
    /// </summary>
    private int Value => ability.ValueOf(window.Points.Footballer);

    public void Show()
    {
        var points = window.Points;
        // Value and bonus are shares of the cap, shrunk by .94: with a cap of 100, a value of 80
        // and 5 added give .752 and .047. A full ability ends at .94, where Build puts the mark.
        var count = points.AddedTo(ability);
        (added.Text, added.textColor) = (Digits(count), count > 0 ? Theme.Accent : Theme.Text);
        (meter.Value, meter.Bonus) = (Value * CapShare / points.PARAM_MAX, count * CapShare / points.PARAM_MAX);
        // Minus needs a point that was added here, plus needs a point left and room below the cap.
        Minus.controlIsEnabled = points.CanChange(ability, -1);
        Plus.controlIsEnabled = points.CanChange(ability, 1);
    }

    protected override IEnumerable<SceneObject> Build()
    {
        // What the two buttons, their gap and 12 more leave for text and meter.
        var end = width - 2 * Side - Gap - 12;
        meter.Size = new(end, Theme.MeterHeight);
        return
        [
            At(0, TextLineY, TextLine.Left(ability.Name, TextStyles.Body, 110)),
            At(end - AddedWidth - 2, TextLineY, TextLine.Right(Digits(Value) + "+", TextStyles.Value, 60)),
            At(end - AddedWidth, TextLineY, added),
            At(end / 2, MeterLine, meter),
            At(end * CapShare, MeterLine, -1, new Plate { Size = new(Theme.LineWidth, 12), Radius = 0, Tint = Theme.Muted }),
            At(width - Side * 1.5f - Gap, 0, Minus),
            At(width - Side / 2, 0, Plus),
        ];
    }

    /// <summary>
    /// At least two digits: 5 becomes 05, while 100 stays 100.
    /// </summary>
    private static string Digits(int number) => number.ToString("D2", CultureInfo.InvariantCulture);

    private static LabelButton Button(string icon, Action click) => new() { Icon = icon, Size = new(Side), Clicked = click };
}

using System.Globalization;
using Zel.Engine;
using static Zel.Piece;

namespace Zel.Footballers;

/// <summary>
/// One of the three things that a step brings: its range, and for a moment each gain in its place. It grows to the right.
/// </summary>
internal sealed class TrainingGain(string caption, string sign, Colour colour) : Composite
{
    private const float TextLeft = 36, Line = 12, Width = 132, BonusGap = 8;
    private const float PlatePadding = 12, PlateHeight = 34, FloatTime = .9f, FloatFrom = -18, FloatTo = -14;

    private readonly Label range = TextLine.Left("", TextStyles.Value, Width);
    private readonly Label bonus = TextLine.Left("", TextStyles.ValueSmall with { Colour = Theme.Accent }, 32);

    public string Range
    {
        set
        {
            range.Text = value;
            bonus.Object.LocalPosition = new(TextLeft + TextLayout.Width(value, range.Style) + BonusGap, -Line, 0);
        }
    }

    /// <summary>The factor of a campaign.</summary>
    public string Bonus
    {
        set => bonus.Text = value;
    }

    /// <summary>The plate covers the range with its factor, and no other words.</summary>
    public void Float(int gain)
    {
        var text = new TextDrawing
        {
            Text = gain.ToString("+#,0", CultureInfo.InvariantCulture), Style = TextStyles.ValueLarge with { Colour = Theme.OnAccent },
        };
        var covered = TextLayout.Width(range.Text, range.Style);
        if (bonus.Text.Length > 0) covered += BonusGap + TextLayout.Width(bonus.Text, bonus.Style);
        var width = MathF.Max(TextLayout.Width(text.Text, text.Style), covered);
        var plate = new Plate { Tint = colour, Size = new(width + 2 * PlatePadding, PlateHeight) };
        var opacity = new Opacity();
        var piece = World.Add(At(0, 0, plate, opacity), Object);
        piece.Children.Add(At(0, 0, -.1f, text));
        new StepMachine()
            .Over(FloatTime, share =>
            {
                // The older lie further back, so that the newest is always read.
                var y = float.Lerp(FloatFrom, FloatTo, EaseType.OutCubic.At(share));
                piece.LocalPosition = new(TextLeft + width / 2, y, share * 4 - 8);
                opacity.Value = 1 - EaseType.InQuint.At(share);
            })
            .Do(piece.Destroy)
            .Play(opacity);
    }

    protected override IEnumerable<SceneObject> Build() =>
    [
        At(13, 0, new Icon { Symbol = sign, Size = new(26), Tint = colour }),
        At(TextLeft, Line + 2, TextLine.Left(TextDataManager.Change(caption), TextStyles.Label, Width)),
        At(TextLeft, -Line, range),
        At(TextLeft, -Line, bonus),
    ];
}

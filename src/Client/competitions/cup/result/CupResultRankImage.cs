/*
 * Draws the place of a round in large digits with a smaller unit, and can flash it. Build lays out
 * the pieces and hangs a hidden copy on each; StartEffect plays ProcEffect, which shows, scales
 * and fades the copies. The copies come from Build, so a flash before it has nothing to show.
 * ProcEffect alone sets isEffect, which keeps a second flash from starting over the first.
 */
using System.Numerics;
using Zel.Engine;

namespace Zel.Competitions;

/// <summary>The place that a round ended in, with its unit; or the word for a round without a place.</summary>
public sealed class CupResultRankImage(int rank) : ResultStrip
{
    // The flash grows and drifts by steps, sixty of them a second.
    private const float EffectScale = 1.05f, EffectAlpha = .3f, EffectMove = .045f, StepsASecond = 60;
    private const float Gap = 6, NumberSize = 220, UnitShare = .5f, UnitDrop = 46;

    private readonly List<(SceneObject Copy, float Offset)> effectList = [];
    private bool isEffect;

    /// <summary>All but the unit.</summary>
    public SceneObject Value { get; } = new("Value");

    /// <summary>Null where a word stands for the place.</summary>
    public SceneObject? Grade { get; private set; }

    /// <summary>False while a flash runs.</summary>
    public bool StartEffect()
    {
        if (isEffect) return false;
        new StepMachine().Over(EffectAlpha, ProcEffect).Play(this);
        return true;
    }

    protected override IEnumerable<SceneObject> Build()
    {
        var colour = rank switch { 1 => Theme.Accent, 3 => Theme.Warning, _ => Theme.Text };
        var number = TextStyles.Hero with { Size = NumberSize, Colour = colour };
        var unit = new TextPart(
            TextDataManager.Change("C_TOP_LABEL_RANK_MARK"), number with { Size = NumberSize * UnitShare, Colour = Theme.Muted });
        // Lay goes from right to left, so the digits are turned round: 105 is handed over as 5, 0,
        // 1 and reads 105.
        var digits = $"{rank}".Reverse().Select(digit => new TextPart($"{digit}", number));
        var isUnitLeft = GameConstantDataManager.GetConstantData("MATCH_RESULT_RANK_REVERSE_ORDER") is { intValue: 1 };
        TextPart[] place = isUnitLeft ? [.. digits, unit] : [unit, .. digits];
        var pieces = Lay(rank < 1 ? [new(CupStanding.Tell(rank), TextStyles.Hero)] : place, Gap);
        // The unit was put last to stand at the left and first to stand at the right, so its index
        // follows the same constant.
        Grade = rank < 1 ? null : isUnitLeft ? pieces[^1] : pieces[0];
        Grade?.LocalPosition -= new Vector3(0, UnitDrop, 0);
        foreach (var piece in pieces)
        {
            var text = piece.Get<TextDrawing>()!;
            var copy = Piece.At(0, 0, .1f, new TextDrawing { Text = text.Text, Style = text.Style with { Colour = Theme.Text } });
            copy.ActiveSelf = false;
            piece.Children.Add(copy);
            // The distance from the middle is kept because ProcEffect moves each copy outwards in
            // proportion to it.
            effectList.Add((copy, piece.LocalPosition.X));
            if (piece != Grade) Value.Children.Add(piece);
        }
        return Grade is null ? [Value] : [Value, Grade];
    }

    private void ProcEffect(float share)
    {
        // EffectAlpha is the length of the flash as well as its first opacity, so it has 18 steps.
        // Halfway, at step 9, a copy has the scale 1.05 to the power of 10, about 1.63.
        var steps = MathF.Floor(share * EffectAlpha * StepsASecond);
        // The last call, with share 1, hides the copies and lets the next flash start.
        isEffect = share < 1;
        foreach (var (copy, offset) in effectList)
        {
            copy.ActiveSelf = isEffect;
            copy.LocalScale = new(MathF.Pow(EffectScale, steps + 1));
            copy.LocalPosition = copy.LocalPosition with { X = offset * EffectMove * steps };
            copy.GetOrAdd<Opacity>().Value = EffectAlpha * (1 - share);
        }
    }
}

/*
 * Shows the gain of a finished game above a table of how it was scored. Build lays out the fixed
 * lines, and Show then fills in the numbers and adds the rows, whose kind depends on the game.
 */
using System.Globalization;
using Zel.Engine;
using static Zel.Piece;

namespace Zel.Footballers;

/// <summary>What a game has brought: the experience as the big number, and the score that it came from.</summary>
public sealed class MinigameResultView : Composite
{
    private const float Width = SelfTrainingSteps.Inner, FirstRow = -8, RowPitch = 33;

    /// <summary>
    /// The format has a part each for gains, losses and zero: 1200 is written "+1,200", and 0 is a
    /// plain "0".
    /// </summary>
    private readonly CountingNumber experience =
        new() { Write = value => value.ToString("+#,0;0;0", CultureInfo.InvariantCulture), StartsAtZero = true };

    private readonly Label sum = TextLine.Centre("", TextStyles.Label, Width);

    public void Show(MinigameResult result)
    {
        // The gain already contains the factor, so dividing gives back what the score alone
        // earned. With a factor of 2, a gain of 240 reads "120 x 2 = 240".
        var factor = Growth.ExperienceFactor;
        (experience.Value, sum.Text) = (result.getExp, $"{result.getExp / factor} x {factor} = {result.getExp}");
        var points = TextDataManager.Format("C_SELFTRAINING_VALUE_POINTS", result.score);
        (string Caption, string Value)[] rows = result.Game == MINIGAME_TYPE.LIFTING
            ? [("C_SELFTRAINING_LABEL_KICKS", points)]
            : [("C_SELFTRAINING_LABEL_EXCELLENT", Hits(result.excellentCnt)), ("C_SELFTRAINING_LABEL_GOOD", Hits(result.goodCnt))];
        // The total comes last in both games. Rows stand at -8, -41 and -74. They are added to the
        // children and not replaced, so Show is meant to be called once for each view.
        foreach (var (i, (caption, value)) in rows.Append(("C_TEAM_LABEL_TOTAL", points)).Index())
            Object.Children.Add(Place(0, FirstRow - i * RowPitch, Row(caption, value)));
    }

    protected override IEnumerable<SceneObject> Build() =>
    [
        At(0, 142, TextLine.Centre(TextDataManager.Change("C_SELFTRAINING_LABEL_EXP_GAINED"), TextStyles.Label, Width)),
        At(0, 86, TextLine.Centre("0", TextStyles.Score with { Colour = Theme.Accent }, Width), experience),
        At(0, 32, sum),
    ];

    private static string Hits(int count) => TextDataManager.Format("C_SELFTRAINING_VALUE_HITS", count);

    /// <summary>
    /// The plate is 30 high in a pitch of 33, which leaves a gap of 3 between rows.
    /// </summary>
    private static SceneObject Row(string caption, string value) => new("Row")
    {
        Children =
        {
            At(0, 0, 1, new Plate { Size = new(Width, RowPitch - 3), IsSlanted = false, Tint = Theme.Well }),
            At(Theme.PanelGap - Width / 2, 0, TextLine.Left(TextDataManager.Change(caption), TextStyles.Body, Width / 2)),
            At(Width / 2 - Theme.PanelGap, 0, TextLine.Right(value, TextStyles.ValueSmall, Width / 3)),
        },
    };
}

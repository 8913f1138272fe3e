/*
 * Lays the score board, the commentary and the goal call over the picture of a match. OnCreate
 * builds it all once, from drawings kept in fields. After that StagePlay calls Say and Show, which
 * change only those drawings and start their tweens.
 */
using System.Globalization;
using Zel.Engine;
using static Zel.Piece;

namespace Zel.Match;

/// <summary>What stands on the picture of a match: clubs, score, time and what is said.</summary>
internal sealed class StageOverlay : Component
{
    private const float Left = 24, ScoreWidth = 92, NameWidth = 152, Height = 44;

    private readonly TextDrawing score = new() { Text = "0 - 0", Style = TextStyles.ValueLarge with { Colour = Theme.OnAccent } };
    private readonly TextDrawing minute = new() { Style = TextStyles.ValueSmall with { Colour = Theme.OnAccent } };
    private readonly TextDrawing words = new() { Style = TextStyles.Commentary, Pivot = new(0, .5f) };
    /// <summary>
    /// Clear at first, so that nothing is seen of it before Show.
    /// </summary>
    private readonly TextDrawing goal = new()
    {
        Text = "Goal!",
        Style = TextStyles.Outcome with { Colour = Theme.Accent },
        Tint = Colour.Clear,
    };

    /// <summary>Minutes played when the scene begins.</summary>
    public int Minute { get; init; }

    public void Say(string text)
    {
        // The same words again must not fade in a second time. An empty text clears the line.
        if (words.Text == text) return;
        words.Text = text;
        words.Object.AlphaFrom(0, .25f);
    }

    public void Show(int goals)
    {
        // Only the home side scores here, so the second figure is fixed.
        score.Text = string.Create(CultureInfo.InvariantCulture, $"{goals} - 0");
        goal.Tint = Colour.White;
        goal.Object.ScaleFrom(new(.3f, .3f, 1), .5f, EaseType.OutBack);
        // The word stays for 2.4 seconds before it fades, well after its half second of growing.
        goal.Object.AlphaTo(0, .4f).After(2.4f);
    }

    protected override void OnCreate()
    {
        // Written once: the minute does not run on with the play.
        minute.Text = string.Create(CultureInfo.InvariantCulture, $"{Minute}'");
        // The middle is 24 + 152 + 46 = 222, and the names stand 126 to either side, at 96 and
        // 348. The 4 moves each a little outward from the centre of its field.
        var (middle, aside) = (Left + NameWidth + ScoreWidth / 2, (ScoreWidth + NameWidth) / 2 + 4);
        var ground = Theme.Surface with { A = .92f };
        Object.Children.Add(At(0, 0, 5, new EdgeShade { IsAtTop = true }));
        Object.Children.Add(At(0, 0, 5, new EdgeShade()));
        Object.Children.Add(Corner(
            -1, 1,
            At(middle, -46, 3, new Panel { Size = new(2 * NameWidth + ScoreWidth, Height), HasBands = false, Fill = ground }),
            At(middle, -46, 2, new Plate { Size = new(ScoreWidth, Height), Tint = Theme.Text }),
            At(middle, -46, 1, score),
            At(middle - aside, -46, 1, new TextDrawing { Text = "Merrow Bay", Style = TextStyles.Button }),
            At(middle + aside, -46, 1, new TextDrawing { Text = "Vellmark 09", Style = TextStyles.Button }),
            At(Left + 22, -84, 2, new Plate { Size = new(44, 26), Tint = Theme.Text, IsSlanted = false }),
            At(Left + 22, -84, 1, minute),
            Fact(Left + 56, "2nd half", Theme.Text),
            Fact(Left + 122, "Division 3, round 14", Theme.Muted)));
        Object.Children.Add(Corner(-1, -1, At(Left + 4, 48, 1, words)));
        Object.Children.Add(At(0, 60, 0, goal));
    }

    /// <summary>
    /// The pivot is at the left edge, so x is where the text begins, however long it is.
    /// </summary>
    private static SceneObject Fact(float x, string text, Colour colour) =>
        At(x, -84, 1, new TextDrawing { Text = text, Style = TextStyles.Label with { Colour = colour }, Pivot = new(0, .5f) });
}

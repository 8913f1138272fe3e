/*
 * Builds the set pieces that a result scene adds to its own, handing the score to ScoreLayout and
 * the outcome to the text it is given. Club names come in as functions, because they are read when
 * the labels start and not while the set is built.
 */
using Zel.Engine;
using static Zel.Piece;

namespace Zel.Match;

/// <summary>The final score between the names of the clubs, and the outcome above it.</summary>
internal static class ResultLayout
{
    private const float ScoreY = 64, OutcomeY = 204, Z = 100, NameAside = 186, NameWidth = 256, Delay = .4f;

    public static IEnumerable<SceneObject> Create(CutScene scene, MovingText outcome) =>
    [
        ScoreLayout.Create(scene, ScoreY, TextStyles.Score, Delay, NameWidth + Theme.RowPadding),
        Club(-NameAside, Label.Align.Right, () => scene.OwnClub().Name),
        Club(NameAside, Label.Align.Left, () => scene.OtherClub().Name),
        At(0, OutcomeY, Z, MatchText.Centred(TextStyles.Outcome.On3D(), 900), outcome),
    ];

    private static SceneObject Club(float x, Label.Align align, Func<string> name)
    {
        var label = new Label().Set(TextStyles.Value, NameWidth, align);
        return At(x, ScoreY, Z, label, new Abridged(), new AtStart(() =>
        {
            label.Text = name();
            // With a Delay of .4 the name waits .8 seconds, then fades in over .4, so it is whole
            // after 1.2.
            label.Object.AlphaFrom(0, Delay).After(2 * Delay);
        }));
    }
}

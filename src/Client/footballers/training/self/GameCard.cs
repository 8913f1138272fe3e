/*
 * Lays a help picture, the name of the game and its cost over one large button that reports the
 * choice. The cost stays blank until Show gets a training row.
 */
using Zel.Engine;
using static Zel.Piece;

namespace Zel.Footballers;

/// <summary>Offers one of the games, with the least that it costs.</summary>
public sealed class GameCard(MINIGAME_TYPE game, Action chosen) : Composite
{
    public const float Height = 192;

    /// <summary>
    /// Places count from the middle of the card, so the strip of 48 at the foot of 192 has its
    /// middle at -72.
    /// </summary>
    private const float Width = SelfTrainingSteps.Inner, Inset = 6, FootHeight = 48, FootY = (FootHeight - Height) / 2;

    private readonly CostLine cost = new();

    /// <summary>
    /// The enum member's name is part of the text key, so renaming one changes which text is looked
    /// up.
    /// </summary>
    public static string NameOf(MINIGAME_TYPE game) => TextDataManager.Change($"C_SELFTRAINING_LABEL_GAME_{game}");

    /// <summary>
    /// The row must offer at least one set of terms, as the cheapest is read without a check for
    /// null.
    /// </summary>
    public void Show(IndividualTrainingData row) => cost.Show(MinigameTerms.For(game, row.id).MinBy(terms => terms.Stamina)!);

    protected override IEnumerable<SceneObject> Build() =>
    [
        new(game.ToString()) { Components = { new RowFace(), new LabelButton { Size = new(Width, Height), Clicked = chosen } } },
        At(0, (FootHeight - Inset) / 2, -1, new HelpPicture { Game = game, Size = new(Width - 2 * Inset, Height - FootHeight - Inset) }),
        At(Theme.PanelGap - Width / 2, FootY, -1, TextLine.Left(NameOf(game), TextStyles.Value, 104)),
        At(Width / 2 - 80, FootY, -1, cost),
    ];
}

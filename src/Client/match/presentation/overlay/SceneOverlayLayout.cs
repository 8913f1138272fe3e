using Zel.Engine;
using static Zel.Piece;

namespace Zel.Match;

/// <summary>What stands on the picture of a scene.</summary>
internal static class SceneOverlayLayout
{
    // Behind the boards; in front of all but dialogs.
    private const float ShadeZ = 600, BlackZ = -100;
    private const float Margin = 28, Top = -40, Foot = 48, CounterWidth = 250, SkipWidth = 92, SkipHalfWidth = 108, Gap = 10;

    public static SceneObject Create(CutScene scene)
    {
        var isPlay = scene.Script.Kind is SceneKind.Attack or SceneKind.SetPiece;
        return new("Overlay")
        {
            Children =
            {
                At(0, 0, ShadeZ, new EdgeShade { IsAtTop = true }),
                At(0, 0, ShadeZ, new EdgeShade()),
                isPlay ? [Header(scene), Commentary(scene.commentary), Counter(scene)] : Array.Empty<SceneObject>(),
                Skip(scene, hasHalf: isPlay || scene.isGoalScene),
                At(0, 0, BlackZ, scene.blackScreen),
            },
        };
    }

    private static SceneObject Header(CutScene scene)
    {
        var header = new MatchHeader();
        return Corner(-1, 1, At(0, 0, header, new AtStart(() => header.Show(scene))));
    }

    private static SceneObject Commentary(Label line) => Corner(-1, -1, At(
        Margin, Foot,
        line.Set(TextStyles.Commentary, 0, Label.Align.Left),
        new CanvasFit(width => line.textWidth = width - 2 * Margin - CounterWidth)));

    /// <summary>It wears the shirt of the side that attacks: the number is its, and promises no goal.</summary>
    private static SceneObject Counter(CutScene scene)
    {
        const float Width = 124, Height = 54, Trim = 7;
        var (counter, middle) = (scene.degreesOfSuccess, -Margin - Width / 2);
        var word = MatchText.Right(TextStyles.Button.On3D(), 100);
        word.textId = "C_GAME_LABEL_MARGIN";
        var (shirt, trim) = (new Plate { Size = new(Width, Height) }, new Plate { Size = new(Width, Height) });
        return Corner(
            1, -1,
            At(middle - Width / 2 - Trim - 2 * Gap, Foot, word),
            At(middle - Trim, Foot, 4, trim),
            At(middle, Foot, 2, shirt),
            At(middle, Foot, counter, counter.label.Set(TextStyles.BoardValue, Width, Label.Align.Center), new AtStart(() =>
            {
                (shirt.Tint, trim.Tint) = KitColours.Of(scene.KitOf(scene.team).shirt_color_id);
                counter.label.Style = TextStyles.BoardValue with { Colour = Theme.TextOn(shirt.Tint) };
            })));
    }

    private static SceneObject Skip(CutScene scene, bool hasHalf)
    {
        var skip = new SceneSkipButton(scene);
        var right = -Margin - (hasHalf ? SkipHalfWidth + Gap : 0);
        var corner = scene.isResultScene
            ? Corner(0, 0, At(0, 0, new TouchButton { Size = Canvas.Everywhere, Clicked = skip.EndResultScene }, new EnterKey()))
            : Corner(1, 1, At(right - SkipWidth / 2, Top, Button("C_GAME_BUTTON_SKIP", SkipWidth, skip.ButtonPushed)));
        if (hasHalf)
            corner.Children.Add(At(-Margin - SkipHalfWidth / 2, Top, Button("C_GAME_BUTTON_SKIP_HALF", SkipHalfWidth, skip.SkipAll)));
        corner.Add(skip);
        return corner;
    }

    private static LabelButton Button(string textId, float width, Action click) =>
        new() { textId = textId, Size = new(width, Theme.ButtonHeightInRow), Kind = ButtonKind.Secondary, Clicked = click };
}

using Zel.Engine;
using static Zel.Piece;

namespace Zel.Match;

/// <summary>What stands on the picture of a scene.</summary>
internal static class SceneOverlayLayout
{
    // Behind the boards; in front of all but dialogs.
    private const float ShadeZ = 600, BlackZ = -100;
    private const float Margin = 28, Top = -40, Foot = 48, CounterWidth = 200, SkipWidth = 92, SkipHalfWidth = 108, Gap = 10;

    public static SceneObject Create(CutScene scene)
    {
        var isPlay = scene.Script.Kind is SceneKind.Attack or SceneKind.SetPiece;
        return new("Overlay")
        {
            Children =
            {
                At(0, 0, ShadeZ, new EdgeShade { IsAtTop = true }),
                At(0, 0, ShadeZ, new EdgeShade()),
                isPlay ? [Header(scene), Commentary(scene.commentary), Counter(scene.degreesOfSuccess)] : Array.Empty<SceneObject>(),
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

    private static SceneObject Counter(DegreesOfSuccess counter)
    {
        var word = MatchText.Right(TextStyles.Body with { Colour = Theme.Muted }, 90);
        word.textId = "C_GAME_LABEL_MARGIN";
        var caption = At(0, Foot, word);
        // In steps of a digit, so that the word stands still while the number runs.
        counter.Changed += () => Place(-Margin - Gap - counter.label.Text.Length * TextStyles.BoardValue.Size / 2, Foot, caption);
        return Corner(1, -1, caption, At(-Margin, Foot, counter, counter.label.Set(TextStyles.BoardValue, 120, Label.Align.Right)));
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

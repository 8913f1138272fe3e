/*
 * Assembles the overlay of a scene from the labels, counter and black screen that the CutScene
 * itself holds, so the scene can go on changing them. Header, commentary and counter appear only
 * in attacks and set pieces, while shades, skip controls and black screen are in every overlay.
 * What depends on the scene's teams is filled in through AtStart, not while the tree is being
 * built.
 */
using Zel.Engine;
using static Zel.Piece;

namespace Zel.Match;

/// <summary>What stands on the picture of a scene.</summary>
internal static class SceneOverlayLayout
{
    // Behind the boards; in front of all but dialogs.
    private const float ShadeZ = 600, BlackZ = -100;
    private const float Margin = 28, Top = -40, Foot = 42, CounterWidth = 100, SkipWidth = 92, SkipHalfWidth = 108, Gap = 10;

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

    /// <summary>
    /// The width is 0 until CanvasFit supplies the canvas width. On 1280 it becomes 1280 - 84 - 100
    /// = 1096, so the line ends at 1124, one margin short of the counter at 1152.
    /// </summary>
    private static SceneObject Commentary(Label line) => Corner(-1, -1, At(
        Margin, Foot,
        line.Set(TextStyles.Commentary, 0, Label.Align.Left),
        new CanvasFit(width => line.textWidth = width - 3 * Margin - CounterWidth)));

    /// <summary>
    /// It wears the shirt of the side that attacks: the number is its, and promises no goal. Its word stands above it, for in a row they
    /// lay on the legs of many a shooter.
    /// </summary>
    private static SceneObject Counter(CutScene scene)
    {
        const float Height = 44, Trim = 7, Above = 36;
        var (counter, middle) = (scene.degreesOfSuccess, -Margin - CounterWidth / 2);
        var word = MatchText.Centred(TextStyles.Button.On3D(), CounterWidth);
        word.textId = "C_GAME_LABEL_MARGIN";
        // Both plates have the same size; the trim lies behind and 7 further left, so only a strip
        // of it shows.
        var (shirt, trim) = (new Plate { Size = new(CounterWidth, Height) }, new Plate { Size = new(CounterWidth, Height) });
        return Corner(
            1, -1,
            At(middle, Foot + Above, word),
            At(middle - Trim, Foot, 4, trim),
            At(middle, Foot, 2, shirt),
            At(middle, Foot, counter, counter.label.Set(TextStyles.Counter, CounterWidth, Label.Align.Center), new AtStart(() =>
            {
                (shirt.Tint, trim.Tint) = KitColours.Of(scene.KitOf(scene.team).shirt_color_id);
                // Follows the tint, because the text colour is chosen to suit the shirt.
                counter.label.Style = TextStyles.Counter with { Colour = Theme.TextOn(shirt.Tint) };
            })));
    }

    private static SceneObject Skip(CutScene scene, bool hasHalf)
    {
        var skip = new SceneSkipButton(scene);
        // With both buttons, skip covers -238 to -146 from the right edge and the half button -136
        // to -28; alone, skip moves into the corner.
        var right = -Margin - (hasHalf ? SkipHalfWidth + Gap : 0);
        // In a result scene the whole canvas is the button, and its click also removes the score
        // before leaving.
        var corner = scene.isResultScene
            ? Corner(0, 0, At(0, 0, new TouchButton { Size = Canvas.Everywhere, Clicked = skip.EndResultScene }, new EnterKey()))
            : Corner(1, 1, At(right - SkipWidth / 2, Top, Button("C_GAME_BUTTON_SKIP", SkipWidth, skip.ButtonPushed)));
        if (hasHalf)
            corner.Children.Add(At(-Margin - SkipHalfWidth / 2, Top, Button("C_GAME_BUTTON_SKIP_HALF", SkipHalfWidth, skip.SkipAll)));
        // The component sits on the corner that holds the buttons: when skipping is forbidden, it
        // destroys its object on creation and the buttons go with it.
        corner.Add(skip);
        return corner;
    }

    private static LabelButton Button(string textId, float width, Action click) =>
        new() { textId = textId, Size = new(width, Theme.ButtonHeightInRow), Kind = ButtonKind.Secondary, Clicked = click };
}

using System.Numerics;
using Zel.Engine;

namespace Zel;

/// <summary>What windows have in common: a surface with a title, a text, and buttons at the foot.</summary>
internal static class WindowLayout
{
    public const float Margin = 40;

    /// <summary>What the title takes at the top, and the buttons at the foot.</summary>
    public const float HeadHeight = TextTop, FootHeight = Foot + Theme.ButtonHeightInDialog + ButtonGap;

    private const float Top = 30, TitleHeight = 36, TextTop = Top + TitleHeight + 8, TextHeight = 52, Foot = 28, ButtonGap = 16;

    /// <summary>The buttons of a window in which something is chosen.</summary>
    public static LabelButton[] CancelAndOk(GameWindow window, Action ok) =>
    [
        LabelButton.InDialog("C_COMMON_BUTTON_CANCEL", 158, window.Cancel),
        LabelButton.InDialog("C_COMMON_BUTTON_OK", 158, ok, ButtonKind.Primary),
    ];

    /// <summary>The only button of a window in which nothing is decided.</summary>
    public static LabelButton Close(GameWindow window) =>
        LabelButton.InDialog("C_COMMON_BUTTON_CLOSE", 158, window.Cancel, ButtonKind.Primary);

    /// <summary>A list in a well: on the window itself a chosen row would not be seen.</summary>
    public static SceneObject ListInWell(float x, float y, ListPane list) => new("Well")
    {
        LocalPosition = new(x, y, -.5f),
        Components = { new Panel { Fill = Theme.Well, HasBands = false, Size = list.Size + new Vector2(2 * Theme.RowGap) } },
        Children = { Piece.At(0, 0, -1, list) },
    };

    /// <summary>A window that is hidden until it is opened. Its content stands around its middle.</summary>
    /// <param name="text">The key of the text below the title; empty for none.</param>
    /// <param name="buttons">From left to right, the main one last.</param>
    public static SceneObject Create(
        GameWindow window, float width, float height, string title, string text, LabelButton[] buttons,
        params SceneObject[] content)
    {
        var inside = width - 2 * Margin;
        var tree = new SceneObject(window.GetType().Name)
        {
            ActiveSelf = false,
            IsSwitchedAlone = true,
            Components = { window, new WindowMotion() },
            Children =
            {
                new SceneObject("Window") { Components = { new WindowFace { Size = new(width, height) } } },
                At(Top + TitleHeight / 2, new() { Style = TextStyles.DialogTitle, textId = title, textHeight = TitleHeight }),
                content,
            },
        };
        if (text.Length > 0)
            tree.Children.Add(At(TextTop + TextHeight / 2, new() { Style = TextStyles.Message, textId = text, textHeight = TextHeight }));
        var left = inside / 2 - Slant.Overhang(Theme.ButtonHeightInDialog) + ButtonGap - buttons.Sum(button => button.Size.X + ButtonGap);
        // What has a way out beside it sends something or decides it.
        if (buttons.Length > 1) buttons[^1].IsWary = true;
        // Tab comes to the way out first.
        foreach (var button in buttons)
        {
            tree.Children.Add(new SceneObject(button.textId)
            {
                LocalPosition = new(left + button.Size.X / 2, Foot + Theme.ButtonHeightInDialog / 2 - height / 2, -1),
                Components = { button },
            });
            if (button.Kind == ButtonKind.Primary) tree.Children[^1].Components.Add(new EnterKey());
            left += button.Size.X + ButtonGap;
        }
        return tree;

        SceneObject At(float y, Label label)
        {
            label.textWidth = inside;
            return new("Text") { LocalPosition = new(0, height / 2 - y, -1), Components = { label } };
        }
    }
}

using Zel.Engine;

namespace Zel.Social;

/// <summary>A small window that asks for one line: a field, or drop-downs side by side.</summary>
internal static class FormLayout
{
    public const float Inside = Theme.DialogWidth - 2 * WindowLayout.Margin, Half = (Inside - Gap) / 2;

    private const float Height = 256, Line = 10, Gap = 16, TextRoom = 56;

    public static TextField CreateField() => new() { Size = new(Inside, Theme.InputHeight) };

    public static void Create(GameWindow window, string title, string action, Action act, params SceneObject[] inputs) =>
        Create(window, title, action, act, "", inputs);

    /// <param name="text">The key of a line above the inputs; empty for none.</param>
    public static void Create(GameWindow window, string title, string action, Action act, string text, params SceneObject[] inputs)
    {
        var room = text.Length > 0 ? TextRoom : 0;
        WindowLayout.Create(window, Theme.DialogWidth, Height + room, title, text,
            [LabelButton.InDialog("C_LOGIN_BUTTON_CANCEL", 150, window.Cancel), LabelButton.InDialog(action, 176, act, ButtonKind.Primary)],
            [.. inputs.Select((input, i) => Piece.Place((i - (inputs.Length - 1) / 2f) * (Half + Gap), Line - room / 2, input, -2))]);
    }
}

using Zel.Engine;

namespace Zel;

/// <summary>A small window that asks for one line.</summary>
internal static class InputWindowLayout
{
    private const float Width = 440, Height = 244, Inside = Width - 2 * 40, ButtonWidth = 158;
    // In front of its screen, behind popups and dialogs.
    private const float Z = -500;

    public const float FieldWidth = Inside;

    public static SceneObject Create(Component window, TextField field, string titleId, Action cancel, Action ok) =>
        new(window.GetType().Name)
        {
            LocalPosition = new(0, 0, Z),
            Components = { window, new WindowMotion() },
            Children =
            {
                new SceneObject("Window") { Components = { new WindowFace { Size = new(Width, Height) } } },
                new SceneObject("Title")
                {
                    LocalPosition = new(0, Height / 2 - 48, -1),
                    Components = { new Label { Style = TextStyles.Heading, textId = titleId, textWidth = Inside } },
                },
                new SceneObject("Field") { LocalPosition = new(0, 20, -1), Components = { field } },
                Button("Cancel", -1, ButtonKind.Secondary, "C_COMMON_BUTTON_CLOSE", cancel),
                Button("OK", 1, ButtonKind.Primary, "C_COMMON_BUTTON_OK", ok),
            },
        };

    private static SceneObject Button(string name, int side, ButtonKind kind, string text, Action click)
    {
        var button = new SceneObject(name)
        {
            LocalPosition = new(side * (Inside - ButtonWidth - 2 * Slant.Overhang(Theme.ButtonHeight)) / 2, 54 - Height / 2, -1),
            Components = { new LabelButton { Size = new(ButtonWidth, Theme.ButtonHeight), Kind = kind, textId = text, Clicked = click } },
        };
        if (kind == ButtonKind.Primary) button.Components.Add(new EnterKey());
        return button;
    }
}

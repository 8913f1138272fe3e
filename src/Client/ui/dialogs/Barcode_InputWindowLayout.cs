using Zel.Engine;

namespace Zel;

public static class Barcode_InputWindowLayout
{
    private const float Width = 440, Height = 232, Inside = Width - 2 * 40, ButtonWidth = 158;

    /// <summary>The window in front of its scene, hidden until it is opened.</summary>
    public static SceneObject Create()
    {
        var field = new TextField { Size = new(Inside, Theme.InputHeight) };
        var window = new Barcode_InputWindow { inputField = field };
        return new("Barcode Input Window")
        {
            ActiveSelf = false,
            LocalPosition = new(0, 0, -500),
            Components = { window, new WindowMotion() },
            Children =
            {
                new SceneObject("Window") { Components = { new WindowFace { Size = new(Width, Height) } } },
                new SceneObject("Title")
                {
                    LocalPosition = new(0, Height / 2 - 48, -1),
                    Components = { new Label { Style = TextStyles.Heading, textId = "C_BARCODE_TITLE_INPUT_NUMBER", textWidth = Inside } },
                },
                new SceneObject("Field") { LocalPosition = new(0, 14, -1), Components = { field } },
                Button("Cancel", -1, ButtonKind.Secondary, "C_COMMON_BUTTON_CLOSE", window.OnButtonClickCancel),
                Button("OK", 1, ButtonKind.Primary, "C_COMMON_BUTTON_OK", window.OnButtonClickOK),
            },
        };
    }

    private static SceneObject Button(string name, int side, ButtonKind kind, string text, Action click) => new(name)
    {
        LocalPosition = new(side * (Inside - ButtonWidth - 2 * Slant.Overhang(Theme.ButtonHeight)) / 2, 54 - Height / 2, -1),
        Components = { new LabelButton { Size = new(ButtonWidth, Theme.ButtonHeight), Kind = kind, textId = text, Clicked = click } },
    };
}

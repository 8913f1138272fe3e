/*
 * Builds the window that asks for an invitation code and a password to bring a club here. Create
 * makes the view with its two text fields first, because the buttons need its handlers. The same
 * field objects then go into the scene through Field, so the view reads exactly what the player
 * types.
 */
using Zel.Engine;

namespace Zel;

internal static class Login_DeviceChangeLayout
{
    private const float Width = 568, Height = 344, Inside = Width - 2 * WindowLayout.Margin;
    private const float Gap = 16, FieldWidth = (Inside - Gap) / 2, FieldsTop = 158;

    public static SceneObject Create()
    {
        var window = new Login_DeviceChangeView { inputField = MakeField(), inputField2 = MakeField(isSecret: true) };
        return WindowLayout.Create(window, Width, Height, "C_LOGIN_DEVICE_CHANGE_TITLE", "C_LOGIN_DEVICE_CHANGE_MESSAGE",
            [
                LabelButton.InDialog("C_LOGIN_BUTTON_CANCEL", 150, window.OnButtonClickCancel),
                LabelButton.InDialog("C_LOGIN_DEVICE_CHANGE_BUTTON_OK", 196, window.OnButtonClickOK, ButtonKind.Primary),
            ],
            Field(-1, "C_DEVICE_CHANGE_WINDOW_LABEL_INVITE_ID_FOR_LOGIN", window.inputField),
            Field(1, "C_LOGIN_DEVICE_CHANGE_LABEL_PASSWORD", window.inputField2));
    }

    private static TextField MakeField(bool isSecret = false) => new() { Size = new(FieldWidth, Theme.InputHeight), IsSecret = isSecret };

    /// <summary>
    /// A side of -1 is left and 1 is right. The centres lie (FieldWidth + 16) / 2 from the middle,
    /// which leaves the gap of 16 between the fields. The height is 344 / 2 - 158 = 14.
    /// </summary>
    private static SceneObject Field(int side, string text, TextField field) => new("Field")
    {
        LocalPosition = new(side * (FieldWidth + Gap) / 2, Height / 2 - FieldsTop, -1),
        Children =
        {
            new SceneObject("Label") { Components = { new Label { Style = TextStyles.Label, textId = text, textWidth = FieldWidth } } },
            new SceneObject("Input") { LocalPosition = new(0, -38, 0), Components = { field } },
        },
    };
}

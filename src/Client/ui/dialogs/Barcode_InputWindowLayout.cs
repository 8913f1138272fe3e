using Zel.Engine;

namespace Zel;

public static class Barcode_InputWindowLayout
{
    /// <summary>The window in front of its scene, hidden until it is opened.</summary>
    public static SceneObject Create()
    {
        var field = new TextField { Size = new(InputWindowLayout.FieldWidth, Theme.InputHeight) };
        var window = new Barcode_InputWindow { inputField = field };
        return InputWindowLayout.Create(window, field, "C_BARCODE_TITLE_INPUT_NUMBER", window.OnButtonClickCancel, window.OnButtonClickOK);
    }
}

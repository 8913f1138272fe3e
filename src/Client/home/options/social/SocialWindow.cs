namespace Zel.Home;

/// <summary>A window that collects what a social network would need. It hands that to its caller; nothing leaves the computer.</summary>
public abstract class SocialWindow : GameWindow
{
    public const int Ok = 1;

    private const float FieldPitch = 84;

    public void OnButtonClickOK() => Push(() => CloseWindow(Ok));

    /// <summary>Puts the window together: its fields one below the other, each under the key of its caption.</summary>
    protected void Build(params (string Caption, TextField Field)[] fields)
    {
        var height = WindowLayout.HeadHeight + fields.Length * FieldPitch + Theme.PanelPadding + WindowLayout.FootHeight;
        var top = height / 2 - WindowLayout.HeadHeight - Theme.RowPadding;
        WindowLayout.Create(this, Theme.DialogWidth, height, "C_OPTION_TITLE_SOCIAL", "", WindowLayout.CancelAndOk(this, OnButtonClickOK),
        [
            .. fields.Select((line, i) =>
                OptionForms.Captioned(0, top - i * FieldPitch, line.Field.Size.X, line.Caption, Piece.At(0, 0, line.Field))),
        ]);
    }
}

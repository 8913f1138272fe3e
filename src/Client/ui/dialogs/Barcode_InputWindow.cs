namespace Zel;

/// <summary>The window in which a barcode's number is typed. It belongs to its scene, which shows it again and again.</summary>
public sealed class Barcode_InputWindow : GameWindow
{
    private const int Accepted = 1;

    private string inputStr = "";

    public required TextField inputField { get; init; }

    /// <summary>The number that was accepted last.</summary>
    public string getBarcode() => inputStr;

    public void OnButtonClickOK() => Push(() =>
    {
        inputStr = inputField.Text;
        CloseWindow(Accepted);
    });

    public void OnButtonClickCancel() => Cancel();

    protected override void OnOpen() => inputStr = inputField.Text = "";
}

/*
 * Puts a single text field into a SocialWindow and gives its content to the caller along with the
 * result. The subclasses below add nothing but a caption.
 */
namespace Zel.Home;

/// <summary>Asks for one text, and begins empty each time.</summary>
public abstract class SocialTextWindow : SocialWindow
{
    private const int LongestText = 280;

    protected SocialTextWindow(string caption)
    {
        InputMessageField.MaxLength = LongestText;
        Build((caption, InputMessageField));
    }

    /// <param name="result">1 for OK, 0 for cancel.</param>
    public new delegate void Callback(int result, string text);

    public TextField InputMessageField { get; } = OptionForms.CreateField();

    /// <summary>
    /// The field is read when the window reports its result, not at this call, and its text is
    /// passed on whatever the result is.
    /// </summary>
    public void OpendWindow(Callback callback) => OpendWindow(result => callback(result, InputMessageField.Text));

    protected override void OnOpen() => InputMessageField.Text = "";
}

public sealed class OP_FacebookPostView() : SocialTextWindow("C_OPTION_LABEL_MESSAGE");

public sealed class OP_TwitterPostView() : SocialTextWindow("C_OPTION_LABEL_MESSAGE");

public sealed class OP_TwitterPinView() : SocialTextWindow("C_OPTION_LABEL_PIN");

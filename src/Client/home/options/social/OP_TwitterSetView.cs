namespace Zel.Home;

/// <summary>Asks for a user name and a password.</summary>
public sealed class OP_TwitterSetView : SocialWindow
{
    public OP_TwitterSetView() => Build(("C_OPTION_LABEL_USER_NAME", InputUserName), ("C_OPTION_LABEL_PASSWORD", InputPassword));

    /// <param name="result">1 for OK, 0 for cancel.</param>
    public new delegate void Callback(int result, string name, string password);

    public TextField InputUserName { get; } = OptionForms.CreateField();
    public TextField InputPassword { get; } = OptionForms.CreateField(isSecret: true);

    public void OpendWindow(Callback callback) => OpendWindow(result => callback(result, InputUserName.Text, InputPassword.Text));
}

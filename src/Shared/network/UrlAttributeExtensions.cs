namespace Zel.Network;

public static class UrlAttributeExtensions
{
    /// <summary>The path after the API's version; the secret ones are those of the client's own installation when none is named.</summary>
    public static string GetUrl(this Command command, InstallationSettings? installation = null) => command switch
    {
        Command.DeviceLogin => (installation ?? InstallationSettings.Current).DeviceLogin,
        Command.ClubSignUp => (installation ?? InstallationSettings.Current).ClubSignUp,
        _ => LabelAttributeBase.Get<UrlAttribute>(command)!.Url,
    };
}

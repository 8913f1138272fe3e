namespace Zel.Network;

/// <summary>Asks the server for something on behalf of a page shown in the game. The caller reads the reply as it came.</summary>
public class MessageWebEventApi(string api, JsonObject data, Message.Callback? callback) : RestMessage(Command.WebEventApi, callback)
{
    protected override string Url => AddressOf(api);

    protected override JsonObject Body => data;

    /// <summary>A page reaches only the paths that the settings list.</summary>
    protected override bool IsSendable => InstallationSettings.Current.WebEventPaths.Contains(api);

    /// <summary>Whether the page knows the key that belongs to what it asks for.</summary>
    public static bool IsValidType(string type, string key) =>
        key == WebEventKey.Calculate(type, InstallationSettings.Current.WebEventSalt);
}

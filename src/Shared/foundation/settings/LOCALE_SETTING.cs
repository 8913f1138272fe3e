namespace Zel;

/// <summary>One region of the settings file.</summary>
public class LOCALE_SETTING
{
    /// <summary>The name that players see.</summary>
    public string LOCALE_NAME = "";

    /// <summary>By the names that the file gives them, in its order.</summary>
    public OrderedDictionary<string, SERVER_SETTING> SERVERS = [];
}

using Zel.Network;

namespace Zel.Server;

/// <summary>What every client fetches before anybody signs in.</summary>
internal static class ContentRequests
{
    private const string HiddenVersions = "get_hidden_master_versions", HiddenTables = "get_hidden_masters";

    /// <summary>There is one kind of client, and it is brought up to date together with the server.</summary>
    [Answers(Command.GetApplicationStatus, IsOpen = true, Reads = true)]
    public static void GetStatus(Call call)
    {
        call.Answer(Key.newest_client_version, SettingsFile.ClientVersion);
        call.Answer(Key.client_update_location, "");
    }

    [Answers(Command.GetMasterVersions, IsOpen = true, Reads = true)]
    public static void GetVersions(Call call) => call.Answer(Key.versions, call.Tables.Versions);

    [Answers(Command.GetMasters, IsOpen = true, Reads = true)]
    public static void GetTables(Call call) => call.Common = call.Tables.All;

    /// <summary>The same, enciphered, for clients of other servers whose list names this address.</summary>
    [Answers(HiddenVersions, IsPublic = true, Reads = true)]
    public static void GetHiddenVersions(Call call)
    {
        call.Answer(Key.url, call.Installation.Host + Gate.Path + HiddenTables);
        call.Answer(Key.versions, call.Tables.HiddenVersions);
    }

    [Answers(HiddenTables, IsPublic = true, Reads = true)]
    public static void GetHiddenTables(Call call) => call.Common = call.Tables.AllHidden;
}

/*
 * Fetches the versions of the master tables and then their texts. MasterMessage chooses the
 * address and unwraps the replies, which come as plain objects from the game server and as
 * enciphered strings from a server of their own. The version message may store a new address for
 * the masters in the settings. MessageGetMasters takes its address when it is constructed, so
 * construct it only after the version reply has been read.
 */
using System.Text.Json;

namespace Zel.Network;

/// <summary>Reads the master data, from the game server or from one of their own that enciphers them.</summary>
public abstract class MasterMessage(Command command, Message.Callback? callback, string? ownUrl) : RestMessage(command, callback)
{
    protected bool HasOwnServer { get; } = !string.IsNullOrEmpty(ownUrl);

    /// <summary>The server's version of every table.</summary>
    public Dictionary<string, int> Versions { get; } = [];

    protected override string Url { get; } = string.IsNullOrEmpty(ownUrl) ? GetUrlWithBaseParam(command) : ownUrl;

    protected override void Read(Payload reply)
    {
        // Cleared first because Add throws on a key that is already there, as it would be if a
        // second reply were read.
        Versions.Clear();
        var versions = ReadObject(reply, Key.versions);
        foreach (var table in versions.Keys) Versions.Add(table, new Payload(versions).Get<int>(table));
    }

    protected JsonObject ReadObject(Payload reply, string key)
    {
        if (!HasOwnServer) return reply.Get<JsonObject>(key);
        // The text is deciphered first and decompressed second. If the result parses to null or to
        // anything but an object, such as an array, the cast gives null and a JsonException naming
        // the key is thrown.
        var text = MasterDataUtility.Decompress(MasterDataUtility.Decrypt(reply.Get<string>(key), NetworkManager.Instance.KeyNetwork));
        return JsonReader.Read(text) as JsonObject ?? throw new JsonException($"{key} hides no object");
    }
}

public class MessageGetMasterVersions(Message.Callback? callback)
    : MasterMessage(Command.GetMasterVersions, callback, Settings.Instance.Current.GET_MASTER_VERSION_URL)
{
    protected override void Read(Payload reply)
    {
        base.Read(reply);
        // Only a reply from a server of their own can move the masters' address. A missing or
        // empty url leaves the setting as it was.
        if (HasOwnServer && reply.Find(Key.url, "") is { Length: > 0 } masters) Settings.Instance.Current.GET_MASTER_URL = masters;
    }
}

public class MessageGetMasters(Message.Callback? callback)
    : MasterMessage(Command.GetMasters, callback, Settings.Instance.Current.GET_MASTER_URL)
{
    /// <summary>The text of every table.</summary>
    public Dictionary<string, string> Datas { get; } = [];

    protected override void Read(Payload reply)
    {
        base.Read(reply);
        Datas.Clear();
        var masters = new Payload(ReadObject(reply, Key.masters));
        // The version list decides which tables are read, so base.Read must have filled Versions
        // by now. A table that comes without a version is left out of Datas.
        foreach (var table in Versions.Keys) Datas.Add(table, Utility.EraseUtfBom(masters.Get<string>(table)));
    }
}

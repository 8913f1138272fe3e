using Zel.Network;

namespace Zel.Server;

/// <summary>The tables as clients get them at a time, each by its name. The long answers are written once, for all who ask.</summary>
/// <param name="key">by which requests are signed</param>
internal sealed class SentTables(JsonObject versions, JsonObject texts, string key)
{
    private readonly Lazy<string> hiddenVersions = new(() => Hide(versions, key));
    private readonly Lazy<byte[]> all = new(() => Write(versions, texts));
    private readonly Lazy<byte[]> allHidden = new(() => Write(Hide(versions, key), Hide(texts, key)));

    public JsonObject Versions => versions;
    public JsonObject Texts => texts;

    /// <summary>The same compressed and enciphered.</summary>
    public string HiddenVersions => hiddenVersions.Value;

    /// <summary>Versions and texts as an answer.</summary>
    public byte[] All => all.Value;
    public byte[] AllHidden => allHidden.Value;

    private static string Hide(JsonObject tree, string key) =>
        MasterDataUtility.Encrypt(MasterDataUtility.Compress(JsonWriter.Write(tree)), key);

    private static byte[] Write(object versions, object texts) =>
        JsonWriter.WriteBytes(new JsonObject { [Key.versions] = versions, [Key.masters] = texts });
}

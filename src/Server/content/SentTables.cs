namespace Zel.Server;

/// <summary>The tables as clients get them at a time, each by its name.</summary>
/// <param name="key">by which requests are signed</param>
internal sealed class SentTables(JsonObject versions, JsonObject texts, string key)
{
    private readonly Lazy<string> hiddenVersions = new(() => Hide(versions, key)), hiddenTexts = new(() => Hide(texts, key));

    public JsonObject Versions => versions;
    public JsonObject Texts => texts;

    /// <summary>The same compressed and enciphered.</summary>
    public string HiddenVersions => hiddenVersions.Value;
    public string HiddenTexts => hiddenTexts.Value;

    private static string Hide(JsonObject tree, string key) =>
        MasterDataUtility.Encrypt(MasterDataUtility.Compress(JsonWriter.Write(tree)), key);
}

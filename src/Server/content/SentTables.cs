namespace Zel.Server;

/// <summary>The tables as clients get them at a time, each by its name.</summary>
internal sealed class SentTables(JsonObject versions, JsonObject texts)
{
    private readonly Lazy<string> hiddenVersions = new(() => Hide(versions)), hiddenTexts = new(() => Hide(texts));

    public JsonObject Versions => versions;
    public JsonObject Texts => texts;

    /// <summary>The same compressed and enciphered.</summary>
    public string HiddenVersions => hiddenVersions.Value;
    public string HiddenTexts => hiddenTexts.Value;

    private static string Hide(JsonObject tree) => MasterDataUtility.Encrypt(
        MasterDataUtility.Compress(JsonWriter.Write(tree)), Utility.GetKeyNetworkFromString(InstallationSettings.Current.textKeyNetwork));
}

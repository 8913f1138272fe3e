namespace Zel;

/// <summary>Keeps the <see cref="SaveData"/> of this device in its file.</summary>
public static class SaveDataManager
{
    public const string FileName = "game.sav";

    private static SaveData? data;

    /// <summary>Read from the file when it is first asked for.</summary>
    public static SaveData Data
    {
        get
        {
            if (data == null) Load();
            return data!;
        }
    }

    /// <summary>Reads the file again; without a readable one the record is new.</summary>
    public static void Load()
    {
        if (Utility.EasyLoad(Utility.GetDocumentPath(), FileName, decode: true, Read)) return;
        Debug.LogWarning("SaveData load fail");
        data = new SaveData();
        data.AfterSetup();
    }

    public static void Save()
    {
        if (!Utility.EasySave(Utility.GetDocumentPath(), FileName, encrypt: true, Write)) Debug.LogError("SaveData save fail");
    }

    private static bool Read(Stream file)
    {
        if (JsonReader.Read(new StreamReader(file).ReadToEnd()) is not JsonObject stored) return false;
        foreach (var (key, value) in JsonHelper.ToJson(new SaveData())!) stored.TryAdd(key, value);
        if (!JsonUtility.GetData(stored, nameof(SaveData.version), out int version) || version is < 1 or > SaveData.VERSION) return false;
        return JsonHelper.FromJson(stored, out data);
    }

    private static bool Write(Stream file)
    {
        file.Write(JsonWriter.WriteBytes(JsonHelper.ToJson(Data)));
        return true;
    }
}

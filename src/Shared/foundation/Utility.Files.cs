namespace Zel;

public static partial class Utility
{
    /// <summary>Writes the payload on saving, reads it on loading; false when it declines.</summary>
    public delegate bool CallbackSaveLoad(Stream stream);

    /// <summary>The folder of all that this client keeps, ending in a slash. Whoever first writes to it makes it.</summary>
    public static string DataFolder { get; set; } = Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "zel/");

    /// <summary>For what only the client has.</summary>
    public static string GetDocumentPath() => DataFolder + "Documents/";

    /// <summary>For what can be downloaded again.</summary>
    public static string GetCachePath() => DataFolder + "Library/Caches/";

    /// <summary>False on any failure; then a file that was there stays as it was.</summary>
    public static bool EasySave(string path, string filename, bool encrypt, CallbackSaveLoad callback)
    {
        try
        {
            using var payload = new MemoryStream();
            if (!callback(payload)) return false;
            var bytes = payload.ToArray();
            SafeFile.Write(path + filename, encrypt ? EncryptData(bytes) : bytes);
            return true;
        }
        catch (Exception e)
        {
            Debug.Log($"Utility#EasySave fail filename=[{filename}] e={e.Message}");
            return false;
        }
    }

    /// <summary>False when the file is missing or damaged, or the callback declines.</summary>
    public static bool EasyLoad(string path, string filename, bool decode, CallbackSaveLoad callback)
    {
        try
        {
            if (!File.Exists(path + filename)) return false;
            var bytes = File.ReadAllBytes(path + filename);
            return callback(new MemoryStream(decode ? DecodeData(bytes) : bytes));
        }
        catch (Exception e)
        {
            Debug.Log($"Utility#EasyLoad fail filename=[{filename}] e={e.Message}");
            return false;
        }
    }

    /// <summary>True also when there was no file.</summary>
    public static bool EasyDeleteFile(string path, string filename)
    {
        try
        {
            if (File.Exists(path + filename)) File.Delete(path + filename);
            return true;
        }
        catch (Exception e)
        {
            Debug.Log($"Utility#EasyDeleteFile fail filename=[{filename}] e={e.Message}");
            return false;
        }
    }

    /// <summary>Deletes all downloaded bundles, which then come again.</summary>
    public static void PurgeAssetBundleCache()
    {
        if (!Directory.Exists(GetCachePath())) return;
        foreach (var file in Directory.GetFiles(GetCachePath()))
            if (file.EndsWith(".ast", StringComparison.OrdinalIgnoreCase))
                File.Delete(file);
    }

    public static byte[] EncryptData(byte[] payload) => EncryptedContainer.Encrypt(payload, InstallationSettings.Current.textKeySave);

    /// <exception cref="InvalidDataException">The container is damaged or not of this installation.</exception>
    public static byte[] DecodeData(byte[] container) => EncryptedContainer.Decrypt(container, InstallationSettings.Current.textKeySave);
}

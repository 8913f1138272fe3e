/*
 * Keeps a table's text in a cache file per database name, and reads it back. Save writes marker,
 * layout number, table version and text in that order, and Load must read them in the same order.
 */
using System.Text;

namespace Zel.DataBase;

/// <summary>The file in which a client keeps a table: its version and the text it was built from.</summary>
internal static class TableFile
{
    private const string SAVE_MAGIC = "ManagerBase";
    /// <summary>
    /// Raise this when the layout below changes; Load then rejects files written with the old
    /// number.
    /// </summary>
    private const int MANAGER_BASE_VERSION = 1;

    public static bool Save(string databaseName, int version, string text) =>
        Utility.EasySave(Utility.GetCachePath(), FileName(databaseName), true, stream =>
        {
            using var writer = new BinaryWriter(stream, Encoding.UTF8, leaveOpen: true);
            writer.Write(SAVE_MAGIC);
            writer.Write(MANAGER_BASE_VERSION);
            writer.Write(version);
            // Raw bytes without a length, so the text must stay last: Load takes whatever remains
            // of the stream.
            writer.Write(Encoding.UTF8.GetBytes(text));
            return true;
        });

    /// <summary>Null when the file is missing, damaged or of another make.</summary>
    public static (int Version, string Text)? Load(string databaseName)
    {
        (int, string)? table = null;
        Utility.EasyLoad(Utility.GetCachePath(), FileName(databaseName), true, stream =>
        {
            using var reader = new BinaryReader(stream, Encoding.UTF8);
            // Returning here leaves the table null, which is what the caller gets.
            if (reader.ReadString() != SAVE_MAGIC || reader.ReadInt32() != MANAGER_BASE_VERSION) return false;
            table = (reader.ReadInt32(), Encoding.UTF8.GetString(reader.ReadBytes((int)(stream.Length - stream.Position))));
            return true;
        });
        return table;
    }

    public static void Delete(string databaseName) => Utility.EasyDeleteFile(Utility.GetCachePath(), FileName(databaseName));

    private static string FileName(string databaseName) => string.Format(DataDefine.SAVE_NAME, databaseName);
}

using Zel.DataBase;

namespace Zel.Balance;

/// <summary>The tables as they lie in the content folder now.</summary>
internal static class Content
{
    public static void Load()
    {
        var folder = AppContext.BaseDirectory;
        while (!Directory.Exists(Path.Combine(folder, "content"))) folder = Path.GetDirectoryName(folder)!;
        var day = new DateTime(2026, 1, 5);
        var tables = new ContentTables(Path.Combine(folder, "content"), day, "");
        foreach (var table in DataDefine.AllManager)
            if (!table.Setup(tables.Render(table.DatabaseName, day), 1)) throw new InvalidDataException(table.DatabaseName);
    }
}

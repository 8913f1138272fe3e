using Zel.DataBase;
using Zel.Tests;

namespace Zel.Balance;

/// <summary>The tables as they lie in the content folder now.</summary>
internal static class Content
{
    public static void Load()
    {
        var day = new DateTime(2026, 1, 5);
        var tables = new ContentTables(Repository.Content, day, "");
        foreach (var table in DataDefine.AllManager)
            if (!table.Setup(tables.Render(table.DatabaseName, day), 1)) throw new InvalidDataException(table.DatabaseName);
    }
}

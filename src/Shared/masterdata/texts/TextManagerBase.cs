using System.Globalization;

namespace Zel;

/// <summary>A table of texts: the language columns begin with "jp".</summary>
public abstract class TextManagerBase<TManager, TData>(string databaseName) : ManagerBase<TManager, TData>(databaseName, "idnt")
    where TManager : TextManagerBase<TManager, TData>, new()
    where TData : TextData, new()
{
    /// <summary>The text of a key in the language of the region; a missing key shows itself.</summary>
    public static string Change(string idnt)
    {
        if (ContainsId(idnt)) return Get(idnt).labels[(int)GameTotalDataManager.Region - 1] ?? "";
        Debug.LogWarning($"TEXT_CHANGE not found idnt=[{idnt}]");
        return idnt;
    }

    /// <summary>
    /// The text of a key with values put into it. Whatever players wrote into the values stays a plain text: it never acts as
    /// one of the codes that texts of the game may hold.
    /// </summary>
    public static string Format(string idnt, params object?[] values) =>
        string.Format(CultureInfo.InvariantCulture, Change(idnt), [.. values.Select(value => value is string text ? TextCode.Neutralise(text) : value)]);

    protected override TData MakeData(string?[,] csv, int line, IReadOnlyDictionary<string, int>? columnDic, out string? idnt)
    {
        if (columnDic == null) throw new InvalidOperationException("columnDic is null");
        var first = columnDic["jp"];
        idnt = csv[line, columnDic["key"]];
        return new TData
        {
            idnt = idnt ?? "",
            labels = [.. Enumerable.Range(first, csv.GetLength(1) - first).Select(column => csv[line, column])],
        };
    }
}

using System.Globalization;
using System.Text;

namespace Zel;

/// <summary>A table of texts: the language columns begin with "jp".</summary>
public abstract class TextManagerBase<TManager, TData>(string databaseName)
    : ManagerBase<TManager, TData>(databaseName, nameof(TextData.idnt))
    where TManager : TextManagerBase<TManager, TData>, new()
    where TData : TextData, new()
{
    /// <summary>What ships with the game. It knows what the game asks for, which a server of another version may not.</summary>
    private IReadOnlyList<TData> shipped = [];

    /// <summary>The text of a key in the language of the region; a missing key shows itself.</summary>
    public static string Change(string idnt)
    {
        if (Find(idnt) is { } row) return LabelOf(row);
        Debug.LogWarning($"TEXT_CHANGE not found idnt=[{idnt}]");
        return idnt;
    }

    /// <summary>
    /// The text of a key with values put into it. Whatever players wrote into the values stays a plain text: it never acts as
    /// one of the codes that texts of the game may hold.
    /// </summary>
    public static string Format(string idnt, params object?[] values) => string.Format(
        CultureInfo.InvariantCulture, Change(idnt), [.. values.Select(value => value is string text ? TextCode.Neutralise(text) : value)]);

    /// <summary>A text that names a moment: {0} to {4} are its numbers from the year to the minute, {5} is the moment itself.</summary>
    public static string FormatMoment(string idnt, DateTime moment) =>
        Format(idnt, moment.Year, moment.Month, moment.Day, moment.Hour, moment.Minute, moment);

    /// <summary>Puts the shipped text where the table has none, or one that asks for more values than the game has for it.</summary>
    public override void AfterSetup()
    {
        if (MasterVersion == DataDefine.LOCAL_MASTER_VERASION) shipped = AllData;
        foreach (var text in shipped)
        {
            if (Find(text.idnt) is not { } row) Add(text);
            else if (LabelOf(row) != LabelOf(text) && CountValues(row) > CountValues(text)) row.labels = text.labels;
        }
    }

    protected override TData MakeData(TextFieldParser row, TableHeader columnDic)
    {
        var (key, first) = (columnDic.IndexOf("key"), columnDic.IndexOf("jp"));
        var data = new TData { labels = new string?[columnDic.Count - first] };
        for (var column = 0; !row.EndOfRecord; column++)
        {
            var cell = row.ReadField().ToString();
            if (column == key) data.idnt = cell;
            else if (column >= first && column < columnDic.Count) data.labels[column - first] = cell;
        }
        return data;
    }

    private static string LabelOf(TData row) => row.labels[(int)GameTotalDataManager.Region - 1] ?? "";

    /// <summary>How many values the text has to be given.</summary>
    private static int CountValues(TData row)
    {
        try
        {
            return CompositeFormat.Parse(LabelOf(row)).MinimumArgumentCount;
        }
        catch (FormatException)
        {
            return int.MaxValue;
        }
    }
}

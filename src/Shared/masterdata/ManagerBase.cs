using System.Globalization;

namespace Zel.DataBase;

/// <summary>One table of the game's data: its rows by key, in the order of the table.</summary>
/// <param name="databaseName">The table's name, shared with the server.</param>
/// <param name="keyField">The field that names a row; without one the rows are numbered from 0.</param>
public abstract class ManagerBase<TManager, TData>(string databaseName, string? keyField = "id") : IManagerBase, IDataAfterSetup
    where TManager : ManagerBase<TManager, TData>, new()
    where TData : DataBasis, new()
{
    private static TManager? instance;

    private OrderedDictionary<string, TData> rows = [];

    public static TManager Instance => instance ??= new TManager();
    public static bool IsExistInstance => instance != null;

    public static long Count => Instance.rows.Count;
    public static IReadOnlyList<string> AllIdnt => Instance.rows.Keys;
    public static IReadOnlyList<TData> AllData => Instance.rows.Values;

    public string DatabaseName => databaseName;
    public int MasterVersion { get; private set; }

    public static TData Get(string idnt) => Instance.rows.TryGetValue(idnt, out var data)
        ? data
        : throw new KeyNotFoundException($"nothing data. database={typeof(TManager).Name} idnt=[{idnt}]");

    public static TData Get(int idnt) => Get(ToKey(idnt));

    public static bool ContainsId(string idnt) => Instance.rows.ContainsKey(idnt);

    public static bool ContainsId(int idnt) => ContainsId(ToKey(idnt));

    public static TData[] AllDataToArray() => [.. AllData];

    /// <summary>Replaces the rows by those of a CSV text; a faulty one changes nothing.</summary>
    public bool Setup(string text, int version)
    {
        var line = 0;
        try
        {
            var csv = CsvReader.Analyze(text) ?? throw new FormatException("malformed text");
            rows = ReadRows(csv, ref line);
            MasterVersion = version;
            AfterSetup();
            return true;
        }
        catch (Exception e)
        {
            Debug.LogWarning($"{typeof(TManager).Name}#Setup fail line={line} e={e.Message}");
            return false;
        }
    }

    /// <summary>Builds the table from the copy that ships with the game.</summary>
    public bool LocalSetup()
    {
        var path = string.Format(DataDefine.RESOURCE_NAME, databaseName);
        if (DataDefine.ReadResource(path) is { } text && Setup(Utility.EraseUtfBom(text), DataDefine.LOCAL_MASTER_VERASION)) return true;
        Debug.LogError($"{typeof(TManager).Name} local-setup data fail path={path}");
        return false;
    }

    public void Clear()
    {
        Reset();
        MasterVersion = 0;
    }

    /// <summary>Drops the rows from memory until the table is loaded again.</summary>
    public void Reset() => rows = [];

    public bool RepeatAfterSetup()
    {
        try
        {
            foreach (var data in rows.Values) data.AfterSetup();
            AfterSetup();
            return true;
        }
        catch (Exception e)
        {
            Debug.LogError($"{typeof(TManager).Name} after-setup fail e={e.Message}");
            return false;
        }
    }

    /// <summary>Derives what the table as a whole tells.</summary>
    public virtual void AfterSetup()
    {
    }

    /// <summary>Builds the record of one row and its key, which stays null in a table without a key field.</summary>
    protected virtual TData MakeData(string?[,] csv, int line, IReadOnlyDictionary<string, int>? columnDic, out string? idnt)
    {
        var data = new TData();
        data.SetupData(csv, line, columnDic);
        idnt = keyField == null ? null : ToKey(StoredField.Of(typeof(TData)).First(field => field.Name == keyField).Get(data));
        return data;
    }

    private OrderedDictionary<string, TData> ReadRows(string?[,] csv, ref int line)
    {
        var made = new OrderedDictionary<string, TData>();
        Dictionary<string, int>? columnDic = null;
        for (line = 0; line < csv.GetLength(0); line++)
        {
            var mark = csv[line, 0];
            if (mark == RowMark.INDEX_ROW_MARK && columnDic == null)
            {
                columnDic = ReadHeader(csv, line);
            }
            else if (mark is RowMark.DATA_ROW_MARK or RowMark.ANDROID_DATA_ROW_MARK)
            {
                var data = MakeData(csv, line, columnDic, out var idnt);
                if (keyField == null) idnt = ToKey(made.Count);
                if (string.IsNullOrEmpty(idnt)) throw new FormatException("empty idnt");
                if (!made.TryAdd(idnt, data)) throw new FormatException($"exist idnt=[{idnt}] data={data}");
            }
            else if (mark != RowMark.COMMENT_ROW_MARK && !CsvReader.IsEmptyLine(csv, line))
            {
                Debug.LogWarning($"{typeof(TManager).Name}#Setup wrong comment mark=[{mark}] line={line}");
            }
        }
        return made;
    }

    private static Dictionary<string, int> ReadHeader(string?[,] csv, int line)
    {
        var columnDic = new Dictionary<string, int>();
        for (var column = 1; column < csv.GetLength(1); column++)
        {
            if (csv[line, column] is { Length: > 0 } name) columnDic.Add(name, column);
        }
        return columnDic;
    }

    private static string ToKey(object? value) => Convert.ToString(value, CultureInfo.InvariantCulture) ?? "";

    private static string ToKey(int value) => value.ToString(CultureInfo.InvariantCulture);
}

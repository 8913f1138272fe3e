using System.Runtime.CompilerServices;

namespace Zel.DataBase;

/// <summary>One table of the game's data: its rows by key, in the order of the table.</summary>
/// <param name="databaseName">The table's name, shared with the server.</param>
/// <param name="keyField">The field that names a row; without one the rows are numbered from 0.</param>
public abstract class ManagerBase<TManager, TData>(string databaseName, string? keyField = "id") : IManagerBase, IDataAfterSetup
    where TManager : ManagerBase<TManager, TData>, new()
    where TData : DataBasis, new()
{
    /// <summary>Under this the error about a missing row tells in words which table lacks it.</summary>
    private const string Lack = "lack";

    private static TManager? instance;

    private IReadOnlyList<TData> rows = [];
    private RowIndex index = new();

    /// <summary>What the table was built from, until its file holds it.</summary>
    private string? unsaved;

    public static TManager Instance => instance ??= new TManager();
    public static bool IsExistInstance => instance != null;

    public static long Count => AllData.Count;
    public static IEnumerable<string> AllIdnt => Instance.index.Keys;
    public static IReadOnlyList<TData> AllData => Instance.rows;

    public string DatabaseName => databaseName;
    public int MasterVersion { get; private set; }
    public string Fault { get; private set; } = "";
    public IReadOnlyList<DataBasis> Rows => rows;

    private static string Name => typeof(TManager).Name;

    public static TData Get(string idnt) => Find(idnt) ?? throw NoData(idnt);

    public static TData Get(int idnt) => Find(idnt) ?? throw NoData(idnt);

    /// <summary>Null when no row has the key.</summary>
    public static TData? Find(string idnt) => (TData?)Instance.index.Find(idnt);

    /// <inheritdoc cref="Find(string)"/>
    public static TData? Find(int idnt) => (TData?)Instance.index.Find(idnt);

    public static bool ContainsId(string idnt) => Find(idnt) != null;

    public static bool ContainsId(int idnt) => Find(idnt) != null;

    public static TData[] AllDataToArray() => [.. AllData];

    public bool Contains(int key) => ContainsId(key);

    public string KeyAt(int place) => index.Keys.ElementAt(place);

    public void Save()
    {
        if (unsaved == null) return;
        if (TableFile.Save(databaseName, MasterVersion, unsaved)) unsaved = null;
        else Debug.LogWarning(Name + " save fail");
    }

    public bool Load()
    {
        var shipped = MasterVersion == DataDefine.LOCAL_MASTER_VERASION ? rows : [];
        if (TableFile.Load(databaseName) is not var (version, text) || !Setup(text, version)) return false;
        unsaved = null;
        // After an update of the game the file is the older one, and lacks keys that screens ask for before the newer table has come.
        foreach (var row in shipped) index.TryAdd(row);
        return true;
    }

    public void DeleteFile() => TableFile.Delete(databaseName);

    public bool LocalSetup()
    {
        var path = string.Format(DataDefine.RESOURCE_NAME, databaseName);
        if (DataDefine.ReadResource(path) is { } text)
        {
            var shipped = ContentTables.RenderShipped(databaseName, Utility.EraseUtfBom(text), ClientState.Current.Now);
            if (Setup(shipped, DataDefine.LOCAL_MASTER_VERASION)) return true;
        }
        Debug.LogError($"{Name} local-setup data fail path={path}");
        return false;
    }

    public bool Setup(string text, int version)
    {
        var line = 0L;
        try
        {
            (rows, index) = ReadRows(text, ref line);
            MasterVersion = version;
            unsaved = text;
            AfterSetup();
            return true;
        }
        catch (Exception e)
        {
            Fault = Tell(e, FindKey(text, line));
            Debug.LogWarning($"{Name}#Setup fail {Fault}");
            return false;
        }
    }

    public void Clear()
    {
        Reset();
        MasterVersion = 0;
    }

    /// <summary>Drops the rows from memory until the table is loaded again.</summary>
    public void Reset()
    {
        (rows, index) = ([], new RowIndex());
        unsaved = null;
    }

    public bool RepeatAfterSetup()
    {
        var place = 0;
        try
        {
            for (; place < rows.Count; place++) rows[place].AfterSetup();
            AfterSetup();
            return true;
        }
        catch (Exception e)
        {
            Fault = Tell(e, index.Keys.ElementAtOrDefault(place));
            Debug.LogError($"{Name} after-setup fail {Fault}");
            return false;
        }
    }

    /// <summary>Derives what the table as a whole tells.</summary>
    public virtual void AfterSetup()
    {
    }

    /// <summary>Lets a row be found that the table doesn't have.</summary>
    protected void Add(TData row) => index.TryAdd(row);

    /// <summary>Builds the record of one row, its mark read.</summary>
    protected virtual TData MakeData(TextFieldParser row, TableHeader columnDic)
    {
        var data = new TData();
        data.SetupData(row, columnDic);
        return data;
    }

    private static string Tell(Exception fault, string? row) =>
        (fault.Data[Lack] ?? fault.Message.TrimEnd('.')) + (row == null ? "" : $" (row {row})");

    /// <summary>The key of the row in a line. Its file has other lines: those that servers hand out have no remarks.</summary>
    private static string? FindKey(string text, long line) =>
        text.Split(TextFieldParser.MARK_NEWLINE)[line].Split(',').ElementAtOrDefault(1);

    private static KeyNotFoundException NoData(object idnt) =>
        new($"nothing data. database={Name} idnt=[{idnt}]") { Data = { [Lack] = $"{Instance.DatabaseName} lacks {idnt}" } };

    /// <remarks>Optimised from its first call on, as all tables are read right at the start.</remarks>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private (List<TData>, RowIndex) ReadRows(string text, ref long line)
    {
        var csv = CsvReader.Open(text);
        var capacity = text.AsSpan().Count(TextFieldParser.MARK_NEWLINE);
        var made = new List<TData>(capacity);
        var key = keyField == null ? null : StoredField.Of(typeof(TData)).First(field => field.Name == keyField);
        var keys = new RowIndex(key, capacity);
        TableHeader? columnDic = null;
        while (!csv.EndOfData)
        {
            line = csv.LineNumber;
            var mark = csv.ReadField();
            if (mark is RowMark.INDEX_ROW_MARK && columnDic == null)
            {
                columnDic = new TableHeader(csv);
            }
            else if (mark is RowMark.DATA_ROW_MARK or RowMark.ANDROID_DATA_ROW_MARK)
            {
                var data = MakeData(csv, columnDic ?? throw new FormatException("columnDic is null"));
                if (!keys.TryAdd(data)) throw new FormatException("exist idnt");
                made.Add(data);
            }
            else if (SkipRow(csv, mark) && mark is not RowMark.COMMENT_ROW_MARK)
            {
                Debug.LogWarning($"{Name}#Setup wrong comment mark=[{mark}] line={line}");
            }
        }
        return (made, keys);
    }

    /// <summary>Passes over a row; tells whether any of its cells was filled.</summary>
    private static bool SkipRow(TextFieldParser row, ReadOnlySpan<char> mark)
    {
        var isFilled = mark.Length > 0;
        while (!row.EndOfRecord) isFilled |= row.ReadField().Length > 0;
        return isFilled;
    }
}

namespace Zel.DataBase;

/// <summary>A record filled field by field from the columns of the same names.</summary>
public abstract class DataBasis : IDataAfterSetup
{
    /// <summary>Fills this record from one row of the grid; <paramref name="columnDic"/> tells where the header names stand.</summary>
    public void SetupData(string?[,] csv, int line, IReadOnlyDictionary<string, int>? columnDic)
    {
        if (columnDic == null) throw new InvalidOperationException("columnDic is null");
        foreach (var field in StoredField.Of(GetType()))
        {
            if (columnDic.TryGetValue(field.Name, out var column) && csv[line, column] is { Length: > 0 } cell) field.Parse(this, cell);
        }
        AfterSetup();
    }

    /// <summary>Derives what the columns don't hold. Runs again whenever another table changed.</summary>
    public virtual void AfterSetup()
    {
    }
}

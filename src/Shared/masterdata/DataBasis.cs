namespace Zel.DataBase;

/// <summary>A record filled field by field from the columns of the same names.</summary>
public abstract class DataBasis : IDataAfterSetup
{
    /// <summary>Fills this record from one row of a table, its mark read. An empty cell leaves a field as it is.</summary>
    public void SetupData(TextFieldParser row, TableHeader columnDic)
    {
        var fields = columnDic.GetFilled(GetType());
        for (var column = 0; !row.EndOfRecord; column++)
        {
            var cell = row.ReadField();
            if (cell.Length > 0 && column < fields.Length) fields[column]?.Parse(this, cell);
        }
        AfterSetup();
    }

    /// <summary>Derives what the columns don't hold. Runs again whenever another table changed.</summary>
    public virtual void AfterSetup()
    {
    }

    public override string ToString() => Utility.ToDefaultString(this);
}

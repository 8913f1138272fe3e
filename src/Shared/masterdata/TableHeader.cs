namespace Zel.DataBase;

/// <summary>The names of a table's columns.</summary>
public class TableHeader
{
    private readonly List<string> names = [];
    private StoredField?[]? filled;

    /// <param name="row">The header's row, its mark read.</param>
    public TableHeader(TextFieldParser row)
    {
        while (!row.EndOfRecord)
        {
            var name = row.ReadField().ToString();
            if (name.Length > 0 && names.Contains(name)) throw new FormatException($"exist column-name=[{name}]");
            names.Add(name);
        }
    }

    public int Count => names.Count;

    /// <summary>The place of a column, counted behind the row's mark.</summary>
    public int IndexOf(string name) =>
        names.IndexOf(name) is >= 0 and var column ? column : throw new FormatException($"not found column-name=[{name}]");

    /// <summary>For each column the field of the table's records that it fills, null for none.</summary>
    internal StoredField?[] GetFilled(Type record) => filled ??=
        [.. names.Select(name => StoredField.Of(record).FirstOrDefault(field => field.Name == name))];
}

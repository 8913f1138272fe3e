using System.Globalization;

namespace Zel.DataBase;

/// <summary>Rows by key. A key that reads as a number is kept as one, so that finding a row by its number makes no text.</summary>
/// <param name="key">The field that holds a row's key; without one rows are numbered from 0.</param>
internal class RowIndex(StoredField? key = null, int capacity = 0)
{
    private readonly Dictionary<int, DataBasis> byNumber = new(key is TypedField<string> ? 0 : capacity);
    private readonly Dictionary<string, DataBasis> byText = new(key is TypedField<string> ? capacity : 0);

    public IEnumerable<string> Keys => byNumber.Keys.Select(ToText).Concat(byText.Keys);

    /// <summary>False when the row's key is taken.</summary>
    public bool TryAdd(DataBasis row) => key switch
    {
        null => byNumber.TryAdd(byNumber.Count, row),
        TypedField<int> field => byNumber.TryAdd(field.Place(row), row),
        TypedField<string> field => TryAdd(field.Place(row), row),
        _ => throw new NotSupportedException("no key " + key.Name),
    };

    public DataBasis? Find(int key) => byNumber.GetValueOrDefault(key);

    public DataBasis? Find(string key) => IsNumber(key, out var number) ? Find(number) : byText.GetValueOrDefault(key);

    private bool TryAdd(string key, DataBasis row)
    {
        if (key.Length == 0) throw new FormatException("empty idnt");
        return IsNumber(key, out var number) ? byNumber.TryAdd(number, row) : byText.TryAdd(key, row);
    }

    private static bool IsNumber(string key, out int number) =>
        int.TryParse(key, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out number) && ToText(number) == key;

    private static string ToText(int number) => number.ToString(CultureInfo.InvariantCulture);
}

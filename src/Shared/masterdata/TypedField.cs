/*
 * Turns a cell into a record's field through a reference to it, the same in every culture.
 */
using System.Globalization;
using System.Reflection;

namespace Zel.DataBase;

internal class TypedField<T>(FieldInfo info) : StoredField(info.Name) where T : ISpanParsable<T>
{
    public FieldReference<T> Place { get; } = FieldReference.To<T>(info);

    public override void Parse(DataBasis record, ReadOnlySpan<char> cell)
    {
        // Parsing writes straight into the record, so the field is overwritten even when this
        // throws.
        if (!T.TryParse(cell, CultureInfo.InvariantCulture, out Place(record)!))
        {
            throw new FormatException(
                $"fail set source=[{cell}] fieldType={info.FieldType.FullName} column-name=[{Name}] in {record.GetType().Name}");
        }
    }
}

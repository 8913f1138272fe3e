using System.Globalization;
using System.Reflection;

namespace Zel.DataBase;

/// <summary>The field of a number or an enumeration: nine cells of ten are one, mostly of few digits.</summary>
internal sealed class IntField(FieldInfo info) : TypedField<int>(info)
{
    private const int SafeLength = 9;

    public override void Parse(object record, ReadOnlySpan<char> cell)
    {
        if (cell.Length > SafeLength)
        {
            base.Parse(record, cell);
            return;
        }
        var value = 0u;
        foreach (var character in cell)
        {
            var digit = (uint)character - '0';
            if (digit > 9)
            {
                base.Parse(record, cell);
                return;
            }
            value = (value * 10) + digit;
        }
        Place(record) = (int)value;
    }

    public override string ToText(object record) => Place(record).ToString(CultureInfo.InvariantCulture);
}

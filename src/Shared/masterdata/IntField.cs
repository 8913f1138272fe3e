using System.Reflection;
using System.Runtime.CompilerServices;

namespace Zel.DataBase;

/// <summary>
/// The field of a number or an enumeration. Nine cells of ten fill one, so it reads plain digits itself and writes them straight to
/// the field's place within the record.
/// </summary>
internal sealed class IntField : TypedField<int>
{
    private const int SafeLength = 9;

    private readonly nint offset;

    public IntField(Type record, FieldInfo info) : base(info)
    {
        var sample = RuntimeHelpers.GetUninitializedObject(record);
        offset = Unsafe.ByteOffset(ref Start(sample), ref Unsafe.As<int, byte>(ref Place(sample)));
    }

    /// <remarks>Optimised from its first call on, as all tables are read right at the start.</remarks>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public override void Parse(DataBasis record, ReadOnlySpan<char> cell)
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
        Unsafe.As<byte, uint>(ref Unsafe.AddByteOffset(ref Start(record), offset)) = value;
    }

    private static ref byte Start(object record) => ref Unsafe.As<AnyObject>(record).FirstByte;

    private sealed class AnyObject
    {
        public byte FirstByte = 0;
    }
}

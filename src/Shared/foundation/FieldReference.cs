using System.Reflection;
using System.Reflection.Emit;

namespace Zel;

/// <summary>The place of one field inside a record, to be read and written without reflection.</summary>
public delegate ref T FieldReference<T>(object record);

public static class FieldReference
{
    /// <summary>T is the field's type; for an enumeration also its number type.</summary>
    public static FieldReference<T> To<T>(FieldInfo field)
    {
        var owner = field.DeclaringType!;
        var method =
            new DynamicMethod(field.Name, typeof(T).MakeByRefType(), [typeof(object), typeof(object)], owner.Module, skipVisibility: true);
        var code = method.GetILGenerator();
        code.Emit(OpCodes.Ldarg_1);
        code.Emit(owner.IsValueType ? OpCodes.Unbox : OpCodes.Castclass, owner);
        code.Emit(OpCodes.Ldflda, field);
        code.Emit(OpCodes.Ret);

        // A delegate with a target, even an unused one, is called faster than one without.
        return method.CreateDelegate<FieldReference<T>>(field);
    }
}

using System.Reflection;
using System.Text.Json;

namespace Zel;

/// <summary>One field of a record that travels as JSON under its own name.</summary>
internal abstract class JsonField(FieldInfo field)
{
    public readonly string Name = field.Name;

    protected readonly bool IsOptional = field.IsDefined(typeof(JsonOptionalSerializedAttribute));

    /// <summary>Fills the field; the place is where its key is expected.</summary>
    public abstract void Read(object record, JsonObject json, ref int place);

    public abstract object? Write(object record);

    public static JsonField Of(FieldInfo field)
    {
        var type = field.FieldType;
        var plain = Nullable.GetUnderlyingType(type) ?? type;
        if (plain.IsEnum)
            return Make(typeof(JsonValueField<>), NumberType(type), field);
        if (IsValue(plain))
            return Make(typeof(JsonValueField<>), type, field);
        if (type.IsArray && type.GetArrayRank() > 1)
            throw new JsonException($"not supported array rank={type.GetArrayRank()} name={FullName(field)} type={type}");
        if (type.IsArray)
            return Make(typeof(JsonListField<>), type.GetElementType()!, field);
        if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>))
            return Make(typeof(JsonListField<>), type.GetGenericArguments()[0], field);
        return Make(typeof(JsonRecordField<>), type, field);
    }

    /// <summary>Whether values of the type stand in the tree as they are.</summary>
    protected static bool IsValue(Type type) => type.IsPrimitive || type == typeof(string);

    protected JsonException Unreadable() =>
        new($"JsonToObject: fail get data name={FullName(field)} type={field.FieldType}, fieldName={Name}");

    /// <summary>A value of a derived type would lose fields on its way back.</summary>
    protected void RequireFieldType(object value)
    {
        if (!IsOptional && value.GetType() != (Nullable.GetUnderlyingType(field.FieldType) ?? field.FieldType))
            throw new JsonException(
                $"ObjectToJson: not macth type. name={FullName(field)} fieldType={field.FieldType} valueType={value.GetType()}");
    }

    private static string FullName(FieldInfo field) => $"{field.DeclaringType!.Name}.{field.Name}";

    private static Type NumberType(Type enumeration) => Nullable.GetUnderlyingType(enumeration) is { } inner
        ? typeof(Nullable<>).MakeGenericType(inner.GetEnumUnderlyingType())
        : enumeration.GetEnumUnderlyingType();

    private static JsonField Make(Type kind, Type type, FieldInfo field) =>
        (JsonField)Activator.CreateInstance(kind.MakeGenericType(type), field)!;
}

namespace Zel;

/// <summary>The field gets its type's default when the JSON lacks a readable value for it.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class JsonOptionalSerializedAttribute : Attribute;

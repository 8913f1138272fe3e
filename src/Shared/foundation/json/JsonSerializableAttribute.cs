namespace Zel;

/// <summary>The record travels as JSON, field by field. A derived record needs the mark itself.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct, Inherited = false)]
public sealed class JsonSerializableAttribute : Attribute;

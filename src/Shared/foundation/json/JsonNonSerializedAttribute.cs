namespace Zel;

/// <summary>The field does not travel as JSON.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class JsonNonSerializedAttribute : Attribute;

namespace Zel;

/// <summary>An array of a JSON tree.</summary>
public sealed class JsonArray : List<object?>;

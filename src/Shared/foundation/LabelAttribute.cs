namespace Zel;

/// <summary>A text that belongs to a member of an enumeration.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class LabelAttribute(string label) : Attribute
{
    public string Label => label;
}

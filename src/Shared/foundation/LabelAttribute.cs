namespace Zel;

/// <summary>A text that belongs to a member of an enumeration.</summary>
public sealed class LabelAttribute(string label) : LabelAttributeBase
{
    public string Label => label;
}

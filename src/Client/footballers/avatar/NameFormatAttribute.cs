namespace Zel.PlayerAvatar;

/// <summary>How the texture or model of a part is named; {0} is the part's id.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class NameFormatAttribute(string format) : Attribute
{
    public string Format => format;
}

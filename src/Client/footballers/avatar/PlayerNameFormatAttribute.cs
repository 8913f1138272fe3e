namespace Zel.PlayerAvatar;

/// <summary>The texture's name format for each type of player.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class PlayerNameFormatAttribute(params string[] formats) : Attribute
{
    public IReadOnlyList<string> Formats => formats;
}

namespace Zel.Home;

/// <summary>A button of the options.</summary>
/// <param name="Group">The key of the heading that it stands under.</param>
/// <param name="Text">The key of its words.</param>
public sealed record OptionButton(string Group, string Icon, string Text, Action? Click, bool IsShown = true)
{
    public bool IsEnabled { get; init; } = true;

    /// <summary>Words of the server's own, in place of those of the key.</summary>
    public string? Caption { get; init; }
}

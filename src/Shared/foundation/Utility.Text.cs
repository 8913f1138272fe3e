namespace Zel;

public static partial class Utility
{
    /// <summary>The text without one leading byte-order mark.</summary>
    public static string EraseUtfBom(string text) => text.StartsWith('\uFEFF') ? text[1..] : text;
}

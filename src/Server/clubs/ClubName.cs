using Zel.Network;

namespace Zel.Server;

/// <summary>Names that other players get to read.</summary>
internal static class ClubName
{
    /// <summary>The name without blanks around it.</summary>
    public static string Check(string name) => Check(name, ClubNameRules.MaxLength);

    public static string Check(string name, int longest) =>
        ClubNameRules.Refuse(name.Trim(), longest) is null ? name.Trim() : throw new Refusal(StatusCode.NOT_SUPPORTED_CHARACTER);
}

using System.Globalization;
using Zel.Network;

namespace Zel.Server;

/// <summary>The rules for names that other players get to read.</summary>
internal static class ClubName
{
    /// <summary>What texts of the game are marked up with; in a name it would be read by everybody else's game.</summary>
    private const string Marks = "<>[]{}";

    /// <summary>The name without blanks around it.</summary>
    public static string Check(string name)
    {
        name = name.Trim();
        var isSound = name.Length > 0 && name.Length <= Work.Constant("LENGTH_CLUB_NAME")
            && !name.Any(IsStrange) && !TextCode.IsIn(name) && NgWordDataManager.IsValid($" {name} ");
        return isSound ? name : throw new Refusal(StatusCode.NOT_SUPPORTED_CHARACTER);
    }

    /// <summary>Nothing that can't be seen, or that the game's fonts lack.</summary>
    private static bool IsStrange(char character) => Marks.Contains(character) || char.IsControl(character) || char.IsSurrogate(character)
        || char.GetUnicodeCategory(character) is UnicodeCategory.Format or UnicodeCategory.PrivateUse;
}

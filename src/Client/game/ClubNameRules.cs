namespace Zel;

/// <summary>What a club may be called.</summary>
public static class ClubNameRules
{
    /// <summary>The most UTF-16 units of a name.</summary>
    public static int MaxLength => GameConstantDataManager.Get("LENGTH_CLUB_NAME").intValue;

    /// <summary>One line without blanks around it, cut to the longest name; a sign is never cut in two.</summary>
    public static string Clean(string input)
    {
        var name = input.Replace("\r", "").Replace("\n", "").Trim();
        if (name.Length <= MaxLength) return name;
        return name[..(char.IsHighSurrogate(name[MaxLength - 1]) ? MaxLength - 1 : MaxLength)];
    }

    /// <summary>Says what is wrong with a name, null when it is a good one.</summary>
    public static string? Refuse(string name) =>
        name.Length > MaxLength ? TextDataManager.Format("C_CREATECLUB_MESSAGE_INPUTNAME_MAX_OVER", MaxLength)
        : name.Length == 0 ? TextDataManager.Change("C_CREATECLUB_MESSAGE_ERROR_NOTHING_CLUBNAME")
        : !NgWordDataManager.IsValid(name) || TextCode.IsIn(name) ? TextDataManager.Change("C_CREATECLUB_MESSAGE_ERROR_WRONG_CLUBNAME")
        : null;
}

using System.Globalization;

namespace Zel;

/// <summary>The news that so many starters of one nation play better together.</summary>
internal static class NationalityBonusText
{
    /// <summary>Reads "name_count_bonus"; null when there are too few starters for a bonus.</summary>
    public static string? Make(string message)
    {
        // The name comes first and may hold the separator itself.
        var parts = message.Split('_');
        var (name, count, bonus) = (string.Join('_', parts[..^2]), int.Parse(parts[^2], CultureInfo.InvariantCulture), parts[^1]);
        if (count >= GameConstantDataManager.Get("PARTNER_SYS_BONUS_CONDITION_HIGH").intValue)
            return TextDataManager.Format("C_NATIONALITY_BONUS_MESSAGE_HIGH", name, bonus);
        if (count >= GameConstantDataManager.Get("PARTNER_SYS_BONUS_CONDITION_LOW").intValue)
            return TextDataManager.Format("C_NATIONALITY_BONUS_MESSAGE_LOW_AND_MID", name, count, bonus);
        return null;
    }
}

using Zel.Match;

namespace Zel.Club;

/// <summary>What the team screen says about a footballer, whether he keeps goal or not.</summary>
internal static class PlayerFacts
{
    /// <summary>The sum of his abilities, and what his place and his side add.</summary>
    public static (int Power, int Bonus) GetPower(this Player player) => player is FieldPlayer field
        ? (field.PlayerPower, field.bonusTotal)
        : (((GoalKeeper)player).PlayerPower, ((GoalKeeper)player).bonusTotal);

    /// <summary>How good his place is, from 0 to 3; a goal is a plain good one.</summary>
    public static int GetBonusClass(this Player player) => (player as FieldPlayer)?.bonusTypeRate ?? 1;

    public static bool IsBorrowed(this Player player) => player.IsHelper || player.IsLegendHelper;

    /// <summary>His name without the given one, for where room is short. Chinese and Korean surnames come first.</summary>
    public static string GetSurname(this Player player)
    {
        var given = NationalityDataManager.Find(player.nationalityID)?.short_name is "CHN" or "KOR" ? 1 : 0;
        var surname = string.Join(' ', player.Name.Split(' ').Where((_, place) => place != given));
        return surname.Length > 2 ? surname : player.Name;
    }
}

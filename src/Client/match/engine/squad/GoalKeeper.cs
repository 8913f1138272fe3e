namespace Zel.Match;

/// <summary>A goalkeeper. What the team gives him counts on each of his abilities alike.</summary>
public sealed class GoalKeeper : Player
{
    internal const int AbilityCount = 5;

    public int Jump, Saving, Defense, Toughness, Stamina;
    public int gkCoachSysBonus;

    /// <summary>His abilities with all bonuses.</summary>
    public int Total => PlayerPower + bonusTotal;

    public int PlayerPower => Jump + Saving + Defense + Toughness + Stamina;

    public int bonusTotal => AbilityCount * gkCoachSysBonus;

    internal override void SetAbilities(ReadOnlySpan<int> abilities) =>
        (Toughness, Defense, Stamina, Jump, Saving) = (abilities[3], abilities[7], abilities[9], abilities[10], abilities[11]);
}

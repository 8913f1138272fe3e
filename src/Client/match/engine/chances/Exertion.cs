namespace Zel.Match;

/// <summary>What a chance leaves behind in those who took part.</summary>
internal static class Exertion
{
    private const float MaxRating = 10, MinEnergy = 1;

    private static readonly Constant ratingBonus = Constant.Match("PLAYER_RATING_BONUS");

    /// <summary>He did something well.</summary>
    public static void GainEXP(this FinishPattern chance, Player player)
    {
        player.ratingOnThePlay = Math.Min(player.ratingOnThePlay + ratingBonus.Float, MaxRating);
        player.EXPinTheGame += chance.exp;
    }

    /// <summary>He exerted himself: the less stamina he has for all that he can do, the more it takes out of him.</summary>
    public static void ReduceEnergy(this Player player)
    {
        if (player is FieldPlayer man) man.LoseEnergy(Divide(man.GetOtherAbilities(), man.Stamina + man.StaminaBonus));
        else if (player is GoalKeeper keeper)
            keeper.LoseEnergy(Divide(2 * (keeper.Jump + keeper.Saving + keeper.Defense + keeper.Toughness), keeper.Stamina));
    }

    /// <summary>Somebody stuck to him like a shadow.</summary>
    public static void ChasedAndTired(this Player player, int skillIntensity)
    {
        if (player is FieldPlayer man) man.LoseEnergy(skillIntensity + Divide(man.GetOtherAbilities(), man.Stamina));
    }

    public static void LoseEnergy(this Player player, int energy) => player.Energy = Math.Max(MinEnergy, player.Energy - energy);

    private static int GetOtherAbilities(this FieldPlayer player) => player.Total - player.Stamina - player.StaminaBonus;

    private static int Divide(int value, int by) => by == 0 ? 0 : value / by;
}

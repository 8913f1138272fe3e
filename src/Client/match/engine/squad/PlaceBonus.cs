using static Zel.Match.FieldPlayer;

namespace Zel.Match;

/// <summary>What a place of a formation adds to the abilities of whoever plays there, by his sense of tactics.</summary>
internal static class PlaceBonus
{
    /// <summary>The abilities that places and teams improve.</summary>
    public static readonly parameterIDs[] Abilities =
    [
        parameterIDs.ShotPower, parameterIDs.Header, parameterIDs.Speed, parameterIDs.Toughness, parameterIDs.Agility,
        parameterIDs.Assist, parameterIDs.Control, parameterIDs.Defense, parameterIDs.Stamina,
    ];

    private static readonly Constant bonusRate = Constant.Match("BASE_TACTICAL_BONUS_FACTOR");
    private static readonly Constant threshold = Constant.Match("MAX_TACTICAL_BONUS_RATE");
    private static readonly Constant gkBonusFactor = Constant.Match("GK_DEFENSE_BONUS_DENOMI");
    private static readonly Constant tacticalBonusDenomi = Constant.Match("BASE_TACTICAL_BONUS_DENOMI");
    private static readonly Constant formationCoefficient = Constant.Match("ADDITIONAL_POSITION_BONUS_COEFFICIENT", 0);

    /// <summary>The bonus of each ability, by <see cref="parameterIDs"/>.</summary>
    /// <param name="place">A row of the position bonus table.</param>
    /// <param name="parameters">The footballer's abilities, by <see cref="parameterIDs"/>.</param>
    /// <param name="keeperDefense">The defence of the keeper behind him.</param>
    /// <param name="lastLine">How many stand in the last line.</param>
    public static void Write(int place, int[] parameters, int keeperDefense, int lastLine, int[] bonuses)
    {
        var rates = PositionBonusDataManager.Get(place);
        var tactics = parameters[(int)parameterIDs.Tactics];
        foreach (var ability in Abilities)
        {
            var (parameter, rate) = (parameters[(int)ability], rates.GetRate(ability));
            bonuses[(int)ability] = ability == parameterIDs.Defense && getBonusType(place) <= 1
                ? GetDefenseLineBonus(tactics, parameter, rate, keeperDefense, lastLine)
                : GetBonusPoint(tactics, parameter, rate);
        }
    }

    public static int GetBonusPoint(int tactics, int parameter, float rate)
    {
        var bonus = GetFactor(tactics, parameter) * ((rate > 0 ? rate + formationCoefficient.Float : rate) * parameter);
        return Math.Min((int)bonus, GetCap(parameter));
    }

    /// <summary>
    /// Defenders of the back line gain by the keeper behind them, at most as much again as by their place; without a line nothing.
    /// </summary>
    public static int GetDefenseLineBonus(int tactics, int parameter, float rate, int keeperDefense, int lastLine)
    {
        if (lastLine == 0) return 0;
        var factor = GetFactor(tactics, parameter);
        var tactical = (int)(parameter * rate * factor);
        var keeper = (int)(factor * ((float)keeperDefense / lastLine / gkBonusFactor.Float * parameter));
        return Math.Min(tactical + Math.Min(tactical, keeper), GetCap(parameter));
    }

    private static float GetFactor(int tactics, int parameter)
    {
        var x = Math.Min(parameter, tactics);
        return (x / 100f + 1) * ((tactics / 100f + 1) * bonusRate.Float) * (x / tacticalBonusDenomi.Float + 1);
    }

    private static int GetCap(int parameter) => (int)(threshold.Float * parameter);
}

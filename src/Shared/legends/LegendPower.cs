namespace Zel;

/// <summary>Fits a legend club to the club that meets it.</summary>
public static class LegendPower
{
    private const int FIELD_MAX = 10, WithoutSquad = 2000;

    /// <summary>Settles the level, unless the circle has one, and makes the legend club as strong as level and stage ask.</summary>
    public static void Fit(LegendInfo info, LegendClubData club, int formation, IEnumerable<OwnedFootballerData>? squad, Random dice)
    {
        if (info.legend_circle_result[info.circle_now].legend_level == 0) info.legend_level = GetLevel(squad);
        var stage = LegendMissionsDataManager.GetStageData(info.GetNowCircleId(), info.stage_now);
        info.TeamPower = LegendLevelsDataManager.GetLegendPower(info.legend_level) + (stage?.adjustment_value ?? 0);
        club.GetLegendCorrection();
        (info.correctionValue, info.plus_minus) = (Math.Abs(club.LegendPlayerPow - info.TeamPower), club.LegendPlayerPow > info.TeamPower);
        new LegendCorrectionParam(dice).SetLegendCorrectionParam(info, club, formation);
    }

    public static int GetLevel(IEnumerable<OwnedFootballerData>? squad) =>
        LegendLevelsDataManager.GetLegendLevel(GetUserStrongestEleven(squad));

    /// <summary>The best keeper and the ten best field players, with no more legends than a line-up may have.</summary>
    public static int GetUserStrongestEleven(IEnumerable<OwnedFootballerData>? squad)
    {
        if (squad is null) return WithoutSquad;
        var byKeeping = squad.Where(man => man.commonData is not null).ToLookup(man => man.IsGk(), Weigh);
        var legendsLeft = GameConstantDataManager.Get("MAX_LEGEND_FOOTBALLER").intValue;
        var field = byKeeping[false].OrderByDescending(man => man.power).Where(man => !man.IsLegend || legendsLeft-- > 0).Take(FIELD_MAX);
        return field.Sum(man => man.power) + byKeeping[true].Select(man => man.power).DefaultIfEmpty().Max();
    }

    /// <summary>The abilities that count, in the order of <see cref="FP_CorrectionParam"/>.</summary>
    public static int[] OfFieldPlayer(CommonFootballerData man) =>
        [man.kick, man.heading, man.speed, man.toughness, man.finish, man.assist, man.control, man.defense, man.stamina];

    /// <summary>The same in the order of <see cref="GK_CorrectionParam"/>.</summary>
    public static int[] OfKeeper(CommonFootballerData man) => [man.jump, man.toughness, man.saving, man.stamina, man.defense];

    private static LegendUserFootBallerPower Weigh(OwnedFootballerData man)
    {
        var own = man.IsGk()
            ? OfKeeper(man.commonData!).Sum() + man.jump + man.saving
            : OfFieldPlayer(man.commonData!).Sum() + man.kick + man.heading + man.finish + man.assist + man.control + man.speed;
        var type = man.footballer_type == OwnedFootballerType.Barcode ? 1 : 0;
        return new(man.footballer_id, type, own + man.toughness + man.defense + man.stamina + man.bonus_point);
    }
}

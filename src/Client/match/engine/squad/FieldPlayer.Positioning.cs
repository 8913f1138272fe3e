namespace Zel.Match;

/// <summary>What a field player gains by where he stands, and by whom he stands with.</summary>
public sealed partial class FieldPlayer
{
    private const int bonusTypeRateDivider = 100;

    /// <summary>The bonuses of the season by footballer.</summary>
    private static readonly TableIndex<ILookup<int, VekPcFootballerBonusData>> seasonBonuses = new(
        () => VekPcFootballerBonusDataManager.AllData, () => VekPcFootballerBonusDataManager.AllData.ToLookup(row => row.footballer_id));

    /// <summary>What kind of place a row of the position bonus table means.</summary>
    public static int getBonusType(int positionBonusId) => positionBonusId % bonusTypeRateDivider;

    /// <summary>How good that place is.</summary>
    public static int getBonusTypeRate(int positionBonusId) => positionBonusId / bonusTypeRateDivider;

    /// <summary>The place as he plays it, a row of the position bonus table; -1 off the field.</summary>
    public int GetPositionBonusIdnt(int slot) => slot is < 0 or >= Team.FIELD_PLAYER_NUM ? -1 : PlaceVariant.Choose(
        Formation.GetPositionBonusId(formationID, slot), Parameters, group => FinishPatternUtil.GetTotalRatioInGroup(this, group));

    /// <summary>Works his bonuses out anew where he stands.</summary>
    public void Positioning() => Positioning(positionID, true, false);

    /// <summary>Works his bonuses out in a slot.</summary>
    /// <param name="update">He stands there; otherwise nobody is told.</param>
    /// <param name="isTried">What he would gain there if he changed places with whoever stands there.</param>
    /// <param name="isHalf">He would come on as a super substitute.</param>
    public void Positioning(int slot, bool update, bool isTried, bool isHalf = false)
    {
        Array.Clear(Bonuses);
        if (slot < Team.FIELD_PLAYER_NUM)
        {
            var place = GetPositionBonusIdnt(slot);
            bonusTypeRate = getBonusTypeRate(place);
            AddPlaceBonus(place);
            AddTeamBonus(hisTeam == null ? GetPointsOfSavedTeam(update || isTried) : GetTeamPoints(hisTeam, slot, update, isTried, isHalf));
            AddTimeLimitBonus();
            AddCupBonus(slot);
        }
        PlayerPower = getPlayerPower();
        bonusTotal = Bonuses.Sum();
        Total = PlayerPower + bonusTotal;
        if (!update || hisTeam == null) return;
        if (Object != null && slot < Team.FIELD_PLAYER_NUM && !hisTeam.IsOpponent) this.UpdateUniformNumber(slot);
        hisTeam.UpdateTheTotal();
    }

    private void AddPlaceBonus(int place)
    {
        var (keeperDefense, lastLine) = (isNoGame ? SavedTeam.Own : null, hisTeam) switch
        {
            ({ } saved, _) => (saved.KeeperDefense, saved.LastLineNum),
            (_, { } team) => (team.goalKeeper.Defense, team.roleIndex[(int)Team.Roles.LastLine].Length),
            _ => (0, 0),
        };
        PlaceBonus.Write(place, Parameters, keeperDefense, lastLine, Bonuses);
    }

    private int GetTeamPoints(Team team, int slot, bool update, bool isTried, bool isHalf)
    {
        var coach = team.CoachSystem;
        if (update && !isTried) coach.checkNationalityBonus(team.GetMaxNationalityNum());
        var partnerPoints = isTried
            ? coach.GetPartnerPoints(nationalityID, team.GetMaxNationalityNum(slot, this))
            : coach.GetPartnerPoints(nationalityID);
        var comesOnAtHalfTime = update ? isHalf || team.isHalf : isTried && isHalf;
        return coach.GetTeamPoints(
            partnerPoints,
            IsInCaptainsLine(team, slot, update, isTried),
            team.starPlayerID == NumberInTheClub,
            comesOnAtHalfTime && team.isSuperSubList(NumberInTheClub));
    }

    private bool IsInCaptainsLine(Team team, int slot, bool update, bool isTried)
    {
        var line = team.captainPositionCategory;
        if (!update && !isTried) return PlaysIn(line, slot);
        if (team.captainPlayerID == NumberInTheClub) return line != FootballerPositionType.Non;
        // The captain would move to this footballer's place and take his line along.
        return PlaysIn(line, isTried && !team.isChangerCaptian(slot) ? slot : positionID);
    }

    private int GetPointsOfSavedTeam(bool isPlaced) => SavedTeam.Own is { } saved
        ? saved.GetPoints(NumberInTheClub, nationalityID, isPlaced && PlaysIn(saved.CaptainCategory, positionID))
        : 0;

    private bool PlaysIn(FootballerPositionType line, int slot) =>
        slot < Team.FIELD_PLAYER_NUM && Formation.GetPositionType(formationID, slot) == line;

    /// <summary>Only abilities that gain by the place gain by the team.</summary>
    internal void AddTeamBonus(int points)
    {
        foreach (ref var bonus in Bonuses.AsSpan())
            if (bonus > 0) bonus += points;
    }

    private void AddTimeLimitBonus()
    {
        if (footballer_type != OwnedFootballerType.Pc || seasonBonuses.Value[id].FirstOrDefault() is not { } rates) return;
        foreach (var ability in PlaceBonus.Abilities) Bonuses[(int)ability] += (int)(rates.GetRate(ability) * Parameters[(int)ability]);
    }

    private void AddCupBonus(int slot)
    {
        if (footballer_type != OwnedFootballerType.Pc || hisTeam == null) return;
        foreach (var tier in hisTeam.cupConditionBonus.OfType<CupConditionBonusData>())
        {
            var weight = Formation.GetPositionType(formationID, slot) switch
            {
                FootballerPositionType.DF => tier.df_ratio,
                FootballerPositionType.MF => tier.mf_ratio,
                _ => tier.fw_ratio,
            };
            foreach (var ability in PlaceBonus.Abilities)
                Bonuses[(int)ability] += (int)(weight * (tier.GetRate(ability) * Parameters[(int)ability]));
        }
    }
}

namespace Zel.Match;

/// <summary>Who belongs to the side, and what the rules for line-ups count.</summary>
public sealed partial class Team
{
    /// <summary>Whether the footballer starts, in goal or on the field.</summary>
    public bool IsFieldPlayer(long id) => Starters.Any(player => player.NumberInTheClub == id);

    public bool IsFieldPlayer(Player player) => Starters.Contains(player);

    public bool IsSubFootballer(long id) => subPlayers.Any(player => player?.NumberInTheClub == id);

    public bool IsFieldPlayerNationality(Player player, int nationalityID) =>
        player.nationalityID == nationalityID && IsFieldPlayer(player);

    /// <summary>The nation of all starters, -1 when they come from several.</summary>
    public int IsSameNationality() => Starters.Select(player => player.nationalityID).Distinct().ToArray() is [var nation] ? nation : -1;

    public int GetMaxRearityCost() => Starters.Sum(player => player.rarityCount);

    public int GetMaxRearity() => Starters.Max(player => player.rarityCount);

    /// <summary>How many starters were made from barcodes or won with them.</summary>
    public int GetPitchwrightNum() =>
        Starters.Count(player => player.footballer_type == OwnedFootballerType.Barcode || Utility.IsBarcodeAwards(player.FootballerID));

    public int GetLegendNum() => Starters.Count(player => player.legend == 1);

    public int GetNationalityNum(int nationalityID) => Starters.Count(player => player.nationalityID == nationalityID);

    public MaxNationality GetMaxNationalityNum() => MaxNationality.Of([.. Starters.Select(player => player.nationalityID)]);

    /// <summary>The same if a footballer changed places with whoever is in a slot.</summary>
    public MaxNationality GetMaxNationalityNum(int slot, Player newcomer)
    {
        Player[] starters = [goalKeeper, .. fieldPlayers];
        if (newcomer is GoalKeeper ? slot == 0 : slot < FIELD_PLAYER_NUM)
        {
            ref var place = ref starters[newcomer is GoalKeeper ? 0 : slot + 1];
            if (Array.IndexOf(starters, newcomer) is >= 0 and var own) starters[own] = place;
            place = newcomer;
        }
        return MaxNationality.Of(Array.ConvertAll(starters, player => player.nationalityID));
    }

    /// <summary>How many starters and substitutes other clubs lent.</summary>
    public int GetFriendPlayerNum() =>
        Starters.Concat(subPlayers).Count(player => player is { IsHelper: true } or { IsLegendHelper: true });

    /// <summary>The size of the largest group of starters with one parent.</summary>
    public int GetNowDuplicatedNum() =>
        Starters.Where(player => player is GoalKeeper || player.ParentFootballerID != PcFootballerData.NO_PARENT_FOOTBALLER)
            .CountBy(player => player.ParentFootballerID).Max(parent => parent.Value);

    /// <summary>For each condition of cups how many starters fulfil it.</summary>
    public Dictionary<int, int> GetUserCupCondition() =>
        Starters.SelectMany(player => CupConditionDataManager.GetCupConditionID(player.footballer_type, player.id))
            .CountBy(condition => condition).ToDictionary();

    /// <summary>The name of the footballer of the catalogue when the side has him, else null.</summary>
    public string? GetAwardPlayerName(int footballerId) => footballerId <= 0 ? null :
        (Starters.FirstOrDefault(player => player.footballer_type == OwnedFootballerType.Pc && player.FootballerID == footballerId) ??
            subPlayers.FirstOrDefault(player => player?.FootballerID == footballerId))?.Name;

    /// <summary>Writes the line-up as it stands into a record; what is changed for one match is never kept.</summary>
    public void SaveUserTeamData(TeamData record)
    {
        if (Object?.World?.Find<TheGame>() != null) return;
        record.captain_user_footballer_id = captainPlayerID;
        record.star_player_user_footballer_id = starPlayerID;
        record.formation_id = originalFormationID;
        record.goalKeeper = goalKeeper.NumberInTheClub;
        record.fieldPlayers = Array.ConvertAll(fieldPlayers, player => player.NumberInTheClub);
        record.subPlayers = new long[SUB_PLAYER_NUM];
        ToIds(subPlayers).CopyTo(record.subPlayers, 0);
        if (reserves.Length > 0) record.reserves = ToIds(reserves);
        record.WorkToParam();
    }

    private static long[] ToIds(Player?[] players) => [.. players.OfType<Player>().Select(player => player.NumberInTheClub)];
}

namespace Zel.Match;

/// <summary>Who belongs to the side.</summary>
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

    /// <summary>The side as the rules of competitions count it.</summary>
    public Deck ToDeck() => new(SelectedFormationID, ToMembers(Starters), ToMembers(subPlayers))
    {
        CupBonuses = cupConditionBonus,
        Owned = ClientState.Current.OwnedFootballers?.Values ?? [],
    };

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

    /// <summary>Writes the line-up as it stands into a record; what is changed for one match is never kept.</summary>
    public void SaveUserTeamData(TeamData record)
    {
        if (Object?.World?.Find<TheGame>() == null) WriteTo(record);
    }

    public void WriteTo(TeamData record)
    {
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

    private static Deck.Member[] ToMembers(IEnumerable<Player?> players) =>
    [
        .. players.OfType<Player>().Select(man => new Deck.Member(
            man.Name, man.footballer_type, man.id, man.rarityCount, man.nationalityID, man.ParentFootballerID, man.legend == 1,
            man.IsHelper || man.IsLegendHelper)),
    ];

    private static long[] ToIds(Player?[] players) => [.. players.OfType<Player>().Select(player => player.NumberInTheClub)];
}

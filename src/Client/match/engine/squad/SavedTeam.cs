namespace Zel.Match;

/// <summary>A stored line-up and what its footballers gain there, worked out without lining them up.</summary>
public sealed class SavedTeam
{
    private readonly TeamData team;
    private readonly IReadOnlyDictionary<long, OwnedFootballerData> footballers;

    public SavedTeam(TeamData team, IReadOnlyDictionary<long, OwnedFootballerData> footballers)
    {
        (this.team, this.footballers) = (team, footballers);
        var starters = team.fieldPlayers.Prepend(team.goalKeeper).Select(id => footballers.GetValueOrDefault(id)?.commonData);
        CoachSystem.checkNationalityBonus(MaxNationality.Of(
            [.. starters.OfType<CommonFootballerData>().Select(person => person.nationality_id)]));
    }

    /// <summary>The usual line-up of the club that plays here, null before sign-in.</summary>
    public static SavedTeam? Own =>
        ClientState.Current is { Team: { } team, OwnedFootballers: { } footballers } ? new(team, footballers) : null;

    public CoachSystem CoachSystem { get; } = new(null);
    public long? StarPlayerID => team.star_player_user_footballer_id;
    public int KeeperDefense => footballers.GetValueOrDefault(team.goalKeeper)?.dynamicData?.defense ?? 0;
    public int LastLineNum => Formation.GetLastLineNum(team.formation_id);

    /// <summary>The line that plays for the captain.</summary>
    public FootballerPositionType CaptainCategory => team.captain_user_footballer_id switch
    {
        null => FootballerPositionType.Non,
        { } id when Array.IndexOf(team.fieldPlayers, id) is >= 0 and var slot => Formation.GetPositionType(team.formation_id, slot),
        { } id when id == team.goalKeeper => FootballerPositionType.GK,
        _ => FootballerPositionType.Non,
    };

    /// <summary>All that a footballer gains in a slot of the field.</summary>
    public int GetBonusTotalPoint(OwnedFootballerData footballer, int slot)
    {
        if (team.formation_id == 0) return 0;
        var player = new FieldPlayer { formationID = team.formation_id }.Fill(footballer);
        PlaceBonus.Write(player.GetPositionBonusIdnt(slot), player.Parameters, KeeperDefense, LastLineNum, player.Bonuses);
        player.AddTeamBonus(GetPoints(footballer, Formation.GetPositionType(team.formation_id, slot)));
        return player.Bonuses.Where(bonus => bonus > 0).Sum();
    }

    /// <summary>All that the keeper gains.</summary>
    public int GetGKBonusTotalPoint() => footballers.GetValueOrDefault(team.goalKeeper) is not { } keeper ? 0 :
        GoalKeeper.AbilityCount * GetPoints(keeper, FootballerPositionType.GK);

    /// <summary>What the team gives a footballer.</summary>
    /// <param name="isCaptains">whether he is the captain or plays in his line</param>
    public int GetPoints(long id, int nationality, bool isCaptains) =>
        CoachSystem.GetTeamPoints(CoachSystem.GetPartnerPoints(nationality), isCaptains, isStarPlayer: StarPlayerID == id);

    private int GetPoints(OwnedFootballerData footballer, FootballerPositionType line) =>
        GetPoints(footballer.id, footballer.commonData?.nationality_id ?? 0, isCaptains: line == CaptainCategory);
}

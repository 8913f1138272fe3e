namespace Zel;

/// <summary>Another club as a match opponent: its record, line-up and footballers.</summary>
[JsonSerializable]
public class OpponentData : IDataAfterSetup
{
    public UserData? user;
    public TeamData? user_team;
    public OwnedFootballerData[] user_footballers = [];

    /// <summary>Who those of its footballers are that were made from barcodes.</summary>
    public PitchwrightData[] pitchwrights = [];
    [JsonNonSerialized] public Dictionary<long, OwnedFootballerData> userFootballers = [];

    public OpponentData()
    {
    }

    public OpponentData(
        UserData user, TeamData user_team, Dictionary<long, OwnedFootballerData> userFootballers, PitchwrightData[] pitchwrights)
    {
        this.user = user;
        this.user_team = user_team;
        this.userFootballers = userFootballers;
        this.pitchwrights = pitchwrights;
        user_footballers = [.. userFootballers.Values];
    }

    public void AfterSetup()
    {
        foreach (var footballer in user_footballers) footballer.SetupOtherTeam(pitchwrights);
        userFootballers = user_footballers.ToDictionary(footballer => footballer.id);
    }
}

namespace Zel;

/// <summary>One league match that a club played.</summary>
[JsonSerializable]
public class LeagueMatchHistory : IDataAfterSetup
{
    public int league_id;
    public OpponentType opponent_type;
    public int opponent_id;
    public string? opponent_name;
    public int opponent_emblem_id;
    public int user_score, opponent_score;

    /// <summary>Who scored first for each side.</summary>
    public string? user_scorer_footballer_name, opponent_scorer_footballer_name;
    public string created_at = "";

    /// <summary>When it was, by the device's clock.</summary>
    [JsonNonSerialized] public DateTime date;

    public void AfterSetup() => date = ServerTime.ToDevice(created_at);
}

namespace Zel.Network;

[JsonSerializable]
public class ResponseGetRealtimeMatchRegulation
{
    public TournamentRegulation tournament_regulation = new();
}

[JsonSerializable]
public class ResponseGetRealtimeMatchUserTeam
{
    public UserData user = new();

    /// <summary>The deck registered for the room, or null.</summary>
    public TeamData? user_team;
    public List<OwnedFootballerData> user_footballers = [];
    public List<int> formation_ids = [];

    /// <summary>The running campaign, 0 for none.</summary>
    public int campaign_id;
    public int campaign_success_flag;
    public int user_campaign_progress;

    /// <summary>Bet and reward items that the club holds.</summary>
    public int rt_bet_cnt, rt_reward_cnt;
}

[JsonSerializable]
public class ResponseStartRealtimeMatchTournament
{
    public UserData user = new();
    public TournamentType tournament_type;
}

[JsonSerializable]
public class ResponseGetRealtimeMatchTournamentInfo : HashedRoom
{
    public TournamentType tournament_type;
    public TournamentState tournament_state;
    public int current_phase;

    /// <summary>The next opponent: a club, or a computer-run one by its id.</summary>
    public OpponentData? current_opponent_user;
    public int? npc_id;
    public int is_rematch;
    public TournamentArrangement realtime_match_tournament_info = new();
}

[JsonSerializable]
public class ResponseStartRealtimeMatch
{
    public string transaction_id = "";
}

[JsonSerializable]
public class ResponseSaveRealtimeMatch
{
    public UserData user = new();
    public List<OwnedFootballerData> user_footballers = [];

    public Dictionary<long, OwnedFootballerData> OwnedFootballers() => user_footballers.ToDictionary(footballer => footballer.id);
}

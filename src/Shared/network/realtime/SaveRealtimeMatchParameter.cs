namespace Zel.Network;

[JsonSerializable]
public class SaveRealtimeMatchParameter : SaveFriendMatchParameter
{
    public string room_session_id = "";

    /// <summary>Who scored for each side, once a goal.</summary>
    public List<long> user_scorer_footballer_list = [], opponent_scorer_footballer_list = [];
}

namespace Zel.Network;

/// <summary>What both histories of the in-box tell of an entry. They travel as texts.</summary>
[JsonSerializable]
public abstract class BoxHistoryData
{
    public string id = "";
    public string reason_id = "";
    public string target_type = "";
    public string target_id = "";
    public string name = "";
    public string cnt = "";

    /// <summary>"0" while it waits.</summary>
    public string received = "";
    public string created_at = "";
    public string updated_at = "";
}

/// <summary>Something that came into a club's in-box.</summary>
[JsonSerializable]
public class InBoxHistoryItemData : BoxHistoryData
{
    public string send_user_id = "";
    public string send_club_name = "";

    /// <summary>"1" for what was not collected but sold.</summary>
    public string sell = "";

    /// <summary>"1" for what was passed on to a friend. Older servers don't tell.</summary>
    [JsonOptionalSerialized] public string given = "";
}

/// <summary>Something that a club gave away.</summary>
[JsonSerializable]
public class InBoxSendHistoryItemData : BoxHistoryData
{
    public string receive_user_id = "";
    public string receive_club_name = "";
}

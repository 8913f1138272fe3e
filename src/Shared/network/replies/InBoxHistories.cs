namespace Zel.Network;

/// <summary>Something that a club took out of its in-box. Histories travel as texts.</summary>
[JsonSerializable]
public class InBoxHistoryItemData
{
    public string id = "";
    public string reason_id = "";
    public string send_user_id = "";
    public string send_club_name = "";
    public string target_type = "";
    public string target_id = "";
    public string name = "";
    public string cnt = "";
    public string received = "";
    public string created_at = "";
    public string updated_at = "";
    public string sell = "";
}

/// <summary>Something that a club gave away.</summary>
[JsonSerializable]
public class InBoxSendHistoryItemData
{
    public string id = "";
    public string reason_id = "";
    public string receive_user_id = "";
    public string receive_club_name = "";
    public string target_type = "";
    public string target_id = "";
    public string name = "";
    public string cnt = "";
    public string received = "";
    public string created_at = "";
    public string updated_at = "";
}

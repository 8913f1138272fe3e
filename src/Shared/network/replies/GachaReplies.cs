namespace Zel.Network;

/// <summary>A gacha that is open to a club.</summary>
[JsonSerializable]
public class GachaListData
{
    /// <summary>Its group, or for items its own id.</summary>
    public string id = "";

    /// <summary>A category of <see cref="AdsLogData"/>.</summary>
    public int type;
    public int remain_count;
    public int remain_time;
}

/// <summary>When a club last played a group of gachas.</summary>
[JsonSerializable]
public class GachaPlayHistory
{
    public int gacha_group_id;
    public string played_at = "";
}

/// <summary>One footballer out of several drawn at once.</summary>
[JsonSerializable]
public class ElevenData
{
    public GachaStatus gacha_result;
    public int pc_footballer_id;

    /// <summary>Null when he did not join the club.</summary>
    public OwnedFootballerData? user_footballer;
}

/// <summary>What became of a footballer who was drawn.</summary>
public enum GachaStatus
{
    NONE = 0,
    JOINED_TEAM = 1,
    EXCHANGED_MONEY = 2,
    SEND_TO_BOX = 3,
    LEVEL_UP = 4,
    EX_LEVEL_UP = 5,
    SAME_AND_SEND_TO_BOX = 6,
}

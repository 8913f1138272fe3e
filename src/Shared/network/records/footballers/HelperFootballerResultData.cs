namespace Zel;

/// <summary>How a borrowed footballer did in a match.</summary>
[JsonSerializable]
public class HelperFootballerResultData
{
    /// <summary>The club that lent him.</summary>
    public int from_user_id;
    public OwnedFootballerType footballer_type;
    public int footballer_id;

    /// <summary>His goals.</summary>
    public int score;

    public HelperFootballerResultData()
    {
    }

    public HelperFootballerResultData(int from_user_id, OwnedFootballerType footballer_type, int footballer_id, int score)
    {
        this.from_user_id = from_user_id;
        this.footballer_type = footballer_type;
        this.footballer_id = footballer_id;
        this.score = score;
    }
}

namespace Zel;

/// <summary>A club's stamp card for coming back day after day.</summary>
[JsonSerializable]
public class UserContinuousLoginBonusData
{
    public int id;
    public int user_id;
    public int schedule_id;
    public int level_id;

    /// <summary>Stamps on the card.</summary>
    public int day_num;
    public int status;
    public string last_login_at = "";
}

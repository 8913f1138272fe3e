namespace Zel;

/// <summary>What inviting friends brings.</summary>
public class InviteAwardData : AwardBase
{
    public int id;

    /// <summary>The awards that are shown together.</summary>
    public int type_id;
    public string description = "";
    public int condition_cnt;
}

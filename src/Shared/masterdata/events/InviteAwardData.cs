namespace Zel;

/// <summary>What inviting friends brings.</summary>
public class InviteAwardData : DataBasis
{
    public int id;

    /// <summary>The awards that are shown together.</summary>
    public int type_id;
    public string description = "";
    public int footballer_id;
    public int item_id;
    public int cnt;
    public int condition_cnt;
}

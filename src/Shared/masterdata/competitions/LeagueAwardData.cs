namespace Zel;

public class LeagueAwardData : DataBasis
{
    public int id;

    /// <summary>The award set.</summary>
    public int award_id;
    public int footballer_id;
    public int item_id;
    public int cnt;
}

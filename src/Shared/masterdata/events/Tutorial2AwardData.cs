namespace Zel;

public class Tutorial2AwardData : DataBasis
{
    public int id;

    /// <summary>The mission that brings the award.</summary>
    public int award_id;
    public int footballer_id;
    public int item_id;
    public int cnt;
}

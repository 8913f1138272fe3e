namespace Zel;

public class Tutorial2AwardData : AwardBase
{
    public int id;

    /// <summary>The mission that brings the award.</summary>
    public int award_id;
}

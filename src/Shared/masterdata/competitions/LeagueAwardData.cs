namespace Zel;

public class LeagueAwardData : AwardBase
{
    public int id;

    /// <summary>The award set.</summary>
    public int award_id;
}

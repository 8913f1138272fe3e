namespace Zel;

/// <summary>A footballer whom another club lends for a cup.</summary>
public class CupHelper : HelperFootballer
{
    public CupResultInfo? cup_result;
    public int league_ranking;

    /// <summary>1 hides the league rank.</summary>
    public int rank_skip;
}

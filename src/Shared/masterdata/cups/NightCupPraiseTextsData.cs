namespace Zel;

/// <summary>What a club reads about its final rank in a night cup.</summary>
public class NightCupPraiseTextsData : DataBasis
{
    public int id;

    /// <summary>First and last rank that read the text.</summary>
    public int rank_start, rank_end;
    public string text = "";
}

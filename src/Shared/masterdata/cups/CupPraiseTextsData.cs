namespace Zel;

/// <summary>What a club reads about its final rank.</summary>
public class CupPraiseTextsData : DataBasis
{
    public int id;
    public int phase_number;

    /// <summary>First and last rank that read the text.</summary>
    public int rank_start, rank_end;
    public string text = "";
}

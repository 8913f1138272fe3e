namespace Zel;

/// <summary>A piece of a club's motto.</summary>
public class ClubPhraseData : DataBasis
{
    public int id;
    public int category_id;
    public string phrase = "";
}

namespace Zel;

/// <summary>A word that no name may contain.</summary>
public class NgWordData : DataBasis
{
    public string word = "";
}

namespace Zel;

/// <summary>A word that club names are made of.</summary>
public class ClubNameData : DataBasis
{
    public int id;
    public TYPE type_id;
    public string name = "";

    /// <summary>Where in a name the word may stand.</summary>
    public enum TYPE
    {
        BOTH = 0,
        HEAD = 1,
        BACK = 2,
    }
}

namespace Zel;

/// <summary>A mission of the beginners' board.</summary>
public class Tutorial2Data : DataBasis
{
    public int id;
    public string name = "";
    public string description = "";
    public string icon = "";
    public string award_name = "";
}

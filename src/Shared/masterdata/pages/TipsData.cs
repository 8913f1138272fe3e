namespace Zel;

public class TipsData : DataBasis
{
    public int id;

    /// <summary>Not 0: left out while invitations are off.</summary>
    public int no_apple;
    public string jp = "";
}

namespace Zel;

/// <summary>What giving a footballer away costs, by kind and rarity.</summary>
public class FootballersPresentCostData : DataBasis
{
    public int id;
    public OwnedFootballerType footballer_type;
    public int send_cost;
    public int receive_cost;
    public int rarity_id;

    /// <summary>Club money for selling a footballer that was a present.</summary>
    public int present_sale_price;
}

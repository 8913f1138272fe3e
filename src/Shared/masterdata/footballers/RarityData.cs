namespace Zel;

/// <summary>A number of stars; also the growth group of the level table.</summary>
public class RarityData : DataBasis
{
    public int id;
    public string name = "";

    /// <summary>Weight in a random draw.</summary>
    public int generate_rate;
    public int parameter_min_value, parameter_max_value;
    public string reward_msg = "";
}

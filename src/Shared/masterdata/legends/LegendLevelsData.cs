namespace Zel;

/// <summary>How strong a legend club meets clubs of a power.</summary>
public class LegendLevelsData : DataBasis
{
    public int id;
    public int level;
    public string description = "";

    /// <summary>The power of a club's best eleven that gives the level.</summary>
    public int min_player_power, max_player_power;
    public int legend_player_power;

    public bool GetAdequate(int pow) => min_player_power <= pow && pow <= max_player_power;
}

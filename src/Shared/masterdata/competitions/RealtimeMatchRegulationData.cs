namespace Zel;

/// <summary>The rules that a live match is played by.</summary>
public class RealtimeMatchRegulationData : DataBasis
{
    public int id;
    public string name = "";
    public int min_level, max_level;
    public int max_rarities, min_barcode, max_legend, deck_cost;
    public int rare7_legend_num, rare6_legend_num, rare5_legend_num;
    public int max_friends, max_reserves;
    public int award_finish_exp;
}

/*
 * Holds an award's row, tied to its campaign by barcode_campaign_id; texts start empty, not null.
 */
namespace Zel;

public class BarcodeCampaignAwardData : DataBasis
{
    public int id;
    public string name = "";
    public int barcode_campaign_id;
    public int footballer_id;
    public int item_id;
    public int cnt;
    public string text = "";
}

namespace Zel;

/// <summary>What one day of a stamp card brings.</summary>
public class ContinuousLoginBonusAwardData : DataBasis
{
    public int id;
    public int level_id;
    public int day_num;
    public int reason_id;
    public int item_id;
    public int item_cnt;
}

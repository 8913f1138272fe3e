/*
 * Holds one reward row: a target by type and id, and a count.
 */
namespace Zel;

public class EventMissionRewardData : DataBasis
{
    public int id;
    public int m_type;
    public int m_id;
    public int target_type;
    public int target_id;
    public int cnt;
    public int reason_id;
}

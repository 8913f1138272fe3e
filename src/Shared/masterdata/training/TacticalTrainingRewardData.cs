namespace Zel;

/// <summary>An item that a mastered training gives.</summary>
public class TacticalTrainingRewardData : DataBasis
{
    public int id;
    public int tactical_training_id;
    public int item_id;
    public int item_count;
}

namespace Zel;

/// <summary>A training of the whole team, which teaches a formation.</summary>
public class TacticalTrainingData : DataBasis
{
    public int id;
    public int rank_id;
    public int formation_id;
    public int is_required;
    public string name = "";
    public string description = "";

    /// <summary>Supporters that master the training.</summary>
    public int target_point;

    /// <summary>Training points that one training costs.</summary>
    public int training_point;

    /// <summary>Least and most of what one training brings.</summary>
    public int supporter_cnt, max_supporter_cnt;
    public int experience, max_experience;
    public int game_point, max_game_point;

    /// <summary>Order of display.</summary>
    public int seq;

    [NonSerialized] public TacticalTrainingRankData rankData = null!;

    /// <summary>The mission for beginners that asks for it.</summary>
    public Tutorial2State.MISSION Mission => formation_id switch
    {
        3 => Tutorial2State.MISSION.M2_GET_FORMATION_442D,
        4 => Tutorial2State.MISSION.M6_GET_FORMATION_3412,
        _ => Tutorial2State.MISSION.NONE,
    };

    public override void AfterSetup() => rankData = TacticalTrainingRankDataManager.Get(rank_id);
}

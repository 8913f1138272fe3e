namespace Zel;

/// <summary>A shelf of trainings that opens when the one before is mastered.</summary>
public class TacticalTrainingRankData : DataBasis
{
    public const int RANK_SECRET = 5;

    public int id;

    /// <summary>The rank that follows.</summary>
    public int next_id;
    public string name = "";

    /// <summary>The rank to master before this one, 0 for none.</summary>
    [NonSerialized] public int unlockCriteria;
    [NonSerialized] public bool isSecret;

    public override void AfterSetup() => isSecret = id >= RANK_SECRET;
}

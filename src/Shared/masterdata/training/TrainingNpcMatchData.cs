namespace Zel;

/// <summary>An opponent for the practice match of a training.</summary>
public class TrainingNpcMatchData : DataBasis
{
    public int id;
    public int tactical_training_id;

    /// <summary>Weight in the draw of the opponent.</summary>
    public int possibility;
    public int npc_club_id;
}

namespace Zel;

/// <summary>How far a club is with one tactical training.</summary>
[JsonSerializable]
public class TrainingTeamState
{
    public int tactical_training_id;
    public Status status;

    /// <summary>Supporters gathered in this training.</summary>
    public int supporter_cnt;

    public TrainingTeamState()
    {
    }

    public TrainingTeamState(int tactical_training_id) => this.tactical_training_id = tactical_training_id;

    public enum Status
    {
        Lock = 0,
        Unlock = 1,
        Master = 2,
        Kind = 3,
    }
}

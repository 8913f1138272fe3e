namespace Zel;

/// <summary>The training minigame for footballers of one level.</summary>
public class IndividualTrainingData : DataBasis
{
    /// <summary>The level.</summary>
    public int id;
    public int footballer_level;

    /// <summary>Training points that a game costs.</summary>
    public int training_point;

    /// <summary>Club money needed to play.</summary>
    public int game_point;
    public int timelimit;
    public int speed;
    public int spin_speed;
    public float angle;
    public int ball_cnt;
    public int bomb_cnt;
    public float exp_per_save;
}

namespace Zel.Network;

/// <summary>The team trainings since the last save.</summary>
[JsonSerializable]
public class SaveTacticalTrainingParameter : SendParameter
{
    public string transaction_id = "";
    public int tactical_training_id;
    public int seconds_to_recover_training_point;

    /// <summary>What the steps brought together.</summary>
    public int experience, game_point, supporter_cnt;

    /// <summary>What each step brought, every number followed by a semicolon.</summary>
    public string exp_steps = "", gp_steps = "", sup_steps = "";
}

/// <summary>How many points a footballer gets on each ability.</summary>
[JsonSerializable]
public class AssignBonusPointsParameter : SendParameter
{
    public int user_footballer_id;
    public int kick, heading, speed, toughness, finish, assist, control, defense, strategy, stamina, jump, saving;
}

[JsonSerializable]
public class StartMiniGameParameter : SendParameter
{
    public string transaction_id = "";

    /// <summary>What it costs.</summary>
    public int game_point, training_point;

    /// <summary>0 for shooting, 1 for lifting.</summary>
    public int game_type;
}

[JsonSerializable]
public class SaveMiniGameParameter : SendParameter
{
    public string transaction_id = "";
    public int user_footballer_id;
    public int experience;
    public int training_type;
    public int training_point;
    public int score;

    /// <summary>How the game went, to be checked against the score.</summary>
    public string process_data = "";
}

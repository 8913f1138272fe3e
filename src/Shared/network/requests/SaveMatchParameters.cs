namespace Zel.Network;

/// <summary>What every match against another club ends with.</summary>
[JsonKeyOrder(
    "transaction_id", "room_session_id", "cup_schedule_id", "night_cup_schedule_id", "legend_schedule_id",
    "legend_mission_result", "formation_id", "rarity_sum", "finish_pattern_ids", "skill_ids",
    "opponent_type", "opponent_id", "user_score_half", "opponent_score_half", "user_score", "opponent_score",
    "user_scorer_footballer_id", "user_scorer_footballer_name", "opponent_scorer_footballer_id", "opponent_scorer_footballer_name",
    "experiences")]
public abstract class MatchResultParameter : SendParameter
{
    public string transaction_id = "";
    public int user_score, opponent_score;

    /// <summary>What each of the club's own footballers learned.</summary>
    public OwnedFootballerExperienceData[] experiences = [];
}

/// <summary>With the opponent and who scored first for each side; a scorer's id is 0 when his side did not score.</summary>
public abstract class ScoredMatchParameter : MatchResultParameter
{
    /// <summary>A club's user id, or the id of a computer-run club.</summary>
    public int opponent_id;
    public long? user_scorer_footballer_id, opponent_scorer_footballer_id;
    public string? user_scorer_footballer_name, opponent_scorer_footballer_name;
}

[JsonSerializable]
public class SaveFriendMatchParameter : ScoredMatchParameter
{
    public OpponentType opponent_type;
}

[JsonSerializable]
public class SaveLeagueMatchParameter : SaveFriendMatchParameter
{
    /// <summary>The tactical trainings that belong to the formations of both halves, 0 for none.</summary>
    public int tactical_training_id_1st, tactical_training_id_2nd;
}

/// <summary>What a cup and a night cup want to know.</summary>
public abstract class SaveAnyCupMatchParameter : ScoredMatchParameter
{
    public int user_score_half, opponent_score_half;

    /// <summary>The borrowed footballers who played.</summary>
    public HelperFootballerResultData[] helpers = [];

    /// <summary>The tactical trainings that belong to the formations of both halves, 0 for none.</summary>
    public int tactical_training_id_1st, tactical_training_id_2nd;
}

[JsonSerializable]
public class SaveCupMatchParameter : SaveAnyCupMatchParameter
{
    public int cup_schedule_id;
}

[JsonSerializable]
public class SaveNightCupMatchParameter : SaveAnyCupMatchParameter
{
    public int night_cup_schedule_id;
}

[JsonSerializable]
public class SaveLegendMatchParameter : MatchResultParameter
{
    public int legend_schedule_id;

    /// <summary>The proof from <see cref="LegendInfo.GetMissionResultHash"/> over what follows.</summary>
    public string legend_mission_result = "";
    public int formation_id, rarity_sum;
    public int[] finish_pattern_ids = [], skill_ids = [];
    public int legend_level;
}

[JsonSerializable]
public class SaveTrainingMatchParameter : SendParameter
{
    public string transaction_id = "";
    public int tactical_training_id;

    /// <summary>What the match is worth.</summary>
    public int experience, game_point, supporter_cnt;
    public Result result;

    public enum Result
    {
        Win = 1,
        Draw = 2,
        Lose = 3,
    }
}

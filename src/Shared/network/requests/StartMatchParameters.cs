namespace Zel.Network;

/// <summary>Says that the match of a transaction begins. League and friend matches need no more.</summary>
[JsonSerializable, JsonKeyOrder(nameof(transaction_id))]
public class StartMatchParameter : SendParameter
{
    public string transaction_id = "";
}

[JsonSerializable]
public class StartTrainingMatchParameter : StartMatchParameter
{
    public int tactical_training_id;

    /// <summary>The stamina it costs.</summary>
    public int training_point;
}

[JsonSerializable]
public class StartCupMatchParameter : StartMatchParameter
{
    public int cup_schedule_id;
}

[JsonSerializable]
public class StartNightCupMatchParameter : StartMatchParameter
{
    public int night_cup_schedule_id;
}

[JsonSerializable]
public class StartLegendMatchParameter : StartMatchParameter
{
    public int legend_schedule_id;
}

namespace Zel.Server;

/// <summary>A club with what only the server keeps of it.</summary>
[JsonSerializable]
internal sealed class Club : UserData
{
    /// <summary>A client whose clock runs a little ahead sees points come back before the server does.</summary>
    private const int Grace = 10;

    [JsonNonSerialized] public int is_computer;

    /// <summary>Points gathered in the league that it plays in.</summary>
    [JsonNonSerialized] public int league_point;

    /// <summary>What the footballers of a computer-run club were trained to be worth.</summary>
    [JsonNonSerialized] public int power;

    /// <summary>When each stamina will be full.</summary>
    [JsonNonSerialized] public long training_full_at, match_full_at, legend_full_at;
    [JsonNonSerialized] public long renamed_at;

    /// <summary>Works out what follows from the rest at a moment.</summary>
    public void Reckon(long time)
    {
        var rights = ClubLevelDataManager.Get(level);
        (max_training_point, max_match_point, max_legend_point) =
            (rights.max_training_point, rights.max_match_point, rights.max_legend_point);
        (training_point, seconds_to_recover_training_point) = Recover(max_training_point, TrainingPause, training_full_at - time);
        (match_point, seconds_to_recover_match_point) = Recover(max_match_point, MatchPause, match_full_at - time);
        (legend_point, seconds_to_recover_legend_point) = Recover(max_legend_point, MatchPause, legend_full_at - time);
        max_footballer_cnt = rights.max_footballer_cnt + extra_slot_count;
        device_token = "";
    }

    /// <summary>No stamina takes longer to come back than all of it does.</summary>
    public void PullBack(long time)
    {
        training_full_at = Math.Min(training_full_at, time + ((long)max_training_point * TrainingPause));
        match_full_at = Math.Min(match_full_at, time + ((long)max_match_point * MatchPause));
        legend_full_at = Math.Min(legend_full_at, time + ((long)max_legend_point * MatchPause));
    }

    /// <summary>Takes match points away; false when there are too few.</summary>
    public bool SpendMatch(int points, long time) => Spend(ref match_full_at, max_match_point, MatchPause, points, time, time);

    /// <summary>Whether there are so many match points, without taking them.</summary>
    public bool CanSpendMatch(int points, long time)
    {
        var fullAt = match_full_at;
        return Spend(ref fullAt, max_match_point, MatchPause, points, time, time);
    }

    public bool SpendLegend(int points, long time) => Spend(ref legend_full_at, max_legend_point, MatchPause, points, time, time);

    /// <param name="spent">when it happened: some points may have come back since</param>
    public bool SpendTraining(int points, long spent, long time) =>
        Spend(ref training_full_at, max_training_point, TrainingPause, points, spent, time);

    /// <summary>Leaves only what other clubs may know.</summary>
    public Club Veil()
    {
        game_point = money = money_android = greeting_point = invitation_point = invitation_count = 0;
        invitation_id = greeted_list = friend_list = inviting_list = invited_list = "";
        (help, notified_cup_schedule_id, user_box_cnt, tutorial2) = (0, 0, 0, new());
        return this;
    }

    /// <summary>Seconds in which a point comes back; with 0 it is never gone.</summary>
    private static int TrainingPause => Work.Constant("RECOVERY_TIME_TRAINING_POINT");
    private static int MatchPause => Work.Constant("RECOVERY_TIME_MATCH_POINT");

    private static bool Spend(ref long fullAt, int max, int pause, int points, long spent, long time)
    {
        if (pause == 0) return true;
        fullAt = Math.Max(fullAt, spent) + ((long)points * pause);
        return fullAt <= time + ((long)max * pause) + Grace;
    }

    /// <summary>The points there are, and the seconds until there are all of them.</summary>
    private static (int Points, int Seconds) Recover(int max, int secondsPerPoint, long secondsToFull)
    {
        if (secondsPerPoint == 0) return (max, 0);
        var seconds = (int)Math.Clamp(secondsToFull, 0, (long)max * secondsPerPoint);
        return (max - ((seconds + secondsPerPoint - 1) / secondsPerPoint), seconds);
    }
}

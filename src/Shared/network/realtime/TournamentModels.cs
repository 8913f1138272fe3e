namespace Zel.Network;

/// <summary>The rules for the decks of a room.</summary>
[JsonSerializable]
public class TournamentRegulation
{
    /// <summary>Of the clubs; the highest may be 0 for no limit.</summary>
    public int min_level, max_level;
    public int max_rarities, min_barcode, max_legend, deck_cost;

    /// <summary>Most legends of rarity 7, 6 and 5.</summary>
    public int rare7_legend_num, rare6_legend_num, rare5_legend_num;
    public int max_friends, max_reserves;
    public int award_finish_exp;

    public static TournamentRegulation Of(RealtimeMatchRegulationData row) => new()
    {
        min_level = row.min_level,
        max_level = row.max_level,
        max_rarities = row.max_rarities,
        min_barcode = row.min_barcode,
        max_legend = row.max_legend,
        deck_cost = row.deck_cost,
        rare7_legend_num = row.rare7_legend_num,
        rare6_legend_num = row.rare6_legend_num,
        rare5_legend_num = row.rare5_legend_num,
        max_friends = row.max_friends,
        max_reserves = row.max_reserves,
        award_finish_exp = row.award_finish_exp,
    };

    public bool Admits(int clubLevel) => clubLevel >= min_level && (max_level == 0 || clubLevel <= max_level);
}

/// <summary>A club's place in the bracket.</summary>
[JsonSerializable]
public class TournamentFixture
{
    /// <summary>A club's user id, or the id of a computer-run club.</summary>
    public int user_id;
    public OpponentType opponent_type;
    public string club_name = "";
    public int level;
    public int emblem_id;

    /// <summary>Empty for 0.</summary>
    public string? user_score, opponent_score;
    public MatchState match_state;

    /// <summary>Until when the pairing is to be played, by the server's clock; empty for half an hour from now.</summary>
    public string? limit_time;
    public int time_out_flag, time_out_check_flag, leave_flag;

    /// <summary>Above 0 when a reward waits.</summary>
    public int reward_flag;
}

/// <summary>The bracket, round by round; null for an empty place.</summary>
[JsonSerializable]
public class TournamentArrangement
{
    public TournamentFixture? phase_1_position_1_user_info, phase_1_position_2_user_info;
    public TournamentFixture? phase_1_position_3_user_info, phase_1_position_4_user_info;
    public TournamentFixture? phase_1_position_5_user_info, phase_1_position_6_user_info;
    public TournamentFixture? phase_1_position_7_user_info, phase_1_position_8_user_info;
    public TournamentFixture? phase_2_position_1_user_info, phase_2_position_2_user_info;
    public TournamentFixture? phase_2_position_3_user_info, phase_2_position_4_user_info;
    public TournamentFixture? phase_3_position_1_user_info, phase_3_position_2_user_info;
    public TournamentFixture? phase_4_position_1_user_info;

    /// <param name="slots">Numbered as in <see cref="BracketPlan"/>.</param>
    public static TournamentArrangement Of(IEnumerable<TournamentFixture?> slots)
    {
        var all = new TournamentArrangement();
        foreach (var (field, fixture) in FieldSet.Of(typeof(TournamentArrangement)).Zip(slots)) field.SetValue(all, fixture);
        return all;
    }

    /// <summary>The slots, numbered as in <see cref="BracketPlan"/>.</summary>
    public TournamentFixture?[] ToArray() =>
        [.. FieldSet.Of(typeof(TournamentArrangement)).Select(field => (TournamentFixture?)field.GetValue(this))];
}

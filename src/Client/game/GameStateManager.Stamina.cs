/*
 * Keeps the club's staminas up to date. Each table entry ties a Stamina to its own fields of the
 * user record, so the same code serves training, match and legend. UserDataSetup hands over a new
 * record, UpdateHealCost lets them recover as the session's seconds pass, and AddCost gives or
 * takes points. All three go by clock.Now, the time since the session began.
 */
namespace Zel;

/// <summary>The club's three staminas.</summary>
public sealed partial class GameStateManager
{
    /// <summary>
    /// The lambdas return references, so a Stamina can write to the record it is handed. Legend
    /// recovers by the same constant as Match.
    /// </summary>
    private static readonly Dictionary<CostType, Stamina> staminas = new()
    {
        [CostType.Training] = new("RECOVERY_TIME_TRAINING_POINT",
            user => ref user.training_point, user => ref user.max_training_point, user => ref user.seconds_to_recover_training_point),
        [CostType.Match] = new("RECOVERY_TIME_MATCH_POINT",
            user => ref user.match_point, user => ref user.max_match_point, user => ref user.seconds_to_recover_match_point),
        [CostType.Legend] = new("RECOVERY_TIME_MATCH_POINT",
            user => ref user.legend_point, user => ref user.max_legend_point, user => ref user.seconds_to_recover_legend_point),
    };

    public enum CostType
    {
        Training,
        Match,
        Legend,
        /// <summary>
        /// Has no entry in the table, so looking it up there would throw.
        /// </summary>
        Kind,
    }

    /// <summary>Gives points, or takes them when they are negative; false when there are too few.</summary>
    /// <param name="test">Only asks.</param>
    public static bool UserDataAddCostTraining(int add, bool test) => AddCost(CostType.Training, add, test);

    public static bool UserDataAddCostMatch(int add, bool test) => AddCost(CostType.Match, add, test);

    public static bool UserDataAddCostLegend(int add, bool test) => AddCost(CostType.Legend, add, test);

    /// <summary>
    /// Also false without an instance or a user record.
    /// </summary>
    private static bool AddCost(CostType type, int add, bool test) =>
        IsExistInstance && UserData.Value is { } user && staminas[type].AddCost(user, add, test, clock.Now);

    private static void UpdateHealCost()
    {
        if (UserData.Value is not { } user) return;
        foreach (var stamina in staminas.Values) stamina.HealCost(user, clock.Now);
    }

    /// <summary>Takes over what a new record of the club says.</summary>
    private static void UserDataSetup(UserData? userData)
    {
        // Without a record, id, counts and staminas stay as they were.
        if (userData == null) return;
        UserId = userData.id;
        SetBackgroundImageUser();
        SetInvitedNum(userData.friend_invited_count);
        SetInboxNum(userData.user_box_cnt);
        foreach (var stamina in staminas.Values) stamina.Take(userData, clock.Now);
    }
}

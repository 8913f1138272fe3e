/*
 * Weighs a group of the user's men against the group facing them and says who dominates. All holds
 * one pairing for each phase that is fought with control and defense; its order must follow
 * AttackVsDefensePhase. GetDominance compares the powers that Men works out, while races have no
 * entry and go through GetDominanceInSpeed, which compares plain sums of speed.
 */
using static Zel.Match.FieldPlayer;
using static Zel.Match.Team;

namespace Zel.Match;

/// <summary>Men of the user's side against those of the other who stand in their way.</summary>
internal sealed record PhaseOfPlay(PhaseOfPlay.Men Own, PhaseOfPlay.Men Opposing)
{
    /// <summary>
    /// Static fields are set in the order they are written, so these arrays must stay above All,
    /// which would otherwise be built with nulls.
    /// </summary>
    private static readonly parameterIDs[] control = [parameterIDs.Control], defense = [parameterIDs.Defense];
    private static readonly parameterIDs[] both = [.. control, .. defense];

    /// <summary>By <see cref="AttackVsDefensePhase"/>; those after them are races.</summary>
    public static readonly PhaseOfPlay[] All =
    [
        new(
            new(Roles.BuildUp, control, "BUILD_UP_LASTLINE_FACTOR", "BUILD_UP_THRESHOLD"),
            new(Roles.ForeCheck, defense, "BUILD_UP_FW_FACTOR", "FORE_CHECK_THRESHOLD")),
        new(
            new(Roles.ForeCheck, defense, "FORE_CHECK_FW_FACTOR", "FORE_CHECK_THRESHOLD"),
            new(Roles.BuildUp, control, "FORE_CHECK_LASTLINE_FACTOR", "BUILD_UP_THRESHOLD")),
        new(
            new(Roles.MidControl, control, "MID_CONTROL_CONTROL_FACTOR", "MID_CONTROL_THRESHOLD"),
            new(Roles.MidPressure, defense, "MID_CONTROL_PRESS_FACTOR", "MID_PRESSURE_THRESHOLD")),
        new(
            new(Roles.MidPressure, defense, "MID_PRESSURE_PRESS_FACTOR", "MID_PRESSURE_THRESHOLD"),
            new(Roles.MidControl, control, "MID_PRESSURE_CONTROL_FACTOR", "MID_CONTROL_THRESHOLD")),
        new(
            new(Roles.LeftControl, both, "LEFT_CONTROL_CONTROL_FACTOR", "LEFT_CONTROL_THRESHOLD"),
            new(Roles.RightControl, both, "LEFT_CONTROL_DEFENSE_FACTOR", "RIGHT_CONTROL_THRESHOLD")),
        new(
            new(Roles.RightControl, both, "RIGHT_CONTROL_CONTROL_FACTOR", "RIGHT_CONTROL_THRESHOLD"),
            new(Roles.LeftControl, both, "RIGHT_CONTROL_DEFENSE_FACTOR", "LEFT_CONTROL_THRESHOLD")),
    ];

    /// <summary>
    /// Each side needs a lead greater than its own threshold. With both thresholds at 10, 100
    /// against 90 is still even, and 101 against 90 goes to the player.
    /// </summary>
    public Dominance GetDominance(Team playerTeam, Team opposingTeam)
    {
        var (own, opposing) = (Own.GetPower(playerTeam), Opposing.GetPower(opposingTeam));
        if (opposing + Own.Threshold < own) return Dominance.Player;
        return own + Opposing.Threshold < opposing ? Dominance.Opponent : Dominance.Even;
    }

    /// <summary>A race down a wing; who is not faster is slower.</summary>
    public static Dominance GetDominanceInSpeed(Team playerTeam, Roles role, Team opposingTeam, Roles opposingRole) =>
        GetSum(opposingTeam, opposingRole, parameterIDs.Speed) < GetSum(playerTeam, role, parameterIDs.Speed)
            ? Dominance.Player
            : Dominance.Opponent;

    /// <summary>
    /// Adds up every listed ability of every man in the role, so a man on the wing counts with
    /// control plus defense. A role without men gives 0.
    /// </summary>
    private static int GetSum(Team team, Roles role, params ReadOnlySpan<parameterIDs> abilities)
    {
        var sum = 0;
        foreach (var place in team.roleIndex[(int)role])
            foreach (var ability in abilities) sum += team.fieldPlayers[place].GetParameter(ability);
        return sum;
    }

    /// <summary>Those who fight for one side.</summary>
    /// <param name="abilities">What counts of them.</param>
    /// <param name="threshold">How much better they have to be.</param>
    internal sealed class Men(Roles role, parameterIDs[] abilities, string factor, string threshold)
    {
        /// <summary>
        /// In these two initializers the names mean the texts from the constructor; in the members
        /// below they mean the fields.
        /// </summary>
        private readonly Constant factor = Constant.Match(factor), threshold = Constant.Match(threshold);

        public int Threshold => threshold.Int;

        /// <summary>
        /// The cast cuts off the fraction: a factor of 0.5 on a sum of 301 gives 150.
        /// </summary>
        public int GetPower(Team team) => (int)(factor.Float * GetSum(team, role, abilities));
    }
}

using static Zel.Match.FieldPlayer;
using static Zel.Match.FinishPatternUtil;
using static Zel.Match.Player;
using static Zel.Match.Team;

namespace Zel.Match;

/// <summary>
/// Gives the parts of a chance away. Everybody who plays the role draws by what the part asks of him, and the highest draw
/// has it: the better man probably, but not surely. Who has a part already keeps it only against zeros.
/// </summary>
internal static class Casting
{
    private static readonly Constant randomFactor = Constant.Match("PLAYER_SELECT_RANDOM_FACTOR");

    public static void SelectItitiator(this FinishPattern chance, Roles role, parameterIDs ability) =>
        chance.Select(ref chance.initiator, chance.team, role, Value(ability), [chance.lastPasser, chance.shooter]);

    /// <param name="skill">Who has it is likelier to be there, as long as somebody plays the role.</param>
    /// <param name="busy">Who stays on another man.</param>
    public static void SelectInitiatorOpponent(
        this FinishPattern chance, Roles role, parameterIDs ability, SkillID skill = SkillID.NULL, Player? busy = null)
    {
        chance.Draw(ref chance.initiatorOpponent, chance.DefendingTeam, role, Value(ability, skill), [busy], allDraw: true);
        if (chance.initiatorOpponent == null) chance.SelectInitiatorOpponent(OrFail(role), ability, busy: busy);
    }

    public static void SelectLastPasser(this FinishPattern chance, Roles role, parameterIDs ability) =>
        chance.Select(ref chance.lastPasser, chance.team, role, Value(ability), [chance.shooter, chance.initiator]);

    public static void SelectLastPasserOpponent(this FinishPattern chance, Roles role, parameterIDs ability) => chance.Select(
        ref chance.lastPasserOpponent, chance.DefendingTeam, role, Value(ability), [chance.initiatorOpponent], allDraw: true);

    public static void SelectShooterOpponent(this FinishPattern chance, Roles role, parameterIDs ability) => chance.Select(
        ref chance.shooterOpponent, chance.DefendingTeam, role, Value(ability),
        [chance.initiatorOpponent, chance.lastPasserOpponent, chance.anotherPostPlayerOpponent], allDraw: true);

    /// <param name="overlap">Somebody of the back line may come forward for it.</param>
    /// <param name="tovanHead">So may the great headers.</param>
    public static void SelectShooter(
        this FinishPattern chance, Roles role, parameterIDs ability, bool overlap = false, bool tovanHead = false)
    {
        chance.ForgetRun();
        var best = chance.Draw(ref chance.shooter, chance.team, role, Value(ability), [chance.initiator, chance.lastPasser], allDraw: true);
        var runs = new ForwardRuns(chance, ability, best);
        if (tovanHead && runs.Try(Roles.All, SkillID.TovanHead)) chance.tovanBrellikOverlapped = true;
        else if (tovanHead && runs.Try(Roles.LastLine, SkillID.Sp_TovanHead2)) chance.tovanBrellikOverlapped2 = true;
        else if (overlap && runs.Try(Roles.LastLine, SkillID.Overlap)) chance.defenderOverlapped = true;
        if (chance.shooter == null) chance.SelectShooter(OrFail(role), ability, overlap, tovanHead);
    }

    /// <summary>Somebody without a part yet.</summary>
    public static Player selectOtherPlayer(this FinishPattern chance, Roles role, parameterIDs ability, bool isOpponent)
    {
        Player? other = null;
        chance.Select(
            ref other, isOpponent ? chance.DefendingTeam : chance.team, role, Value(ability),
            [
                chance.initiator, chance.initiatorOpponent, chance.lastPasser, chance.lastPasserOpponent, chance.shooter,
                chance.shooterOpponent, chance.otherAttackerA, chance.otherDefenderA, chance.sideBackInCutInShotScene,
            ]);
        return other!;
    }

    /// <summary>Lets those of a role draw for a part.</summary>
    /// <param name="excluded">Who can't have it.</param>
    /// <param name="allDraw">They draw all the same.</param>
    /// <returns>The highest draw.</returns>
    public static int Draw(
        this FinishPattern chance, ref Player? part, Team team, Roles role, Func<Player, int> value,
        ReadOnlySpan<Player?> excluded = default, bool allDraw = false)
    {
        var best = 0;
        foreach (var place in team.roleIndex[(int)role])
        {
            var candidate = team.fieldPlayers[place];
            var isExcluded = excluded.Contains(candidate, null);
            if (isExcluded && !allDraw) continue;
            var drawn = chance.CalcRandomAjustParameter(value(candidate), randomFactor.Float);
            if (isExcluded || (drawn <= best && part != null)) continue;
            part = candidate;
            best = Math.Max(best, drawn);
        }
        return best;
    }

    /// <summary>What somebody draws who may take the part from the one with the highest draw.</summary>
    public static int DrawAlone(this FinishPattern chance, int value) => chance.CalcRandomAjustParameter(value, randomFactor.Float);

    /// <summary>The same, but when nobody plays the role, everybody may have the part.</summary>
    private static void Select(
        this FinishPattern chance, ref Player? part, Team team, Roles role, Func<Player, int> value,
        ReadOnlySpan<Player?> excluded = default, bool allDraw = false)
    {
        chance.Draw(ref part, team, role, value, excluded, allDraw);
        if (part == null) chance.Select(ref part, team, OrFail(role), value, excluded, allDraw);
    }

    private static Roles OrFail(Roles role) => role == Roles.All ? throw new InvalidOperationException("おかしい！") : Roles.All;

    private static Func<Player, int> Value(parameterIDs ability, SkillID skill = SkillID.NULL) => skill == SkillID.NULL
        ? player => player.GetParameter(ability)
        : player => player.GetParameter(ability) + GetHigherSkillRatios(player, skill).Value;
}

using static Zel.Match.FieldPlayer;
using static Zel.Match.Team;

namespace Zel.Match;

/// <summary>
/// Decides whose the chances of a half are: the better side has more of the ball, and earns more by each phase of play that it
/// dominates.
/// </summary>
internal sealed class ChanceDivision(Team playerTeam, Team opposingTeam)
{
    /// <summary>From this level on the ball alone earns a chance, unless the rule of those who are picked up does.</summary>
    private const int HighLevel = 5;

    private static readonly Constant maxDifferenceOfHalf = Constant.Match("MAX_DIFF_IN_CHANCE_TIMES_HALF");
    private static readonly Constant maxDifferenceOfMatch = Constant.Match("MAX_DIFF_IN_CHANCES_TIMES_FULL");
    private static readonly Constant offset = Constant.Match("CHANCE_TIMES_OFFSET");

    private readonly Dominance[] dominanceInEachPhase = new Dominance[(int)AttackVsDefensePhase.RightSideSpeed + 1];
    private int maxChancesInThisGame, firstHalfChanceTimes;

    public Team playerTeam { get; set; } = playerTeam;
    public Team opposingTeam { get; set; } = opposingTeam;

    /// <param name="isFresh">The second half does not make up for the first one: in tutorials.</param>
    public void DivideChances(FinishPattern[] chances, bool is2ndHalf, bool isFresh, Random random)
    {
        FindDominance();
        var (own, opposing) = (GetPower(playerTeam), GetPower(opposingTeam));
        var level = PossessionLevel.Get((float)own / (own + opposing));
        if (!is2ndHalf || isFresh) maxChancesInThisGame = level.MaxOfMatch;
        Deal(chances, is2ndHalf ? GetChancesOf2ndHalf(level) : firstHalfChanceTimes = GetChancesOf1stHalf(level), random);
    }

    /// <summary>Whether the side that attacks has the upper hand in a phase.</summary>
    public bool IsDominated(AttackVsDefensePhase phase, Team team) =>
        dominanceInEachPhase[(int)phase] == (team == playerTeam ? Dominance.Player : Dominance.Opponent);

    private void FindDominance()
    {
        for (var phase = 0; phase < PhaseOfPlay.All.Length; phase++)
            dominanceInEachPhase[phase] = PhaseOfPlay.All[phase].GetDominance(playerTeam, opposingTeam);
        dominanceInEachPhase[(int)AttackVsDefensePhase.LeftSideSpeed] =
            PhaseOfPlay.GetDominanceInSpeed(playerTeam, Roles.LeftSide, opposingTeam, Roles.RightSide);
        dominanceInEachPhase[(int)AttackVsDefensePhase.RightSideSpeed] =
            PhaseOfPlay.GetDominanceInSpeed(playerTeam, Roles.RightSide, opposingTeam, Roles.LeftSide);
    }

    /// <summary>Defence and control together; defence beyond the control counts half.</summary>
    private static int GetPower(Team team)
    {
        var (keeper, defense, control) = (team.goalKeeper, 0, 0);
        foreach (var player in team.fieldPlayers)
        {
            defense += player.GetParameter(parameterIDs.Defense);
            control += player.GetParameter(parameterIDs.Control);
        }
        defense += 2 * keeper.GKParam(keeper.Defense);
        return control + (defense > control ? control + (defense - control) / 2 : defense);
    }

    private int GetChances(PossessionLevel level)
    {
        var isPreferred = PickUp.Rule > 0
            ? PickUp.GetMarks(playerTeam) > PickUp.GetMarks(opposingTeam)
            : PickUp.Rule == 0 && level.Level >= HighLevel;
        var chances = isPreferred ? 2 : 1;
        var phases = dominanceInEachPhase.AsSpan(0, PhaseOfPlay.All.Length).Count(Dominance.Player);
        return Math.Max(chances, Math.Min(chances + phases, level.MaxOfHalf));
    }

    private int GetChancesOf1stHalf(PossessionLevel level)
    {
        var chances = GetChances(level);
        if (chances > level.MaxOfHalf) return level.MaxOfHalf;
        return level.MaxOfHalf - chances > maxDifferenceOfHalf.Int ? chances + offset.Int : chances;
    }

    private int GetChancesOf2ndHalf(PossessionLevel level)
    {
        var chances = GetChances(level);
        var left = maxChancesInThisGame - firstHalfChanceTimes;
        if (chances > left) return left;
        return left - chances > maxDifferenceOfMatch.Int ? chances + offset.Int : chances;
    }

    private void Deal(FinishPattern[] chances, int own, Random random)
    {
        var opposing = chances.Length - own;
        foreach (var chance in chances)
        {
            var isFirst = random.NextSingle() < .5f;
            var isOwn = (isFirst || opposing == 0) && own != 0;
            if (isOwn) own--;
            else opposing--;
            chance.team = isOwn ? playerTeam : opposingTeam;
            chance.TheGoalKeeper = chance.DefendingTeam.goalKeeper;
        }
    }
}

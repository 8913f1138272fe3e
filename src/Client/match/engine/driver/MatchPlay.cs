namespace Zel.Match;

/// <summary>Plays a match in numbers, one half after the other.</summary>
public sealed class MatchPlay(Team firstPlayerTeam, Team firstOpposingTeam, Random random)
{
    /// <summary>Chances of a half, and the minutes that each stands for.</summary>
    public const int ChanceTimes = 5;
    private const int MinutesOfChance = 9, MinutesOfHalf = 45;

    /// <summary>What a starter's rating begins with.</summary>
    private const float KeeperRating = 4.5f, FieldPlayerRating = 3.5f;

    private readonly ChanceDivision division = new(firstPlayerTeam, firstOpposingTeam);

    public MatchScore Score { get; init; } = new();

    /// <summary>What a footballer learns by each thing he does well.</summary>
    public int award_finish_exp { get; init; }

    /// <summary>A staged match, which the user can't lose.</summary>
    public bool isYaocho { get; init; }

    /// <summary>A match of the tutorial.</summary>
    public bool IsTutorial { get; init; }

    private Team playerTeam => division.playerTeam;
    private Team opposingTeam => division.opposingTeam;

    /// <summary>The sides as they come out again: at half time one may have been lined up anew.</summary>
    public void SetTeams(Team player, Team opposing) => (division.playerTeam, division.opposingTeam) = (player, opposing);

    /// <summary>Resolves the chances of a half, in order.</summary>
    public FinishPattern[] PlayHalf(bool is2ndHalf)
    {
        FinishPattern[] chances = [.. Enumerable.Range(0, ChanceTimes).Select(CreateChance)];
        if (is2ndHalf)
            foreach (var side in (ReadOnlySpan<SideScore>)[Score.PlayerTeam, Score.OpposingTeam]) side.HalfTime = side.Goals.Count;
        division.DivideChances(chances, is2ndHalf, IsTutorial, random);
        ResetRatings();
        foreach (var chance in chances) CalculateTheResult(chance, is2ndHalf ? MinutesOfHalf : 0);
        return chances;
    }

    private FinishPattern CreateChance(int index) => new()
    {
        ChanceIndex = index,
        playerTeam = playerTeam,
        opposingTeam = opposingTeam,
        exp = award_finish_exp,
        isYaocho = isYaocho,
        Score = Score,
        Random = random,
    };

    private void CalculateTheResult(FinishPattern chance, int kickOff)
    {
        chance.whenItHappend = kickOff + random.Next(MinutesOfChance * chance.ChanceIndex, MinutesOfChance * (chance.ChanceIndex + 1));
        chance.FinishPatternID = PatternChoice.Draw(chance.team, chance.IsUserAttacking, division, random);
        chance.Play();
    }

    private void ResetRatings()
    {
        if (playerTeam.goalKeeper.ratingOnThePlay == 0) playerTeam.goalKeeper.ratingOnThePlay = KeeperRating;
        foreach (var player in playerTeam.fieldPlayers)
            if (player.ratingOnThePlay == 0) player.ratingOnThePlay = FieldPlayerRating;
    }
}

namespace Zel.Match;

/// <summary>The last match, for the cut scenes and for the screens that come after it.</summary>
public static partial class GameResult
{
    public enum Result
    {
        NULL,
        WIN,
        Draw,
        Loss,
    }

    public static MatchScore Score { get; private set; } = new();

    /// <summary>The chances of each half. Once the second half is played, both are those of the second.</summary>
    public static FinishPattern[] FirstHalfResults { get; set; } = [];
    public static FinishPattern[] SecondHalfResults { get; set; } = [];

    /// <summary>How the match ended, NULL before the second half is played.</summary>
    public static Result result { get; set; }

    /// <summary>The user's keeper, his ten field players and the five places on the bench, as they were rated.</summary>
    public static MemberRating[] playerTeamRatings { get; set; } = [];

    /// <summary>The other club. The competition knows it before the match.</summary>
    public static string opponentName { get; set; } = "";
    public static int opponentDomainID { get; set; }
    public static int opponentEmblemID { get; set; }

    /// <summary>The club and its footballers before and after the match was booked.</summary>
    public static UserData? oldUserData { get; set; }
    public static UserData? newUserData { get; set; }
    public static IReadOnlyDictionary<long, OwnedFootballerData> oldOwnedFootballerData { get; set; } =
        new Dictionary<long, OwnedFootballerData>();
    public static IReadOnlyDictionary<long, OwnedFootballerData> newOwnedFootballerData { get; set; } =
        new Dictionary<long, OwnedFootballerData>();

    /// <summary>What the formations of both halves earned.</summary>
    public static FormationPrize formationPrize { get; private set; } = new();

    /// <summary>The formation won in a training match, 0 for none.</summary>
    public static int newFormationId { get; set; }

    /// <summary>The cut scenes of the second half have begun: the competition shows the result when it opens.</summary>
    public static bool isGameFinished { get; set; }

    /// <summary>A trophy is to be handed over.</summary>
    public static bool isVictory { get; set; }

    /// <summary>The competition closed while the match was played, so that it does not count.</summary>
    public static bool isCupNotOpen { get; set; }

    /// <summary>The match lifted the club into another league.</summary>
    public static bool IsLeagueRankUp => oldUserData != null && newUserData != null && oldUserData.league_id != newUserData.league_id;

    /// <summary>Forgets the match. The other club stays known: it was named before.</summary>
    public static void ResetThemAll()
    {
        (Score, formationPrize) = (new(), new());
        (FirstHalfResults, SecondHalfResults, playerTeamRatings) = ([], [], []);
        (oldUserData, newUserData) = (null, null);
        oldOwnedFootballerData = newOwnedFootballerData = new Dictionary<long, OwnedFootballerData>();
        (result, newFormationId) = (Result.NULL, 0);
        isGameFinished = isVictory = isCupNotOpen = false;
    }
}

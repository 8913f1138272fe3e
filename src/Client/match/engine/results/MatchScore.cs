namespace Zel.Match;

/// <summary>The score of a match.</summary>
public sealed class MatchScore
{
    /// <summary>The user's side, and the one against it.</summary>
    public readonly SideScore PlayerTeam = new(), OpposingTeam = new();

    /// <summary>How the match ends for the user, if nothing more happens.</summary>
    public GameResult.Result Result => PlayerTeam.Goals.Count.CompareTo(OpposingTeam.Goals.Count) switch
    {
        > 0 => GameResult.Result.WIN,
        0 => GameResult.Result.Draw,
        _ => GameResult.Result.Loss,
    };
}

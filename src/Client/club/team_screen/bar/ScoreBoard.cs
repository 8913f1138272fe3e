using Zel.Engine;
using Zel.Match;

namespace Zel.Club;

/// <summary>What the top bar is about: the line-up's title, the briefing, the score at half time, or the opponent on show.</summary>
public sealed class ScoreBoard(TeamManager screen) : TeamPiece(screen)
{
    public required Label title { get; init; }

    /// <summary>Under the title: against whom the match is.</summary>
    public required Label briefing { get; init; }

    /// <summary>The score, and the plate that it stands on.</summary>
    public required Label board { get; init; }
    public required SceneObject scoreBoardBack { get; init; }
    public required SceneObject deckCostBoard { get; init; }

    /// <summary>Hears that the texts are others.</summary>
    public Action? Rewritten { get; set; }

    public void SetDeckCost(bool enable) => deckCostBoard.ActiveSelf = enable;

    protected override void Show()
    {
        var (opponent, score) = (teamManager.opposingTeam?.teamName, GameResult.Score);
        if (teamManager.IsScouting) title.Text = opponent!;
        else title.textId = opponent == null ? teamManager.Mode.Title :
            teamManager.isHalf ? "C_TEAM_TITLE_HALF_TIME" : "C_TEAM_TITLE_BRIEFING";
        briefing.Text = opponent == null ? "" :
            teamManager.IsScouting ? TextDataManager.Change("C_TEAM_LABEL_OPPONENT") :
            TextDataManager.Format("C_TEAM_LABEL_AGAINST", opponent);
        scoreBoardBack.ActiveSelf = teamManager.isHalf;
        // The second half may be decided already while its result waits to be sent.
        board.Text = $"{score.PlayerTeam.InCutScenes} - {score.OpposingTeam.InCutScenes}";
        Rewritten?.Invoke();
    }
}

using Zel.Engine;

namespace Zel.Match;

/// <summary>
/// The top bar of the team screen: the briefing before kick-off, the score at half time, and the help button when no match is on.
/// </summary>
public sealed class ScoreBoard : Component
{
    /// <summary>How far the bar's pieces stand more to the left on a wide screen.</summary>
    private const float WideScreenShift = 89;

    public required SceneObject scoreBoardBack { get; init; }
    public required SceneObject briefingBoard { get; init; }
    public required SceneObject deckCostBoard { get; init; }
    public required SceneObject helpButton { get; init; }
    public required SceneObject missionButton { get; init; }
    public required Label board { get; init; }

    public void SetDeckCost(bool enable) => deckCostBoard.ActiveSelf = enable;

    protected override void OnCreate()
    {
        if (VekScreenHelper.GetScreenRatio() == VekScreenHelper.SCREEN_RATIO.W16_H9)
            foreach (var piece in (ReadOnlySpan<SceneObject>)[helpButton, scoreBoardBack, briefingBoard, missionButton])
                piece.LocalPosition -= new System.Numerics.Vector3(WideScreenShift, 0, 0);
        var game = World.Find<TheGame>();
        var isHalfTime = game is { is2ndHalf: true };
        if (isHalfTime) board.Text = $"{GameResult.Score.PlayerTeam.Goals.Count} - {GameResult.Score.OpposingTeam.Goals.Count}";
        board.Enabled = scoreBoardBack.ActiveSelf = isHalfTime;
        briefingBoard.ActiveSelf = game is { is2ndHalf: false };
        helpButton.ActiveSelf = game == null;
    }
}

using static Zel.Competitions.RepresentationGameScene;

namespace Zel.Competitions;

/// <summary>What stands in head and foot of the cup's page, panel by panel.</summary>
public sealed class CupControls
{
    public required TabBar Tabs { get; init; }

    /// <summary>Takes the place of the tabs on the panels that don't show the time themselves.</summary>
    public required Label LabelBar { get; init; }

    public required LabelButton NextButton { get; init; }
    public required LabelButton ItemButton { get; init; }

    /// <summary>Null in the night cup.</summary>
    public required LabelButton? TeamSignUpButton { get; init; }

    public required MatchCostLine CostLine { get; init; }

    public void Hide()
    {
        Switch(State.NONE);
        LabelBar.Text = "";
    }

    /// <param name="signUp">The key of the words on the button for signing up.</param>
    public void Show(State panel, CupBar bar, CupStanding.MATCH_STATE matchState, string signUp)
    {
        Switch(panel);
        var isOver = panel == State.MYPAGE && matchState == CupStanding.MATCH_STATE.MATCH_OVER;
        LabelBar.Text = panel == State.TOP ? "" : bar.Text;
        // Before a match the button stays, and tells when it is pressed that the round is over.
        NextButton.controlIsEnabled = panel == State.MATCH || (bar.IsPlayable && !isOver);
        NextButton.textId = panel == State.MATCH ? "C_LEAGUE_BUTTON_PLAY" : isOver ? "C_CUP_BUTTON_NO_MATCH_LEFT" : "C_CUP_BUTTON_NEXT";
        TeamSignUpButton?.textId = signUp;
    }

    private void Switch(State panel)
    {
        NextButton.Object.ActiveSelf = ItemButton.Object.ActiveSelf = panel != State.NONE;
        Tabs.Object.ActiveSelf = panel == State.TOP;
        TeamSignUpButton?.Object.ActiveSelf = panel == State.TOP;
        CostLine.Object.ActiveSelf = panel == State.MATCH;
    }
}

namespace Zel.Club;

/// <summary>
/// The second button: it shows the opponent in a match, signs a deck up, and leads from the usual line-up to the footballers.
/// </summary>
public sealed class ScoutButton(TeamManager screen) : TeamPiece(screen)
{
    // No match is left by a key, but the look at the opponent is.
    private readonly EscapeKey back = new() { Enabled = false };

    public void ScoutOpponent()
    {
        if (PopupManager.Instance.isPopUpExist() || teamManager.game is { isStarting: true }) return;
        if (teamManager.IsScouting) teamManager.QuitScouting();
        else if (teamManager.game != null) teamManager.ScoutingOpposingTeam();
        else if (teamManager.Mode != TeamMode.Usual) TeamSaving.SignUp(teamManager);
        else teamManager.ReturnButton.RetunCheck(GameScene.PlayerList);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Object.Add(back);
    }

    protected override void Show()
    {
        back.Enabled = teamManager.IsScouting;
        Get<LabelButton>()!.textId =
            teamManager.IsScouting ? "C_GACHA_BUTTON_BACK" :
            teamManager.game != null ? "C_GAME_UI_SCOUT" :
            teamManager.Mode == TeamMode.Usual ? "C_TEAM_SELL_PLAYERS" :
            teamManager.Mode == TeamMode.Live && GameStateManager.IsRealtimeMatchTeamEdit ? "C_REALTIME_MATCH_DECK_EDIT_SAVE_BUTTON" :
            "C_CUP_DECK_SIGN_UP";
    }
}

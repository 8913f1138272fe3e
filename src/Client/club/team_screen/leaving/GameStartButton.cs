/*
 * Takes a press on the start button through its checks to the start of a half. StartTheGame first
 * tests the limits of the side and then, for a legend mission, the formation; GameStart does the
 * starting. GameStart is also handed to LegendFormation as a callback, so a start can come from
 * there without passing the checks again.
 */
using Zel.Home;
using Zel.Match;

namespace Zel.Club;

/// <summary>Starts the half that is next, if the side keeps to the rules of the competition.</summary>
public sealed class GameStartButton(TeamManager screen) : TeamPiece(screen)
{
    private LegendFormation? legendFormation;

    private TheGame game => teamManager.game!;

    public void StartTheGame()
    {
        if (PopupManager.Instance.isPopUpExist() || game.isStarting) return;
        if (TutorialManager.IsTutorialStateEasy(TutorialState.TRAINING_MATCH_PUSH_BUTTON_START))
        {
            FlurryEvent.Log(
                FirstLoginEvent.EVENT_NAME,
                game.is2ndHalf ? FirstLoginEvent.TRAINING_START_SECOND_HALF : FirstLoginEvent.TRAINING_START_MATCH_BUTTON);
        }
        // Set before the checks and taken back if either fails. The limits come first, so a side
        // that breaks one is not asked about its formation.
        GameStateManager.IsStartGame = true;
        if (TeamLimits.IsLimitCheck(teamManager) && IsFormationSettled()) GameStart();
        else GameStateManager.IsStartGame = false;
    }

    /// <summary>Starts without a check.</summary>
    public void GameStart()
    {
        // Needed again here: when this runs as the callback, StartTheGame may already have set it
        // back to false.
        GameStateManager.IsStartGame = true;
        if (game.matchType == TheGame.MatchType.LegendMission)
        {
            // The record gets the formation and rarity sum of the current line-up before the game
            // starts.
            var (record, deck) = (GameStateManager.LegendInfo.Value!, teamManager.playerTeam.ToDeck());
            (record.formation_id, record.rarity_sum) = (deck.FormationId, deck.GetMaxRearityCost());
        }
        game.StartingGame();
    }

    protected override void Begin() => Get<LabelButton>()!.textId = game.is2ndHalf ? "C_GAME_LABEL_SECOND" : "C_GAME_LABEL_START";

    /// <summary>A legend mission asks about a formation that was chosen on this screen.</summary>
    private bool IsFormationSettled()
    {
        var formation = teamManager.playerTeam.SelectedFormationID;
        if (game.matchType != TheGame.MatchType.LegendMission || formation == teamManager.FirstFormation) return true;
        legendFormation ??= new(TeamMode.Legend.Keep, GameStart);
        return legendFormation.SaveLegendFormationId(teamManager.Record, formation);
    }
}

/*
 * Decides whether the button for a line-up is open, what it says and what a press does.
 * SetUpDeckSignUp has to run first, since Caption and OnClickTeamSignUpButton only read what it
 * has set; until then the button is closed and its refusal empty. A press shows the refusal, or a
 * warning whose callback goes on, or goes on at once.
 */
namespace Zel.Competitions;

/// <summary>Whether the club may name a line-up of its own for the cup that runs or comes, and the way there.</summary>
public sealed class DeckSignUp
{
    private bool isSigned, takesDecks;

    public bool IsOpen { get; private set; }

    /// <summary>The club has outgrown the cup that it signed up for.</summary>
    public bool RegulationWarning { get; private set; }

    /// <summary>What the player reads when it is not open.</summary>
    public string Refusal { get; private set; } = "";

    /// <summary>The key of the button's words.</summary>
    public string Caption => (IsOpen, isSigned, takesDecks) switch
    {
        (true, true, _) => "C_CUP_DECK_CHANGE_UP_BUTTON",
        (true, false, _) => "C_CUP_DECK_SIGN_UP_BUTTON",
        (false, _, true) => "C_CUP_NOT_DECK_SIGN_UP_BUTTON_TYPE2",
        _ => "C_CUP_NOT_DECK_SIGN_UP_BUTTON_TYPE3",
    };

    public void SetUpDeckSignUp(CupInfo info, int level, bool isSignedUp, DateTime now)
    {
        // A current schedule counts only while it is open at this moment; otherwise the next one
        // is judged.
        var running = CupScheduleDataManager.Find(info.current_cup_schedule_id) is { } current && current.isOpening(now) ? current : null;
        var cup = running ?? CupScheduleDataManager.Find(info.next_cup_schedule_id);
        (isSigned, takesDecks) = (isSignedUp, cup is { registration: 1 });
        IsOpen = takesDecks && isSigned;
        Refusal = Explain(cup, running is not null, level);
        // With a cup running, only a club that has signed up may change its line-up; the tests
        // below are for joining one to come.
        if (cup is null || running is not null) return;
        var isTooHigh = cup.max_level > 0 && level > cup.max_level;
        // With levels 10 to 20, an unsigned club of level 15 can join in phase 1, one of level 21
        // cannot. A signed club stays open at 21, which is how a press can reach the warning. A
        // max_level of 0 sets no upper limit.
        IsOpen |= takesDecks && cup.phase_number == 1 && !isTooHigh && level >= cup.min_level && !info.IsNextRagistStateNonEntry();
        if (isTooHigh && isSigned) RegulationWarning = cup.phase_number == 1;
        if (info.next_cup_schedule_registration_state == (int)CupInfo.CUP_RAGIST_STATE.SIGNUP_ENTRY) RegulationWarning = false;
    }

    public void OnClickTeamSignUpButton()
    {
        var dialogs = DialogManager.Instance;
        if (!IsOpen) dialogs.CallDefaulSuccesseDialog(Refusal);
        else if (RegulationWarning)
            dialogs.CallDefaultFailureDialog(TextDataManager.Change("C_CUP LEVEL_WARNING"), (_, _) => NextDeckSignUp());
        else NextDeckSignUp();
    }

    /// <summary>
    /// The order matters: a cup without registration is refused as such before levels are compared.
    /// Running cups and later phases get the general message, whatever the level.
    /// </summary>
    private static string Explain(CupScheduleData? cup, bool isRunning, int level) => cup switch
    {
        not { registration: 1 } => TextDataManager.Change("C_CUP_NOT_RAGISTRATION_UP_POP_UP_MESSAGE"),
        { phase_number: 1, max_level: > 0 and var most } when !isRunning && level > most =>
            TextDataManager.Format("C_CUP_RAGISTRATION_LEVEL_HIGH_MESSAGE", most, level),
        { phase_number: 1, min_level: var least } when !isRunning && level < least =>
            TextDataManager.Format("C_CUP_RAGISTRATION_LEVEL_LOW_MESSAGE", least, level),
        _ => TextDataManager.Change("C_CUP_RAGISTRATION_UP_POP_UP_MESSAGE"),
    };

    private static void NextDeckSignUp()
    {
        // Set before the load starts, so that the next scene finds it.
        GameStateManager.IsDeckSignUp = true;
        GameStateManager.LoadLevelAndEffect(GameScene.Blank.GetLabel());
    }
}

namespace Zel.Competitions;

/// <summary>Whether the club may name a line-up of its own for the cup that runs or comes, and the way there.</summary>
public sealed class DeckSignUp
{
    private bool isSigned, takesDecks;

    public bool IsOpen { get; private set; }

    /// <summary>The club has outgrown the cup that it signed up for.</summary>
    public bool RegulationWarning { get; private set; }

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
        var running = CupScheduleDataManager.Find(info.current_cup_schedule_id) is { } current && current.isOpening(now) ? current : null;
        var cup = running ?? CupScheduleDataManager.Find(info.next_cup_schedule_id);
        (isSigned, takesDecks) = (isSignedUp, cup is { registration: 1 });
        IsOpen = takesDecks && isSigned;
        if (cup is null || running is not null) return;
        var isTooHigh = cup.max_level > 0 && level > cup.max_level;
        IsOpen |= takesDecks && cup.phase_number == 1 && !isTooHigh && level >= cup.min_level && !info.IsNextRagistStateNonEntry();
        if (isTooHigh && isSigned) RegulationWarning = cup.phase_number == 1;
        if (info.next_cup_schedule_registration_state == (int)CupInfo.CUP_RAGIST_STATE.SIGNUP_ENTRY) RegulationWarning = false;
    }

    public void OnClickTeamSignUpButton()
    {
        var dialogs = DialogManager.Instance;
        if (!IsOpen)
            dialogs.CallDefaulSuccesseDialog(TextDataManager.Change(
                takesDecks ? "C_CUP_RAGISTRATION_UP_POP_UP_MESSAGE" : "C_CUP_NOT_RAGISTRATION_UP_POP_UP_MESSAGE"));
        else if (RegulationWarning)
            dialogs.CallDefaultFailureDialog(TextDataManager.Change("C_CUP LEVEL_WARNING"), (_, _) => NextDeckSignUp());
        else NextDeckSignUp();
    }

    private static void NextDeckSignUp()
    {
        GameStateManager.IsDeckSignUp = true;
        GameStateManager.LoadLevelAndEffect(GameScene.Blank.GetLabel());
    }
}

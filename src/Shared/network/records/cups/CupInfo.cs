namespace Zel;

/// <summary>Where a club stands in the cups: the running, the last and the next one.</summary>
public class CupInfo
{
    /// <summary>The phases now running, played last and coming next; 0 for none.</summary>
    public int current_cup_schedule_id, previous_cup_schedule_id, next_cup_schedule_id;
    public CupResultInfo current_cup_result = new();
    public CupResultInfo previous_cup_result = new();
    public int league_ranking_in_hometown;
    public int league_ranking;

    /// <summary>Values of <see cref="CUP_RAGIST_STATE"/>.</summary>
    public int next_cup_schedule_registration_state, current_cup_schedule_registration_state;

    public enum CUP_RAGIST_STATE
    {
        NOT_RAGIST = 0,
        NOT_SIGNUP = 1,
        SIGNUP = 2,
        SIGNUP_NON_ENTRY = 5,
        SIGNUP_ENTRY = 7,
    }

    public void Clear()
    {
        current_cup_schedule_id = previous_cup_schedule_id = next_cup_schedule_id = 0;
        league_ranking_in_hometown = league_ranking = 0;
        next_cup_schedule_registration_state = current_cup_schedule_registration_state = 0;
        current_cup_result.Clear();
        previous_cup_result.Clear();
    }

    public bool IsNextRagistStateNonEntry() => next_cup_schedule_registration_state == (int)CUP_RAGIST_STATE.SIGNUP_NON_ENTRY;

    /// <summary>The cup that a deck can be registered for: the running one, else the next.</summary>
    public CupScheduleData? getRagistationCup() =>
        CupScheduleDataManager.Find(current_cup_schedule_id) is { } current && current.isOpening(ClientState.Current.Now)
            ? current
            : CupScheduleDataManager.Find(next_cup_schedule_id);
}

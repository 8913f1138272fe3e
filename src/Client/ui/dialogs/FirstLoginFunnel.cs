using static Zel.TutorialState;

namespace Zel;

/// <summary>Notes how far new players read: one step for each page of a dialog that they leave during the first tutorial.</summary>
public static class FirstLoginFunnel
{
    /// <summary>The steps by page; a single one stands for every page.</summary>
    private static readonly Dictionary<TutorialState, string[]> steps = new()
    {
        [START] = ["Pop 1", "Pop 2"],
        [TOP_PUSH_ICON_GACHAPON] = ["Pop 3"],
        [GACHAPON_PUSH_BUTTON_PREMIUM] = ["Gacha - Pop 1"],
        [GACHAPON_PUSH_BUTTON_PLAY] = ["Gacha - Pop 2"],
        [GACHAPON_PLAY_RESULT] = ["Gacha - Pop 3"],
        [TOP_PUSH_ICON_TRAINING] = ["Gacha - Pop 4"],
        [TRAINING_PUSH_BUTTON_TRAINING1] = ["Training - Pop 1"],
        [TRAINING_PUSH_BUTTON_TRAINING2] = ["Training - Pop 2", "Training - Pop 3"],
        [TRAINING_PUSH_BUTTON_MATCH] = ["Training - Pop 4", "Training - Pop 5"],
        [TRAINING_STARTING_MEMBER_CHANGE] = ["Training - Pop 6", "Training - Pop 7", "Training - Pop 8"],
        [TRAINING_FINISH] = ["Training - Pop 14", "Training - Pop 15", "Training - Pop 16", "Training - Pop 17", "Training - Pop 18"],
        [TOP_PUSH_ICON_BARCODE] = ["Training - Pop 19", "Training - Pop 20"],
        [BARCODE_PUSH_BUTTON_READ] = ["Barcode - Pop 1"],
        [CREATECLUB] = ["Barcode - Pop 2", "Barcode - Pop 3"],
    };

    /// <summary>The steps of the tutorial's match: before it, in its first and in its second half.</summary>
    private static readonly string[][] matchSteps =
        [["Training - Pop 12", "Training - Pop 13"], ["Training - Pop 9"], ["Training - Pop 10", "Training - Pop 11"]];

    /// <summary>0 while no match runs, else its half; set by the match.</summary>
    public static Func<int> MatchHalf { get; set; } = () => 0;

    /// <summary>Takes the text of each step; set by the analytics.</summary>
    public static Action<string> Log { get; set; } = _ => { };

    public static void LogPage(int page)
    {
        if (ClientState.Current.User is not { } user || StepOf((TutorialState)user.tutorial, page, MatchHalf()) is not { } step) return;
        try
        {
            Log(step);
        }
        catch (Exception e)
        {
            Debug.LogWarning($"first login step=[{step}] e={e.Message}");
        }
    }

    /// <summary>The step of a page, null when it is none.</summary>
    public static string? StepOf(TutorialState state, int page, int matchHalf)
    {
        var pages = state == TRAINING_MATCH_PUSH_BUTTON_START ? matchSteps[matchHalf] : steps.GetValueOrDefault(state);
        return pages is [var every] ? every : pages?.ElementAtOrDefault(page);
    }
}

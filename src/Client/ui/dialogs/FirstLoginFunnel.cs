using Zel.Engine;
using static Zel.FirstLoginEvent;
using static Zel.TutorialState;

namespace Zel;

/// <summary>Notes how far new players read: one step for each page of a dialog that they leave during the first tutorial.</summary>
public static class FirstLoginFunnel
{
    /// <summary>The steps by page; a single one stands for every page.</summary>
    private static readonly Dictionary<TutorialState, string[]> steps = new()
    {
        [START] = [POP_1, POP_2],
        [TOP_PUSH_ICON_GACHAPON] = [POP_3],
        [GACHAPON_PUSH_BUTTON_PREMIUM] = [GACHA_POP_1],
        [GACHAPON_PUSH_BUTTON_PLAY] = [GACHA_POP_2],
        [GACHAPON_PLAY_RESULT] = [GACHA_POP_3],
        [TOP_PUSH_ICON_TRAINING] = [GACHA_POP_4],
        [TRAINING_PUSH_BUTTON_TRAINING1] = [TRAINING_POP_1],
        [TRAINING_PUSH_BUTTON_TRAINING2] = [TRAINING_POP_2, TRAINING_POP_3],
        [TRAINING_PUSH_BUTTON_MATCH] = [TRAINING_POP_4, TRAINING_POP_5],
        [TRAINING_STARTING_MEMBER_CHANGE] = [TRAINING_POP_6, TRAINING_POP_7, TRAINING_POP_8],
        [TRAINING_FINISH] = [TRAINING_POP_14, TRAINING_POP_15, TRAINING_POP_16, TRAINING_POP_17, TRAINING_POP_18],
        [TOP_PUSH_ICON_BARCODE] = [TRAINING_POP_19, TRAINING_POP_20],
        [BARCODE_PUSH_BUTTON_READ] = [BARCODE_POP_1],
        [CREATECLUB] = [BARCODE_POP_2, BARCODE_POP_3],
    };

    /// <summary>The steps of the tutorial's match: before it, in its first and in its second half.</summary>
    private static readonly string[][] matchSteps =
        [[TRAINING_POP_12, TRAINING_POP_13], [TRAINING_POP_9], [TRAINING_POP_10, TRAINING_POP_11]];

    /// <summary>0 while no match runs, else its half.</summary>
    private static int MatchHalf => World.Current.Find<ITwoHalves>() is { } match ? match.is2ndHalf ? 2 : 1 : 0;

    public static void LogPage(int page)
    {
        if (ClientState.Current.User is not { } user || StepOf(user.tutorial, page, MatchHalf) is not { } step) return;
        FlurryEvent.Log(EVENT_NAME, step);
    }

    /// <summary>The step of a page, null when it is none.</summary>
    public static string? StepOf(TutorialState state, int page, int matchHalf)
    {
        var pages = state == TRAINING_MATCH_PUSH_BUTTON_START ? matchSteps[matchHalf] : steps.GetValueOrDefault(state);
        return pages is [var every] ? every : pages?.ElementAtOrDefault(page);
    }
}

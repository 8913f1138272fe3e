/*
 * Turns the outcome of a coach's dry run into a yes-or-no question, worded by how the level would
 * change. SelectPlayerWindow also uses the plain question to offer another coach.
 */
using Zel.Network;

namespace Zel.Acquisition;

/// <summary>Tells what a coach would make of a footballer, and asks whether he shall.</summary>
internal static class CoachQuestion
{
    private const string Unsuited = "VK_FOOTBALLER_AND_COACH_CONDITION_NOT_MATCHED";

    public static readonly Refusals Refusals = new()
    {
        Prefix = "C_",
        [StatusCode.USE_ITEM_FOOTBALLER_MAX_LEVEL] = Unsuited,
        [StatusCode.USE_ITEM_FOOTBALLER_INCORRECT_COACH] = Unsuited,
    };

    public static void Ask(OwnedFootballerData man, OwnedFootballerData target, Action yes, Action? no)
    {
        // Neither yes nor no is called on this path.
        if (man.level == 1 && target.level == 1)
        {
            TextDialogs.Warn("C_SELECTPLAYER_WARNING_CANT_LOSE_EXP");
            return;
        }

        // Whole percent, rounded down: 150 of 400 gives 37. Without level data, or with a need of
        // zero, it is 0.
        var percent = target.levelData is { experience: > 0 and var needed } ? target.level_experience * 100L / needed : 0;
        // From level 10 with a maximum of 20, a target of 12 picks the gain text and a target of
        // 20 the top text.
        var key = target.level < man.level ? "C_SELECTPLAYER_CONFIRM_TO_LOSE_EXP"
            : target.level == man.level ? "C_SELECTPLAYER_CONFIRM_TO_KEEP_LEVEL"
            : target.level < target.levelMax ? "C_SELECTPLAYER_CONFIRM_TO_GAIN_EXPERIENCE"
            : "C_SELECTPLAYER_CONFIRM_TO_TOP_LEVEL";
        Ask(TextDataManager.Format(key, man.level, target.level, target.levelMax, percent, man.GetNameInSafeWay()), yes, no);
    }

    public static void Ask(string question, Action yes, Action? no) =>
        DialogManager.Instance.CallDefaultYesNoDialog(
            question, (_, result) => (result == (int)SystemDialog.Result.Yes ? yes : no)?.Invoke());
}

/*
 * Supplies the texts for the analytics log: EVENT_NAME is the event, and the other constants are
 * the steps that go with it. TrainingScene passes such a pair to FlurryEvent.Log, and only while
 * the club's tutorial stands at the matching stage. Numbers count within a prefix, so Pop 1 exists
 * on its own and under Gacha, Training and Barcode. The texts all differ and have to stay so, or
 * two steps would be counted as one.
 */
namespace Zel;

/// <summary>The steps of a new player's first start, as the analytics count them.</summary>
public static class FirstLoginEvent
{
    /// <summary>
    /// Constants are compiled into the code that uses them, so a changed text reaches another
    /// assembly only when that is built again.
    /// </summary>
    public const string EVENT_NAME = "First Login";

    public const string AGREE_TERM = "Agree Terms";
    /// <summary>
    /// The pops without a prefix go on with POP_4 at the end of the list, after the steps of the
    /// other groups.
    /// </summary>
    public const string POP_1 = "Pop 1";
    public const string POP_2 = "Pop 2";
    public const string POP_3 = "Pop 3";
    public const string GACHA_POP_1 = "Gacha - Pop 1";
    public const string GACHA_ZEL_POINT_GACHA = "Gacha - ZEL Point Gacha";
    public const string GACHA_POP_2 = "Gacha - Pop 2";
    public const string GACHA_GACHA_BUTTON = "Gacha - Gacha Button";
    /// <summary>
    /// The text says Gacha Skip where the name says only SKIP, so look for a step in the log by its
    /// value and not by its constant.
    /// </summary>
    public const string GACHA_SKIP = "Gacha - Gacha Skip";
    public const string GACHA_TOUCH_SCREEN = "Gacha - Touch Screen";
    public const string GACHA_POP_3 = "Gacha - Pop 3";
    public const string GACHA_POP_4 = "Gacha - Pop 4";
    public const string TRAINING_POP_1 = "Training - Pop 1";
    /// <summary>
    /// Each press of the training button tries both this step and TRAINING_TRAINING_BUTTON_2; the
    /// tutorial's stage decides which of them is logged, if any.
    /// </summary>
    public const string TRAINING_TRAINING_BUTTON_1 = "Training - Training Button 1";
    public const string TRAINING_POP_2 = "Training - Pop 2";
    public const string TRAINING_POP_3 = "Training - Pop 3";
    public const string TRAINING_TRAINING_BUTTON_2 = "Training - Training Button 2";
    public const string TRAINING_POP_4 = "Training - Pop 4";
    public const string TRAINING_POP_5 = "Training - Pop 5";
    /// <summary>
    /// Logged on the press, before the cost is checked, so it doesn't prove that a match began.
    /// </summary>
    public const string TRAINING_TRAINING_MATCH = "Training - Training Match";
    public const string TRAINING_POP_6 = "Training - Pop 6";
    public const string TRAINING_POP_7 = "Training - Pop 7";
    public const string TRAINING_POP_8 = "Training - Pop 8";
    public const string TRAINING_EXCHANGE_FOOTBALLER_1 = "Training - Exchange Footballer 1";
    public const string TRAINING_POP_9 = "Training - Pop 9";
    public const string TRAINING_START_MATCH_BUTTON = "Training - Start Match Button";
    public const string TRAINING_SKIP_1 = "Training - Skip 1";
    public const string TRAINING_ALL_SKIP_1 = "Training - All Skip 1";
    public const string TRAINING_POP_10 = "Training - Pop 10";
    public const string TRAINING_POP_11 = "Training - Pop 11";
    public const string TRAINING_EXCHANGE_FOOTBALLER_2 = "Training - Exchange Footballer 2";
    /// <summary>
    /// The skips listed before this step carry a 1 and those after it a 2, which keeps them apart
    /// in the log.
    /// </summary>
    public const string TRAINING_START_SECOND_HALF = "Training - Start Second Half";
    public const string TRAINING_SKIP_2 = "Training - Skip 2";
    public const string TRAINING_ALL_SKIP_2 = "Training - All Skip 2";
    public const string TRAINING_POP_12 = "Training - Pop 12";
    public const string TRAINING_POP_13 = "Training - Pop 13";
    public const string TRAINING_POP_14 = "Training - Pop 14";
    public const string TRAINING_POP_15 = "Training - Pop 15";
    public const string TRAINING_POP_16 = "Training - Pop 16";
    public const string TRAINING_POP_17 = "Training - Pop 17";
    public const string TRAINING_POP_18 = "Training - Pop 18";
    public const string TRAINING_POP_19 = "Training - Pop 19";
    public const string TRAINING_POP_20 = "Training - Pop 20";
    public const string BARCODE_POP_1 = "Barcode - Pop 1";
    public const string BARCODE_POP_2 = "Barcode - Pop 2";
    public const string BARCODE_POP_3 = "Barcode - Pop 3";
    public const string ENTER_INFORMATION_LOCATION = "Enter Information - Location";
    public const string ENTER_INFORMATION_CLUB_NAME = "Enter Information - Club Name";
    public const string ENTER_INFORMATION_CONFIRM = "Enter Information - Confirm";
    public const string CHOOSE_JERSEY_CONFIRM = "Choose Jersey - Confirm";
    public const string CHOOSE_JERSEY_BACK = "Choose Jersey - Back";
    public const string CHOOSE_EMBLEM_CONFIRM = "Choose Emblem - Confirm";
    public const string CHOOSE_EMBLEM_BACK = "Choose Emblem - Back";
    public const string CONFIRM_INFORMATION_CONFIRM = "Confirm Information - Confirm";
    public const string CONFIRM_INFORMATION_BACK = "Confirm Information - Back";
    /// <summary>
    /// Only the last word sets this text apart from CONFIRM_INFORMATION_CONFIRM; without it the two
    /// steps would be counted together.
    /// </summary>
    public const string CONFIRM_INFORMATION_CONFIRM_WINDOW = "Confirm Information - Confirm Window";
    public const string TOUCH_SCREEN = "Touch Screen";
    public const string POP_4 = "Pop 4";
    public const string POP_5 = "Pop 5";
    public const string POP_6 = "Pop 6";
    public const string POP_7 = "Pop 7";
}

/*
 * Holds the player's in-box filter, tests entries against it, and stores it as numbers parted by
 * colons. Two switches turn whole kinds on or off, nine more do so for groups of items, and one
 * number per Criterion narrows further, where 0 admits everything. The popup edits these values,
 * Shows reads them, and Save and Load carry them to and from the preferences. Save and Load must
 * agree on the order of the fields, and the order of the enums is part of that format.
 */
using System.Globalization;
using Zel.Network;
using static Zel.ItemCategoryId;

namespace Zel.Social;

/// <summary>Which entries the in-box shows. It is kept on this device, and never reaches the server.</summary>
internal sealed class InboxFilterData
{
    /// <summary>
    /// The number of a group is its place in groups, in myIsEnableItemFilter, in the stored fields
    /// and among the popup's tick boxes, so a new or moved member must be followed in each.
    /// </summary>
    public enum ITEM_FILTER { ZEL_POINT, GAME_POINT, LIMIT_BREAK, SKILL_BALL, RECOVERY, ENCHANCE, RESET, GACHA, OTHER }

    public enum SELECT_SKILL_BALL { ALL, LEVEL_1, LEVEL_2, LEVEL_3, LEVEL_4, LEVEL_5, LEVEL_6, LEVEL_7, LEVEL_8 }

    public enum SELECT_RARITY { ALL, RARITY_1, RARITY_2, RARITY_3, RARITY_4, RARITY_5, RARITY_6, RARITY_7 }

    /// <summary>
    /// The number of the choice is compared with position_id as it stands, so the order matters:
    /// choice 2, MF, admits position 2.
    /// </summary>
    public enum SELECT_POSITION { ALL, FW, MF, DF, GK }

    public enum FOOTBALLER_FILTER { ALL_PLAYERS, S_PLAYERS, HEART_PLAYERS, PRIZE_PLAYERS }

    /// <summary>The drop-downs, in the order in which they are stored. The first choice of each lets everything through.</summary>
    public enum Criterion { SkillBallLevel, CoachLevel, Position, Rarity, Nationality, Mark }

    public const string Setting = "KEY_INBOX_FILTER_SAVE_1";

    /// <summary>
    /// Two switches for the kinds and nine for the groups make 11. The 16 fields that Load demands
    /// are these and the first five choices, so a setting that ends before Mark is still accepted.
    /// </summary>
    private const int Switches = 11, FieldsBeforeMarks = 16;

    /// <summary>By <see cref="ITEM_FILTER"/>. A category of two groups needs both.</summary>
    private static readonly ItemCategoryId[][] groups =
    [
        [ZEL_POINT],
        [CLUB_MONEY],
        [LIMIT_BREAK, FOR_EXTEND_FOOTBALLER_LEVEL_LIMIT],
        [SKILL_BALL],
        [FOR_TRAINING, FOR_MATCH, FOR_LEGEND],
        [LEVEL_UP, COACH],
        [STATUS_RESET, SKILL_ERASER, SKILL_SPOIT],
        [FRIEND_POINT, GACHA_LOW, GACHA_MID, GACHA_HIG, GACHA_CAMPAIGN, ITEM_GACHA_CAMPAIGN],
        [
            AVATAR, EMBLEM, FOR_EXTEND_FOOTBALLER_SLOT, FOR_EXTEND_FOOTBALLER_CENTER, FOR_EXTEND_FOOTBALLER_LEVEL_LIMIT, ITEM_CHANGE_NAME,
            ITEM_NUMBER_COLOR, RT_COIN, SPECIAL_REWARD_TICKET,
        ],
    ];

    /// <summary>By <see cref="FOOTBALLER_FILTER"/>.</summary>
    private static readonly string[] marks = ["", "✦", "❥", "❖"];

    private readonly int[] choices = new int[Enum.GetValues<Criterion>().Length];

    public InboxFilterData() => Reset();

    public bool myIsEnableItem { get; set; }
    public bool myIsEnableFootballer { get; set; }

    /// <summary>By <see cref="ITEM_FILTER"/>.</summary>
    public bool[] myIsEnableItemFilter { get; } = new bool[groups.Length];

    public bool isAllItemShow => myIsEnableItem && this[Criterion.SkillBallLevel] == 0 && myIsEnableItemFilter.All(isOn => isOn);

    /// <summary>
    /// Skips the two item criteria, which come before Position in the enum; the other four must all
    /// stand at 0.
    /// </summary>
    public bool isAllFootballerShow => myIsEnableFootballer && choices.Skip((int)Criterion.Position).All(choice => choice == 0);

    /// <summary>The coach level narrows nothing, so it does not count.</summary>
    public bool isAllDefault => isAllItemShow && isAllFootballerShow;

    public int this[Criterion criterion]
    {
        get => choices[(int)criterion];
        set => choices[(int)criterion] = value;
    }

    /// <summary>The keys of the words for each choice of a drop-down.</summary>
    public static string[] OptionsOf(Criterion criterion) => criterion switch
    {
        Criterion.SkillBallLevel => Keys<SELECT_SKILL_BALL>("C_SELECT_SKILL_BALL_"),
        Criterion.CoachLevel => Keys<SELECT_RARITY>("C_SELECT_COACH_"),
        Criterion.Position => Keys<SELECT_POSITION>("C_SELECT_FOOTBALLER_POS_"),
        Criterion.Rarity => Keys<SELECT_RARITY>("C_SELECT_FOOTBALLER_RARITY_"),
        Criterion.Nationality => ["C_SELECT_NATIONAL_ALL", .. NationalityDataManager.AllData.Select(nationality => nationality.name)],
        _ => Keys<FOOTBALLER_FILTER>("C_SELECT_FOOTBALLER_TYPE_"),
    };

    /// <summary>The stored filter; one that shows everything when there is none, or it makes no sense.</summary>
    public static InboxFilterData Load()
    {
        // Text that is no whole number becomes -1, which the next check refuses together with
        // stored negative numbers.
        var fields = Array.ConvertAll(
            Preferences.Current.GetString(Setting).Split(':'),
            text => int.TryParse(text, CultureInfo.InvariantCulture, out var n) ? n : -1);
        if (fields.Length < FieldsBeforeMarks || fields.Any(field => field < 0)) return new();

        // Only 1 means on; 0 and larger numbers are read as off.
        var filter = new InboxFilterData { myIsEnableItem = fields[0] == 1, myIsEnableFootballer = fields[1] == 1 };
        for (var group = 0; group < groups.Length; group++) filter.myIsEnableItemFilter[group] = fields[2 + group] == 1;
        foreach (var criterion in Enum.GetValues<Criterion>())
        {
            // With 16 fields, Mark would be at 11 + 5 = 16, one past the end, and so becomes 0.
            filter[criterion] = fields.ElementAtOrDefault(Switches + (int)criterion);
            // The list of nationalities comes from data and may be shorter than when the choice
            // was stored. One choice out of range discards the whole filter, since it would have
            // no option to select in its drop-down.
            if (filter[criterion] >= OptionsOf(criterion).Length) return new();
        }
        return filter;
    }

    public void Save()
    {
        // The same order as Load reads: item, footballer, then the groups. With the six choices
        // that follow, 17 fields are written.
        bool[] switches = [myIsEnableItem, myIsEnableFootballer, .. myIsEnableItemFilter];
        Preferences.Current.SetString(Setting, string.Join(':', switches.Select(isOn => isOn ? 1 : 0).Concat(choices)));
        Preferences.Current.Save();
    }

    /// <summary>
    /// Also run by the constructor, so a new filter shows everything and Load can return one as its
    /// fallback.
    /// </summary>
    public void Reset()
    {
        myIsEnableItem = myIsEnableFootballer = true;
        Array.Fill(myIsEnableItemFilter, true);
        Array.Clear(choices);
    }

    /// <summary>
    /// A footballer without data is subject to his switch alone, as there is nothing to compare. An
    /// entry that is neither footballer nor known item passes whatever the filter says.
    /// </summary>
    public bool Shows(InBoxItemData entry) => entry.IsFootballer()
        ? myIsEnableFootballer && (entry.Person() is not { } person || Shows(person))
        : entry.Item() is not { } item || (myIsEnableItem && Shows(item));

    /// <summary>
    /// The names come in the order of their values, so the place of a key equals the number that is
    /// stored: LEVEL_3 gives C_SELECT_SKILL_BALL_LEVEL_3 at place 3.
    /// </summary>
    private static string[] Keys<T>(string prefix) where T : struct, Enum => Array.ConvertAll(Enum.GetNames<T>(), name => prefix + name);

    private bool Shows(PcFootballerData person) =>
        Admits(Criterion.Position, (int)person.position_id) && Admits(Criterion.Rarity, person.rarity_id)
        && Admits(Criterion.Nationality, person.nationality_id)
        && person.name.Contains(marks[this[Criterion.Mark]], StringComparison.Ordinal);

    /// <summary>The last digit of a skill ball's id is its level.</summary>
    private bool Shows(ItemData item) =>
        groups.Zip(myIsEnableItemFilter).All(group => group.Second || !group.First.Contains(item.category_id))
        && (item.category_id != SKILL_BALL || Admits(Criterion.SkillBallLevel, item.id % 10));

    /// <summary>
    /// Needs an exact match, not a minimum: with choice 3, a skill ball with id 1203 passes (1203 %
    /// 10 = 3) and one with id 1204 does not.
    /// </summary>
    private bool Admits(Criterion criterion, int value) => this[criterion] == 0 || this[criterion] == value;
}

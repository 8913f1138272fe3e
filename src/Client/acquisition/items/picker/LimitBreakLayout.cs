/*
 * Builds the pieces of the limit-break view by setting the footballer beside his next form.
 * Abilities and totals start from a copy of him that has been through Unlearn, whereas skills are
 * compared as he has them now. Below stand what is reset, the new cap, the two prices and the
 * button that starts the purchase.
 */
using System.Globalization;
using Zel.Engine;
using Zel.Footballers;
using static Zel.Footballers.FootballerSheet;

namespace Zel.Acquisition;

/// <summary>The next form at the left; at the right each value that he was born with, old and new.</summary>
internal static class LimitBreakLayout
{
    private const float Right = FirstColumn + ColumnStep + ColumnWidth, SkillsLeft = FirstColumn + 64, SkillsLine = 344, LineStep = 22;
    private const float HintLine = 414, PriceLine = 444, PriceStep = 26, SignSide = 24;

    /// <param name="hint">The key of what is reset.</param>
    public static IEnumerable<SceneObject> Create(
        OwnedFootballerData before, OwnedFootballerData after, VekPcFootballerLimitBreakData row, string hint, Action use)
    {
        // Both men must have their common data, and the next form's must be a PcFootballerData, or
        // the cast throws.
        var (old, next) = (before.commonData!, (PcFootballerData)after.commonData!);
        // The copy leaves the man himself untouched, as his present skills are still read from him
        // below.
        var unlearned = before.Clone();
        unlearned.Unlearn();
        unlearned.SetupCommon(old);
        var cap = TextStyles.Label with { Colour = next.max_param > PcFootballerData.DEFAULT_MAX_PARAM ? Theme.Success : Theme.Muted };
        var button = LabelButton.InDialog("", ProfileLayout.ButtonWidth, use, ButtonKind.Primary);
        button.Text = TextDataManager.Format("C_LIMIT_BREAK_CAN_USE", row.cost_item_cnt);
        // Below the top level the text is a fixed 0%, not a value read from the man.
        var progress = after.level >= after.levelMax
            ? TextDataManager.Change("C_SELFTRAINING_LABEL_LVMAX")
            : $"{TextDataManager.Change("C_SELFTRAINING_LABEL_EXP")} 0%";
        // Abilities run down one column and then the next, while their cell index runs across:
        // with 5 to a column, place 7 gets 2 * 2 + 1 = 5. Skill pairs that are 0 both before and
        // after are dropped before lines are numbered, so no gap is left between the others.
        return
        [
            .. Person(next, FootballerLook.Of(next)),
            ProfileLayout.PresentNote(ProfileSubject.Of(after)),
            .. FootballerDetailLayout.Headings(unlearned.GetTotal(), after.GetTotal(), after.levelMax, after.level),
            At(Right, 76, TextLine.Right(progress, TextStyles.Label, 80)),
            .. Ability.Of(after.IsGk()).Select((ability, place) => FootballerDetailLayout.Value(
                place % Ability.InColumn * 2 + place / Ability.InColumn, ability.Name, ability.ValueOf(unlearned), ability.ValueOf(after))),
            .. SkillSlots.Of(before).Zip(SkillSlots.Of(after)).Where(slot => slot != (0, 0)).Select(Skill),
            At(FirstColumn, HintLine, TextLine.Left(TextDataManager.Change(hint), TextStyles.Label with { Colour = Theme.Warning }, 320)),
            At(Right, HintLine, TextLine.Right(TextDataManager.Format("C_LIMIT_BREAK_MAX_PARAM", next.max_param), cap, 180)),
            .. Price(0, row.cost_item_id, row.cost_item_cnt),
            .. Price(1, CurrencyItem.ClubMoney, row.cost_game_point),
            ProfileLayout.FootButton("Limit break", button, new EnterKey()),
        ];
    }

    /// <summary>The last digit of a skill is its level.</summary>
    private static SceneObject Skill((int Old, int New) slot, int line)
    {
        // The last digits alone are compared, even between different skills: 1203 to 1204 shows as
        // a gain, 1203 to 1202 or to 0 as a loss. An equal digit on another skill also takes the
        // colour of a loss.
        var colour = slot.Old == slot.New ? Theme.Text : slot.New % 10 > slot.Old % 10 ? Theme.Success : Theme.DangerText;
        var words = slot.Old == slot.New ? NameOf(slot.Old) : $"{NameOf(slot.Old)}  →  {NameOf(slot.New)}";
        return At(
            SkillsLeft, SkillsLine + line * LineStep, TextLine.Left(words, TextStyles.Body with { Colour = colour }, Right - SkillsLeft));

        static string NameOf(int skill) => SkillDataManager.Find(skill)?.name ?? "–";
    }

    private static SceneObject[] Price(int line, int itemId, int count)
    {
        var (item, y) = (ItemDataManager.Get(itemId), PriceLine + line * PriceStep);
        // Club money has an item id too, but is written as a grouped number: 12500 becomes 12,500.
        var words = itemId == CurrencyItem.ClubMoney
            ? count.ToString("N0", CultureInfo.InvariantCulture)
            : ItemWords.NameOf(item, count);
        return
        [
            At(FirstColumn + SignSide / 2, y, new ItemArt(item, SignSide)),
            At(FirstColumn + SignSide + 6, y, TextLine.Left(words, TextStyles.ButtonInRow, ColumnWidth - SignSide)),
        ];
    }
}

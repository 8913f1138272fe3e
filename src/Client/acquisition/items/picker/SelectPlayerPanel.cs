/*
 * Builds one footballer's row for the picker. FootballerItems.Judge decides, from item, man and
 * held count, whether the row ends in a button or in a reason. The row uses nothing itself: it
 * hands the clicks to the inform and select callbacks of SelectPlayerWindow, which lists the men
 * anew after a use so that the verdicts follow the count.
 */
using System.Globalization;
using Zel.Engine;
using Zel.Footballers;
using Zel.Network;

namespace Zel.Acquisition;

/// <summary>A footballer's row in the picker: the button that gives him the item, or why there is none.</summary>
internal static class SelectPlayerPanel
{
    private const float ButtonWidth = 144, ReasonWidth = 160, ButtonX = 96, InfoX = 208, PowerX = 244;

    /// <param name="held">How many of the item the club has.</param>
    public static SceneObject Create(OwnedFootballerData man, ItemData item, int held, Action inform, Action select)
    {
        // stones stays null when the item has no limit break for this man, and that also picks the
        // plain wording of the button.
        var (verdict, stones) = (FootballerItems.Judge(item, man, held), LimitBreak.Find(item, man)?.cost_item_cnt);
        var canTake = verdict == StatusCode.Success;
        var power = man.GetTotal().ToString(CultureInfo.InvariantCulture);
        // Without a limit break the needed number falls back to 1.
        Component action = !canTake ? TextLine.Centre(Reason(verdict, stones ?? 1), TextStyles.Body, ReasonWidth) : new LabelButton
        {
            Text = stones is null ? TextDataManager.Change("C_ITEM_BUTTON_USE") : TextDataManager.Format("C_LIMIT_BREAK_CAN_USE", stones),
            Size = new(ButtonWidth, Theme.ButtonHeightInRow),
            Clicked = select,
        };
        // The row itself takes no touch, so only its two buttons act.
        return ListRow.Create(isAvailable: canTake, isTouchable: false, fill: row => row
            .Put(Edge.Left, Theme.RowPadding, 0, new FootballerRowHead(man) { NameWidth = 260, HasFacts = true })
            .Put(Edge.Right, PowerX, 0, TextLine.Right(power, TextStyles.ValueLarge, 64))
            .Put(Edge.Right, InfoX, 0, new PlayerInformationButton { HasPoints = man.bonus_point > 0, Clicked = inform })
            .Put(Edge.Right, ButtonX, 0, new SceneObject("Action") { LocalPosition = new(0, 0, -1), Components = { action } }));
    }

    /// <summary>
    /// needed matters for ITEM_COUNT_NOT_ENOUGH alone. A verdict without its own case gets the text
    /// of the last line, so a new status code needs a case to say anything else.
    /// </summary>
    private static string Reason(StatusCode verdict, int needed) => verdict switch
    {
        StatusCode.USE_ITEM_FOOTBALLER_MAX_LEVEL => TextDataManager.Change("C_SELECTPLAYER_LABEL_AT_TOP"),
        StatusCode.USE_ITEM_FOOTBALLER_NO_STATUS_BONUS => TextDataManager.Change("C_SELECTPLAYER_LABEL_NO_POINTS"),
        StatusCode.ITEM_NEED_NOT_BE_USED => LegendTextDataManager.Change("ITEM_NOT_USE"),
        StatusCode.ITEM_COUNT_NOT_ENOUGH => TextDataManager.Format("C_LIMIT_BREAK_CAN_NOT_USE", needed),
        StatusCode.LIMIT_BREAK_STILL_IN_TRADE => TextDataManager.Change("C_PRESENT_STATE_TRADE"),
        _ => TextDataManager.Change("C_LIMIT_BREAK_NOT_MAX_LV"),
    };
}

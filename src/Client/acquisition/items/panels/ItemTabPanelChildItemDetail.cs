/*
 * Shows one held item with its count and routes the use button by the kind of item: footballer
 * items go to a picker, items without effect get a warning, a name change opens its own window,
 * and the rest are sent to the server at once. A direct use is booked before the success dialog,
 * whose end leads to the result through Chain. The picker books its own uses, so its callback just
 * recounts the parent and passes on the number used.
 */
using Zel.DataBase;
using Zel.Network;
using static Zel.Acquisition.ItemConstants;
using static Zel.ItemCategoryId;

namespace Zel.Acquisition;

/// <summary>One held item, to be used or sold.</summary>
public sealed class ItemTabPanelChildItemDetail : ItemTabPanelChild
{
    /// <summary>Where the item was just used, null after anything else.</summary>
    private SelectPlayerWindow? lastPicker;

    public override void activate(ItemTabPanel parent, DataBasis itemData, int count, bool skip, int? newCount = null)
    {
        base.activate(parent, itemData, count, skip, newCount);
        // A skip goes straight to the use and keeps lastPicker, so that a repeated use finds the
        // list as it was left.
        if (skip) onCLickOk();
        else lastPicker = null;
    }

    public void onCLickOk()
    {
        // Footballer items go first, past the CanUse check, because the picker judges the item for
        // each man separately.
        if (Item.IsForFootballer()) OpenSelectPlayerWindow();
        else if (!ClubItems.CanUse(Item, Club)) WarnOfNoEffect();
        else if (Item.category_id == ITEM_CHANGE_NAME) AskForName();
        else Send(done => new MessageUseItem(done, Item.id), OnUsed);
    }

    protected override void setup(ItemSheet sheet) => sheet.Show(Item).Line(ITEM_LABEL_OWNED_COUNT, mCurrentCount);

    protected override IEnumerable<LabelButton> OwnButtons()
    {
        yield return WayOut();

        // These are spent on the screens that they are for.
        if (Item.category_id is FOR_EXTEND_FOOTBALLER_LEVEL_LIMIT or GACHA_CAMPAIGN or ITEM_GACHA_CAMPAIGN) yield break;
        if (ClubItems.HasPrice(Item)) yield return ItemSheet.Button("C_ITEM_BUTTON_SELL", Chain.onCLickSale);
        yield return ItemSheet.Button("C_ITEM_BUTTON_USE", onCLickOk, ButtonKind.Primary);
    }

    private static string Spell(TimeSpan wait)
    {
        (int Number, string Unit)[] parts = [(wait.Days, "DAY"), (wait.Hours, "HOUR"), (wait.Minutes, "MINUTE"), (wait.Seconds, "SECOND")];
        // Units at zero are left out: 3660 seconds give 1 hour and 1 minute, without days or
        // seconds.
        return string.Concat(
            parts.Where(part => part.Number > 0).Select(part => part.Number + TextDataManager.Change("EXPORT_CD_LABEL_" + part.Unit)));
    }

    private void OnUsed(MessageUseItem reply)
    {
        Book(reply.UserData);
        DialogManager.Instance.CallDefaulSuccesseDialog(
            TextDataManager.Format(ITEM_MESSAGE_USED_OK, Item.name), (_, _) => Chain.onCLickOk(1));
    }

    private void WarnOfNoEffect()
    {
        if (Item.category_id == FOR_EXTEND_FOOTBALLER_CENTER)
            TextDialogs.Warn(
                "FOOTBALLER_CENTER_EXTRA_SLOT_OVER_LIMIT", FootballerCenter.PlacesOf(Club), FootballerCenter.MostPlaces, Item.name);
        else if (ClubItems.PlacesOf(Item) > 0)
            TextDialogs.Warn("C_SHOP_TEXT_EXTRA_SLOT_OVER_LIMIT", Club.extra_slot_count, ClubItems.MostSquadPlaces, Item.name);
        else TextDialogs.Warn(ITEM_MESSAGE_CANNOT_USE);
    }

    /// <summary>
    /// This request carries an empty name and the check flag; its reply serves to read the
    /// remaining wait, and the name window opens only when none is left.
    /// </summary>
    private void AskForName() => Guard.Fetch(done => new MessageUseItemChangeName(done, Item.id, "", checkFlag: true), check =>
    {
        if (check.myRemainTime > 0) TextDialogs.Warn("C_CHANGE_NAME_CD_NOT_READY", Spell(TimeSpan.FromSeconds(check.myRemainTime)));
        else OpenNameWindow();
    });

    private void OpenNameWindow()
    {
        var window = PopupManager.Instance.getPopupTemplate<PlayerChangeName>(PopupManager.POPUP_TYPE.POPUP_CHANGE_CLUB_NAME)!;
        window.Renamed = (club, _) =>
        {
            Book(club);
            onCLickCancel();
        };
        window.OpenWindow(Club.club_name, Item.id, () => Guard.ClearDoubt(Chain.Reopen));
    }

    private void OpenSelectPlayerWindow()
    {
        var picker = SelectPlayerWindowLayout.Create(ClearSheet(), Item, lastPicker);
        picker.Open((result, _, usedCount) =>
        {
            var isUsed = result == SelectPlayerWindow.Result.Used;
            // After a cancel the picker is dropped, so the next one starts with a fresh filter and
            // no chosen man.
            lastPicker = isUsed ? picker : null;
            // Recount before moving on, since Chain takes the held count from the parent's list.
            mParent.Recount();
            if (isUsed) Chain.onCLickOk(usedCount);
            else Chain.Reopen();
        });
    }
}

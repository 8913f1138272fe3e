using Zel.Network;

namespace Zel.Acquisition;

/// <summary>Something that the club can wear, to be put on or sold.</summary>
public abstract class ItemTabPanelChildWornDetail : ItemTabPanelChild
{
    /// <summary>The club's own record changes only once the server has the copy.</summary>
    public virtual void onCLickOk()
    {
        var dressed = Club.Clone();
        PutOn(dressed);
        Send(done => new MessageSaveUser(done, dressed, null), _ =>
        {
            // The server passes over what the club turns out to have sold.
            if (GameStateManager.HaveItemStack(Item.id) > 0)
            {
                Club.SetUniformItemSets(dressed.GetUniformItemSets());
                Club.emblem_id = dressed.emblem_id;
                // The crowd wears the club's colour.
                GameStateManager.SetBackgroundImageUser();
            }

            onCLickCancel();
        });
    }

    protected abstract void PutOn(UserData club);

    protected override void setup(ItemSheet sheet)
    {
        sheet.Show(Item).Line(ItemConstants.ITEM_LABEL_OWNED_COUNT, mCurrentCount);
        if (Note is null && ClubItems.IsWorn(Item, Club)) sheet.Note(TextDataManager.Change("C_ITEM_LABEL_WORN_NOW"));
    }

    protected override IEnumerable<LabelButton> OwnButtons()
    {
        yield return WayOut();
        if (ClubItems.CanSell(Item, Club, mCurrentCount)) yield return ItemSheet.Button("C_ITEM_BUTTON_SELL", Chain.onCLickSale);
        yield return ItemSheet.Button("C_ITEM_BUTTON_WEAR", onCLickOk, ButtonKind.Primary);
    }
}

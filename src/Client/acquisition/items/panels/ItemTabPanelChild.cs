using Zel.DataBase;
using Zel.Network;

namespace Zel.Acquisition;

/// <summary>A panel about the one entry that was chosen on a tab. It is drawn anew each time it opens.</summary>
public abstract class ItemTabPanelChild : ItemPanel
{
    private Area? sheet;

    protected ItemTabPanelChild()
    {
        Guard = new(this) { Refreshed = () => mParent.Recount() };
        Area.Fit(size => sheet?.Size = size);
    }

    /// <summary>Buttons that take the place of its own, from left to right.</summary>
    public Func<LabelButton[]>? Buttons { get; set; }

    /// <summary>A sentence above the buttons.</summary>
    public Func<string>? Note { get; set; }

    public ItemTabPanel mParent { get; private set; } = null!;
    public DataBasis mCurrentItemData { get; private set; } = null!;

    /// <summary>How many were held when it opened, and how many are after its action.</summary>
    public int mCurrentCount { get; private set; }
    public int mNewCount { get; private set; }

    internal ItemTabPanelChildActivator mOnClickListener { get; set; } = null!;

    protected static UserData Club => GameStateManager.UserData.Value!;

    protected RequestGuard Guard { get; }

    protected ItemData Item => (ItemData)mCurrentItemData;

    protected ItemTabPanelChildItem Chain => (ItemTabPanelChildItem)mOnClickListener;

    /// <summary>The club's money with something added, as far as the till holds it.</summary>
    public static long getClubMoney(long addValue) =>
        Math.Min(GameConstantDataManager.Get("MAX_GAME_POINT").longValue, (GameStateManager.UserData.Value?.game_point ?? 0) + addValue);

    public virtual void activate(ItemTabPanel parent, DataBasis itemData, int count, bool skip, int? newCount = null)
    {
        (mParent, mCurrentItemData, mCurrentCount, mNewCount) = (parent, itemData, count, newCount ?? count - 1);
        var drawn = new ItemSheet(ClearSheet());
        setup(drawn);
        if (Note is not null) drawn.Note(Note());
        drawn.Foot(Buttons?.Invoke() ?? [.. OwnButtons()]);
        BringIn();
    }

    /// <summary>The button that ends the chain.</summary>
    public LabelButton WayOut() =>
        ItemSheet.Button(
            mParent.mSpecifiedItemId > 0 ? ItemConstants.ITEM_BUTTON_BACK : ItemConstants.ITEM_BUTTON_NEG_OTHER, onCLickCancel);

    public void onCLickCancel()
    {
        if (mParent.mSpecifiedItemId == 0 || !GameStateManager.GotoPrevScene()) mParent.backFromChild(0);
    }

    protected abstract void setup(ItemSheet sheet);

    /// <summary>From left to right. Escape presses the first.</summary>
    protected virtual IEnumerable<LabelButton> OwnButtons() => [WayOut()];

    /// <summary>Takes away what the panel shows, and gives the room for something else.</summary>
    protected Area ClearSheet()
    {
        sheet?.Root.Destroy();
        sheet = new("Sheet") { Size = Area.Size };
        Object.Children.Add(sheet.Root);
        return sheet;
    }

    /// <summary>Asks the server for a change. After a failure the player sees the item as the server has it.</summary>
    protected void Send<T>(Func<Message.Callback, T> make, Action<T> done) where T : Message =>
        Guard.Send(make, done, ItemConstants.Refusals, failed: failure =>
        {
            if (failure.ErrorType == ErrorType.Connect) Guard.ClearDoubt(Chain.Reopen);
            else if (!mParent.mItemList.ContainsKey(Item)) Chain.Reopen();
        });

    /// <summary>Books that one of the item is gone, and the club as it is afterwards.</summary>
    protected void Book(UserData? club)
    {
        GameStateManager.AdoptUser(club);
        GameStateManager.DecItemStack(Item.id, 1);
        mParent.deleteItem(Item, 1);
    }
}

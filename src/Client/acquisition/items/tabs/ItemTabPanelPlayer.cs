/*
 * Lists those of the club's footballers whose records are entries of the tab. presentDataList
 * picks the men, footballerFilterAndSort filters, sorts and pages them, and UpdatePlayerList hands
 * the current page to the list and refreshes the bar. A chosen row is traced back to its entry,
 * which is then opened. Removing an entry only sets a flag, and OnFrame does the rebuilding.
 */
using Zel.Club;
using Zel.DataBase;
using Zel.Engine;

namespace Zel.Acquisition;

/// <summary>A tab of the club's footballers, page by page. Its entries are their base records.</summary>
public sealed class ItemTabPanelPlayer : ItemTabPanel
{
    private const float BarHeight = 60;

    private readonly FootballerFilterAndSort<OwnedFootballerData> footballerFilterAndSort = new();
    private readonly FootballerPagerBar bar;
    private readonly Func<OwnedFootballerData, Action, SceneObject> makeRow;
    private bool mustRebuild;

    /// <param name="makeRow">Makes the row of a man, around what chooses him.</param>
    public ItemTabPanelPlayer(ItemTabPanelChildActivator activator, Func<OwnedFootballerData, Action, SceneObject> makeRow)
        : base(activator)
    {
        this.makeRow = makeRow;
        mNothing.Say("users", "C_COMMON_LABEL_NOBODY");
        playerList = new() { Empty = mNothing };
        bar = new() { Pager = footballerFilterAndSort, Changed = () => UpdatePlayerList(keepPlace: false) };
        Area.Fill(playerList, bottom: BarHeight).Fit(size => bar.Width = size.X).Put(Edge.Bottom, 0, BarHeight / 2, bar);
    }

    public ListPane playerList { get; }

    public override void activate(Dictionary<DataBasis, int> itemList)
    {
        base.activate(itemList);
        // The size of a page is set before the men are handed over and the first page is drawn.
        footballerFilterAndSort.SetPerPageWithGameConstant();
        footballerFilterAndSort.SetFootballerList(presentDataList);
        UpdatePlayerList(keepPlace: false);
    }

    /// <summary>
    /// Only marks the list as stale, so that several removals in a row lead to a single rebuild in
    /// the next frame.
    /// </summary>
    protected override void OnRemoved(DataBasis entry) => mustRebuild = true;

    protected override void OnFrame()
    {
        if (!mustRebuild) return;
        // The page is noted before the new men go in and set again afterwards, so that the player
        // stays where he was in the list.
        var page = footballerFilterAndSort.GetCurrentPage();
        footballerFilterAndSort.SetFootballerList(presentDataList);
        footballerFilterAndSort.SetPage(page);
        UpdatePlayerList(keepPlace: true);
    }

    /// <summary>
    /// Worked out afresh at each reading, so it follows both the squad and the entries. Men without
    /// an entry are left out, and a squad that isn't there counts as empty.
    /// </summary>
    private IEnumerable<OwnedFootballerData> presentDataList =>
        (GameStateManager.OwnedFootballerData.Value ?? []).Values.Where(man => EntryOf(man) is not null);

    /// <summary>Records of men from barcodes are fetched anew now and then, so they are known by their number.</summary>
    private DataBasis? EntryOf(OwnedFootballerData man) => man.commonData is { } person && mItemList.ContainsKey(person)
        ? person
        : mItemList.Keys.OfType<PitchwrightData>().FirstOrDefault(record => record.id == man.barcodeData?.id);

    private void UpdatePlayerList(bool keepPlace)
    {
        mustRebuild = false;
        playerList.Show(
            footballerFilterAndSort.GetCurrentPageProcessFootballerList(), man => makeRow(man, () => CallbackSelectButton(man)), keepPlace);
        bar.UpdateView();
    }

    private void CallbackSelectButton(OwnedFootballerData owned)
    {
        // Looked up at the time of the click, since the entry may have gone after the row was
        // made; then nothing opens. The entry can also be a different record from the man's own,
        // so his record can't simply be passed on.
        if (EntryOf(owned) is { } entry) Open(entry);
    }
}

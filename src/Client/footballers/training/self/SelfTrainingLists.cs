/*
 * Lists the club's footballers as clickable rows and decides which of them the page starts with.
 * Open builds the rows from the team's ids and the squad dictionary, chooses page and tab, and
 * returns the id to select. Show then works on the rows that exist: it refreshes them, marks the
 * selected one and locks or unlocks touch, so it belongs after Open. Turning a page replaces the
 * reserve rows, which is why TurnPage runs Show again with the remembered id.
 */
using Zel.Club;
using Zel.Engine;

namespace Zel.Footballers;

/// <summary>The squad in two tabs: line-up and bench in the order of their places, and the reserves page by page.</summary>
public sealed class SelfTrainingLists : Component
{
    private const int ReserveTab = 1, Starters = 11;
    private const float HeadingHeight = 28, TabsRoom = Theme.TabHeight + 4, BarGap = 8;

    private readonly FootballerFilterAndSort<OwnedFootballerData> pager = new();
    private readonly ListPane members = new();
    private readonly ListPane reserves =
        new() { Empty = new("users", "C_SELFTRAINING_LABEL_NO_RESERVES") { Width = TrainingTabs.SideWidth } };
    private readonly Area memberPage = new("Starters"), reservePage = new("Reserves");
    private readonly FootballerPagerBar bar;
    private readonly TabBar tabs;
    private readonly Action<long, bool> clicked;
    /// <summary>
    /// Goalkeeper first, then the field players up to the first empty place. ShirtNumberOf relies
    /// on this order.
    /// </summary>
    private List<long> lineUp = [];
    /// <summary>
    /// The colliders that the last Show turned off, kept so that the next one can turn the same
    /// ones on again.
    /// </summary>
    private Collider[] locked = [];
    private long selectedId;

    /// <param name="clicked">Hears whose row was clicked, and whether on its button of information.</param>
    public SelfTrainingLists(Area area, Action<long, bool> clicked)
    {
        this.clicked = clicked;
        bar = new() { Pager = pager, Width = TrainingTabs.SideWidth, Changed = TurnPage };
        tabs = new()
        {
            Texts = [TextDataManager.Change("C_TEAM_TAB_STARTERS"), TextDataManager.Change("C_TEAM_TAB_RESERVES")],
            TabSize = new(TrainingTabs.SideWidth / 2, Theme.TabHeight),
            Chosen = ShowTab,
        };
        memberPage.Fill(members, top: TabsRoom);
        // Half a gap (4) lies above the bar and a whole one (8) below it: the bar ends at TabsRoom
        // + 4 + its height, and the list starts at TabsRoom + 12 + that height.
        reservePage.Put(Edge.Top, 0, TabsRoom + BarGap / 2 + bar.Height / 2, bar)
            .Fill(reserves, top: TabsRoom + bar.Height + 1.5f * BarGap);
        // Both pages fill the same area and are resized together; ShowTab keeps one of them
        // active.
        area.Put(Edge.Top, 0, Theme.TabHeight / 2, tabs).Put(Edge.Middle, 0, 0, memberPage.Root).Put(Edge.Middle, 0, 0, reservePage.Root)
            .Fit(size => memberPage.Size = reservePage.Size = size);
        area.Root.Add(this);
    }

    private static Dictionary<long, OwnedFootballerData> Squad => GameStateManager.OwnedFootballerData.Value!;

    /// <summary>Fills both lists, and turns to the row of a footballer; without him, to the first. Tells whose row that is.</summary>
    public long Open(long? wanted)
    {
        var team = GameStateManager.TeamData.Value!;
        team.AfterSetup();
        // An empty place on the field ends the list.
        lineUp = [team.goalKeeper, .. team.fieldPlayers.TakeWhile(id => id != 0)];
        // Substitutes are listed only behind a full eleven. If the seventh field place is empty,
        // lineUp holds 7 ids and the bench is left out.
        long[] bench = lineUp.Count == Starters ? team.subPlayers : [];
        SceneObject[] rows = [.. Group("C_TEAM_LABEL_STARTING_ELEVEN", lineUp), .. Group("C_TEAM_LABEL_SUBSTITUTES", bench)];
        members.Show(rows, row => row);

        pager.SetPerPageWithGameConstant();
        pager.SetFootballerList(team.reserves.Where(Squad.ContainsKey).Select(id => Squad[id]));
        // The index in the filtered and sorted list, or -1 if wanted is null or not among the
        // reserves.
        var place = pager.GetProcessedFootballerList().FindIndex(footballer => footballer.id == wanted);
        // Pages count from 0: with 20 rows a page, index 45 is on page 2. An index of -1 gives -1
        // / 20 = 0, the first page.
        pager.SetPage(place / pager.GetPerPage());
        bar.UpdateView();
        FillReserves();
        tabs.Object.GetAllInChildren<LabelButton>().Last().controlIsEnabled = pager.GetProcessedFootballerListCount() > 0;
        ShowTab(tabs.Selected = place < 0 ? 0 : ReserveTab);

        var all = Object.GetAllInChildren<MemberListItem>().ToArray();
        // A wanted footballer may have no row, such as a substitute while the line-up has a gap;
        // then the first row is taken. 0 says that there are no rows.
        if ((Array.Find(all, row => row.FootballerID == wanted) ?? all.FirstOrDefault()) is not { } found) return 0;
        var item = found.Get<ListItem>()!;
        if (found.FootballerID == wanted) item.List!.ScrollToItem(item);
        return found.FootballerID;
    }

    /// <summary>Starters wear the number of their place; 0 for the others.</summary>
    public int ShirtNumberOf(long id) => lineUp.IndexOf(id) + 1;

    /// <summary>Brings the rows up to date, and marks one.</summary>
    /// <param name="isOpen">False while the player is busy with the man he has chosen.</param>
    public void Show(long selected, bool isOpen)
    {
        selectedId = selected;
        // The old lock is undone before a new one is gathered. Otherwise a second call with isOpen
        // false would find these colliders disabled, leave them out, and they would stay off for
        // good.
        foreach (var collider in locked) collider.Enabled = true;
        members.List.SelectedItem = reserves.List.SelectedItem = null;
        foreach (var row in Object.GetAllInChildren<MemberListItem>())
        {
            // A row whose footballer is no longer in the squad keeps what it showed last.
            if (Squad.GetValueOrDefault(row.FootballerID) is { } footballer) row.Show(footballer);
            if (row.FootballerID == selected && row.Get<ListItem>() is { List: { } list } item) list.SelectedItem = item;
        }
        Object.GetOrAdd<Opacity>().Value = isOpen ? 1 : Theme.UnavailableAlpha;
        // Colliders that are off for another reason are not gathered, so unlocking does not turn
        // them on.
        locked = isOpen ? [] : [.. Object.GetAllInChildren<Collider>().Where(collider => collider.Enabled)];
        foreach (var collider in locked) collider.Enabled = false;
    }

    private SceneObject[] Group(string heading, IEnumerable<long> ids)
    {
        // Ids without a footballer in the squad are skipped, and a group left without rows gets no
        // heading either.
        SceneObject[] rows = [.. ids.Where(Squad.ContainsKey).Select(id => MemberListItem.Create(Squad[id], clicked))];
        if (rows.Length == 0) return [];
        var words = TextLine.Left(TextDataManager.Change(heading), TextStyles.Label, TrainingTabs.SideWidth / 2);
        var title = ListRow.Create(row => row.Put(Edge.Left, Theme.RowGap, 0, words), height: HeadingHeight, isTouchable: false);
        title.Get<RowFace>()!.Enabled = false;
        return [title, .. rows];
    }

    private void ShowTab(int tab) => (memberPage.Root.ActiveSelf, reservePage.Root.ActiveSelf) = (tab != ReserveTab, tab == ReserveTab);

    private void FillReserves() => reserves.Show(pager.GetCurrentPageProcessFootballerList(), man => MemberListItem.Create(man, clicked));

    /// <summary>
    /// The new rows carry no mark yet, so Show has to follow. The bar lies under this component and
    /// is locked with the rows, so a touch can turn the page only while the lists are open.
    /// </summary>
    private void TurnPage()
    {
        FillReserves();
        Show(selectedId, isOpen: true);
    }
}

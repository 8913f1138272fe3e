/*
 * Runs the paged list of the club's footballers with its tabs, filter, sort and search. SquadRoll
 * fetches who is in squad and centre, uiType decides which of them are listed and what a row's
 * button does, and the filter-and-sort object picks the page to show. Changes go through Turn, or
 * through SetupOwnedList when fetched data arrives, and both end in UpdatePlayerList, which
 * redraws rows, captions and meters. No one is listed until the first fetch has succeeded.
 */
using Zel.Club;
using Zel.Engine;

namespace Zel.Footballers;

/// <summary>All footballers of the club page by page: to be sold, sent to the centre, or brought back from it.</summary>
public sealed class PlayerListScene : Component
{
    /// <summary>
    /// The values are also the tab bar's indices, cast both ways, so they must keep the order of
    /// the tabs.
    /// </summary>
    public enum UI_TYPE
    {
        FOR_SELL = 0,
        FOR_EXPORT = 1,
        FOR_IMPORT = 2,
    }

    private readonly FootballerFilterAndSort<OwnedFootballerData> footballerFilterAndSort = new();
    private readonly RequestGuard guard;
    private readonly SquadRoll roll;

    /// <summary>
    /// The guard needs this scene and the roll needs the guard, so both are made here in this
    /// order; a field initialiser could not refer to the scene.
    /// </summary>
    public PlayerListScene()
    {
        guard = new(this) { Refreshed = SetupOwnedList };
        roll = new(guard, SetupOwnedList);
    }

    public required ListPane playerList { get; init; }
    public required TabBar Tabs { get; init; }
    public required PagerBar Pages { get; init; }
    public required Label newCount { get; init; }
    public required LabelButton newFilterButton { get; init; }
    public required LabelButton newSortButton { get; init; }
    public required LabelButton newSearchButton { get; init; }
    public required PlacesView Places { get; init; }

    public UI_TYPE uiType { get; private set; }

    /// <summary>What the last press has begun is not over yet.</summary>
    private bool isPushButton =>
        guard.IsBusy || DialogManager.Instance.IsExistAppliDialo || World.FindAll<GameWindow>().Any(window => window.IsOpen);

    /// <summary>
    /// The export tab keeps only men of type Pc, while the sale tab takes the whole squad that
    /// collectItems finds.
    /// </summary>
    private IEnumerable<OwnedFootballerData> FootballersOfTab =>
        !roll.IsKnown ? []
        : uiType == UI_TYPE.FOR_IMPORT ? roll.footBallerListInCenter
        : roll.collectItems(ignorePitchwright: uiType == UI_TYPE.FOR_EXPORT);

    /// <summary>
    /// The tab bar is set as well, because the hint of an empty centre leads here without a press
    /// on the bar. uiType has to change before ShowEveryone, which lists by it.
    /// </summary>
    public void ClickTab(UI_TYPE tab)
    {
        if (tab == uiType) return;
        (uiType, Tabs.Selected) = (tab, (int)tab);
        ShowEveryone();
    }

    /// <param name="page">Counted from 1.</param>
    public void OnClickPage(int page) => Turn(() => footballerFilterAndSort.SetPage(page - 1));

    public void OnClickSort() => Turn(footballerFilterAndSort.NextSort);

    public void OnClickFilter() => Turn(footballerFilterAndSort.NextFilter);

    public void OnClickSearch() => PlayerListSearchName.Create().OpenWindow(footballerFilterAndSort.SearchKey, CallbackCloseSearch);

    protected override void OnStart()
    {
        uiType = (UI_TYPE)Tabs.Selected;
        footballerFilterAndSort.SetPerPageWithGameConstant();
        // Fills the captions before the fetch has answered; the rows follow when the roll calls
        // SetupOwnedList.
        updateExtraSlotPager();
        roll.Fetch();
    }

    /// <summary>A search that finds nobody is taken back.</summary>
    private void CallbackCloseSearch(string searchKey) => Turn(() =>
    {
        footballerFilterAndSort.SearchKey = searchKey;
        // Leaving here keeps the key. Otherwise it is cleared after the warning, and as all this
        // runs inside Turn, the list is drawn only afterwards, without the failed search.
        if (footballerFilterAndSort.GetProcessedFootballerListCount() > 0) return;
        var hint = footballerFilterAndSort.GetFilter() == FootballerFilterAndSort.FILTER.ALL
            ? "SEARCH_NAME_NO_RESULT_HINT"
            : "SEARCH_NAME_NO_RESULT_IN_POSITION";
        TextDialogs.Warn(hint, searchKey, footballerFilterAndSort.GetFilterText());
        footballerFilterAndSort.SearchKey = "";
    });

    /// <summary>A list that is in doubt is fetched first; the press then holds if the man is still on it.</summary>
    private void CallbackPlayerListShortCut(OwnedFootballerData footballer, Action<OwnedFootballerData> answer)
    {
        if (isPushButton) return;
        // Answer runs only when the fetch succeeds; if it fails, the press lapses.
        if (roll.IsInDoubt) roll.Fetch(Answer);
        else Answer();

        void Answer()
        {
            // The lists may have been replaced since the row was made, so the record held now is
            // handed on. If he has left the tab, nothing happens.
            if (FootballersOfTab.FirstOrDefault(footballer.Equals) is { } held) answer(held);
        }
    }

    private void SellOrMove(OwnedFootballerData footballer)
    {
        if (uiType == UI_TYPE.FOR_SELL) new FootballerSale(footballer, guard, roll).StartSellFootballer();
        else if (uiType == UI_TYPE.FOR_EXPORT) new CenterMove(footballer, guard, roll, ShowFirstPage).StartIn();
        else new CenterMove(footballer, guard, roll, ShowFirstPage).StartOut();
    }

    private void OpenProfile(OwnedFootballerData footballer) => PlayerInformationWindow.Open(footballer, SetupOwnedList);

    private void ShowEveryone()
    {
        footballerFilterAndSort.Reset();
        ShowFirstPage();
    }

    private void ShowFirstPage() => Turn(() => footballerFilterAndSort.SetFootballerList(FootballersOfTab));

    /// <summary>Lists the tab's footballers as they are now; page and place stay.</summary>
    private void SetupOwnedList()
    {
        // An answer can arrive when the scene is already gone.
        if (!IsAlive) return;
        var page = footballerFilterAndSort.GetCurrentPage();
        footballerFilterAndSort.SetFootballerList(FootballersOfTab);
        footballerFilterAndSort.SetPage(page);
        UpdatePlayerList(keepPlace: true);
    }

    private void Turn(Action change)
    {
        change();
        UpdatePlayerList(keepPlace: false);
    }

    private void UpdatePlayerList(bool keepPlace)
    {
        ExplainEmptiness();
        playerList.Show(footballerFilterAndSort.GetCurrentPageProcessFootballerList(), CreateRow, keepPlace);
        updateExtraSlotPager();
        // Before the first fetch the centre's count is 0 and would pass for an empty centre.
        if (roll.IsKnown) Places.Show(ClubPlaces.With(roll.footBallerListInCenter.Count));
    }

    private SceneObject CreateRow(OwnedFootballerData footballer) => PlayerListPanelLayout.Create(
        footballer, uiType,
        inform: () => CallbackPlayerListShortCut(footballer, OpenProfile),
        act: () => CallbackPlayerListShortCut(footballer, SellOrMove));

    private void ExplainEmptiness()
    {
        var empty = playerList.Empty;
        // The order matters. An unknown roll also gives an empty list, so it is tested first and
        // offers a new fetch. If the unfiltered list has men, missing rows are due to filter or
        // search. Only then is the tab itself empty, and an empty centre points to the export tab.
        if (!roll.IsKnown) empty.SayFailure(() => roll.Fetch());
        else if (footballerFilterAndSort.GetFootballerList().Count > 0)
            empty.Say("filter", "C_PLAYERLIST_LABEL_NO_MATCH", "C_PLAYERLIST_BUTTON_SHOW_ALL", ShowEveryone);
        else if (uiType == UI_TYPE.FOR_IMPORT)
            empty.Say("users", "EMPTY_HINT_FOR_CENTER", "C_PLAYERLIST_TAB_EXPORT", () => ClickTab(UI_TYPE.FOR_EXPORT));
        else empty.Say("users", "C_COMMON_LABEL_NOBODY");
    }

    private void updateExtraSlotPager()
    {
        var pager = footballerFilterAndSort;
        pager.ShowPlace(newCount, Pages);
        (newFilterButton.Text, newSortButton.Text) = (pager.GetFilterText(), pager.GetSortText());
        var search = pager.SearchKey.Length == 0 ? "SEARCH_NAME_BUTTON" : "SEARCH_NAME_BUTTON_PREFIX";
        newSearchButton.Text = TextDataManager.Format(search, pager.SearchKey);
    }
}

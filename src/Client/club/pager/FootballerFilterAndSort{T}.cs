using System.Globalization;
using static Zel.Club.FootballerFilterAndSort;

namespace Zel.Club;

/// <summary>
/// The pager behind every list of footballers: those whose name and position are wanted, forwards first, each position sorted, page by
/// page. It keeps a list of its own and shares the footballers with its screen.
/// </summary>
public sealed class FootballerFilterAndSort<T> where T : FootballerInterface
{
    private const string PageSize = "FOOTBALLER_PAGING_PER_LIST_COUNT";

    // As the filter counts them, and as they stand in the list.
    private static readonly Func<T, bool>[] positions =
    [
        footballer => footballer.IsFw(),
        footballer => footballer.IsMf(),
        footballer => footballer.IsDf(),
        footballer => footballer.IsGk(),
    ];

    private static readonly string[] filterTexts =
        ["C_FILTERTYPE_ALL", "C_FILTERTYPE_FW", "C_FILTERTYPE_MF", "C_FILTERTYPE_DF", "C_FILTERTYPE_GK"];

    private static readonly string[] sortTexts =
    [
        "C_SORTTYPE_RARITYDESCLEVELDESC", "C_SORTTYPE_RARITYASCLEVELASC", "C_SORTTYPE_LEVELDESCRARITYDESC", "C_SORTTYPE_LEVELASCRARITYASC",
    ];

    private FILTER mFilter;
    private SORT mSort;
    private string searchKey = "";
    private int mPerPage = 30, mCurrentPage, mMaxPage = 1;
    private List<T> mFootballerList = [], mProcessedFootballerList = [];

    /// <summary>A part of the names to look for; empty for all. Setting it goes back to the first page.</summary>
    public string SearchKey
    {
        get => searchKey;
        set
        {
            searchKey = value;
            Refilter();
        }
    }

    /// <summary>Takes the page size that the tables want, if they do.</summary>
    public void SetPerPageWithGameConstant()
    {
        if (GameConstantDataManager.ContainsId(PageSize)) mPerPage = Math.Max(GameConstantDataManager.Get(PageSize).intValue, 1);
    }

    public void SetPerPage(int perPage)
    {
        mPerPage = Math.Max(perPage, 1);
        Refilter();
    }

    /// <summary>Takes over the footballers of a list and goes back to the first page.</summary>
    public void SetFootballerList(IEnumerable<T> footballerList)
    {
        mFootballerList = [.. footballerList];
        Refilter();
    }

    /// <summary>Shows the next position alone, or all again.</summary>
    public void NextFilter()
    {
        mFilter = (FILTER)(((int)mFilter + 1) % filterTexts.Length);
        Refilter();
    }

    /// <summary>Sorts the other way or by the other value; the page stays.</summary>
    public void NextSort()
    {
        mSort = (SORT)(((int)mSort + 1) % sortTexts.Length);
        Sort();
    }

    /// <summary>Forgets what was chosen; the list follows when it is filtered the next time.</summary>
    public void Reset() => (mFilter, mSort, searchKey) = (FILTER.ALL, SORT.RARITY_DESC_LEVEL_DESC, "");

    public void PrevPage()
    {
        if (HasPrevPage()) mCurrentPage--;
    }

    public void NextPage()
    {
        if (HasNextPage()) mCurrentPage++;
    }

    /// <summary>Goes to a page, counted from 0, or to the nearest one there is.</summary>
    public void SetPage(int page) => mCurrentPage = Math.Clamp(page, 0, Math.Max(mMaxPage - 1, 0));

    public void Filter()
    {
        var isSearch = !string.IsNullOrEmpty(searchKey);
        mProcessedFootballerList = mFootballerList.FindAll(footballer =>
            (!isSearch || footballer.GetNameInSafeWay()?.Contains(searchKey, StringComparison.Ordinal) == true) && IsMatch(footballer));
        mCurrentPage = 0;
        mMaxPage = (mProcessedFootballerList.Count + mPerPage - 1) / mPerPage;
    }

    public void Sort()
    {
        var groups = positions.Select(isIt => mProcessedFootballerList.FindAll(new(isIt))).ToArray();
        foreach (var group in groups) FootballerFilterAndSort.Sort(group, mSort);
        mProcessedFootballerList = [.. groups.SelectMany(group => group)];
    }

    /// <summary>Puts a footballer into another one's place, where he is seen only if his position is wanted.</summary>
    public void ReplaceFootballer(T oldFootballer, T newFootballer)
    {
        if (mFootballerList.IndexOf(oldFootballer) is >= 0 and var place) mFootballerList[place] = newFootballer;
        if (mProcessedFootballerList.IndexOf(oldFootballer) is not (>= 0 and var seen)) return;
        mProcessedFootballerList.RemoveAt(seen);
        if (IsMatch(newFootballer)) mProcessedFootballerList.Insert(seen, newFootballer);
    }

    public void RemoveFootballer(T footballer)
    {
        mFootballerList.Remove(footballer);
        mProcessedFootballerList.Remove(footballer);
    }

    public List<T> GetFootballerList() => [.. mFootballerList];

    public List<T> GetProcessedFootballerList() => [.. mProcessedFootballerList];

    public List<T> GetCurrentPageProcessFootballerList() => [.. mProcessedFootballerList.Skip(GetPageStartIndex()).Take(mPerPage)];

    public bool HasPrevPage() => mCurrentPage > 0;

    public bool HasNextPage() => mCurrentPage + 1 < mMaxPage;

    /// <summary>The number of the page's first footballer, counted from 1.</summary>
    public string GetFromCountText() => Text(GetPageStartIndex() + 1);

    /// <summary>The number of the page's last footballer.</summary>
    public string GetToCountText() => Text(GetPageStartIndex() + GetPageLength());

    public string GetCurrentPageText() => Text(mCurrentPage + 1);

    public string GetMaxPageText() => Text(mMaxPage);

    public string GetFilterText() => TextDataManager.Change(filterTexts[(int)mFilter]);

    public string GetSortText() => TextDataManager.Change(sortTexts[(int)mSort]);

    public int GetPerPage() => mPerPage;

    public int GetCurrentPage() => mCurrentPage;

    public int GetPageStartIndex() => mPerPage * mCurrentPage;

    public int GetPageLength() => Math.Clamp(mProcessedFootballerList.Count - GetPageStartIndex(), 0, mPerPage);

    public int GetProcessedFootballerListCount() => mProcessedFootballerList.Count;

    public FILTER GetFilter() => mFilter;

    private void Refilter()
    {
        Filter();
        Sort();
    }

    private bool IsMatch(T footballer) => mFilter == FILTER.ALL || positions[(int)mFilter - 1](footballer);

    /// <summary>A number of the page bar, which shows only zeros when there is no page.</summary>
    private string Text(int number) => (mMaxPage == 0 ? 0 : number).ToString(CultureInfo.InvariantCulture);
}

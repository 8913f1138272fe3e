using static Zel.Club.FootballerFilterAndSort;

namespace Zel.Club;

/// <summary>
/// The pager behind every list of footballers: those whose name and position are wanted, forwards first, each position sorted, page by
/// page. It keeps a list of its own and shares the footballers with its screen.
/// </summary>
public sealed class FootballerFilterAndSort<T>() : FootballerPager("FOOTBALLER_PAGING_PER_LIST_COUNT") where T : FootballerInterface
{
    // As the filter counts them, and as they stand in the list.
    private static readonly Func<T, bool>[] positions =
    [
        footballer => footballer.IsFw(),
        footballer => footballer.IsMf(),
        footballer => footballer.IsDf(),
        footballer => footballer.IsGk(),
    ];

    private string searchKey = "";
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

    public override int Count => mProcessedFootballerList.Count;

    public override void SetPerPage(int perPage)
    {
        base.SetPerPage(perPage);
        Refilter();
    }

    /// <summary>Takes over the footballers of a list and goes back to the first page.</summary>
    public void SetFootballerList(IEnumerable<T> footballerList)
    {
        mFootballerList = [.. footballerList];
        Refilter();
    }

    public override void NextFilter()
    {
        base.NextFilter();
        Refilter();
    }

    /// <summary>The page stays.</summary>
    public override void NextSort()
    {
        base.NextSort();
        Sort();
    }

    public override void Reset()
    {
        base.Reset();
        searchKey = "";
    }

    public void Filter()
    {
        var isSearch = !string.IsNullOrEmpty(searchKey);
        mProcessedFootballerList = mFootballerList.FindAll(footballer =>
            (!isSearch || footballer.GetNameInSafeWay()?.Contains(searchKey, StringComparison.Ordinal) == true) && IsMatch(footballer));
        mCurrentPage = 0;
        CountPages();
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

    public List<T> GetCurrentPageProcessFootballerList() => [.. mProcessedFootballerList.Skip(GetPageStartIndex()).Take(GetPerPage())];

    public int GetProcessedFootballerListCount() => Count;

    private void Refilter()
    {
        Filter();
        Sort();
    }

    private bool IsMatch(T footballer) => mFilter == FILTER.ALL || positions[(int)mFilter - 1](footballer);
}

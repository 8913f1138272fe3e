using Zel.Club;

namespace Zel.Social;

/// <summary>The pager of a list of footballers that the server filters, sorts and pages. It holds no rows, only what to ask for.</summary>
public sealed class FriendFootballerFilterAndSort() : FootballerPager("FRIEND_FOOTBALLER_PAGING_PER_LIST_COUNT")
{
    /// <summary>1 for stars first, 2 for level first.</summary>
    public int SortType => (int)mSort / 2 + 1;

    /// <summary>0 for the highest first, 1 for the lowest.</summary>
    public int SortOrder => (int)mSort % 2;

    public FootballerFilterAndSort.FILTER FilterType => mFilter;

    /// <summary>How many the server has found.</summary>
    public int TotalRecord
    {
        get;
        set
        {
            field = value;
            CountPages();
        }
    }

    public override int Count => TotalRecord;

    public override void NextSort()
    {
        base.NextSort();
        mCurrentPage = 0;
    }

    public override void Reset()
    {
        base.Reset();
        mCurrentPage = 0;
    }

    /// <summary>The bound is the number of pages, so the empty page behind the last can be asked for.</summary>
    public override void SetPage(int page) => mCurrentPage = Math.Clamp(page, 0, mMaxPage);

    /// <summary>Begins anew with another total.</summary>
    public void Filter(int newTotalRecord) => (TotalRecord, mCurrentPage) = (newTotalRecord, 0);
}

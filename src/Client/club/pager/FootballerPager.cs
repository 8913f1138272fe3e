using System.Globalization;
using static Zel.Club.FootballerFilterAndSort;

namespace Zel.Club;

/// <summary>Which footballers of a list the player wants to see: a position, an order and a page.</summary>
/// <param name="pageSize">The constant that says how many stand on a page.</param>
public abstract class FootballerPager(string pageSize)
{
    private static readonly string[] filterTexts =
        ["C_FILTERTYPE_ALL", "C_FILTERTYPE_FW", "C_FILTERTYPE_MF", "C_FILTERTYPE_DF", "C_FILTERTYPE_GK"];

    private static readonly string[] sortTexts =
    [
        "C_SORTTYPE_RARITYDESCLEVELDESC", "C_SORTTYPE_RARITYASCLEVELASC", "C_SORTTYPE_LEVELDESCRARITYDESC", "C_SORTTYPE_LEVELASCRARITYASC",
    ];

    private int mPerPage = 30;

    /// <summary>How many the filter lets through.</summary>
    public abstract int Count { get; }

    protected FILTER mFilter { get; private set; }
    protected SORT mSort { get; private set; }
    protected int mCurrentPage { get; set; }
    protected int mMaxPage { get; private set; } = 1;

    /// <summary>Takes the page size that the tables want, if they do.</summary>
    public void SetPerPageWithGameConstant()
    {
        if (GameConstantDataManager.ContainsId(pageSize)) mPerPage = Math.Max(GameConstantDataManager.Get(pageSize).intValue, 1);
    }

    public virtual void SetPerPage(int perPage) => mPerPage = Math.Max(perPage, 1);

    /// <summary>Shows the next position alone, or all again, from the first page.</summary>
    public virtual void NextFilter() => (mFilter, mCurrentPage) = ((FILTER)(((int)mFilter + 1) % filterTexts.Length), 0);

    /// <summary>Sorts the other way or by the other value.</summary>
    public virtual void NextSort() => mSort = (SORT)(((int)mSort + 1) % sortTexts.Length);

    /// <summary>Forgets what was chosen; the list follows when it is filled the next time.</summary>
    public virtual void Reset() => (mFilter, mSort) = (FILTER.ALL, SORT.RARITY_DESC_LEVEL_DESC);

    public void PrevPage()
    {
        if (HasPrevPage()) mCurrentPage--;
    }

    public void NextPage()
    {
        if (HasNextPage()) mCurrentPage++;
    }

    /// <summary>Goes to a page, counted from 0, or to the nearest one there is.</summary>
    public virtual void SetPage(int page) => mCurrentPage = Math.Clamp(page, 0, Math.Max(mMaxPage - 1, 0));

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

    public int GetPageLength() => Math.Clamp(Count - GetPageStartIndex(), 0, mPerPage);

    public FILTER GetFilter() => mFilter;

    protected void CountPages() => mMaxPage = (Count + mPerPage - 1) / mPerPage;

    /// <summary>A number of the page bar, which shows only zeros when there is no page.</summary>
    private string Text(int number) => (mMaxPage == 0 ? 0 : number).ToString(CultureInfo.InvariantCulture);
}

namespace Zel.Club;

public static class PagerPlace
{
    /// <summary>Shows which footballers of how many are on show, and on which page.</summary>
    public static void ShowPlace(this FootballerPager pager, Label range, PagerBar pages)
    {
        var count = pager.Count;
        var (from, to) = (pager.GetFromCountText(), pager.GetToCountText());
        range.Text = count == 0 ? "" : TextDataManager.Format("C_COMMON_LABEL_RANGE", from, to, count);
        pages.Show(pager.GetCurrentPage() + 1, (count + pager.GetPerPage() - 1) / pager.GetPerPage());
    }
}

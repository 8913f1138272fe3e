/*
 * Tests the pagers behind the footballer lists: sorting, filtering by position and name, page
 * arithmetic, and changes to a list already shown. Most tests fill the pager with small Man
 * records, turn it with the calls that the buttons make, and compare the names or the page bar as
 * one string. The pager of the server's lists holds no footballers here, just a total, and is
 * checked for the page and order it would ask for. xUnit makes a new instance for each test, so
 * every one starts with an untouched pager.
 */
using Zel.Club;

namespace Zel.Tests;

public class FootballerPagerTests
{
    /// <summary>
    /// A record, so two men with the same values are equal. The tests rely on this when they remove
    /// or replace a man by a newly made copy. Position 0 answers no to all four questions.
    /// </summary>
    private sealed record Man(string Name, int Position, int Rarity = 1, int Level = 1) : FootballerInterface
    {
        public bool IsFw() => Position == 1;
        public bool IsMf() => Position == 2;
        public bool IsDf() => Position == 3;
        public bool IsGk() => Position == 4;
        public string GetNameInSafeWay() => Name;
        public int GetRarity() => Rarity;
        public int GetLevel() => Level;
    }

    private readonly FootballerFilterAndSort<Man> pager = new();

    /// <summary>
    /// The orders are rarity falling, rarity rising, level falling, level rising, and then the
    /// first again. Under rarity the level decides between equals: Bob (3, 30) and Cid (3, 10) swap
    /// places between the first two rows. Ada and Eve are equal in both and stay as listed. Nobody
    /// has no position and never appears, for all his rarity.
    /// </summary>
    [Theory]
    [InlineData(0, "Ada Eve Bob Cid Dan Fay")]
    [InlineData(1, "Cid Bob Ada Eve Dan Fay")]
    [InlineData(2, "Bob Ada Eve Cid Dan Fay")]
    [InlineData(3, "Cid Ada Eve Bob Dan Fay")]
    [InlineData(4, "Ada Eve Bob Cid Dan Fay")]
    public void Forwards_come_first_each_position_is_sorted_and_equals_keep_their_order(int steps, string names)
    {
        GameContent.Load();
        pager.SetFootballerList(
        [
            new("Fay", 4), new("Ada", 1, 5, 20), new("Bob", 1, 3, 30), new("Nobody", 0, 7, 99), new("Cid", 1, 3, 10), new("Eve", 1, 5, 20),
            new("Dan", 2),
        ]);
        var labels = new HashSet<string>();
        for (var i = 0; i < steps; i++)
        {
            pager.NextSort();
            labels.Add(pager.GetSortText());
        }
        Assert.Equal(names, Names());
        Assert.Equal(steps, labels.Count);
    }

    [Fact]
    public void The_pager_of_the_server_s_lists_asks_for_the_first_page_in_each_new_order()
    {
        var lent = new Social.FriendFootballerFilterAndSort { TotalRecord = 31 };
        foreach (var asked in ((int, int)[])[(1, 1), (2, 0), (2, 1), (1, 0)])
        {
            lent.NextPage();
            lent.NextPage();
            // 31 records make two pages of 30, so the second NextPage already stops at the end, on
            // a page that runs from 31 to 31.
            Assert.Equal((30, "31", "31"), (lent.GetPageStartIndex(), lent.GetFromCountText(), lent.GetToCountText()));
            lent.NextSort();
            Assert.Equal((asked, 0), ((lent.SortType, lent.SortOrder), lent.GetPageStartIndex()));
        }
        lent.SetPage(99);
        Assert.Equal(2, lent.GetCurrentPage());
        lent.TotalRecord = 0;
        Assert.Equal(("0", "0", false), (lent.GetCurrentPageText(), lent.GetMaxPageText(), lent.HasNextPage()));
    }

    [Fact]
    public void A_page_bar_counts_and_stops_at_its_ends()
    {
        Assert.Equal("1-0, 1/1", Bar());
        pager.SetFootballerList([.. Enumerable.Range(0, 61).Select(i => new Man($"{i}", 1))]);
        pager.PrevPage();
        Assert.Equal("1-30, 1/3", Bar());
        for (var i = 0; i < 4; i++) pager.NextPage();
        Assert.Equal("61-61, 3/3", Bar());
        Assert.Equal(["60"], pager.GetCurrentPageProcessFootballerList().Select(man => man.Name));
        pager.RemoveFootballer(new("60", 1));
        pager.RemoveFootballer(new("59", 1));
        // 59 men are left, but the pager stays on its third page, which starts at 60 and is now
        // empty.
        Assert.Equal(0, pager.GetPageLength());
        pager.SetPage(99);
        pager.NextSort();
        // The page counts from zero, so 2 starts at 2 × 30 = 60. Unlike in the server's lists, a
        // new order does not lead back to the first page.
        Assert.Equal((2, 60), (pager.GetCurrentPage(), pager.GetPageStartIndex()));
        pager.SetPerPage(0);
        // A page size of 0 is taken as 1, which gives 59 pages and starts again at the first.
        Assert.Equal("1-1, 1/59", Bar());
        pager.SetFootballerList([]);
        // An empty list that was set reads differently from a pager that never had one, which says
        // "1-0, 1/1" above.
        Assert.Equal("0-0, 0/0", Bar());
        Assert.False(pager.HasNextPage() || pager.HasPrevPage());
    }

    [Fact]
    public void Names_and_positions_are_filtered_and_a_change_of_the_list_outside_does_not_count()
    {
        List<Man> all = [new("Anna", 1), new("Joanna", 2), new("Ann", 3), new("Bea", 1)];
        pager.SetFootballerList(all);
        all.Clear();
        pager.SearchKey = "nna";
        Assert.Equal("Anna Joanna", Names());
        pager.NextFilter();
        Assert.Equal("Anna", Names());
        pager.Reset();
        // Reset leaves the processed list as it was. The next change of the key builds it anew,
        // and by then the position filter is off.
        Assert.Equal("Anna", Names());
        pager.SearchKey = "";
        Assert.Equal("Anna Bea Joanna Ann", Names());
    }

    [Fact]
    public void Who_takes_anothers_place_is_seen_only_where_his_position_is_wanted()
    {
        pager.SetFootballerList([new("Anna", 1), new("Bea", 1), new("Cleo", 1)]);
        pager.NextFilter();
        pager.ReplaceFootballer(new("Bea", 1), new("Dora", 1));
        Assert.Equal("Anna Dora Cleo", Names());
        pager.ReplaceFootballer(new("Anna", 1), new("Emma", 4));
        Assert.Equal("Dora Cleo", Names());
        // Emma is hidden by the filter for forwards, yet she has taken Anna's place in the full
        // list.
        Assert.Equal("Emma Dora Cleo", string.Join(' ', pager.GetFootballerList().Select(man => man.Name)));
    }

    private string Names() => string.Join(' ', pager.GetProcessedFootballerList().Select(man => man.Name));

    private string Bar() => $"{pager.GetFromCountText()}-{pager.GetToCountText()}, {pager.GetCurrentPageText()}/{pager.GetMaxPageText()}";
}

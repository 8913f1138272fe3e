using System.Globalization;
using Zel.Engine;
using Zel.Network;

namespace Zel.Social;

/// <summary>The filtered in-box, cut into pages here: only the page on show has rows.</summary>
internal sealed class InBoxListPanel
{
    /// <summary>Further on only the field leads.</summary>
    public const int LastPageByArrow = 999;

    private readonly int mItemCountPerRequest =
        Math.Max(GameConstantDataManager.GetConstantData("IN_BOX_ITEM_COUNT_PER_REQUEST")?.intValue ?? 10, 1);

    private readonly Func<InBoxItemData, SceneObject> makeRow;
    private readonly TextField InputSearchField;
    private readonly LabelButton buttonReceiveMultiInbox;

    /// <summary>The entries of each page. They stay on it while others are collected: moving up, some would slip past the player.</summary>
    private List<InBoxItemData>[] entryPages = [];

    private bool myIsShowMultiButton;

    public InBoxListPanel(Func<InBoxItemData, SceneObject> makeRow, TextField pageField, LabelButton receiveAll)
    {
        (this.makeRow, InputSearchField, buttonReceiveMultiInbox) = (makeRow, pageField, receiveAll);
        (pageField.Finished, receiveAll.controlIsEnabled) = (OnButtonClickOK, false);
        Pages.Turned = page => goToPage(page > Math.Max(now_page, LastPageByArrow) ? now_page : page);
    }

    public ListPane List { get; } = new();
    public PagerBar Pages { get; } = new();
    public Label Range { get; } = InBoxRows.CreateRange();

    /// <summary>The page field with its caption, which a single page does without.</summary>
    public required SceneObject Jump { get; init; }

    public int now_page { get; private set; } = 1;

    /// <summary>How many entries stand on the pages before this one.</summary>
    private int Before => entryPages.Take(now_page - 1).Sum(page => page.Count);

    private int max_page => Math.Max(entryPages.Length, 1);

    /// <param name="isAllItemShow">Only then may everything be collected: nothing is taken unseen.</param>
    public void SetupItemList(IEnumerable<InBoxItemData> entries, bool isAllItemShow)
    {
        (entryPages, myIsShowMultiButton) = ([.. entries.Chunk(mItemCountPerRequest).Select(page => page.ToList())], isAllItemShow);
        goToPage(1);
    }

    /// <summary>Takes an entry away, and says whether its page has no row left.</summary>
    public bool reSetup(InBoxItemData itemData)
    {
        foreach (var page in entryPages) page.Remove(itemData);
        var rows = List.List;
        var index = Enumerable.Range(0, rows.Count).FirstOrDefault(row => rows.GetItem(row).Data == itemData, -1);
        if (index >= 0) rows.RemoveItem(index, animate: index < rows.Count - 1);
        Count();
        return rows.Count == 0;
    }

    public void goToPage(int pageNo)
    {
        now_page = Math.Clamp(pageNo, 1, max_page);
        List.Show(entryPages.ElementAtOrDefault(now_page - 1) ?? [], makeRow);
        Count();
        buttonReceiveMultiInbox.controlIsEnabled = buttonReceiveMultiInbox.Object.ActiveSelf = myIsShowMultiButton && entryPages is not [];
        ShowPageNumber();
    }

    private void Count()
    {
        Range.Text = InBoxWords.Range(Before, List.List.Count);
        Pages.Show(now_page, max_page);
        Jump.ActiveSelf = max_page > 1;
    }

    private void OnButtonClickOK()
    {
        if (int.TryParse(InputSearchField.Text, CultureInfo.InvariantCulture, out var page) && page != now_page) goToPage(page);
        else ShowPageNumber();
    }

    private void ShowPageNumber() => InputSearchField.Text = now_page.ToString(CultureInfo.InvariantCulture);
}

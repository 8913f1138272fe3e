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
    private List<InBoxItemData> itemList = [];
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
    private int Before => (now_page - 1) * mItemCountPerRequest;

    private int max_page => Math.Max((itemList.Count + mItemCountPerRequest - 1) / mItemCountPerRequest, 1);

    /// <param name="isAllItemShow">Only then may everything be collected: nothing is taken unseen.</param>
    public void SetupItemList(IEnumerable<InBoxItemData> entries, bool isAllItemShow)
    {
        (itemList, myIsShowMultiButton) = ([.. entries], isAllItemShow);
        goToPage(1);
    }

    /// <summary>Takes an entry away, and says whether its page has no row left.</summary>
    public bool reSetup(InBoxItemData itemData)
    {
        itemList.Remove(itemData);
        var rows = List.List;
        var index = Enumerable.Range(0, rows.Count).FirstOrDefault(row => rows.GetItem(row).Data == itemData, -1);
        if (index >= 0) rows.RemoveItem(index, animate: index < rows.Count - 1);
        Count();
        return rows.Count == 0;
    }

    public void goToPage(int pageNo)
    {
        now_page = Math.Clamp(pageNo, 1, max_page);
        List.Show(itemList.Skip(Before).Take(mItemCountPerRequest), makeRow);
        Count();
        buttonReceiveMultiInbox.controlIsEnabled = buttonReceiveMultiInbox.Object.ActiveSelf = myIsShowMultiButton && itemList.Count > 0;
        ShowPageNumber();
    }

    private void Count()
    {
        Range.Text = InBoxWords.Range(Before, List.List.Count);
        Pages.Show(now_page, Math.Max(max_page, now_page));
        Jump.ActiveSelf = max_page > 1;
    }

    private void OnButtonClickOK()
    {
        if (int.TryParse(InputSearchField.Text, CultureInfo.InvariantCulture, out var page) && page != now_page) goToPage(page);
        else ShowPageNumber();
    }

    private void ShowPageNumber() => InputSearchField.Text = now_page.ToString(CultureInfo.InvariantCulture);
}

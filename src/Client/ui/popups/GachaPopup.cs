/*
 * Shows a message and, when there are prizes, a scrolling list of them below it. OK and Escape
 * both end in OnClick_OK, which only calls the callback with true and leaves the popup standing.
 */
using Zel.Engine;

namespace Zel;

/// <summary>What came out of the slot machine. Whoever opened it closes it.</summary>
public sealed class GachaPopup : Popup
{
    private const float MostHeight = 260;

    private readonly PopupFrame frame;
    private Action<bool>? myOKCallBack;

    public GachaPopup() => frame = new(this, OnClick_OK);

    public SceneObject Root => frame.Root;

    public void Open(string message, IReadOnlyList<ItemGachaRewardData>? list = null, Action<bool>? callBack = null)
    {
        myOKCallBack = callBack;
        frame.Show(message, "");
        if (list is not { Count: > 0 }) return;
        // Rows have one gap fewer than their number, so the last gap comes off; beyond 260 the
        // list scrolls.
        var height = Math.Min(list.Count * (PrizeRow.Height + Theme.RowGap) - Theme.RowGap, MostHeight);
        var rows = new ScrollList { ViewSize = new(PopupFrame.ContentWidth, height) };
        frame.Add(new("Prizes") { Components = { rows } }, height);
        foreach (var reward in list) rows.InsertItem(PrizeRow.Item(ItemDataManager.Get(reward.item_id), reward.item_count));
    }

    public void OnClick_OK() => myOKCallBack?.Invoke(true);

    protected override void Leave() => OnClick_OK();
}

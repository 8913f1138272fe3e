using System.Numerics;
using Zel.Engine;

namespace Zel;

/// <summary>What came out of the slot machine. Whoever opened it closes it.</summary>
public sealed class GachaPopup : Popup
{
    private const float RowHeight = 56, MostHeight = 260;

    private readonly PopupFrame frame;
    private Action<bool>? myOKCallBack;

    public GachaPopup() => frame = new(this, OnClick_OK);

    public SceneObject Root => frame.Root;

    public void Open(string message, IReadOnlyList<ItemGachaRewardData>? list = null, Action<bool>? callBack = null)
    {
        myOKCallBack = callBack;
        frame.Show(message, "");
        if (list is not { Count: > 0 }) return;
        var height = Math.Min(list.Count * (RowHeight + Theme.RowGap) - Theme.RowGap, MostHeight);
        var rows = new ScrollList { ViewSize = new(PopupFrame.ContentWidth, height) };
        frame.Add(new("Prizes") { Components = { rows } }, height);
        foreach (var reward in list) rows.InsertItem(Row(reward));
    }

    public void OnClick_OK() => myOKCallBack?.Invoke(true);

    protected override void Leave() => OnClick_OK();

    private static SceneObject Row(ItemGachaRewardData reward)
    {
        const float Left = -PopupFrame.ContentWidth / 2;
        var item = ItemDataManager.Get(reward.item_id);
        var size = new Vector2(PopupFrame.ContentWidth, RowHeight);
        var count = $"x {reward.item_count}";
        return new("Prize")
        {
            Components = { new ListItem { Size = size, IsTouchable = false }, new RowFace { Size = size } },
            Children =
            {
                new SceneObject("Icon")
                {
                    LocalPosition = new(Left + 36, 0, -1),
                    Components = { new NamedPicture { Picture = item.Icon, Size = 40 } },
                },
                new SceneObject("Name")
                {
                    LocalPosition = new(Left + 72, 0, -1),
                    Components = { new Label { Style = TextStyles.RowName, Text = item.name, textWidth = 330, Pivot = new(0, .5f) } },
                },
                new SceneObject("Count")
                {
                    LocalPosition = new(-Left - Theme.RowPadding, 0, -1),
                    Components = { new TextDrawing { Text = count, Style = TextStyles.ValueSmall, Pivot = new(1, .5f) } },
                },
            },
        };
    }
}

using static Zel.Footballers.PlayerSaleDialog;

namespace Zel.Footballers;

/// <summary>What a footballer can be sold for, and which of it is chosen.</summary>
public sealed class PanelSelectSaleItem
{
    private readonly List<Reward> rewards = [];

    public ListPane Boxes { get; } = new();

    /// <summary>It appears with the choice.</summary>
    public LabelButton m_confirmButton { get; set; } = null!;

    /// <summary>Asks for the choice, then says what it brings.</summary>
    public Label Hint { get; } = TextLine.Left("", TextStyles.Label, PlayerSaleDialogLayout.TextWidth);

    public int Count => rewards.Count;

    public bool onlySaleInPrice => rewards.Count == 1;

    public SaleFootballer SaleFootballerSelection => (Boxes.List.SelectedItem?.Data as Reward)?.Kind ?? SaleFootballer.None;

    /// <summary>Club money always comes first; only men of the catalogue bring items.</summary>
    public void setItemInfo(CommonFootballerData? person, int salePrice)
    {
        rewards.Clear();
        rewards.Add(new(SaleFootballer.ClubMoney, ItemDataManager.GetItemFromCategoryID(ItemCategoryId.CLUB_MONEY, 0)!, salePrice));
        for (var kind = SaleFootballer.Item; kind <= SaleFootballer.Item2; kind++)
            if ((person as PcFootballerData)?.GetSaleItem((int)kind) is var (item, count))
                rewards.Add(new(kind, item, count));
    }

    /// <summary>A single reward is chosen from the start.</summary>
    public void Show()
    {
        Boxes.Show(rewards, reward => PlayerSaleDialogLayout.CreateBox(reward.Item, reward.Count, () => Choose(reward)));
        Boxes.List.SetSelectedItem(onlySaleInPrice ? 0 : -1);
        m_confirmButton.Object.ActiveSelf = false;
        Hint.SetText("SALE_DIALOG_SUB_MESSAGE");
        if (onlySaleInPrice) Choose(rewards[0]);
    }

    private void Choose(Reward reward)
    {
        m_confirmButton.Object.ActiveSelf = true;
        if (reward.Kind == SaleFootballer.ClubMoney) Hint.SetText("SALE_DIALOG_MONEY", reward.Count);
        else Hint.SetText("SALE_DIALOG_ITEM", reward.Item.name, reward.Count);
    }

    private sealed record Reward(SaleFootballer Kind, ItemData Item, int Count);
}

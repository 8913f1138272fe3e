using static Zel.ItemCombineDataManager;

namespace Zel.Acquisition;

/// <summary>One thing that the selected recipe uses up, and what the player has chosen for it.</summary>
internal sealed class ItemCombineCostItem(CostData cost)
{
    public CostData Cost => cost;

    /// <summary>The item that it takes; null where the player chooses.</summary>
    public ItemData? Item => cost.target_type == CONSUME_TYPE.ITEM ? ItemDataManager.Get(cost.target_id) : null;

    public ItemData? Ball { get; set; }
    public OwnedFootballerData? Footballer { get; set; }

    public long mySelectedId => Ball?.id ?? Footballer?.id ?? ItemSelectionPopup.None;

    public long myCurrentCnt =>
        GameStateManager.UserData.Value!.BalanceOf(cost.target_id) ?? GameStateManager.HaveItemStack(cost.target_id);

    /// <summary>What the recipe asks for.</summary>
    public string Wanted => Item?.name ?? (cost.target_type == CONSUME_TYPE.SKILL_BALL
        ? TextDataManager.Format("C_SKILL_BALL_WITH_LV", cost.target_id)
        : PcFootballerDataManager.Get(cost.target_id).getDisplayName());

    /// <summary>The same, or what was chosen for it. The name of a ball begins with its level, which the recipe has said.</summary>
    public string Words => Ball?.name[4..] ?? (Footballer is null
        ? Wanted
        : $"{Wanted} {TextDataManager.Format("C_COMMON_LABEL_LEVEL", Footballer.level)}");

    public long Need(int quantity) => (long)cost.cnt * quantity;

    public bool isFulFilled(int quantity) => Item is null ? mySelectedId > 0 : myCurrentCnt >= Need(quantity);

    public string Holding(int quantity) => $"({Utility.getAmount(Need(quantity))} / {Utility.getAmount(myCurrentCnt)})";
}

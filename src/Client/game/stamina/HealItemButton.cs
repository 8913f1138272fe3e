using Zel.Network;
using static Zel.CostProcess;

namespace Zel;

/// <summary>The button that refills stamina. It uses nothing itself: it leads to the right item, among the club's or in the shop.</summary>
public sealed class HealItemButton
{
    private const float Width = 168;

    private static readonly Kind match = new(
        club => club.match_point >= club.max_match_point, "HEAL_ITEM_MATCH_POINT", key => TextDataManager.Change(key),
        "C_HELPER_BUTTON_REFILL", "C_CUP_MESSAGE_NOT_NEED_HEAL_COST", "C_CUP_MESSAGE_CONFIRM_USE_ITEM", "C_CUP_MESSAGE_CONFIRM_BUY_ITEM");

    private static readonly Kind legend = new(
        club => club.legend_point >= club.max_legend_point, "HEAL_ITEM_LEGEND_POINT", key => LegendTextDataManager.Change(key),
        "C_LEGEND_LABEL_BARBUTTON_USE_ITEM", "LEGEND_MESSAGE_NOT_NEED_HEAL_COST", "LEGEND_MESSAGE_CONFIRM_USE_ITEM",
        "LEGEND_MESSAGE_CONFIRM_BUY_ITEM");

    private readonly RequestGuard guard;
    private readonly CostType type;
    private readonly Kind kind;

    /// <param name="guard">The screen's own: while it is busy, the button does nothing.</param>
    /// <param name="type">Legend stamina, or that of matches.</param>
    public HealItemButton(RequestGuard guard, CostType type)
    {
        (this.guard, this.type, kind) = (guard, type, type == CostType.Legend ? legend : match);
        Button = new() { Size = new(Width, Theme.ButtonHeightInDialog), Text = kind.Say(kind.Caption), Clicked = OnClickItemButton };
    }

    /// <summary>For the foot of a page.</summary>
    public LabelButton Button { get; }

    /// <summary>A screen's further reasons to take no press.</summary>
    public Func<bool>? IsIgnored { get; init; }

    public int getHealItem() => FindHeldHealItem(type)?.id ?? GameConstantDataManager.Get(kind.UsualItem).intValue;

    public void OnClickItemButton()
    {
        if (guard.IsBusy || IsIgnored?.Invoke() == true || GameStateManager.UserData.Value is not { } club) return;
        if (kind.IsFull(club))
        {
            DialogManager.Instance.CallDefaulSuccesseDialog(kind.Say(kind.Full));
            return;
        }
        var item = getHealItem();
        var isHeld = GameStateManager.HaveItemStack(item) > 0;
        DialogManager.Instance.CallDefaultYesNoDialog(kind.Say(isHeld ? kind.Use : kind.Buy), (_, result) =>
        {
            if (result != (int)SystemDialog.Result.Yes) return;
            if (isHeld) GameStateManager.GotoSceneFromMenuBar(GameScene.Inventory, item);
            else guard.Fetch(
                done => new MessageSaveAccessHistory(ShopAccess, CupPlace, done),
                _ => GameStateManager.GotoSceneFromMenuBar(GameScene.Shop, item));
        });
    }

    /// <param name="UsualItem">The constant that names what is offered to a club that holds nothing.</param>
    /// <param name="Say">Looks up the keys that follow.</param>
    private sealed record Kind(
        Predicate<UserData> IsFull, string UsualItem, Func<string, string> Say, string Caption, string Full, string Use, string Buy);
}

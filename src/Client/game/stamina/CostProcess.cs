using Zel.Network;

namespace Zel;

/// <summary>
/// Pays with stamina. When the club has too little, the player is offered the item that refills it: to use, or to buy if he has none.
/// </summary>
public sealed class CostProcess
{
    /// <summary>How the server notes a visit to the shop that began at a cup.</summary>
    internal const int ShopAccess = 1, CupPlace = 15;

    private static readonly Dictionary<CostType, Payment> payments = new()
    {
        [CostType.Training] = new(GameStateManager.UserDataAddCostTraining, "TRAINING"),
        [CostType.Match] = new(GameStateManager.UserDataAddCostMatch, "MATCH"),
        [CostType.Cup] = new(GameStateManager.UserDataAddCostMatch, "MATCH"),
        [CostType.Legend] = new(GameStateManager.UserDataAddCostLegend, "LEGEND"),
    };

    public enum CostType
    {
        Training,
        Match,
        Cup,
        Legend,
    }

    /// <summary>Hears that nothing was paid and the player stays.</summary>
    public delegate void CallbackDidNot(CostProcess process);

    private sealed record Payment(Func<int, bool, bool> Add, string Points)
    {
        public IEnumerable<ItemData> Items => HealItems is not 0 and var kind
            ? ItemDataManager.AllData.Where(item => item.category_id == kind)
            : [];

        private ItemCategoryId HealItems =>
            (ItemCategoryId)GameConstantDataManager.Get($"HEAL_ITEM_CATEGORY_{Points}_POINT").intValue;
    }

    public required CostType Type { get; init; }
    public required int Need { get; init; }

    /// <summary>Only asks whether there is enough.</summary>
    public bool Test { get; init; }
    public CallbackDidNot? OnDidNot { get; init; }

    private Payment How => payments.GetValueOrDefault(Type) ?? throw new ArgumentException($"wrong cost type={Type}");

    /// <summary>True when it was paid; otherwise the player is asked, or <see cref="OnDidNot"/> called.</summary>
    public static bool StartProcess(CostType type, int need, bool test, CallbackDidNot? callbackDidNot) =>
        new CostProcess { Type = type, Need = need, Test = test, OnDidNot = callbackDidNot }.StartProcess();

    public bool StartProcess()
    {
        if (How.Add(-Need, Test)) return true;
        if (EscapeHandler.Instance.IsTutorialRunning())
        {
            Debug.Log("CostProcess cancel for tutorial");
            OnDidNot?.Invoke(this);
            return false;
        }
        var item = GetHealItem();
        var isHeld = GameStateManager.HaveItemStack(item) > 0;
        DialogManager.Instance.CallAppliDialog(
            TextDataManager.Change($"C_LACKCOST_MESSAGE_CONFIRM_{(isHeld ? "USE" : "BUY")}_{How.Points}"),
            SystemDialog.AppearanceType.Confirm,
            SystemDialog.ButtonType.YesNo,
            (_, result) =>
            {
                if (result != (int)SystemDialog.Result.Yes) OnDidNot?.Invoke(this);
                else if (isHeld) GameStateManager.GotoSceneFromMenuBar(GameScene.Inventory, item);
                else GotoShop(item);
            });
        return false;
    }

    /// <summary>Of the items that the club holds to refill with, one that can't be given away comes first.</summary>
    internal static ItemData? FindHeldHealItem(CostType type) =>
        payments[type].Items.Where(item => GameStateManager.HaveItemStack(item.id) > 0).MinBy(item => item.can_gift);

    /// <summary>The item to refill with: one that is held, else the first of its kind; 0 for none.</summary>
    private int GetHealItem() => (FindHeldHealItem(Type) ?? How.Items.FirstOrDefault())?.id ?? 0;

    private void GotoShop(int item)
    {
        if (Type != CostType.Cup) Go();
        else new MessageSaveAccessHistory(ShopAccess, CupPlace, message =>
        {
            if (message.IsSuccess) Go();
            return message.IsSuccess;
        }).Send();

        void Go() => GameStateManager.GotoSceneFromMenuBar(GameScene.Shop, item);
    }
}
